namespace Fivelane.Music;

/// <summary>Fills in what a score leaves open: instruments and chords to choose from, melodies, and the form that fits a course.</summary>
static class Composer
{
    const int ShortestSection = 10, LongestSection = 30, LongestIntro = 22; // beats

    // The order of scenes for one, two, three ... sections: never two alike in a row, and the finale always comes after something quieter.
    static readonly string[] arcs = ["f", "if", "ivf", "ivbf", "ivprf", "ivbprf", "ivbprbf", "ivbprvbf", "ivprvbprf", "ivbprvbprf", "ivbprvpvbrf"];
    static readonly Dictionary<char, string> scenes = new()
    {
        ['i'] = "intro", ['v'] = "verse", ['b'] = "build", ['p'] = "peak", ['r'] = "rest", ['f'] = "finale",
    };

    public static void Complete(Score score, Course course)
    {
        var random = new RandomSource(score.Seed);
        foreach (var part in score.Parts.Values.ToArray())
            if (part.Patch.Contains('/')) score.Parts[part.Name] = part with { Patch = random.Pick(part.Patch.Split('/')) };
        foreach (var scene in score.Scenes.Values.ToArray())
            if (scene.Chords.Contains('/')) score.Scenes[scene.Name] = scene with { Chords = random.Pick(scene.Chords.Split('/')) };
        if (score.Form.Count == 0) score.Form.AddRange(Form(course));
        var writer = new MelodyWriter(score.Key, course.Tempo.Beat, Math.Abs(score.Seed), random);
        foreach (var scene in score.Scenes.Values)
            foreach (var role in scene.Roles)
                for (int i = 0; i < role.Lines.Length; i++)
                {
                    if (!role.Lines[i].StartsWith('~')) continue;
                    // A melody is written for its chords; scenes that share both share the melody.
                    string kind = role.Lines[i][1..], line = role.Lines[i] = $"~{kind}.{scene.Chords}";
                    if (!score.Lines.ContainsKey(line)) score.Lines[line] = [writer.Write(kind, Spread(score, score.Chords[scene.Chords]))];
                }
    }

    public static T Pick<T>(this RandomSource random, ReadOnlySpan<T> items) => items[random.Below(items.Length)];

    public static string Pick(this RandomSource random, string[] items) => items[random.Below(items.Length)];

    /// <summary>A chord for each of the sixteen beats of a melody.</summary>
    static Chord[] Spread(Score score, string[] signs)
    {
        var chords = new List<Chord>();
        while (chords.Count < 16)
            foreach (string sign in signs) chords.Add(sign == "." ? chords[^1] : new Chord(score.Key, sign));
        return [.. chords];
    }

    /// <summary>Sections between the rows where the look changes, in whole pairs of beats; the last beat before the goal begins the end.</summary>
    static IEnumerable<(string Scene, int Beats)> Form(Course course)
    {
        int beat = course.Tempo.Beat, all = course.Tempo.Rows / beat;
        var starts = new List<int> { 0 };
        foreach (int change in course.Changes.Append(all * beat))
        {
            int at = change == all * beat ? all : (int)Math.Round(change / 2.0 / beat) * 2;
            if (at - starts[^1] < ShortestSection)
            {
                if (at == all && starts.Count > 1) starts[^1] = all;
                continue;
            }
            for (int left = at - starts[^1]; left > LongestSection; left = at - starts[^1])
                starts.Add(starts[^1] + (left > 2 * LongestSection ? 24 : left / 4 * 2));
            starts.Add(at);
        }
        // The beginning is heard again after every fall, so its tune must not be long in coming.
        if (starts[1] > LongestIntro) starts.Insert(1, starts[1] / 4 * 2);
        int count = starts.Count - 1;
        string arc = arcs[Math.Min(count, arcs.Length) - 1];
        for (int i = 0; i < count; i++) yield return (scenes[arc[Math.Min(i, arc.Length - 1)]], starts[i + 1] - starts[i]);
        yield return ("end", 3);
    }
}
