namespace Fivelane.Music;

/// <summary>Plays pieces and sounds, and tells what can be measured of them.</summary>
static class Bench
{
    public static void Track(MusicBook book, int world, string? file)
    {
        var (score, tempo) = Read(book, world);
        var samples = Play(book, score, tempo, null, out var arranger);
        Console.WriteLine($"{world,2} {score.Title}, {score.Key.Name}: {samples.Length / 2d / AudioClip.Rate:0.0} s, {Measure(samples)}, "
            + $"sides agree {LoudnessMeter.Agreement(samples):0.00}");
        foreach (var section in arranger.Sections)
        {
            int from = SampleAt(section.Row), to = Math.Min(samples.Length, SampleAt(section.Row + section.Rows));
            Console.WriteLine($"     {tempo.SecondsAt(section.Row),6:0.0} s  {section.Scene,-8} {section.Rows / tempo.Beat,3} beats {LoudnessMeter.Loudness(samples.AsSpan(from, to - from)),6:0.0} LUFS");
        }
        if (arranger.Rubs.Count > 0) Console.WriteLine($"     rubs: {string.Join(", ", arranger.Rubs.Distinct())}");
        if (file is not null) WaveFile.Write(file, samples);

        int SampleAt(int row) => 2 * (int)(tempo.SecondsAt(row) * AudioClip.Rate);
    }

    public static void Parts(MusicBook book, int world)
    {
        var (score, tempo) = Read(book, world);
        foreach (var part in score.Parts.Values)
            Console.WriteLine($"{part.Name,-8} {part.Patch,-12} {Measure(Play(book, score, tempo, part.Name, out _))}");
    }

    public static void Write(MusicBook book, int world)
    {
        var (score, _) = Read(book, world);
        Console.WriteLine($"title {score.Title}\nlike {score.Mood}\nkey  {score.Key.Name}\nseed {score.Seed}\n");
        foreach (var (name, versions) in score.Lines.Where(static l => l.Key.StartsWith('~'))) Console.WriteLine($"line {name} {versions[0]}");
        Console.WriteLine($"\nform {string.Join(' ', score.Form.Select(static f => $"{f.Scene} {f.Beats}"))}");
    }

    public static void Effects(MusicBook book, MusicKey key, string? folder)
    {
        foreach (string name in book.Effects.Names)
        {
            var clip = new AudioClip(name, 0.0);
            book.Effects.Record(clip, name, key);
            Console.WriteLine($"{name,-14} {clip.Length:0.00} s, loudest moment {LoudnessMeter.LoudestMoment(clip.Samples):0.0} LUFS, peak {LoudnessMeter.Peak(clip.Samples):0.0} dB");
            if (folder is not null) WaveFile.Write(Path.Combine(folder, name + ".wav"), clip.Samples);
        }
    }

    public static void Trims(MusicBook book)
    {
        const double wanted = -20, headroom = 12.25; // measured at a quarter of full scale
        foreach (var patch in book.Patches.Values)
        {
            double before = patch.Trim, hold = Math.Max(0.4, 1.4 * patch.Layers.Max(static l => l.Attack));
            patch.Trim = 0;
            var sound = Instrument.Play(patch, new Stroke(patch.Name.StartsWith("bass") ? 40 : 67, hold, 0.7), 1, new SoundMemory());
            var samples = new short[sound.Length * 2];
            for (int i = 0; i < samples.Length; i++) samples[i] = (short)((i % 2 == 0 ? sound.Left : sound.Right).Span[i / 2] * 8000);
            double trim = wanted - headroom - LoudnessMeter.LoudestMoment(samples);
            Console.WriteLine($"{patch.Name,-14} trim {trim:0.0}{(Math.Abs(trim - before) > 0.15 ? $" instead of {before:0.0}" : "")}");
        }
    }

    static (Score, TempoMap) Read(MusicBook book, int world)
    {
        var course = WorldCourse.Of(world);
        return (book.Read($"world-{world}", course), course.Tempo);
    }

    static short[] Play(MusicBook book, Score score, TempoMap tempo, string? only, out Arranger arranger)
    {
        var samples = new short[TrackRenderer.LengthOf(score, tempo)];
        arranger = new TrackRenderer(book.Patches).Render(score, tempo, 0, samples, only);
        return samples;
    }

    static string Measure(short[] samples) => $"{LoudnessMeter.Loudness(samples):0.0} LUFS, peak {LoudnessMeter.Peak(samples):0.0} dB";
}
