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
        int left = Screen.Left - Screen.Wing;
        if (left > 0 || Screen.Bottom > 0) // the bars keep what other buffers held
        {
            Rlgl.ClearColor(0, 0, 0, 255);
            Rlgl.ClearScreenBuffers();
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(left, Screen.Bottom, Screen.WorldWidth, Screen.Height);
        }
        Screen.BeginWorld();
        ShowDrawn();
        Rlgl.ClearColor(Byte(clear.R), Byte(clear.G), Byte(clear.B), 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();

        static byte Byte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
    }

    public void EndWorld()
    {
        if (Screen.DrawnHeight < Screen.Height)
        {
            var small = pictures.Grab();
            Screen.BeginWholeWorld();
            ShowDrawn();
            pictures.Draw(meshes, small, Picture.Window, null);
        }
        Screen.BeginScreens();
        ShowDrawn();
    }

    static void ShowDrawn() => Rlgl.Viewport(Screen.DrawnLeft, Screen.Bottom, Screen.DrawnWidth, Screen.DrawnHeight);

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

    public void Release(Texture texture)
    {
        (texture.Device as GpuTexture)?.Free();
        texture.Device = null;
    }

    public Picture Grab() => pictures.Grab();
    public Picture Target(Picture source, bool isLast) => isLast ? Picture.Window : pictures.Other(source);
    public void DrawPicture(Picture source, Picture destination, Material? through) => pictures.Draw(meshes, source, destination, through);

    public void DrawWide(Texture texture, ReadOnlySpan<FlatCorner> quads)
    {
        Screen.BeginWholeWorld();
        ShowDrawn();
        flat.Draw(texture, quads);
        Screen.BeginScreens();
        ShowDrawn();
    }

    public void DrawFlat(Texture texture, ReadOnlySpan<FlatCorner> quads, FlatArea? clip = null)
    {
        if (clip is not { } area)
        {
            flat.Draw(texture, quads);
            return;
        }
        float unit = Screen.Height / UiRoot.ActiveHeight;
        int left = (int)MathF.Round(Screen.Width / 2f + area.Left * unit), right = (int)MathF.Round(Screen.Width / 2f + area.Right * unit);
        int bottom = (int)MathF.Round(Screen.Height / 2f + area.Bottom * unit), top = (int)MathF.Round(Screen.Height / 2f + area.Top * unit);
        if (right <= left || top <= bottom) return;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(Screen.Left + left, Screen.Bottom + bottom, right - left, top - bottom);
        flat.Draw(texture, quads);
        Rlgl.DisableScissorTest();
    }

    public Texture Capture()
    {
        // By way of a buffer of our own: read straight from the window, edges would lose their smoothness.
        var drawn = pictures.Grab();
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
}
