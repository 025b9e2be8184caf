using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>
/// Renders notes to a track. Every different note is synthesised once, or seldom more, and then only added wherever it is played; what costs time
/// for every sample is the echo, the room and the limiter. One thread at a time.
/// </summary>
sealed class TrackRenderer(IReadOnlyDictionary<string, Patch> patches)
{
    const int Block = StereoBlock.Length;
    const float Ceiling = 0.84f; // -1.5 dB, so that nothing clips between the samples
    const int Plenty = 8 << 20; // samples of notes, above which those go that are played again last
    const int Before = 517 * Block; // six seconds that are played unheard, so that the end rings on into the beginning

    readonly record struct Sounding(NoteSound Sound, int At, float Left, float Right);

    /// <summary>All that makes a note sound as it does. Lengths are rounded to an eighth and forces to three steps, so that notes repeat.</summary>
    readonly record struct Voicing(Patch Patch, double Pitch, int Length, int Force, int Variant, int Slur);

    /// <summary>A part and what sounds of it.</summary>
    readonly record struct Seat(Part Part, Patch Patch, List<Sounding> Playing);

    readonly SoundMemory memory = new();
    readonly Dictionary<Voicing, NoteSound> sounds = [];
    readonly StereoBlock sound = new(), drums = new(), band = new(), toEcho = new(), toRoom = new();
    readonly float[] press = new float[Block];
    readonly short[] samples = new short[2 * Block];

    /// <summary>How many frames a piece takes.</summary>
    public static int LengthOf(Score score, TempoMap tempo) =>
        (int)(tempo.SecondsAt(score.Form.Sum(static f => f.Beats) * tempo.Beat) * AudioClip.Rate);

    /// <param name="take">another take plays other choices where the score leaves a choice</param>
    /// <param name="track">is filled; see <see cref="LengthOf"/></param>
    /// <param name="only">renders this part alone, to look at the mix in pieces</param>
    public Arranger Render(Score score, TempoMap tempo, int take, PackedSound track, string? only = null)
    {
        var arranger = new Arranger(score, tempo.Beat, take);
        var notes = arranger.Notes;
        var seats = notes.Select(static n => n.Part).Distinct().ToDictionary(static p => p, p => new Seat(p, PatchOf(p), []));
        var space = new Space(score.EchoFeedback, score.Hall);
        var duck = new SidechainDuck();
        var veil = new Veil();
        var shine = new Shine(score.Shine);
        var limiter = new Limiter(Ceiling);
        double echoRows = Math.Round(ScoreLine.RowAt(score.EchoTime, tempo.Beat), MidpointRounding.AwayFromZero);
        float gain = MathF.Pow(10, (float)score.Gain / 20);
        int length = track.Frames, next = notes.FindIndex(n => tempo.SecondsAt(n.Row) * AudioClip.Rate >= length - Before), section = 0;
        if (next < 0) next = notes.Count;
        Voicing[] voicings = [.. notes.Select((n, i) => VoicingOf(n, seats[n.Part].Patch, tempo, i))];
        int[] repeats = Repeats(voicings);
        for (int start = -Before; start - Limiter.Part < length; start += Block)
        {
            if (start == 0) next = section = 0;
            int lap = start < 0 ? length : 0; // the last bars, before the first one
            double row = tempo.RowAt((double)(start + lap) / AudioClip.Rate);
            while (section + 1 < arranger.Sections.Count && arranger.Sections[section + 1].Row <= row) section++;
            for (; next < notes.Count; next++)
            {
                var note = notes[next];
                double seconds = tempo.SecondsAt(note.Row);
                int at = (int)(seconds * AudioClip.Rate) - lap - start;
                if (at >= Block) break;
                if (note.Part.Name == "kick") duck.Press(at, note.Force);
                if (only is not null && note.Part.Name != only) continue;
                var soundOf = SoundOf(voicings[next], start);
                soundOf.Next = repeats[start < 0 ? next : notes.Count + next];
                Begin(seats[note.Part], note, soundOf, start, at + (int)(note.Late * AudioClip.Rate));
            }
            duck.Run(press);
            foreach (var bus in (ReadOnlySpan<StereoBlock>)[drums, band, toEcho, toRoom]) bus.Clear();
            foreach (var seat in seats.Values)
            {
                if (seat.Playing.Count == 0) continue;
                Sound(seat.Playing);
                var to = seat.Part.Duck > 0 ? band : drums;
                Send(sound.Left, seat.Part, to.Left, toEcho.Left, toRoom.Left);
                Send(sound.Right, seat.Part, to.Right, toEcho.Right, toRoom.Right);
            }
            veil.Run(band, score.Scenes[arranger.Sections[section].Scene].Light);
            band.Add(drums);
            space.Run(toEcho, toRoom, tempo.SecondsAt(row + echoRows) - tempo.SecondsAt(row), band);
            sound.Clear();
            sound.Add(band, gain);
            shine.Run(sound);
            limiter.Run(sound.Left, sound.Right);
            sound.WriteTo(samples, 0);
            track.Write(start - Limiter.Part, samples);
        }
        sounds.Clear();
        memory.GiveBackAll();
        return arranger;
    }

