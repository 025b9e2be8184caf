using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>An echo that jumps between the sides and grows duller; its time may glide. Runs at half the sample rate.</summary>
sealed class Echo(double feedback)
{
    const int Size = 1 << 15;
    readonly float[] left = new float[Size], right = new float[Size];
    int at;
    float dullLeft, dullRight, delay;

    /// <summary>Replaces what was sent to the echo by the echo itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> l, Span<float> r, double seconds)
    {
        float target = (float)Math.Min(seconds * AudioClip.Rate / 2, Size - 2), step = delay == 0 ? 0 : (target - delay) / l.Length;
        if (delay == 0) delay = target;
        float back = (float)feedback;
        for (int i = 0; i < l.Length; i++, at++, delay += step)
        {
            int whole = (int)delay, a = (at - whole) & (Size - 1), b = (a - 1) & (Size - 1);
            float part = delay - whole;
            dullLeft += 0.6f * (left[a] + (left[b] - left[a]) * part - dullLeft);
            dullRight += 0.6f * (right[a] + (right[b] - right[a]) * part - dullRight);
            left[at & (Size - 1)] = (l[i] + r[i]) * 0.5f + dullRight * back;
            right[at & (Size - 1)] = dullLeft * 0.9f;
            l[i] = dullLeft;
            r[i] = dullRight;
        }
    }
}
