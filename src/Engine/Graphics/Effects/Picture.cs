namespace Fivelane.Engine;

/// <summary>A drawn picture on the way to the player: what a camera saw, or what an image effect made of it.</summary>
public sealed class Picture
{
    internal Picture(int width, int height, Texture? texture = null, uint buffer = 0) =>
        (Width, Height, Texture, Buffer) = (width, height, texture, buffer);

    /// <summary>The window's own: what is drawn into it is there to be seen.</summary>
    internal static Picture Window { get; } = new(0, 0);

    internal int Width { get; }
    internal int Height { get; }

    /// <summary>The device's copy to read from, and the buffer to draw into; the window itself has neither.</summary>
    internal Texture? Texture { get; }
    internal uint Buffer { get; }
}
