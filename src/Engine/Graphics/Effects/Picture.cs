namespace Fivelane.Engine;

/// <summary>A drawn picture on the way to the player: what a camera saw, or what an image effect made of it.</summary>
public sealed class Picture
{
    internal Picture(int width, int height, Texture? texture = null, uint buffer = 0) =>
        (Width, Height, Texture, Buffer) = (width, height, texture, buffer);

    static Picture window = new(0, 0);

    /// <summary>The window's own.</summary>
    internal static Picture Window =>
        window.Width == Screen.DrawnWidth && window.Height == Screen.DrawnHeight ? window
        : window = new Picture(Screen.DrawnWidth, Screen.DrawnHeight);

    public int Width { get; }
    public int Height { get; }

    /// <summary>The device's copy to read from, and the buffer to draw into; the window itself has neither.</summary>
    internal Texture? Texture { get; }
    internal uint Buffer { get; }
}
