namespace Fivelane.Game;

/// <summary>
/// A colour of a theme. Palettes may share one, so that a change is seen by both. Nothing holds its channels to 0..1 unless it says so.
/// </summary>
public sealed partial class ThemeColor
{
    public static readonly ThemeColor
        Black = new(0), Grey = new(128), White = new(255),
        Red = new(255, 0, 0), Green = new(0, 255, 0), Blue = new(0, 0, 255),
        Cyan = new(0, 255, 255), Yellow = new(255, 255, 0), Magenta = new(255, 0, 255),
        Clear = new(0, 0);

    public Color color;

    public ThemeColor(Color c) => color = c;

    // Whole numbers count to 255, fractions to 1.
    public ThemeColor(int r, int g, int b, int a = 255) : this(Color.Bytes(r, g, b, a)) { }
    public ThemeColor(int r, int g, int b, float a) : this(Color.Bytes(r, g, b).WithAlpha(a)) { }
    public ThemeColor(int grey, int a = 255) : this(grey, grey, grey, a) { }
    public ThemeColor(int grey, float a) : this(grey, grey, grey, a) { }
    public ThemeColor(float r, float g, float b, float a = 1) : this(new Color(r, g, b, a)) { }
    public ThemeColor(float r, float g, float b, int a) : this(r, g, b, a / 255f) { }
    public ThemeColor(float grey, float a = 1) : this(grey, grey, grey, a) { }
    public ThemeColor(float grey, int a) : this(grey, grey, grey, a) { }

    /// <summary>Between two others.</summary>
    public ThemeColor(Color x, Color y, float t = 0.5f) : this(Color.Lerp(x, y, t)) { }

    public static implicit operator Color(ThemeColor c) => c.color;

    public float R => color.R;
    public float G => color.G;
    public float B => color.B;
    public float A { get => color.A; set => color = color.WithAlpha(value); }

    public void SetAlpha(int a) => A = a / 255f;
    public void MakeOpaque() => A = 1;
    public void MakeClear() => A = 0;
    public bool IsTransparent => A < 1;
    public bool IsOpaque => !IsTransparent;

    public Color ToColor() => color;
    public ThemeColor Copy() => new(color);

    public override string ToString() =>
        IsTransparent ? $"{R * 255:0.0}, {G * 255:0.0}, {B * 255:0.0}, {A * 255:0.0}" : $"{R * 255:0.0}, {G * 255:0.0}, {B * 255:0.0}";
}
