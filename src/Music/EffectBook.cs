namespace Fivelane.Music;

/// <summary>
/// Short sounds, written like small scores: "note .06 5 hop -3" plays the fifth step of a key on the patch "hop", 0.06 s after the
/// start, 3 dB down. Steps parted by '/' are for one take after the other.
/// </summary>
public sealed class EffectBook
{
    const double RoomSeconds = 0.9;
    const float Ceiling = 0.84f;

    readonly record struct EffectNote(double At, string[] Steps, Patch Patch, double Level, double Hold);
    sealed record Effect(double Level, double Room, List<EffectNote> Notes);

    readonly Dictionary<string, Effect> effects = new(StringComparer.OrdinalIgnoreCase);
    readonly SoundMemory memory = new();

    internal EffectBook(string file, string text, IReadOnlyDictionary<string, Patch> patches)
    {
        Effect? effect = null;
        foreach (var s in Statement.Read(file, text))
            if (s.Verb == "effect") effects[s.Word()] = effect = new Effect(s.Number(), s.Number(), []);
            else if (s.Verb != "note") throw s.Error("unknown statement");
            else if (effect is null) throw s.Error("this belongs to an effect");
            else effect.Notes.Add(new EffectNote(s.Number(), s.Word().Split('/'), PatchOf(s, patches), s.NumberOr(0), s.NumberOr(0.1)));
    }

    public IEnumerable<string> Names => effects.Keys;

    public bool Has(string name) => effects.ContainsKey(name);

    /// <summary>Plays the effect onto a clip in as many takes as it has, from any thread.</summary>
    public void Record(AudioClip clip, string name, MusicKey key)
    {
        var effect = effects[name];
        lock (memory)
        {
            int takes = effect.Notes.Max(static n => n.Steps.Length);
            clip.Record([.. Enumerable.Range(0, takes).Select(take => new PackedSound(Render(effect, key, take)))]);
            memory.GiveBackAll();
        }
    }

    static Patch PatchOf(Statement s, IReadOnlyDictionary<string, Patch> patches) =>
        patches.GetValueOrDefault(s.Word()) ?? throw s.Error("unknown patch");

    short[] Render(Effect effect, MusicKey key, int take)
    {
        var notes = effect.Notes.ConvertAll(n =>
            (At: (int)(n.At * AudioClip.Rate), Gain: (float)Math.Pow(10, n.Level / 20), Sound: SoundOf(n, key, take)));
        int length = notes.Max(static n => n.At + n.Sound.Length) + (int)(effect.Room * AudioClip.Rate);
        var samples = new short[2 * length];
        var space = new Space(0, RoomSeconds);
        var limiter = new Limiter(Ceiling);
        float gain = MathF.Pow(10, (float)effect.Level / 20);
        StereoBlock sound = new(), toRoom = new(), toEcho = new();
        for (int start = 0; start - Limiter.Part < length; start += StereoBlock.Length)
        {
            sound.Clear();
            toRoom.Clear();
            foreach (var (at, loudness, note) in notes)
            {
                int from = Math.Max(start, at), count = Math.Min(start + StereoBlock.Length, at + note.Length) - from;
                if (count <= 0) continue;
                Blocks.Add(sound.Left.AsSpan(from - start, count), note.Left.Span.Slice(from - at, count), gain * loudness);
                Blocks.Add(sound.Right.AsSpan(from - start, count), note.Right.Span.Slice(from - at, count), gain * loudness);
            }
            toRoom.Add(sound, (float)effect.Room);
            space.Run(toEcho, toRoom, 0, sound);
            limiter.Run(sound.Left, sound.Right);
            sound.WriteTo(samples, start - Limiter.Part);
        }
        StereoBlock.FadeOut(samples, 4000);
        return samples;
    }

    NoteSound SoundOf(EffectNote note, MusicKey key, int take)
    {
        int step = ScoreLine.StepOf(note.Steps[take % note.Steps.Length][0]);
        return Instrument.Play(note.Patch, new Stroke(key.Pitch(step), note.Hold, 0.7), (uint)take + 5, memory);
    }
}
