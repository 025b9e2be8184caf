using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>Draws into the open window through Raylib's thin layer over OpenGL 3.3.</summary>
sealed unsafe class RaylibDevice : IGraphicsDevice
{
    readonly FlatDrawer flat = new();
    readonly MeshDrawer meshes = new();
    readonly PictureBuffers pictures = new();

    public void Begin(Color clear)
    {
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthMask();
        if (Screen.Left > 0 || Screen.Bottom > 0) // the bars keep what other buffers held
        {
            Rlgl.ClearColor(0, 0, 0, 255);
            Rlgl.ClearScreenBuffers();
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(Screen.Left, Screen.Bottom, Screen.Width, Screen.Height);
        }
        Rlgl.Viewport(Screen.Left, Screen.Bottom, Screen.Width, Screen.Height);
        Rlgl.ClearColor(Byte(clear.R), Byte(clear.G), Byte(clear.B), 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();

        static byte Byte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
    }

    public void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances) => meshes.Draw(eye, runs, instances);

    public void ClearDepth()
    {
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    public Picture Grab() => pictures.Grab();
    public Picture Target(Picture source, bool isLast) => isLast ? new Picture(Screen.Width, Screen.Height) : pictures.Other(source);
    public void DrawPicture(Picture source, Picture destination, Material? through) => pictures.Draw(meshes, source, destination, through);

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
        var picture = new Texture(Screen.Width, Screen.Height, name: "Capture");
        // Read from the window's lower left corner; the result has its top row first.
        int width = Screen.Left + Screen.Width, height = Screen.Bottom + Screen.Height, row = Screen.Width * 4;
        byte* all = Rlgl.ReadScreenPixels(width, height);
        for (int y = 0; y < Screen.Height; y++)
            new ReadOnlySpan<byte>(all + (y * width + Screen.Left) * 4, row).CopyTo(picture.Pixels.AsSpan(y * row, row));
        Raylib.MemFree(all);
        return picture;
    }

    public void Present()
    {
        Raylib.SwapScreenBuffer();
        GpuName.FreeDropped();
    }
}
