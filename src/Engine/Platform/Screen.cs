namespace Fivelane.Engine;

/// <summary>
/// The upright area in the middle of the window that screens stand in and touches are measured by. In a wide window the world goes on beside it.
/// </summary>
public static class Screen
{
    public const float Aspect = 9 / 16f;

    /// <summary>That of the widest picture that worlds are built for. What a window has beyond it stays black.</summary>
    internal const float WidestAspect = 2.4f;

    /// <summary>What the world is drawn in at most; a larger picture is enlarged from that.</summary>
    const int MostPixels = 2560 * 1440;

    public static int Width => Area.Width;
    public static int Height => Area.Height;

    /// <summary>Always 0, "unknown": a monitor's true density would make steering several times too strong.</summary>
    public static float Density => 0;

    /// <summary>0 or 1; the rate is held at 60 either way, since several effects count frames.</summary>
    public static int VerticalSync { get; set; } = 1;

    /// <summary>The whole window.</summary>
    internal static PixelArea Window { get; private set; } = new(0, 0, 540, 960);

    /// <summary>The screen's place in the window.</summary>
    internal static PixelArea Area { get; private set; } = Window;

    /// <summary>What the world fills: the screen, and as much of the window on either side of it as worlds are built for.</summary>
    internal static PixelArea World { get; private set; } = Window;

    /// <summary>How many times as wide as the screen the world is: 1 in an upright window.</summary>
    internal static float Breadth => (float)World.Width / Width;

    static (int Width, int Height) resolution;

    /// <summary>
    /// Draws the world in so many pixels where the screen has more, and enlarges it: large screens cost a weak machine no more than others. What
    /// lies above the world stays sharp. Zeros end that.
    /// </summary>
    public static void SetResolution(int width, int height) => resolution = (width, height);

    /// <summary>What the world is drawn into before it fills its place: as large as that, or smaller to save pixels.</summary>
    internal static PixelArea WorldPicture
    {
        get
        {
            var (width, height) = resolution.Width > 0 && resolution.Width < Width && resolution.Height < Height
                ? ((int)(resolution.Width * Breadth), resolution.Height) : (World.Width, World.Height);
            float share = MathF.Min(1, MathF.Sqrt(MostPixels / ((float)width * height)));
            return World with { Width = (int)(width * share), Height = (int)(height * share) };
        }
    }

    /// <summary>The pixel, counted from the screen's lower left corner, belongs to the screen, not to what lies beside it.</summary>
    internal static bool Contains(Vector2 pixel) => Area.Contains(InWindow(pixel));

    /// <summary>The pixel belongs to the screen or to the world beside it, not to a bar.</summary>
    internal static bool ShowsWorldAt(Vector2 pixel) => World.Contains(InWindow(pixel));

    static Vector2 InWindow(Vector2 pixel) => pixel + new Vector2(Area.Left, Area.Bottom);

    /// <summary>Makes all of a window the screen, whatever its shape.</summary>
    internal static void SetSize(int width, int height) => Window = Area = World = new PixelArea(0, 0, width, height);

    /// <summary>Places the largest upright screen into the middle of a window, and gives the world what room there is beside it.</summary>
    internal static void FitInto(int windowWidth, int windowHeight)
    {
        if (windowWidth <= 0 || windowHeight <= 0) return; // Windows says so of a minimised one, which comes back as it was
        int width = Math.Max(9, Math.Min(windowWidth, (int)MathF.Round(windowHeight * Aspect)));
        int height = Math.Max(16, Math.Min(windowHeight, (int)MathF.Round(windowWidth / Aspect)));
        width += (windowWidth - width) & 1; // both sides are equal
        Window = new PixelArea(0, 0, windowWidth, windowHeight);
        Area = new PixelArea((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
        int beside = Math.Clamp((int)(height * WidestAspect - width) / 2, 0, Area.Left);
        World = Area with { Left = Area.Left - beside, Width = width + 2 * beside };
    }

    /// <summary>From a pixel of the window, counted from its upper left corner, to one of the screen, counted from the lower left.</summary>
    internal static Vector2 FromWindow(Vector2 pixel) => new(pixel.X - Area.Left, Window.Height - Area.Bottom - pixel.Y);
}
