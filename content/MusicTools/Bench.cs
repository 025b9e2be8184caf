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
            double loud = LoudnessMeter.Loudness(samples.AsSpan(from, to - from));
            string place = $"{tempo.SecondsAt(section.Row),6:0.0} s  {section.Scene,-8} {section.Rows / tempo.Beat,3} beats";
            Console.WriteLine($"     {place} {loud,6:0.0} LUFS");
        }
        Console.WriteLine($"     octaves from 63 Hz, against that of 125 Hz: {string.Join(' ', Octaves(samples).Select(static o => $"{o:0}"))} dB");
        if (arranger.Rubs.Count > 0) Console.WriteLine($"     rubs: {string.Join(", ", arranger.Rubs.Distinct())}");
        if (file is not null) WaveFile.Write(file, samples);

        int SampleAt(int row) => 2 * (int)(tempo.SecondsAt(row) * AudioClip.Rate);
    }

    public static void Portray(MusicBook book, int world, string file, double from, double to)
    {
        var (score, tempo) = Read(book, world);
        var samples = Play(book, score, tempo, null, out var arranger);
        double end = to > 0 ? to : samples.Length / 2d / AudioClip.Rate;
        Portrait.Draw(file, $"{world} {score.Title}, {score.Key.Name}", samples, arranger, tempo, from, end);
    }

    /// <summary>Has each patch sing the same phrase, one after the other, and draws what they sound like.</summary>
    public static void Voices(Func<string, string> textOf, MusicBook book, string file, string[] patches)
    {
        string parts = string.Join('\n', patches.Select(static (p, i) => $"part {p} {p} -6 octave 0 room .12\nscene {p} home {p}:sung"));
        string form = string.Join(' ', patches.Select(static p => $"{p} 6"));
        string text = $"key D major\n{parts}\nline sung 5--5-6|8-----|--9-8-|5-----|------|......\nchords home 1\nform {form}";
        var score = ScoreReader.Read("voices", name => name == "voices" ? text : textOf(name));
        var tempo = new TempoMap(patches.Length * 36, 6, static _ => 6);
        var samples = Play(book, score, tempo, null, out var arranger);
        Portrait.Draw(file, "One phrase, sung by each", samples, arranger, tempo, 0, samples.Length / 2d / AudioClip.Rate);
    }

    /// <summary>A piece as it was played, to be measured.</summary>
    sealed record Heard(Score Score, TempoMap Tempo, Arranger Arranger, Tunes Tunes, short[] Samples, double Took);

    static readonly (string Name, Func<Heard, string> Value)[] columns =
    [
        ("world", static h => $"{h.Tunes.World,2}"),
        ("title", static h => $"{h.Score.Title,-16}"),
        ("key", static h => $"{h.Score.Key.Name,-13}"),
        ("beats a minute", static h => $"{60 / h.Tempo.SecondsAt(h.Tempo.Beat),4:0}"),
        ("LUFS", static h => $"{LoudnessMeter.Loudness(h.Samples),6:0.0}"),
        ("loud to soft dB", static h => $"{Span(h.Samples),4:0.0}"),
        ("peak over loudness dB", static h => $"{Punch(h.Samples),4:0.0}"),
        ("sides agree", static h => $"{LoudnessMeter.Agreement(h.Samples):0.00}"),
        ("above 2 kHz dB", static h => $"{Bright(h.Samples),5:0.0}"),
        ("near silence at the seam s", static h => $"{Quiet(h.Samples),4:0.0}"),
        ("jump at the seam", static h => $"{Seam(h.Samples),5:0.000}"),
        ("half beats on the row %", static h => $"{100 * Tunes.Meets(h.Arranger, h.Tempo.Beat),4:0}"),
        ("six notes of tune after s", static h => $"{h.Tunes.FirstTune,4:0.0}"),
        ("of its first 10 s comes back by 30 s %", static h => $"{100 * h.Tunes.Returns,4:0}"),
        ("range", static h => $"{h.Tunes.Range,3:0}"),
        ("by step %", static h => $"{100 * h.Tunes.Steps,3:0}"),
        ("rendered in s", static h => $"{h.Took:0.00}"),
    ];

    /// <summary>One line of figures for each piece, and the piece it is most like.</summary>
    public static void Compare(MusicBook book)
    {
        var all = new List<(Tunes Tunes, string Line)>();
        for (int world = 1; world <= WorldNumbers.Last; world++)
        {
            var (score, tempo) = Read(book, world);
            var clock = System.Diagnostics.Stopwatch.StartNew();
            var samples = Play(book, score, tempo, null, out var arranger);
            var heard = new Heard(score, tempo, arranger, new Tunes(world, score, tempo, arranger), samples, clock.Elapsed.TotalSeconds);
            all.Add((heard.Tunes, string.Join(" | ", columns.Select(c => c.Value(heard)))));
        }
        Console.WriteLine($"{string.Join(" | ", columns.Select(static c => c.Name))} | most like");
        foreach (var (tunes, line) in all)
        {
            var twin = all.Where(a => a.Tunes != tunes).MaxBy(a => tunes.Likeness(a.Tunes)).Tunes;
            Console.WriteLine($"{line} | {twin.World} ({tunes.Likeness(twin):0.00})");
        }
        Console.WriteLine("closest pairs:");
        var pairs = from a in all from b in all where a.Tunes.World < b.Tunes.World select (A: a.Tunes, B: b.Tunes, Like: a.Tunes.Likeness(b.Tunes));
        foreach (var (a, b, like) in pairs.OrderByDescending(static p => p.Like).Take(14))
            Console.WriteLine($"  {a.World} {a.Score.Title} and {b.World} {b.Score.Title}: {like:0.00}, melodies {a.MelodyLikeness(b):0.00}");
    }

    /// <summary>
    /// What each octave from 63 Hz to 16 kHz has of the whole. Records that people like fall by about 2 dB an octave up to 4 kHz and faster above.
    /// </summary>
    static double[] Octaves(short[] samples)
    {
        var sums = new double[9];
        for (int frame = Spectrum.Size; frame < samples.Length / 2; frame += AudioClip.Rate / 4)
        {
            var power = Spectrum.At(samples, frame);
            for (int n = 4; n < power.Length; n++)
            {
                double octave = Math.Log2(n * (double)AudioClip.Rate / Spectrum.Size / 62.5);
                sums[Math.Clamp((int)Math.Round(octave), 0, 8)] += power[n];
            }
        }
        return [.. sums.Select(s => 10 * Math.Log10(s / sums[1]))];
    }

    /// <summary>Decibels between the loud and the soft tenth of a piece, in stretches of three seconds.</summary>
    static double Span(short[] samples)
    {
        var loud = new List<double>();
        for (int at = 0; at + 6 * AudioClip.Rate < samples.Length; at += 2 * AudioClip.Rate)
            loud.Add(LoudnessMeter.Loudness(samples.AsSpan(at, 6 * AudioClip.Rate)));
        loud.Sort();
        return loud[loud.Count * 9 / 10] - loud[loud.Count / 10];
    }

    /// <summary>How far strokes stand out: the peak of each tenth of a second over the mean of the seconds around it.</summary>
    static double Punch(short[] samples)
    {
        double sum = 0;
        int count = 0;
        for (int at = 0; at + 4 * AudioClip.Rate < samples.Length; at += 4 * AudioClip.Rate, count++)
        {
            var part = samples.AsSpan(at, 4 * AudioClip.Rate);
            double power = 0;
            foreach (short s in part) power += (double)s * s;
            sum += LoudnessMeter.Peak(part) - 10 * Math.Log10(power / part.Length / 32768 / 32768 + 1e-12);
        }
        return sum / count;
    }

    /// <summary>Energy above 2 kHz against that below, in dB.</summary>
    static double Bright(short[] samples)
    {
        double high = 0, low = 0;
        for (int frame = Spectrum.Size; frame < samples.Length / 2; frame += AudioClip.Rate / 2)
        {
            var power = Spectrum.At(samples, frame);
            for (int n = 2; n < power.Length; n++) if (n * (double)AudioClip.Rate / Spectrum.Size > 2000) high += power[n]; else low += power[n];
        }
        return 10 * Math.Log10(high / low);
    }

    /// <summary>Seconds around the seam that are 25 dB softer than the piece or more.</summary>
    static double Quiet(short[] samples)
    {
        const int step = AudioClip.Rate / 5; // a tenth of a second
        double limit = LoudnessMeter.Loudness(samples) - 25;
        int quiet = 0;
        bool Soft(int at) => Power(samples.AsSpan(at, step)) < limit;
        for (int at = samples.Length - step & ~1; at > 0 && Soft(at); at -= step) quiet++;
        for (int at = 0; Soft(at); at += step) quiet++;
        return quiet / 10d;
    }

    static double Power(ReadOnlySpan<short> part)
    {
        double power = 0;
        foreach (short s in part) power += (double)s * s;
        return 10 * Math.Log10(2 * power / part.Length / 32768 / 32768 + 1e-12);
    }

    static double Seam(short[] samples) => Math.Abs(samples[0] - samples[^2]) / 32768d;

    // How loud each seat of the band is while it plays, in LUFS, when the whole piece has -17.
    static readonly Dictionary<string, double> seats = new()
    {
        ["kick"] = -23, ["snare"] = -25, ["clap"] = -27.5, ["hat"] = -33.5, ["open"] = -36, ["rim"] = -36, ["tom"] = -28,
        ["crash"] = -32.5, ["riser"] = -34,
        ["bass"] = -21.5, ["comp"] = -26.5, ["arp"] = -29, ["pad"] = -28.5, ["lead"] = -22, ["bright"] = -26,
    };

    /// <summary>Tells by how much each part is off the usual balance: a place to start from, not a law.</summary>
    public static void Levels(MusicBook book, int world)
    {
        var (score, tempo) = Read(book, world);
        foreach (var part in score.Parts.Values)
        {
            double loud = LoudnessMeter.Loudness(Play(book, score, tempo, part.Name, out _)), wanted = seats.GetValueOrDefault(part.Name, -23);
            if (loud > -80 && Math.Abs(wanted - loud) > 1)
                Console.WriteLine($"part {part.Name,-7} {part.Patch,-12} {part.Level + wanted - loud,4:0} instead of {part.Level:0}");
        }
        double whole = LoudnessMeter.Loudness(Play(book, score, tempo, null, out _));
        Console.WriteLine($"gain {score.Gain - 16.8 - whole:0.0} instead of {score.Gain:0.0}");
    }

    /// <summary>How much of each part's energy lies where the rest of the band is less than 6 dB louder: what can be picked out.</summary>
    public static void Masks(MusicBook book, int world)
    {
        var (score, tempo) = Read(book, world);
        var parts = score.Parts.Keys.Select(name => (Name: name, Samples: Play(book, score, tempo, name, out _)))
            .Where(static p => LoudnessMeter.Loudness(p.Samples) > -80).ToList();
        var heard = new double[parts.Count];
        var all = new double[parts.Count];
        for (int frame = 2 * AudioClip.Rate; frame < parts[0].Samples.Length / 2; frame += AudioClip.Rate / 3)
        {
            var thirds = parts.Select(p => Spectrum.Thirds(Spectrum.At(p.Samples, frame))).ToArray();
            for (int third = 0; third < thirds[0].Length; third++)
            {
                double sum = thirds.Sum(t => t[third]);
                for (int p = 0; p < parts.Count; p++)
                {
                    all[p] += thirds[p][third];
                    if (sum - thirds[p][third] < 4 * thirds[p][third]) heard[p] += thirds[p][third];
                }
            }
        }
        for (int p = 0; p < parts.Count; p++)
            Console.WriteLine($"{parts[p].Name,-8} {score.Parts[parts[p].Name].Patch,-14} {LoudnessMeter.Loudness(parts[p].Samples),6:0.0} LUFS, "
                + $"{100 * heard[p] / all[p],3:0} % to be picked out");
    }

    public static void Beats(int world)
    {
        var tempo = WorldCourse.Of(world);
        for (int row = 0; row <= tempo.Rows; row += tempo.Beat) Console.WriteLine($"{tempo.SecondsAt(row):0.0000}");
    }

    /// <summary>How densely a room answers a single knock: 0 means other single knocks, 1 a hiss that no ear can take apart.</summary>
    public static void Knock(double seconds)
    {
        const int block = StereoBlock.Length / 2, rate = AudioClip.Rate / 2, near = rate / 100;
        const double noise = 0.317; // the share of its samples that are louder than its mean
        var room = new Room(seconds);
        var answer = new List<float>();
        while (answer.Count < rate)
        {
            float[] left = new float[block], right = new float[block];
            if (answer.Count == 0) left[0] = right[0] = 1;
            room.Run(left, right);
            answer.AddRange(left);
        }
        foreach (int at in (int[])[40, 60, 80, 100, 150, 200, 300])
        {
            var part = answer.GetRange(at * rate / 1000 - near, 2 * near);
            double mean = Math.Sqrt(part.Average(static s => s * s));
            Console.WriteLine($"{at,4} ms {part.Count(s => Math.Abs(s) > mean) / noise / part.Count:0.00}");
        }
    }

    public static void Parts(MusicBook book, int world)
    {
        var (score, tempo) = Read(book, world);
        foreach (var part in score.Parts.Values)
            Console.WriteLine($"{part.Name,-8} {part.Patch,-12} {Measure(Play(book, score, tempo, part.Name, out _))}");
    }

    public static void Effects(MusicBook book, MusicKey key, string? folder)
    {
        foreach (string name in book.Effects.Names)
        {
            var clip = new AudioClip(name, 0.0);
            book.Effects.Record(clip, name, key);
            short[] samples = clip.Sound!.ToArray();
            Console.WriteLine($"{name,-14} {clip.Length:0.00} s, "
                + $"loudest moment {LoudnessMeter.LoudestMoment(samples):0.0} LUFS, peak {LoudnessMeter.Peak(samples):0.0} dB");
            if (folder is not null) WaveFile.Write(Path.Combine(folder, name + ".wav"), samples);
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

    static (Score, TempoMap) Read(MusicBook book, int world) => (book.Read($"world-{world}"), WorldCourse.Of(world));

    static short[] Play(MusicBook book, Score score, TempoMap tempo, string? only, out Arranger arranger)
    {
        var track = new PackedSound(TrackRenderer.LengthOf(score, tempo));
        arranger = new TrackRenderer(book.Patches).Render(score, tempo, 0, track, only);
        return track.ToArray();
    }

    static string Measure(short[] samples) => $"{LoudnessMeter.Loudness(samples):0.0} LUFS, peak {LoudnessMeter.Peak(samples):0.0} dB";
}
