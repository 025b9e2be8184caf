namespace Fivelane.Engine;

/// <summary>
/// A colour as the eye sorts it (OKLCH): equal steps look equally large, whatever the hue.
/// </summary>
/// <param name="Light">0 black to 1 white.</param>
/// <param name="Chroma">0 grey; the strongest colours reach 0.3.</param>
/// <param name="Hue">In degrees: red 29, yellow 110, green 142, cyan 195, blue 264, magenta 328.</param>
public readonly record struct Tone(float Light, float Chroma, float Hue)
{
    public static Tone Of(Color color)
    {
        var lab = ToLab(color);
        float hue = MathF.Atan2(lab.Z, lab.Y) * 180 / MathF.PI;
        return new(lab.X, MathF.Sqrt(lab.Y * lab.Y + lab.Z * lab.Z), hue < 0 ? hue + 360 : hue);
    }

    /// <summary>Where the screen can't show so strong a colour, it gets paler but keeps lightness and hue.</summary>
    public Color ToColor()
    {
        var (sin, cos) = MathF.SinCos(Hue * MathF.PI / 180);
        for (float chroma = Chroma; ; chroma *= 0.96f)
        {
            var c = LabToLight(new(Light, chroma * cos, chroma * sin));
            if (chroma < 0.002f || IsShown(c.X) && IsShown(c.Y) && IsShown(c.Z)) return FromLight(c);
        }
        static bool IsShown(float v) => v is > -0.001f and < 1.001f;
    }

    /// <summary>This tone, lighter or darker, stronger or paler, turned to another hue.</summary>
    public Tone With(float lighter = 0, float stronger = 1, float turned = 0) =>
        new(Math.Clamp(Light + lighter, 0, 1), Chroma * stronger, Hue + turned);

    /// <summary>Degrees between two hues, 180 at most.</summary>
    public static float HueGap(float a, float b)
    {
        float gap = MathF.Abs(a - b) % 360;
        return gap > 180 ? 360 - gap : gap;
    }

    /// <summary>Lightness and two axes of colour; distances between them are as large as they look.</summary>
    public static Vector3 ToLab(Color color)
    {
        var c = ToLight(color);
        float l = MathF.Cbrt(Vector3.Dot(c, new(0.4122214708f, 0.5363325363f, 0.0514459929f)));
        float m = MathF.Cbrt(Vector3.Dot(c, new(0.2119034982f, 0.6806995451f, 0.1073969566f)));
        float s = MathF.Cbrt(Vector3.Dot(c, new(0.0883024619f, 0.2817188376f, 0.6299787005f)));
        return new(0.2104542553f * l + 0.7936177850f * m - 0.0040720468f * s,
            1.9779984951f * l - 2.4285922050f * m + 0.4505937099f * s,
            0.0259040371f * l + 0.7827717662f * m - 0.8086757660f * s);
    }

    /// <summary>Amounts of light, which add up as colour values don't.</summary>
    public static Vector3 ToLight(Color c)
    {
        return new(Of(c.R), Of(c.G), Of(c.B));
        static float Of(float v) => v <= 0.04045f ? v / 12.92f : MathF.Pow((v + 0.055f) / 1.055f, 2.4f);
    }

    public static Color FromLight(Vector3 c)
    {
        return new(Of(c.X), Of(c.Y), Of(c.Z));
        static float Of(float v) => Math.Clamp(v <= 0.0031308f ? v * 12.92f : 1.055f * MathF.Pow(v, 1 / 2.4f) - 0.055f, 0, 1);
    }

    static Vector3 LabToLight(Vector3 lab)
    {
        float l = lab.X + 0.3963377774f * lab.Y + 0.2158037573f * lab.Z;
        float m = lab.X - 0.1055613458f * lab.Y - 0.0638541728f * lab.Z;
        float s = lab.X - 0.0894841775f * lab.Y - 1.2914855480f * lab.Z;
        (l, m, s) = (l * l * l, m * m * m, s * s * s);
        return new(4.0767416621f * l - 3.3077115913f * m + 0.2309699292f * s,
            -1.2684380046f * l + 2.6097574011f * m - 0.3413193965f * s,
            -0.0041960863f * l - 0.7034186147f * m + 1.7076147010f * s);
    }
}
