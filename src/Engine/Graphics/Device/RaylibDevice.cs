using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Draws into the open window through Raylib's thin layer over OpenGL 3.3.</summary>
sealed unsafe class RaylibDevice : IGraphicsDevice
{
    public string Card { get; } = CardName.Find();

    readonly FlatDrawer flat = new();
    readonly PictureBuffers pictures = new();

    readonly MeshDrawer meshes = new();

    public void Begin(Color clear)
    {
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthMask();
        if (Screen.World != Screen.Window) // the bars keep what other buffers held
        {
            Rlgl.ClearColor(0, 0, 0, 255);
            Rlgl.ClearScreenBuffers();
            Cut(Screen.World);
        }
        DrawInto(Screen.WorldPicture);
        Rlgl.ClearColor(Byte(clear.R), Byte(clear.G), Byte(clear.B), 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();

        static byte Byte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
    }

    public void EndWorld()
    {
        if (meshes.Picture == Screen.World) return;
        var small = pictures.Grab(meshes.Picture);
        DrawInto(Screen.World);
        pictures.Draw(meshes, small, Picture.Window, null);
    }

    public void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances) => meshes.Draw(eye, runs, instances);

    public void ClearDepth()
    {
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    public void PrepareSurfaces() => meshes.Prepare();
    public void Prepare(Texture texture) => GpuTexture.Of(texture);
    public void Prepare(Mesh mesh) => GpuMesh.Of(mesh);

    public void Paint(Texture texture, int left, int top, int width, ReadOnlySpan<byte> pixels) =>
        GpuTexture.Of(texture).Paint(left, top, width, pixels);

    public void Release(Texture texture)
    {
        (texture.Device as GpuTexture)?.Free();
        texture.Device = null;
    }

    public Picture Grab() => pictures.Grab(meshes.Picture);
    public Picture Target(Picture source, bool isLast) => isLast ? Picture.Window : pictures.Other(source);

    public void DrawPicture(Picture source, Picture destination, Material? through)
    {
        pictures.Draw(meshes, source, destination, through);
        DrawInto(meshes.Picture);
    }

    public void DrawFlat(Texture texture, ReadOnlySpan<FlatCorner> quads, bool fades = false) => flat.Draw(texture, quads, fades);

    public void Clip(FlatArea? area)
    {
        if (area is not { } a)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        float unit = Screen.Height / UiRoot.ActiveHeight;
        int left = Across(a.Left), right = Across(a.Right), bottom = Up(a.Bottom), top = Up(a.Top);
        Cut(new PixelArea(Screen.Area.Left + left, Screen.Area.Bottom + bottom, Math.Max(0, right - left), Math.Max(0, top - bottom)));

        int Across(float x) => (int)MathF.Round(Screen.Width / 2f + x * unit);
        int Up(float y) => (int)MathF.Round(Screen.Height / 2f + y * unit);
    }

    public Texture Capture(PixelArea? part = null)
    {
        // By way of a buffer of our own: read straight from the window, edges would lose their smoothness.
        var drawn = pictures.Grab(part ?? Screen.Area);
        var picture = new Texture(drawn.Width, drawn.Height, name: "Capture");
        Rlgl.EnableFramebuffer(drawn.Buffer);
        byte* pixels = Rlgl.ReadScreenPixels(drawn.Width, drawn.Height);
        Rlgl.DisableFramebuffer();
        new ReadOnlySpan<byte>(pixels, picture.Pixels.Length).CopyTo(picture.Pixels);
        Raylib.MemFree(pixels);
        return picture;
    }

    public void Present()
    {
        Raylib.SwapScreenBuffer();
        GpuName.FreeDropped();
    }

    void DrawInto(PixelArea part)
    {
        meshes.Picture = part;
        Rlgl.Viewport(part.Left, part.Bottom, part.Width, part.Height);
    }

    static void Cut(PixelArea part)
    {
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(part.Left, part.Bottom, part.Width, part.Height);
    }
}
