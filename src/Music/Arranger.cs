namespace Fivelane.Music;

/// <summary>A note to be played: when and how long in rows, by whom, how high and how hard.</summary>
/// <param name="Late">seconds behind its row, as the upper notes of a strummed chord are</param>
/// <param name="SlurFrom">semitones from this note to the one it follows without a gap</param>
/// <param name="IsStruck">a player would begin it anew: it carries the beat or lies too far from the note before</param>
readonly record struct Note(
    double Row, double Rows, Part Part, double Pitch, double Force, double Late = 0, double SlurFrom = 0, bool IsStruck = true);

/// <summary>A stretch of the track that plays one scene.</summary>
public readonly record struct Section(string Scene, int Row, int Rows);

/// <summary>Plays a score: turns scenes, chords and lines into notes on the rows of a course.</summary>
sealed class Arranger
{
    const int BassFloor = 33;
    const int Phrase = 8; // beats, after which drums mark the end of a thought
    const double WidestSlur = 5; // semitones
    const double ShortestHalf = 2; // rows
    const double Unevenness = 0.006; // seconds that players are behind at most

    readonly Score score;
    readonly int beat, take;
    readonly RandomSource random;
    readonly Dictionary<string, int[]> voicings = []; // how each part laid its last chord

    /// <param name="take">another take of the same piece: other choices where the score leaves a choice</param>
    public Arranger(Score score, int beat, int take)
    {
        (this.score, this.beat, this.take, random) = (score, beat, take, new RandomSource(1 + 1000 * take));
        int row = 0;
        foreach (var (name, beats) in score.Form)
        {
            var scene = score.Scenes.GetValueOrDefault(name) ?? throw new FormatException($"no scene '{name}'");
            Sections.Add(new Section(name, row, beats * beat));
            int first = Notes.Count;
            PlayScene(scene, row, beats);
            Swell(first, scene, row, beats * beat);
            row += beats * beat;
        }
        Notes.Sort(static (a, b) => a.Row.CompareTo(b.Row));
    }

    public List<Note> Notes { get; } = [];
    public List<Section> Sections { get; } = [];
    /// <summary>Long melody notes a semitone above a note of their chord: where a writer should look again.</summary>
    public List<string> Rubs { get; } = [];

    /// <summary>Has a scene's notes played as hard as it wants them.</summary>
    void Swell(int first, ScoreScene scene, int row, int rows)
    {
        for (int i = first; i < Notes.Count; i++)
        {
            double force = double.Lerp(scene.Force, scene.LastForce, (Notes[i].Row - row) / rows);
            Notes[i] = Notes[i] with { Force = Notes[i].Force * force };
        }
    }

    void PlayScene(ScoreScene scene, int row, int beats)
    {
        var chords = ChordsOf(scene, beats, out int whole);
        for (int i = 0; i < scene.Roles.Length; i++)
        {
            var role = scene.Roles[i];
            string line = Pick(role.Lines);
            if (line == "none") continue;
            switch (role.Part)
            {
                case "beat":
                    int next = Array.FindIndex(scene.Roles, i + 1, static r => r.Part == "beat");
                    PlayBeat(line, row, role.From, Math.Min(Math.Min(beats, role.To), next < 0 ? beats : scene.Roles[next].From), beats);
                    break;
                case "start": Strike(line, row, 4 * beat); break;
                case "end": Strike(line, row + Math.Max(0, beats - 4) * beat, Math.Min(beats, 4) * beat); break;
                default: PlayLine(PartOf(OneOf(role.Part)), role, line, row, whole, chords); break;
            }
        }
    }

    /// <summary>"lead/horn" is sung by the lead at first, and by either of them when the piece begins anew.</summary>
    string Pick(string[] items) => items[random.Below(items.Length)];

    string OneOf(string parts) => parts.Split('/') is { Length: > 1 } these ? take == 0 ? these[0] : Pick(these) : parts;

