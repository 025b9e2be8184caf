namespace Fivelane.Music;

/// <summary>Even noise between -1 and 1, the same after the same seed.</summary>
struct Noise(uint seed)
{
    uint state = seed * 2654435769u + 0x9E3779B9u | 1;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / 2147483648f);
    }
}
