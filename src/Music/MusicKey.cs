namespace Fivelane.Music;

/// <summary>A tonic and its seven notes.</summary>
public sealed record MusicKey
{
    static readonly string[] tonics = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];
    static readonly Dictionary<string, int[]> modes = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11], ["minor"] = [0, 2, 3, 5, 7, 8, 10], ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10], ["lydian"] = [0, 2, 4, 6, 7, 9, 11], ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
        ["harmonic"] = [0, 2, 3, 5, 7, 8, 11], ["desert"] = [0, 1, 4, 5, 7, 8, 10],
    };

    /// <summary>"D major" and the like; an unknown name is a <see cref="FormatException"/>.</summary>
    public MusicKey(string name)
    {
        string[] words = name.Split(' ');
        int at = Array.IndexOf(tonics, words[0]);
        if (at < 0 || words.Length != 2 || !modes.TryGetValue(words[1], out var scale)) throw new FormatException($"'{name}' is no key");
        (Name, Scale, Tonic) = (name, scale, at > 6 ? 48 + at : 60 + at);
    }

    public string Name { get; }
    /// <summary>The tonic nearest to middle C, as a MIDI number.</summary>
    public int Tonic { get; }
    /// <summary>The notes as semitones above the tonic.</summary>
    internal int[] Scale { get; }

    /// <summary>The pitch of a step of the scale, 0 being the tonic.</summary>
    public int Pitch(int step) => Tonic + Semitones(Scale, step);

    internal static int Semitones(int[] scale, int step)
    {
        int octave = (int)Math.Floor(step / 7.0);
        return 12 * octave + scale[step - 7 * octave];
    }
}