    Part PartOf(string name) => score.Parts.GetValueOrDefault(name) ?? throw new FormatException($"no part '{name}'");

    /// <summary>A chord for every beat. What does not fill a phrase of four beats is the "turn" that leads to the next section.</summary>
    Chord[] ChordsOf(ScoreScene scene, int beats, out int whole)
    {
        string[] signs = score.Chords.GetValueOrDefault(scene.Chords) ?? throw new FormatException($"no chords '{scene.Chords}'");
        string[] turn = score.Chords.GetValueOrDefault("turn", signs);
        whole = beats < 4 ? beats : beats / 4 * 4;
        var chords = new Chord[beats];
        for (int i = 0; i < beats; i++)
        {
            string sign = i < whole ? signs[i % signs.Length] : turn[(i - whole) % turn.Length];
            chords[i] = sign == "." ? chords[i - 1] : new Chord(score.Key, sign);
        }
        return chords;
    }

    /// <summary>Plays the drums between two beats of a section: a small turn ends each phrase, a fill the section.</summary>
    void PlayBeat(string name, int row, int from, int until, int beats)
    {
        bool fills = until == beats && beats >= Phrase && score.Beats.ContainsKey("fill"), turns = score.Beats.ContainsKey(name + "-turn");
        int end = fills ? beats - 1 : until;
        for (int at = from; at < end;)
        {
            int next = Math.Min(end, (at / Phrase + 1) * Phrase);
            bool turn = turns && next % Phrase == 0 && next < end && next - at > 1;
            Drum(name, row, at, turn ? next - 1 : next);
            if (turn) Drum(name + "-turn", row, next - 1, next);
            at = next;
        }
        if (fills) Drum("fill", row, beats - 1, beats);
    }

    void Drum(string name, int row, int first, int end)
    {
        var lines = score.Beats.GetValueOrDefault(name) ?? throw new FormatException($"no beat '{name}'");
        foreach (string partName in lines.Select(static l => l.Part).Distinct())
        {
            string line = ScoreLine.Fit(lines.Where(l => l.Part == partName).Select(static l => l.Line), beat);
            var marks = ScoreLine.Marks(line, beat, out int rows);
            var part = PartOf(partName);
            // Patterns keep their place in the section, whichever beat they are entered at.
            for (int lap = first * beat / rows; lap * rows < end * beat; lap++)
                foreach (var mark in marks)
                {
                    double at = lap * rows + mark.Row;
                    if (at < first * beat || at >= end * beat) continue;
                    double force = mark.Sign switch { 'X' => 1, 'x' => 0.78, ',' => 0.3, _ => 0.5 } + Waver();
                    Notes.Add(new Note(row + at, mark.Rows, part, 60, force, part.Late));
                }
        }
    }

    void Strike(string partName, int row, int rows) => Notes.Add(new Note(row, rows, PartOf(partName), score.Key.Tonic, 0.8));

