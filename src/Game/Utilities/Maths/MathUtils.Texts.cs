namespace Fivelane.Game;

public static partial class MathUtils
{
    /// <summary>"FREE", "$12.50" or, for less than one when asked for, "50c".</summary>
    public static string MoneyText(float amount, bool useCents, bool spaced = false)
    {
        if (ApproxEqual(amount, 0)) return "FREE";
        string gap = spaced ? " " : "", sign = amount < 0 ? "-" + gap : "";
        float size = Abs(amount);
        return sign + (useCents && size < 1 ? $"{(int)(size * 100)}{gap}c" : $"${gap}{size:0.00}");
    }

    /// <summary>"3 1/2", "4/6" or "2": whole numbers are split off, the rest is not reduced.</summary>
    public static string FractionText(int numerator, int denominator)
    {
        if (numerator == 0) return "0";
        if (denominator == 0) return "infinity";
        int n = Abs(numerator), d = Abs(denominator), whole = n / d, rest = n % d;
        string text = rest == 0 ? $"{whole}" : whole == 0 ? $"{rest}/{d}" : $"{whole} {rest}/{d}";
        return numerator < 0 != denominator < 0 ? "-" + text : text;
    }

    /// <summary>A length of -1 is left out.</summary>
    public static string RangeText(float min, float max, float length) =>
        $"range: {ValueText.Of(min)} to {ValueText.Of(max)}" + (ApproxEqual(length, -1) ? "" : $", length: {ValueText.Of(length)}");
    public static string RangeText(float max) => RangeText(0, max, -1);

    public static string OptionalText(int? v, string fallback) => v?.ToString() ?? fallback;
    public static string OptionalText(float? v, string fallback, string format) => v?.ToString(format) ?? fallback;
    public static T ValueOr<T>(T? v, T fallback) where T : struct => v ?? fallback;
}
