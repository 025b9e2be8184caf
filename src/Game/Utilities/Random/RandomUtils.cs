namespace Fivelane.Game;

/// <summary>
/// Every draw that decides how a run looks. A run seeds it before its level is built, so the same draws in the same order
/// give the same level: how many values an operation takes is part of what it promises.
/// </summary>
public static partial class RandomUtils
{
    /// <summary>The seed of every run.</summary>
    public const int DefaultSeed = 35;

    /// <summary>What the largest number of a range weighs against each of the others; sceneries are tuned to it.</summary>
    const float UpperBoundWeight = 0.4f;

    static readonly RandomSource source = new(DefaultSeed);

    /// <summary>Behind <see cref="AlternatingSign"/>; runs on from one run to the next.</summary>
    public static int AlternationCounter { get; set; }

    public static void SetSeed(int seed) => source.Seed(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public static float Float() => source.NextUnit();
    public static float Float(float max) => Float() * max;

    public static float Float(float min, float max)
    {
        float v = Float();
        return v * max + (1 - v) * min;
    }

    public static float Around(float spread, float centre) => Float(centre - spread, centre + spread);

    /// <summary>Both ends can come up, the largest less often than the others.</summary>
    public static int Int(int min, int max)
    {
        float v = Float();
        float low = min * (1 - v), high = (max + UpperBoundWeight) * v;
        return (int)(high + low);
    }

    public static int Int(int max) => Int(0, max);
    public static int IntFor<T>(int min, int max) => Int(min, max);

    /// <summary>Cut off towards zero, so the largest comes up only by the rarest chance.</summary>
    public static int Int(float min, float max) => (int)Float(min, max);
    public static int Int(float max) => Int(0f, max);

    /// <summary>An index into a list of so many entries, from <paramref name="first"/> on.</summary>
    public static int Index(int count, int first = 0) => Int(first, count - 1);

    public static bool Bool() => Chance(0.5f);
    public static float Sign() => Bool() ? 1 : -1;
    public static bool Chance(float chance) => Float() <= chance;

    /// <summary>-1, 1, -1 and so on; draws nothing.</summary>
    public static int AlternatingSign() => MathUtils.IsOdd(++AlternationCounter) ? -1 : 1;

    public static Vector3 Vector(float minX, float maxX, float minY, float maxY, float minZ, float maxZ)
    {
        float x = Float(minX, maxX), y = Float(minY, maxY), z = Float(minZ, maxZ);
        return new(x, y, z);
    }

    public static Vector3 Vector(Vector3 a, Vector3 b) => Vector(a.X, b.X, a.Y, b.Y, a.Z, b.Z);
    public static Vector3 Vector(float x, float y, float z, bool symmetric = false) =>
        symmetric ? Vector(-x, x, -y, y, -z, z) : Vector(0, x, 0, y, 0, z);

    /// <summary>The default, without a draw, when there is nothing to choose from.</summary>
    public static T? Element<T>(T[]? array, int maxIndex = int.MaxValue) =>
        array is null or [] ? default : array[Int(0, MathUtils.Min(maxIndex, array.Length - 1))];

    /// <summary>For arrays that are known to hold something.</summary>
    public static T ElementFrom<T>(T[] array, int first = 0) => array[Index(array.Length, first)];

    /// <summary>A member whose number lies in the range; a number without a member is logged and gives the zero member.</summary>
    public static T EnumValue<T>(int min, int max) where T : struct, Enum
    {
        int n = Int(min, max);
        var value = (T)Enum.ToObject(typeof(T), n);
        if (Enum.IsDefined(value)) return value;
        Log.Message($"MTUT: ERROR: Unable to convert random integer {n} to a {typeof(T).Name} enum - "
            + $"returning default {typeof(T).Name} of {default(T)} instead");
        return default;
    }

    /// <summary>Rises evenly to 1 at the peak, then falls; below 0 past the end of the fall.</summary>
    public static float PeakWeight(float x, float peak, float fall) => x <= peak ? x / peak : 1 - (x - peak) / fall;

    /// <summary>How far t stands above the floor up to the peak; from there back to 0 at t = 1.</summary>
    public static float RampEnvelope(float peak, float floor, float t) =>
        t < peak ? MathUtils.Max(t - floor, 0) : (peak - floor) * (1 - (t - peak) / (1 - peak));
}
