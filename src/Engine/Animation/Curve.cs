namespace Fivelane.Engine;

public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A value over time through keys with slopes; constant before the first and after the last.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public static readonly Curve Linear = Straight(0, 0, 1, 1);
    public static readonly Curve EaseInOut = new(new(0, 0), new(1, 1));
    /// <summary>Starts fast and settles.</summary>
    public static readonly Curve EaseOut = new(new(0, 0, 0, 2.4f), new(1, 1));

    public IReadOnlyList<CurveKey> Keys => keys;

    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    public static Curve Straight(float t0, float v0, float t1, float v1)
    {
        float slope = t1 == t0 ? 0 : (v1 - v0) / (t1 - t0);
        return new Curve(new(t0, v0, slope, slope), new(t1, v1, slope, slope));
    }

    /// <summary>Straight lines through time and value pairs.</summary>
    public static Curve Polyline(params (float Time, float Value)[] points)
    {
        var made = new CurveKey[points.Length];
        for (int i = 0; i < made.Length; i++)
            made[i] = new(points[i].Time, points[i].Value, i > 0 ? Slope(i - 1) : 0, i < made.Length - 1 ? Slope(i) : 0);
        return new Curve(made);

        float Slope(int i) => (points[i + 1].Value - points[i].Value) / MathF.Max(1e-6f, points[i + 1].Time - points[i].Time);
    }

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int i = 1;
        while (keys[i].Time < time) i++;
        var (a, b) = (keys[i - 1], keys[i]);
        float d = b.Time - a.Time, t = (time - a.Time) / d, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * d * a.Out + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * d * b.In;
    }
}
