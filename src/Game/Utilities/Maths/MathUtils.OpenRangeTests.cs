namespace Fivelane.Game;

public static partial class MathUtils
{
    // A missing bound leaves its side open. Here the ends count as inside for IsBetween and as outside for IsWithin.

    public static bool IsWithin<T>(T v, T? min, T? max) where T : struct, INumber<T> => InsideOpen(v, min, max, false, out _, out _);
    public static bool IsWithin<T>(T v, T? min, T? max, out bool below) where T : struct, INumber<T> =>
        InsideOpen(v, min, max, false, out below, out _);
    public static bool IsWithin<T>(T v, T? min, T? max, out T distance) where T : struct, INumber<T> =>
        InsideOpen(v, min, max, false, out _, out distance);
    public static bool IsWithin<T>(T v, T? min, T? max, out bool below, out T distance) where T : struct, INumber<T> =>
        InsideOpen(v, min, max, false, out below, out distance);

    public static bool IsBetween<T>(T v, T? min, T? max) where T : struct, INumber<T> => InsideOpen(v, min, max, true, out _, out _);
    public static bool IsBetween<T>(T v, T? min, T? max, out bool below) where T : struct, INumber<T> =>
        InsideOpen(v, min, max, true, out below, out _);
    public static bool IsBetween<T>(T v, T? min, T? max, out T distance) where T : struct, INumber<T> =>
        InsideOpen(v, min, max, true, out _, out distance);
    public static bool IsBetween<T>(T v, T? min, T? max, out bool below, out T distance) where T : struct, INumber<T> =>
        InsideOpen(v, min, max, true, out below, out distance);

    public static bool IsNotWithin<T>(T v, T? min, T? max) where T : struct, INumber<T> => !IsWithin(v, min, max);
    public static bool IsNotWithin<T>(T v, T? min, T? max, out bool below) where T : struct, INumber<T> => !IsWithin(v, min, max, out below);
    public static bool IsNotWithin<T>(T v, T? min, T? max, out T distance) where T : struct, INumber<T> => !IsWithin(v, min, max, out distance);
    public static bool IsNotWithin<T>(T v, T? min, T? max, out bool below, out T distance) where T : struct, INumber<T> =>
        !IsWithin(v, min, max, out below, out distance);
    public static bool IsNotBetween<T>(T v, T? min, T? max) where T : struct, INumber<T> => !IsBetween(v, min, max);
    public static bool IsNotBetween<T>(T v, T? min, T? max, out bool below) where T : struct, INumber<T> => !IsBetween(v, min, max, out below);
    public static bool IsNotBetween<T>(T v, T? min, T? max, out T distance) where T : struct, INumber<T> => !IsBetween(v, min, max, out distance);
    public static bool IsNotBetween<T>(T v, T? min, T? max, out bool below, out T distance) where T : struct, INumber<T> =>
        !IsBetween(v, min, max, out below, out distance);

    /// <summary>The bound on the side that was crossed must be there.</summary>
    public static T DistanceOutside<T>(T v, T? min, T? max, bool inside, bool below) where T : struct, INumber<T> =>
        inside ? T.Zero : below ? min!.Value - v : v - max!.Value;

    static bool InsideOpen<T>(T v, T? min, T? max, bool withEnds, out bool below, out T distance) where T : struct, INumber<T>
    {
        below = min is { } low && (withEnds ? v < low : v <= low);
        bool above = !below && max is { } high && (withEnds ? v > high : v >= high);
        distance = DistanceOutside(v, min, max, !below && !above, below);
        return !below && !above;
    }
}
