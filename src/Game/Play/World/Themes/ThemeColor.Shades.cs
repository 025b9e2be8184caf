namespace Fivelane.Game;

// Shades of a colour. The plain forms answer it, those with "New" wrap it, those with "Self" also keep it.
public sealed partial class ThemeColor
{
    public Color Scaled(float factor, bool includeAlpha = false) => new(R * factor, G * factor, B * factor, includeAlpha ? A * factor : A);
    public ThemeColor ScaledNew(float factor, bool includeAlpha = false) => new(Scaled(factor, includeAlpha));
    public Color Half(bool includeAlpha = false) => Scaled(0.5f, includeAlpha);
    public ThemeColor HalfNew(bool includeAlpha = false) => new(Half(includeAlpha));
    public Color WithAlphaScaled(float factor) => color.WithAlpha(A * factor);
    public ThemeColor WithAlphaScaledNew(float factor) => new(WithAlphaScaled(factor));

    public Color Lighten(float amount) => Lighten(color, amount);
    public ThemeColor LightenNew(float amount) => new(Lighten(amount));
    public Color LightenSelf(float amount) => color = Lighten(amount);

    public Color Darken(float amount) => Darken(color, amount);
    public ThemeColor DarkenNew(float amount) => new(Darken(amount));
    public Color DarkenSelf(float amount) => color = Darken(amount);

    public Color Saturate(float amount = 1, bool clamp = true) => Saturate(color, amount, clamp);
    public ThemeColor SaturateNew(float amount = 1, bool clamp = true) => new(Saturate(amount, clamp));
    public Color SaturateSelf(float amount = 1) => color = Saturate(amount);

    public Color Desaturate(float amount = 1) => Desaturate(color, amount);
    public ThemeColor DesaturateNew(float amount = 1) => new(Desaturate(amount));
    public Color DesaturateSelf(float amount = 1) => color = Desaturate(amount);

    public Color SaturateAndDarken(float amount) => Darken(Saturate(amount), amount);
    public ThemeColor SaturateAndDarkenNew(float amount) => new(SaturateAndDarken(amount));

    public Color LerpTo(Color target, float t) => Lerp(color, target, t);
    public ThemeColor LerpToNew(Color target, float t) => new(LerpTo(target, t));
    public static Color Lerp(Color x, Color y, float t) => Color.Lerp(x, y, t);
    public static ThemeColor Lerp(ThemeColor x, ThemeColor y, float t) => new(x, y, t);

    /// <summary>Towards white, alpha too; a negative amount darkens.</summary>
    public static Color Lighten(Color c, float amount) =>
        IsNothing(amount) ? c : amount < 0 ? Darken(c, -amount) : Lerp(c, Color.White, amount);

    /// <summary>Towards opaque black, and beyond it from 1 on; a negative amount lightens.</summary>
    public static Color Darken(Color c, float amount) =>
        IsNothing(amount) ? c : amount < 0 ? Lighten(c, -amount) : new(c.R * (1 - amount), c.G * (1 - amount), c.B * (1 - amount));

    /// <summary>Away from the grey of the same lightness; the result is opaque.</summary>
    public static Color Saturate(Color c, float amount = 1, bool clamp = true)
    {
        float grey = Average(c);
        return new(Push(c.R), Push(c.G), Push(c.B));

        float Push(float v)
        {
            if (!IsNothing(amount)) v += (v - grey) * amount;
            return clamp ? MathUtils.Clamp01(v) : v;
        }
    }

    /// <summary>Towards the grey of the same lightness; the result is opaque.</summary>
    public static Color Desaturate(Color c, float amount = 1)
    {
        float grey = Average(c);
        return new(Blend(c.R), Blend(c.G), Blend(c.B));

        float Blend(float v) => grey * amount + (1 - amount) * v;
    }

    public static Color Greyscale(Color c) => new(Average(c), Average(c), Average(c));

    public static float Average(Color c) => (c.R + c.G + c.B) / 3;
    public float Brightness() => Brightness(this);
    public static float Brightness(ThemeColor c) => c.R + c.G + c.B;

    /// <summary>The brighter of two; the first when they are alike.</summary>
    public static ThemeColor Brighter(ThemeColor x, ThemeColor y) => Brightness(x) < Brightness(y) ? y : x;
    public static Color Brighter(Color x, Color y) => x.R + x.G + x.B < y.R + y.G + y.B ? y : x;

    static bool IsNothing(float amount) => Motion.Approximately(amount, 0);
}