    public Patch PatchOf(Part part) => patches.GetValueOrDefault(part.Patch) ?? throw new FormatException($"no patch '{part.Patch}'");

    /// <summary>Where each note sounds the same once more, when the piece is played twice: the last bars of the first time are heard, too.</summary>
    static int[] Repeats(Voicing[] voicings)
    {
        int[] repeats = new int[2 * voicings.Length];
        var later = new Dictionary<Voicing, int>();
        for (int i = repeats.Length - 1; i >= 0; i--)
        {
            var voicing = voicings[i % voicings.Length];
            repeats[i] = later.GetValueOrDefault(voicing, int.MaxValue);
            later[voicing] = i;
        }
        return repeats;
    }

    static void Begin(Seat seat, Note note, NoteSound soundOf, int now, int at)
    {
        soundOf.Until = Math.Max(soundOf.Until, now + at + soundOf.Length);
        double gain = Math.Pow(10, note.Part.Level / 20) * note.Force * note.Force * 1.6, pan = soundOf.IsMono ? note.Part.Pan : note.Part.Pan / 2;
        seat.Playing.Add(new Sounding(soundOf, at, (float)(gain * Math.Sqrt(1 - pan)), (float)(gain * Math.Sqrt(1 + pan))));
    }

    static Voicing VoicingOf(Note note, Patch patch, TempoMap tempo, int index)
    {
        double seconds = tempo.SecondsAt(note.Row + note.Rows) - tempo.SecondsAt(note.Row);
        int length = patch.RingsOut ? 0 : (int)Math.Round(6 * Math.Log2(seconds)), force = note.Force < 0.6 ? 0 : note.Force < 0.9 ? 1 : 2;
        int variant = patch.IsPitched ? 0 : index % 3; // drums are never quite the same
        if (patch.Slurs) variant = 1 + index % 3; // neither are voices
        int slur = patch.Slurs && (patch.Glide > 0 || !note.IsStruck) ? (int)note.SlurFrom : 0;
        return new Voicing(patch, patch.IsPitched ? note.Pitch : 0, length, force, variant, slur);
    }

    NoteSound SoundOf(Voicing voicing, int now)
    {
        if (sounds.TryGetValue(voicing, out var found)) return found;
        while (memory.Taken > Plenty && ForgetOne(now)) { }
        var (patch, pitch, length, force, variant, slur) = voicing;
        var stroke = new Stroke(pitch, Math.Pow(2, length / 6.0) * 0.97, 0.5 + 0.2 * force, slur, patch.Glide, patch.Slurs ? variant - 2 : 0);
        found = Instrument.Play(patch, stroke, (uint)(variant * 77 + pitch), memory);
        return sounds[voicing] = found;
    }

    /// <summary>Gives up what nobody wants for longest. False when all that there is still sounds.</summary>
    bool ForgetOne(int now)
    {
        var last = sounds.MaxBy(s => s.Value.Until > now ? -1 : s.Value.Next);
        if (last.Value.Until > now) return false;
        memory.GiveBack(last.Value);
        return sounds.Remove(last.Key);
    }

    /// <summary>Adds up what a part's notes sound in this block.</summary>
    void Sound(List<Sounding> playing)
    {
        sound.Clear();
        for (int n = playing.Count - 1; n >= 0; n--)
        {
            var (note, at, left, right) = playing[n];
            int from = Math.Max(0, at), skip = from - at, count = Math.Min(Block - from, note.Length - skip);
            if (count > 0)
            {
                Blocks.Add(sound.Left.AsSpan(from, count), note.Left.Span.Slice(skip, count), left);
                Blocks.Add(sound.Right.AsSpan(from, count), note.Right.Span.Slice(skip, count), right);
            }
            if (at + note.Length > Block) playing[n] = playing[n] with { At = at - Block };
            else playing.RemoveAt(n);
        }
    }

    /// <summary>Adds one side of a part to a bus, the echo and the room, making way for the kick.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Send(float[] side, Part part, float[] bus, float[] echo, float[] room)
    {
        Span<Vector<float>> sounds = Blocks.Vectors(side), pressed = Blocks.Vectors(press);
        Span<Vector<float>> toBus = Blocks.Vectors(bus), toEcho = Blocks.Vectors(echo), toRoom = Blocks.Vectors(room);
        Vector<float> depth = new((float)part.Duck), echoShare = new((float)part.Echo), roomShare = new((float)part.Room);
        for (int i = 0; i < sounds.Length; i++)
        {
            var x = sounds[i] - sounds[i] * depth * pressed[i];
            toBus[i] += x;
            toEcho[i] += x * echoShare;
            toRoom[i] += x * roomShare;
        }
    }
}
