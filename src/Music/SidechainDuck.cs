using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>Makes way for the bass drum: 1 at its stroke, 0 a moment later.</summary>
sealed class SidechainDuck
{
    const int Down = 200, Back = 9000; // samples
    readonly List<(int At, float Force)> strokes = [];

    public void Press(int at, double force) => strokes.Add((at, (float)force));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(float[] press)
    {
        Array.Clear(press);
        for (int s = strokes.Count - 1; s >= 0; s--)
        {
            var (at, force) = strokes[s];
            for (int i = Math.Max(0, at); i < press.Length && i - at < Back; i++)
            {
                float past = i - at, open = 1 - past / Back;
                press[i] = Math.Max(press[i], force * (past < Down ? past / Down : open * open));
            }
            if (at + Back <= press.Length) strokes.RemoveAt(s);
            else strokes[s] = (at - press.Length, force);
        }
    }
}
