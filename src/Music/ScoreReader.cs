using System.Globalization;

namespace Fivelane.Music;

/// <summary>Reads scores. "like" takes over another text first; what is said later replaces what was said before.</summary>
sealed class ScoreReader(Func<string, string> textOf)
{
    readonly Score score = new();

    public static Score Read(string file, Func<string, string> textOf)
    {
        var reader = new ScoreReader(textOf);
        reader.Include(file);
        return reader.score;
    }

    void Include(string file)
    {
        foreach (var s in Statement.Read(file, textOf(file)))
            switch (s.Verb)
            {
                case "title": score.Title = string.Join(' ', s.Rest()); break;
                case "like": Include("moods/" + s.Word()); break;
                case "key": score.Key = new MusicKey(string.Join(' ', s.Rest())); break;
                case "gain": score.Gain = s.Number(); break;
                case "echo": (score.EchoTime, score.EchoFeedback) = (s.Number(), s.Number()); break;
                case "shine": score.Shine = s.Number(); break;
                case "hall": score.Hall = s.Number(); break;
                case "part": AddPart(s); break;
                case "chords": score.Chords[s.Word()] = [.. s.Rest().Where(static w => w != "|")]; break;
                case "line": AddLine(s.Word(), string.Concat(s.Rest())); break;
                case "beat": AddBeat(s.Word(), s.Word(), string.Concat(s.Rest())); break;
                case "scene": AddScene(s); break;
                case "form": score.Form.Clear(); while (s.HasMore) score.Form.Add((s.Word(), s.Whole())); break;
                default: throw s.Error("unknown statement");
            }
    }

    void AddPart(Statement s)
    {
        string name = s.Word();
        var part = new Part(name, s.Word(), s.Number());
        while (s.HasMore)
            part = s.Word() switch
            {
                "root" => part with { Reading = Reading.Root },
                "chord" => part with { Reading = Reading.Chord, Centre = s.Whole() },
                "octave" => part with { Octave = s.Whole() },
                "strum" => part with { Strum = s.Number() },
                "pan" => part with { Pan = s.Number() },
                "echo" => part with { Echo = s.Number() },
                "room" => part with { Room = s.Number() },
                "duck" => part with { Duck = s.Number() },
                "late" => part with { Late = s.Number() },
                _ => throw s.Error("unknown setting"),
            };
        score.Parts[name] = part;
    }

    void AddLine(string name, string text)
    {
        if (!score.Lines.TryGetValue(name, out var versions)) score.Lines[name] = versions = [];
        versions.RemoveAll(v => ScoreLine.SignsABeat(v) == ScoreLine.SignsABeat(text));
        versions.Add(text);
    }

    void AddBeat(string name, string part, string text)
    {
        if (!score.Beats.TryGetValue(name, out var lines)) score.Beats[name] = lines = [];
        lines.RemoveAll(l => l.Part == part && ScoreLine.SignsABeat(l.Line) == ScoreLine.SignsABeat(text));
        lines.Add((part, text));
    }

    /// <summary>
    /// "lead:call/reply@8" lets the lead play one of two lines, from the scene's ninth beat on; "@8-16" ends it eight beats later, and
    /// "bright:+hook" makes it a second voice.
    /// </summary>
    void AddScene(Statement s)
    {
        string name = s.Word(), chords = s.Word();
        double light = 1, force = 1, lastForce = 1;
        var roles = new List<Role>();
        while (s.HasMore)
        {
            string word = s.Word();
            if (word == "light") light = s.Number();
            else if (word == "force") lastForce = s.NumberOr(force = s.Number()); // "force .7 1" swells
            else roles.Add(ReadRole(s, word));
        }
        score.Scenes[name] = new ScoreScene(name, chords, [.. roles], light, force, lastForce);
    }

    static Role ReadRole(Statement s, string word)
    {
        string[] halves = word.Split('@');
        if (halves[0].Split(':') is not [var part, { Length: > 0 } lines]) throw s.Error("expected part:line");
        string[] beats = halves is [_, var range] ? range.Split('-') : [];
        int from = 0, to = int.MaxValue;
        if (beats.Length > 0 && !int.TryParse(beats[0], CultureInfo.InvariantCulture, out from)
            || beats.Length > 1 && !int.TryParse(beats[1], CultureInfo.InvariantCulture, out to)) throw s.Error("expected beats such as @8-16");
        return new Role(part, lines.TrimStart('+').Split('/'), from, to, lines[0] == '+');
    }
}
