namespace Fivelane.Engine;

/// <summary>
/// The upright area in the middle of the window that screens stand in and touches are measured by. In a wide window the world goes on beside it,
/// by a wing on either side.
/// </summary>
public static class Screen
{
    public const float Aspect = 9 / 16f;

    /// <summary>That of the widest picture that worlds are built for. What a window has beyond it stays black.</summary>
    const float WidestAspect = 2.4f;

    /// <summary>What a wide picture has at most; more is enlarged from that.</summary>
    const float MostPixels = 2560 * 1440;

    public static int Width { get; private set; } = 540;
    public static int Height { get; private set; } = 960;

    /// <summary>Always 0, "unknown": a monitor's true density would make steering several times too strong.</summary>
    public static float Density => 0;

    /// <summary>0 or 1; the rate is held at 60 either way, since several effects count frames.</summary>
    public static int VerticalSync { get; set; } = 1;

    /// <summary>Where the area begins in the window, from its lower left corner.</summary>
    internal static int Left { get; private set; }
    internal static int Bottom { get; private set; }

    /// <summary>Pixels of the world on either side of the area.</summary>
    internal static int Wing { get; private set; }

    /// <summary>Pixels across the world, with its wings.</summary>
    internal static int WorldWidth => Width + 2 * Wing;

    /// <summary>How many times as wide as the area the world is: 1 in an upright window.</summary>
    internal static float Breadth => (float)WorldWidth / Width;

    /// <summary>
    /// The picture that is being drawn: the world with its wings, maybe smaller before it is enlarged, and then the area alone for the screens.
    /// </summary>
    internal static int DrawnLeft { get; private set; }
    internal static int DrawnWidth { get; private set; } = Width;
    internal static int DrawnHeight { get; private set; } = Height;

    /// <summary>How many times as wide as the area that picture is.</summary>
    internal static float DrawnBreadth { get; private set; } = 1;

    static int windowHeight = Height;
    static (int Width, int Height) resolution;

    /// <summary>
    /// Draws the world in so many pixels where the area has more, and enlarges it: large screens cost a weak machine no more than others. What
    /// lies above the world stays sharp. Zeros end that.
    /// </summary>
    public static void SetResolution(int width, int height) => resolution = (width, height);

    /// <summary>The world may be drawn in fewer pixels than it will fill.</summary>
    internal static void BeginWorld()
    {
        BeginWholeWorld();
        if (resolution.Width > 0 && resolution.Width < Width && resolution.Height < Height)
            (DrawnWidth, DrawnHeight) = ((int)(resolution.Width * Breadth), resolution.Height);
        float size = MathF.Sqrt(MostPixels / ((float)DrawnWidth * DrawnHeight));
        if (Wing > 0 && size < 1) (DrawnWidth, DrawnHeight) = ((int)(DrawnWidth * size), (int)(DrawnHeight * size));
    }

    internal static void BeginWholeWorld() => (DrawnLeft, DrawnWidth, DrawnHeight, DrawnBreadth) = (Left - Wing, WorldWidth, Height, Breadth);

    internal static void BeginScreens() => (DrawnLeft, DrawnWidth, DrawnHeight, DrawnBreadth) = (Left, Width, Height, 1);

    /// <summary>The pixel belongs to the area, not to what lies beside it.</summary>
    internal static bool Contains(Vector2 pixel) => pixel.X >= 0 && pixel.Y >= 0 && pixel.X < Width && pixel.Y < Height;

    /// <summary>The pixel belongs to the area or to the world beside it, not to a bar.</summary>
    internal static bool ShowsWorldAt(Vector2 pixel) => pixel.X >= -Wing && pixel.Y >= 0 && pixel.X < Width + Wing && pixel.Y < Height;

    internal static void SetSize(int width, int height) => (Width, Height, Left, Bottom, Wing, windowHeight) = (width, height, 0, 0, 0, height);

    /// <summary>Places the largest upright area into the middle of a window, and gives the world what room there is beside it.</summary>
    internal static void FitInto(int windowWidth, int windowHeight)
    {
        int width = Math.Max(9, Math.Min(windowWidth, (int)MathF.Round(windowHeight * Aspect)));
        int height = Math.Max(16, Math.Min(windowHeight, (int)MathF.Round(windowWidth / Aspect)));
        width += (windowWidth - width) & 1; // both wings are equal
        (Width, Height, Left, Bottom) = (width, height, (windowWidth - width) / 2, (windowHeight - height) / 2);
        Wing = Math.Clamp((int)(height * WidestAspect - width) / 2, 0, Left);
        Screen.windowHeight = windowHeight;
    }

    /// <summary>From a pixel of the window, counted from its upper left corner, to one of the area, counted from the lower left.</summary>
    internal static Vector2 FromWindow(Vector2 pixel) => new(pixel.X - Left, windowHeight - Bottom - pixel.Y);
}
