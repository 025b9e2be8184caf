namespace Fivelane.Engine;

/// <summary>A part of the window in whole pixels, counted from its lower left corner.</summary>
readonly record struct PixelArea(int Left, int Bottom, int Width, int Height)
{
    public float Aspect => (float)Width / Height;

    public bool Contains(Vector2 pixel) => pixel.X >= Left && pixel.Y >= Bottom && pixel.X < Left + Width && pixel.Y < Bottom + Height;
}
