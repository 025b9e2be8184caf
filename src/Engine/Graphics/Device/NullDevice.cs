namespace Fivelane.Engine;

/// <summary>Shows nothing. Its pictures are of the colour that they were cleared to.</summary>
class NullDevice : IGraphicsDevice
{
    Color clear;

    /// <summary>Shows pictures again later, so it gets the letters and sprites that are painted meanwhile: only it keeps them.</summary>
    public IGraphicsDevice? Window { get; set; }

    public void Begin(Color clear) => this.clear = clear;
    public void EndWorld() { }

    public virtual void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances) { }
    public void ClearDepth() { }
    public void DrawFlat(Texture texture, ReadOnlySpan<FlatCorner> quads, bool fades = false) { }
    public void Clip(FlatArea? area) { }

    public void PrepareSurfaces() { }
    public void Prepare(Texture texture) { }
    public void Prepare(Mesh mesh) { }
    public void Paint(Texture texture, int left, int top, int width, ReadOnlySpan<byte> pixels) => Window?.Paint(texture, left, top, width, pixels);
    public void Release(Texture texture) => Window?.Release(texture);

    public Picture Grab() => Picture.Window;
    public Picture Target(Picture source, bool isLast) => Picture.Window;
    public void DrawPicture(Picture source, Picture destination, Material? through) { }

    public Texture Capture(PixelArea? part = null)
    {
        var (_, _, width, height) = part ?? Screen.Area;
        var picture = new Texture(width, height, name: "Capture");
        byte[] colour = [(byte)(clear.R * 255), (byte)(clear.G * 255), (byte)(clear.B * 255), 255];
        for (int i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = colour[i & 3];
        return picture;
    }

    public void Present() { }
}
