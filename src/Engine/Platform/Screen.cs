namespace Fivelane.Engine;

/// <summary>The portrait area that the game is drawn in; bars beside it don't count.</summary>
public static class Screen
{
    public const float Aspect = 9 / 16f;

    public static int Width { get; private set; } = 540;
    public static int Height { get; private set; } = 960;

    /// <summary>Always 0, "unknown": a monitor's true density would make steering several times too strong.</summary>
    public static float Density => 0;

    /// <summary>0 or 1; the rate is held at 60 either way, since several effects count frames.</summary>
    public static int VerticalSync { get; set; } = 1;

    /// <summary>Where the area begins in the window, from its lower left corner.</summary>
    internal static int Left { get; private set; }
    internal static int Bottom { get; private set; }

    /// <summary>Size of the picture that is being drawn: that of the area, or of a smaller world before it is enlarged.</summary>
    internal static int DrawnWidth { get; private set; } = Width;
    internal static int DrawnHeight { get; private set; } = Height;

    static int windowHeight = Height;
    static (int Width, int Height) resolution;

    /// <summary>
    /// Draws the world in so many pixels where the area has more, and enlarges it: large screens cost a weak machine no more than others. What
    /// lies above the world stays sharp. Zeros end that.
    /// </summary>
    public static void SetResolution(int width, int height) => resolution = (width, height);

    internal static void BeginWorld() =>
        (DrawnWidth, DrawnHeight) = resolution.Width > 0 && resolution.Width < Width && resolution.Height < Height ? resolution : (Width, Height);

    internal static void EndWorld() => (DrawnWidth, DrawnHeight) = (Width, Height);

    /// <summary>The pixel belongs to the picture, not to a bar beside it.</summary>
    internal static bool Contains(Vector2 pixel) => pixel.X >= 0 && pixel.Y >= 0 && pixel.X < Width && pixel.Y < Height;

    internal static void SetSize(int width, int height) => (Width, Height, Left, Bottom, windowHeight) = (width, height, 0, 0, height);

    /// <summary>Places the largest portrait area into the middle of a window.</summary>
    internal static void FitInto(int windowWidth, int windowHeight)
    {
        int width = Math.Max(9, Math.Min(windowWidth, (int)MathF.Round(windowHeight * Aspect)));
        int height = Math.Max(16, Math.Min(windowHeight, (int)MathF.Round(windowWidth / Aspect)));
        (Width, Height, Left, Bottom) = (width, height, (windowWidth - width) / 2, (windowHeight - height) / 2);
        Screen.windowHeight = windowHeight;
    }

    /// <summary>From a pixel of the window, counted from its upper left corner, to one of the area, counted from the lower left.</summary>
    internal static Vector2 FromWindow(Vector2 pixel) => new(pixel.X - Left, windowHeight - Bottom - pixel.Y);
}
