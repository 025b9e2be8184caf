namespace Fivelane.Engine;

/// <summary>
/// Sound in stereo at <see cref="Rate"/> samples a second. A clip of several takes plays them in turn, one each time it is
/// started, so that a sound heard often is not always the same.
/// </summary>
public sealed class AudioClip : EngineObject
{
    public const int Rate = 44100;

    readonly double announced;
    volatile short[][] takes;
    int turn;

    /// <param name="takes">Each with left and right in turn.</param>
    public AudioClip(string name, params short[][] takes) => (Name, this.takes) = (name, takes);

    /// <summary>A clip that is silent for so many seconds, until it is recorded.</summary>
    public AudioClip(string name, double seconds) => (Name, takes, announced) = (name, [], seconds);

    /// <summary>The first take.</summary>
    public short[] Samples => takes is [var first, ..] ? first : [];

    /// <summary>Seconds.</summary>
    public double Length => takes.Length == 0 ? announced : Samples.Length / 2 / (double)Rate;

    /// <summary>
    /// Gives the clip a new sound, from any thread. What sounds already ends as it began; what was started before there was
    /// anything to hear joins in where it would have been by now.
    /// </summary>
    public void Record(params short[][] takes) => this.takes = takes;

    internal short[] NextTake() => takes is { Length: > 0 } all ? all[turn++ % all.Length] : [];
}
