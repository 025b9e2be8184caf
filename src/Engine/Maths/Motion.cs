namespace Fivelane.Engine;

/// <summary>Comparisons and steps that moving things need.</summary>
public static class Motion
{
    /// <summary>Equal up to rounding: relative to the larger value, and practically exact near 0.</summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    public static bool Approximately(Vector3 a, Vector3 b) => (a - b).LengthSquared() < 1e-10f;

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var way = to - from;
        float length = way.Length();
        return length <= step || length == 0 ? to : from + way / length * step;
    }

    /// <summary>Between the two, t held to 0..1.</summary>
    public static float Mix(float from, float to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);
    public static Vector3 Mix(Vector3 from, Vector3 to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);
    public static Quaternion Mix(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, Math.Clamp(t, 0, 1));
}
