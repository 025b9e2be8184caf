using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>Lifts the highest tones a little, which filters, echo and room have dulled on the way.</summary>
sealed class Shine(double amount)
{
    const float Cutoff = 0.35f; // of the way to a new sample: about 3 kHz
    readonly float lift = (float)amount;
    float left, right;

    public void Run(StereoBlock sound)
    {
        left = Run(sound.Left, left);
        right = Run(sound.Right, right);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float Run(float[] side, float low)
    {
        for (int i = 0; i < side.Length; i++)
        {
            low += Cutoff * (side[i] - low);
            side[i] += lift * (side[i] - low);
        }
        return low;
    }
}
