namespace Fivelane.Engine;

/// <summary>A piece of the desktop: a monitor, or what a window shows on it, without its frame.</summary>
readonly record struct Area(int Left, int Top, int Width, int Height)
{
    int Right => Left + Width;
    int Bottom => Top + Height;

    public bool Contains(Area other) => other.Left >= Left && other.Top >= Top && other.Right <= Right && other.Bottom <= Bottom;

    /// <summary>How much of the other lies in here.</summary>
    public long Share(Area other) => Math.Max(0L, Math.Min(Right, other.Right) - Math.Max(Left, other.Left))
        * Math.Max(0, Math.Min(Bottom, other.Bottom) - Math.Max(Top, other.Top));

    public Area Middle(int width, int height) => new(Left + (Width - width) / 2, Top + (Height - height) / 2, width, height);

    /// <summary>The largest piece of such a shape, in the middle.</summary>
    public Area Largest(float aspect) =>
        Middle(Math.Min(Width, (int)MathF.Round(Height * aspect)), Math.Min(Height, (int)MathF.Round(Width / aspect)));

    /// <summary>The other, pushed in here, and smaller if it has no room.</summary>
    public Area Hold(Area other)
    {
        float size = Math.Min(1, Math.Min((float)Width / other.Width, (float)Height / other.Height));
        int width = (int)(other.Width * size), height = (int)(other.Height * size);
        return new(Math.Clamp(other.Left, Left, Right - width), Math.Clamp(other.Top, Top, Bottom - height), width, height);
    }
}
