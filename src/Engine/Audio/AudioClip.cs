namespace Fivelane.Engine;

/// <summary>
/// Sound in stereo at <see cref="Rate"/> samples a second. A clip of several takes plays them in turn, one each time it is
/// started, so that a sound heard often is not always the same.
/// </summary>
public sealed class AudioClip : EngineObject
{
    public const int Rate = 44100;

    readonly double announced;
    volatile PackedSound[] takes;
    int turn;

    public AudioClip(string name, params PackedSound[] takes) => (Name, this.takes) = (name, takes);

    /// <summary>A clip that is silent for so many seconds, until it is recorded.</summary>
    public AudioClip(string name, double seconds) => (Name, takes, announced) = (name, [], seconds);

    /// <summary>The first take; null before the clip is recorded.</summary>
    public PackedSound? Sound => takes is [var first, ..] ? first : null;

    /// <summary>Seconds.</summary>
    public double Length => Sound is { } sound ? sound.Frames / (double)Rate : announced;

    /// <summary>
    /// Gives the clip a new sound, from any thread. What sounds already ends as it began; what was started before there was
    /// anything to hear joins in where it would have been by now.
    /// </summary>
    public void Record(params PackedSound[] takes) => this.takes = takes;

    internal PackedSound? NextTake() => takes is { Length: > 0 } all ? all[turn++ % all.Length] : null;
}
