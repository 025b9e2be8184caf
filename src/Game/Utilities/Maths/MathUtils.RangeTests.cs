namespace Fivelane.Game;

/// <remarks>
/// Whether the ends count as inside depends on the form. In the plain forms they do for IsWithin and don't for IsBetween;
/// bounds are taken as passed. With out parameters the bounds may come in either order and whole numbers turn the rule
/// round; so does every form with bounds that may be missing.
/// </remarks>
public static partial class MathUtils
{
    public static bool IsWithin<T>(T v, T min, T max) where T : INumber<T> => v >= min && v <= max;
    public static bool IsNotWithin<T>(T v, T min, T max) where T : INumber<T> => !IsWithin(v, min, max);
    public static bool IsBetween<T>(T v, T min, T max) where T : INumber<T> => v > min && v < max;
    public static bool IsNotBetween<T>(T v, T min, T max) where T : INumber<T> => !IsBetween(v, min, max);

    public static bool IsWithin<T>(T v, T min, T max, out bool below) where T : INumber<T> => Inside(v, min, max, !IsWhole<T>(), out below);
    public static bool IsBetween<T>(T v, T min, T max, out bool below) where T : INumber<T> => Inside(v, min, max, IsWhole<T>(), out below);
    public static bool IsNotWithin<T>(T v, T min, T max, out bool below) where T : INumber<T> => !IsWithin(v, min, max, out below);
    public static bool IsNotBetween<T>(T v, T min, T max, out bool below) where T : INumber<T> => !IsBetween(v, min, max, out below);

    /// <summary>The distance is measured to <paramref name="min"/> below and to <paramref name="max"/> above, as they were passed.</summary>
    public static bool IsWithin<T>(T v, T min, T max, out bool below, out T distance) where T : INumber<T>
    {
        bool inside = IsWithin(v, min, max, out below);
        distance = DistanceOutside(v, min, max, inside, below);
        return inside;
    }

    public static bool IsBetween<T>(T v, T min, T max, out bool below, out T distance) where T : INumber<T>
    {
        bool inside = IsBetween(v, min, max, out below);
        distance = DistanceOutside(v, min, max, inside, below);
        return inside;
    }

    public static bool IsNotWithin<T>(T v, T min, T max, out bool below, out T distance) where T : INumber<T> =>
        !IsWithin(v, min, max, out below, out distance);
    public static bool IsNotBetween<T>(T v, T min, T max, out bool below, out T distance) where T : INumber<T> =>
        !IsBetween(v, min, max, out below, out distance);
    public static bool IsWithin<T>(T v, T min, T max, out T distance) where T : INumber<T> => IsWithin(v, min, max, out _, out distance);
    public static bool IsBetween<T>(T v, T min, T max, out T distance) where T : INumber<T> => IsBetween(v, min, max, out _, out distance);
    public static bool IsNotWithin<T>(T v, T min, T max, out T distance) where T : INumber<T> => !IsWithin(v, min, max, out distance);
    public static bool IsNotBetween<T>(T v, T min, T max, out T distance) where T : INumber<T> => !IsBetween(v, min, max, out distance);

    public static bool IsWithin(int v, TileCoord bounds) => IsWithin(v, bounds.X, bounds.Y);
    public static bool IsWithin(int v, TileCoord bounds, out bool below) => IsWithin(v, bounds.X, bounds.Y, out below);
    public static bool IsNotWithin(int v, TileCoord bounds) => !IsWithin(v, bounds);
    public static bool IsNotWithin(int v, TileCoord bounds, out bool below) => !IsWithin(v, bounds, out below);
    public static bool IsNotWithin(float v, Vector2 bounds) => !IsWithin(v, bounds.X, bounds.Y);
    public static bool IsNotWithin(float v, Vector2 bounds, out bool below) => !IsWithin(v, bounds.X, bounds.Y, out below);

    public static T DistanceOutside<T>(T v, T min, T max, bool inside, bool below) where T : INumber<T> =>
        inside ? T.Zero : below ? min - v : v - max;

    /// <summary>Whole numbers are at a bound only where both bounds meet; floats and bounds that may be missing need one.</summary>
    public static bool IsAtBound(int v, int a, int b) => v == a && v == b;
    public static bool IsAtBound(int v, int? a, int? b) => v == a || v == b;
    public static bool IsAtBound(float v, float? a, float? b) => a is { } low && ApproxEqual(v, low) || b is { } high && ApproxEqual(v, high);

    public static bool IsValidIndex(int index, int count) => index >= 0 && index < count;
    public static bool IsInvalidIndex(int index, int count) => !IsValidIndex(index, count);

    public static bool IsOutsideUnit(float v) => v is > 1 or < 0;
    public static bool IsOnOrOutsideUnit(float v) => v is >= 1 or <= 0;

    public static bool IsWithinSigned(float v, out bool below)
    {
        below = v < -1;
        return !below && v <= 1;
    }

    /// <summary>True but for 0.</summary>
    public static bool IsOutsideSigned(int v, out bool below) => IsNotBetween(v, -1f, 1f, out below);

    static bool Inside<T>(T v, T a, T b, bool withEnds, out bool below) where T : INumber<T>
    {
        T low = Min(a, b), high = Max(a, b);
        below = withEnds ? v < low : v <= low;
        return !below && (withEnds ? v <= high : v < high);
    }

    static bool IsWhole<T>() => typeof(T) == typeof(int);
}
