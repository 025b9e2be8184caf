using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>
/// The echo and the room around the band. Both are dull by nature, so they run at half the sample rate: what is sent to them is
/// halved on the way in and drawn out on the way back.
/// </summary>
sealed class Space(double echoFeedback, double roomSeconds)
{
    Echo? echo; // takes far more memory than the rest, and short sounds have none
    readonly Room room = new(roomSeconds);
    float lastLeft, lastRight;

    /// <summary>Adds the answer to what was sent. What was sent is used up.</summary>
    public void Run(StereoBlock toEcho, StereoBlock toRoom, double echoSeconds, StereoBlock output)
    {
        Span<float> echoLeft = Halve(toEcho.Left), echoRight = Halve(toEcho.Right), roomLeft = Halve(toRoom.Left), roomRight = Halve(toRoom.Right);
        if (echoSeconds > 0) (echo ??= new Echo(echoFeedback)).Run(echoLeft, echoRight, echoSeconds);
        Blocks.Add(roomLeft, echoLeft, 0.3f);
        Blocks.Add(roomRight, echoRight, 0.3f);
        room.Run(roomLeft, roomRight);
        Blocks.Add(roomLeft, echoLeft, 1);
        Blocks.Add(roomRight, echoRight, 1);
        Draw(roomLeft, output.Left, ref lastLeft);
        Draw(roomRight, output.Right, ref lastRight);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Span<float> Halve(Span<float> block)
    {
        for (int i = 0; i < block.Length / 2; i++) block[i] = 0.5f * (block[2 * i] + block[2 * i + 1]);
        return block[..(block.Length / 2)];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Draw(Span<float> half, Span<float> output, ref float last)
    {
        for (int i = 0; i < half.Length; i++)
        {
            output[2 * i] += 0.5f * (last + half[i]);
            output[2 * i + 1] += last = half[i];
        }
    }
}
