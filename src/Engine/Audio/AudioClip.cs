namespace Fivelane.Engine;

/// <summary>Sound in stereo at <see cref="Rate"/> samples a second.</summary>
public sealed class AudioClip : EngineObject
{
    public const int Rate = 44100;

    /// <param name="samples">Left and right in turn.</param>
    public AudioClip(string name, short[] samples) => (Name, Samples) = (name, samples);

    public short[] Samples { get; }
    /// <summary>Seconds.</summary>
    public double Length => Samples.Length / 2 / (double)Rate;
}
