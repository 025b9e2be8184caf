namespace Fivelane.Music;

/// <summary>
/// All that is written down in a folder of music texts: "patches" (instruments), "effects", "moods/..." and a score for each piece.
/// </summary>
public sealed class MusicBook
{
    readonly Func<string, string?> textOf;
    readonly Dictionary<string, Patch> patches;
    readonly TrackRenderer renderer;

    /// <param name="textOf">the text of a file by its name without ending, or null when there is none</param>
    public MusicBook(Func<string, string?> textOf)
    {
        this.textOf = textOf;
        patches = PatchReader.Read("patches", Text("patches"));
        renderer = new TrackRenderer(patches);
        Effects = new EffectBook("effects", Text("effects"), patches);
    }

    public EffectBook Effects { get; }

    internal IReadOnlyDictionary<string, Patch> Patches => patches;

    public Score Read(string piece) => ScoreReader.Read(piece, Text);

    /// <summary>What is written down of a piece itself, or of a mood that pieces are like.</summary>
    public string Text(string file) => textOf(file) ?? throw new FormatException($"There is no music text '{file}'");

    /// <summary>
    /// Looks for parts, lines, chords and patches that the piece names but nobody wrote; the first one is a <see cref="FormatException"/>.
    /// </summary>
    /// <returns>melody notes that rub against their chords, which is no mistake but worth another look</returns>
    public IReadOnlyList<string> Check(Score score, TempoMap tempo)
    {
        var rubs = new HashSet<string>();
        for (int take = 0; take < 4; take++) // what one leaves out another may play
        {
            var arranger = new Arranger(score, tempo.Beat, take);
            foreach (var note in arranger.Notes) renderer.PatchOf(note.Part);
            rubs.UnionWith(arranger.Rubs);
        }
        return [.. rubs];
    }

    /// <summary>Seconds that the piece takes, its last notes included.</summary>
    public static double LengthOf(Score score, TempoMap tempo) => TrackRenderer.LengthOf(score, tempo) / (double)AudioClip.Rate;

    /// <summary>
    /// Plays a piece onto a clip, from any thread. A clip that holds the piece already is played over: the new take is ready where it
    /// starts long before anybody can listen there.
    /// </summary>
    /// <param name="take">another take plays other choices where the score leaves a choice</param>
    public void Record(AudioClip clip, Score score, TempoMap tempo, int take = 0)
    {
        lock (renderer)
        {
            int length = TrackRenderer.LengthOf(score, tempo);
            var sound = clip.Sound is { } present && present.Frames == length ? present : new PackedSound(length);
            renderer.Render(score, tempo, take, sound);
            clip.Record(sound);
        }
    }
}