    void PlayLine(Part part, Role role, string name, int start, int whole, Chord[] chords)
    {
        var versions = score.Lines.GetValueOrDefault(name) ?? throw new FormatException($"no line '{name}'");
        var marks = ScoreLine.Marks(ScoreLine.Fit(versions, beat), beat, out int rows);
        int[][] voiced = part.Reading == Reading.Chord ? Lay(part, chords) : [];
        bool sings = part.Reading == Reading.Scale;
        // A melody rests in the turn before a change, so that the next section is heard to begin.
        int end = (sings ? whole : chords.Length) * beat;
        double lastEnd = -1, lastPitch = 0, middle = marks.Count == 0 || !sings ? 0 : marks.Average(static m => ScoreLine.StepOf(m.Sign));
        for (int lap = 0; lap * rows < end; lap++)
            foreach (var mark in marks)
            {
                double row = lap * rows + mark.Row;
                if (row >= end || row < role.From * beat || row >= (long)role.To * beat) continue;
                int at = (int)(row / beat + 1e-9), step = ScoreLine.StepOf(mark.Sign);
                var chord = chords[at];
                double length = Math.Min(mark.Rows, end - row), force = 0.74 + (mark.IsOnBeat ? 0.08 : mark.IsOnHalf ? 0.03 : -0.02) + Waver();
                if (part.Reading == Reading.Chord)
                {
                    int first = mark.Sign == 'x' ? 0 : mark.Sign - '1', last = mark.Sign == 'x' ? voiced[at].Length - 1 : first;
                    for (int n = first; n <= last; n++)
                        Add(new Note(start + row, length, part, Nth(voiced[at], n), force, (n - first) * part.Strum));
                    continue;
                }
                double pitch = sings ? chord.Pitch(role.IsSecondVoice ? chord.Below(step) : step) : Bass(chord, step);
                // A bass knows where it goes: its last short note lies next to the coming root.
                bool changes = at + 1 < chords.Length && chords[at + 1].Foot != chord.Foot && row + mark.Rows > (at + 1) * beat - 1.01;
                bool leads = changes && !sings && !mark.IsOnBeat && mark.Rows <= ShortestHalf;
                if (leads) pitch = Approach(chords[at + 1], pitch);
                if (sings && length >= beat / 3.0 && chord.Rubs(step)) Rubs.Add($"{name} beat {start / beat + at} '{mark.Sign}'");
                double back = sings && Math.Abs(row - lastEnd) < 1e-6 ? lastPitch - pitch : 0;
                // A phrase swells as it climbs. A note said twice needs a gap to be heard twice.
                if (sings) force += Math.Clamp(0.012 * (step - middle), -0.06, 0.06);
                bool again = sings && marks.Exists(m => m.Sign == mark.Sign && Math.Abs(m.Row - mark.Row - mark.Rows) < 1e-6);
                Add(new Note(start + row, again ? length * 0.8 : length, part, pitch, force, 0, back, mark.IsOnBeat || Math.Abs(back) > WidestSlur));
                (lastEnd, lastPitch) = (row + length, pitch);
            }

        void Add(Note note)
        {
            double late = note.Late + part.Late + Unevenness * random.NextUnit();
            Notes.Add(note with { Pitch = note.Pitch + 12 * part.Octave, Late = late });
        }
    }

    /// <summary>Lays a section's chords for a part, each close to the one before.</summary>
    int[][] Lay(Part part, Chord[] chords)
    {
        var voiced = new int[chords.Length][];
        for (int i = 0; i < chords.Length; i++)
        {
            bool held = i > 0 && chords[i] == chords[i - 1];
            voiced[i] = held ? voiced[i - 1] : chords[i].Voicing(part.Centre, voicings.GetValueOrDefault(part.Name));
            voicings[part.Name] = voiced[i];
        }
        return voiced;
    }

    /// <summary>A note of a chord counted from below; counting goes on an octave higher.</summary>
    static int Nth(int[] chord, int n) => chord[n % chord.Length] + 12 * (n / chord.Length);

    /// <summary>A bass note, counted from the chord's root, which always lies in the octave above A1.</summary>
    static int Bass(Chord chord, int step)
    {
        int root = chord.Pitch(chord.Foot), up = chord.Foot + step;
        if (chord.Foot != chord.Root && step != 0) while (!chord.Has(up)) up++;
        return BassFloor + (root - BassFloor) % 12 + chord.Pitch(up) - root;
    }

    /// <summary>The step above or below a chord's bass note, whichever is nearer to where the player's hand is.</summary>
    static double Approach(Chord next, double from)
    {
        int up = Bass(next, 0) - next.Pitch(next.Foot), low = up + next.Pitch(next.Foot - 1), high = up + next.Pitch(next.Foot + 1);
        return Math.Abs(low - from) <= Math.Abs(high - from) ? low : high;
    }

    /// <summary>Nobody strikes twice alike.</summary>
    double Waver() => 0.1 * random.NextUnit() - 0.05;
}
