namespace Fivelane.Engine;

/// <summary>A small generator that repeats its sequence after the same seed, on every machine and every version of the runtime.</summary>
public sealed class RandomSource(int seed)
{
    /// <summary>For jitter, pitch and other ornaments: whatever draws here leaves the repeatable sequences of the game alone.</summary>
    public static RandomSource Ornaments { get; } = new(Environment.TickCount);

    ulong state = Start(seed);

    public void Seed(int seed) => state = Start(seed);

    /// <summary>From 0 to 1, both of which can come up.</summary>
    public float NextUnit() => (Next() >> 8) / (float)0xFFFFFF;

    /// <summary>From 0 to below the given count, each as likely as the others; 0 when there is nothing to choose from.</summary>
    public int Below(int count) => count <= 1 ? 0 : (int)((ulong)Next() * (uint)count >> 32);

    // Neighbouring seeds must not start alike, so the seed is spread over all bits before the first draw.
    static ulong Start(int seed) => Mix((uint)seed + 0x9E3779B97F4A7C15);

    uint Next() => (uint)(Mix(state += 0x9E3779B97F4A7C15) >> 32);

    static ulong Mix(ulong z)
    {
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }
}
