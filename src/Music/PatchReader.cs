namespace Fivelane.Music;

/// <summary>Reads instruments from lines such as "layer saw level .5 fall .4 stack 3 12 .8 low 1800 .7 sweep 2 .1".</summary>
static class PatchReader
{
    public static Dictionary<string, Patch> Read(string file, string text)
    {
        var patches = new Dictionary<string, Patch>();
        var waves = new Dictionary<string, Waveform>(Waveform.Known);
        Patch? patch = null;
        foreach (var s in Statement.Read(file, text))
            if (s.Verb == "patch") patches.Add((patch = new Patch(s.Word())).Name, patch);
            else if (s.Verb == "wave") waves[s.Word()] = ReadWave(s);
            else if (patch is null) throw s.Error("this belongs to a patch");
            else if (s.Verb == "trim") patch.Trim = s.Number();
            else if (s.Verb == "slurs") (patch.Slurs, patch.Glide) = (true, s.NumberOr(0));
            else if (s.Verb == "body") patch.Body.Add(ReadBody(s));
            else if (s.Verb == "again") (patch.Repeats, patch.RepeatAfter, patch.RepeatGain) = (s.Whole() + 1, s.Number(), s.Number());
            else if (s.Verb == "layer") patch.Layers.Add(ReadLayer(s, waves));
            else throw s.Error("unknown statement");
        return patches;
    }

    static Waveform ReadWave(Statement s)
    {
        var overtones = new List<double>();
        while (s.HasMore) overtones.Add(s.Number());
        return new Waveform(n => n <= overtones.Count ? overtones[n - 1] : 0);
    }

    /// <summary>"body 280 3 6" lifts what lies around 280 Hz by 6 dB; "body high 90" and "body low 6000" end it below and above.</summary>
    static BodyTone ReadBody(Statement s)
    {
        double hertz = s.NumberOr(0);
        if (hertz > 0) return new BodyTone(FilterPass.Band, hertz, s.Number(), s.Number());
        return s.Word() switch
        {
            "high" => new BodyTone(FilterPass.High, s.Number(), s.NumberOr(0.7), 0),
            "low" => new BodyTone(FilterPass.Low, s.Number(), s.NumberOr(0.7), 0),
            _ => throw s.Error("expected a frequency, high or low"),
        };
    }

    static PatchLayer ReadLayer(Statement s, Dictionary<string, Waveform> waves)
    {
        string wave = s.Word();
        if (wave is not ("noise" or "string") && !waves.ContainsKey(wave)) throw s.Error("unknown wave");
        var l = new PatchLayer { Wave = waves.GetValueOrDefault(wave), IsString = wave == "string" };
        while (s.HasMore)
            if (settings.TryGetValue(s.Word(), out var read)) read(l, s);
            else throw s.Error("unknown setting");
        return l;
    }

    static readonly Dictionary<string, Action<PatchLayer, Statement>> settings = new()
    {
        ["level"] = static (l, s) => l.Level = s.Number(),
        ["ratio"] = static (l, s) => l.Ratio = s.Number(),
        ["hz"] = static (l, s) => l.Hertz = s.Number(),
        ["attack"] = static (l, s) => l.Attack = s.Number(),
        ["fall"] = static (l, s) => l.Fall = s.Number(),
        ["hold"] = static (l, s) => l.Hold = s.Number(),
        ["release"] = static (l, s) => l.Release = s.Number(),
        ["stack"] = static (l, s) => (l.Stack, l.Cents, l.Width) = (s.Whole(), s.Number(), s.Number()),
        ["fm"] = static (l, s) => (l.BendRatio, l.BendIndex, l.BendFall, l.BendRest) = (s.Number(), s.Number(), s.Number(), s.NumberOr(0)),
        ["drop"] = static (l, s) => (l.DropSemitones, l.DropTime) = (s.Number(), s.Number()),
        ["vibrato"] = static (l, s) => (l.VibratoHertz, l.VibratoCents, l.VibratoAfter) = (s.Number(), s.Number(), s.Number()),
        ["low"] = static (l, s) => SetFilter(l, FilterPass.Low, s),
        ["band"] = static (l, s) => SetFilter(l, FilterPass.Band, s),
        ["high"] = static (l, s) => SetFilter(l, FilterPass.High, s),
        ["sweep"] = static (l, s) => (l.SweepOctaves, l.SweepTime) = (s.Number(), s.Number()),
        ["track"] = static (l, s) => l.Track = s.Number(),
        ["damp"] = static (l, s) => l.Damping = s.Number(),
        ["pick"] = static (l, s) => l.Pick = s.Number(),
        ["drive"] = static (l, s) => l.Drive = s.Number(),
    };

    static void SetFilter(PatchLayer l, FilterPass pass, Statement s) => (l.Pass, l.Cutoff, l.Resonance) = (pass, s.Number(), s.NumberOr(0.7));
}
