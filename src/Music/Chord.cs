namespace Fivelane.Music;

/// <summary>
/// A chord as a score writes it: the step of the scale it stands on, with b or # before it and M, m, s (fourth for third), 7 or 9
/// behind it; "1/3" has the third step in the bass. A chord foreign to the key bends the scale under it, so melodies follow.
/// </summary>
sealed class Chord
{
    readonly MusicKey key;
    readonly int[] scale;

    public Chord(MusicKey key, string sign)
    {
        int at = 0, shift = 0;
        string[] halves = sign.Split('/');
        if (halves.Length > 1) sign = halves[0];
        if (sign[0] is 'b' or '#') shift = sign[at++] == 'b' ? -1 : 1;
        if (at >= sign.Length || sign[at] is < '1' or > '7') throw new FormatException($"'{sign}' is no chord");
        Foot = Root = sign[at++] - '1';
        if (halves.Length > 1)
            Foot = halves[1] is [>= '1' and <= '7' and var foot] ? foot - '1' : throw new FormatException($"'{halves[1]}' is no bass note");
        string kind = sign[at..];
        (this.key, scale) = (key, (int[])key.Scale.Clone());
        if (shift != 0) scale[Root] += shift;
        if (kind.Contains('M')) Bend(4, 7);
        if (kind.Contains('m')) Bend(3, 7);
        int third = Root + (kind.Contains('s') ? 3 : 2);
        Steps = kind.Contains('7') ? [Root, third, Root + 4, Root + 6]
            : kind.Contains('9') ? [Root, third, Root + 4, Root + 8]
            : [Root, third, Root + 4];
    }

    /// <summary>Step of the scale, 0 to 6.</summary>
    public int Root { get; }
    /// <summary>The step that the bass stands on.</summary>
    public int Foot { get; }
    public int[] Steps { get; }

    public int Pitch(int step) => key.Tonic + MusicKey.Semitones(scale, step);

    public bool Has(int step) => Array.Exists(Steps, s => (s - step) % 7 == 0);

    /// <summary>Whether a step lies a semitone above a note of the chord, which sounds like a mistake when it lasts.</summary>
    public bool Rubs(int step) => !Has(step) && Has(step - 1) && Pitch(step) - Pitch(step - 1) == 1;

    /// <summary>The note for a second voice under a melody: the nearest of the chord that is at least a third lower.</summary>
    public int Below(int step)
    {
        int lower = step - 2;
        while (!Has(lower)) lower--;
        return lower;
    }

    /// <summary>The chord's notes laid around a centre, moving as little as possible from the chord before.</summary>
    public int[] Voicing(int centre, int[]? before)
    {
        int[] best = [];
        double least = double.MaxValue;
        for (int turn = 0; turn < Steps.Length; turn++)
            for (int octave = -24; octave <= 24; octave += 12)
            {
                var notes = new int[Steps.Length];
                for (int i = 0; i < notes.Length; i++) notes[i] = Pitch(Steps[i] + (i < turn ? 7 : 0)) + octave;
                Array.Sort(notes);
                double cost = Math.Abs(notes.Average() - centre) * (before is null ? 3 : 1);
                if (before is not null) foreach (int note in notes) cost += before.Min(b => Math.Abs(b - note));
                if (cost < least) (least, best) = (cost, notes);
            }
        return best;
    }

    void Bend(int third, int fifth)
    {
        scale[(Root + 2) % 7] = (scale[Root] + third) % 12;
        scale[(Root + 4) % 7] = (scale[Root] + fifth) % 12;
    }
}
