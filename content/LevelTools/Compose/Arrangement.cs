namespace Fivelane.Levels;

/// <summary>One phrase as it stands in a level.</summary>
/// <param name="Codes">Its tiles row by row.</param>
/// <param name="Hug">How many lanes of floor it keeps beside the lines worth taking.</param>
/// <param name="Drift">Rows by which toys have let the music get ahead before it.</param>
public sealed record Placed(Phrase Phrase, int Row, List<int[]> Codes, float Hug, float Drift)
{
    public int End => Row + Codes.Count;

    /// <summary>Whether a tile slows, speeds or throws back the ball while the music plays on.</summary>
    public bool HoldsBall => Codes.Any(row => row.Any(code => TileRules.Find(code)?.Toy is Toy.Slow or Toy.Fast or Toy.ThrowBack));

    /// <summary>Whether something in it takes the ball along for longer than a leap.</summary>
    public bool HasToys => Codes.Any(row =>
        row.Any(code => TileRules.Find(code) is { } rule && (rule.Toy is not (Toy.None or Toy.ThrowBack) || rule.Jump > BallRules.JumpDistance)));
}

/// <summary>A part of a level and the row that it begins in.</summary>
public readonly record struct Section(string Name, int Row);

/// <summary>The phrases of a level in order, as they are being put together.</summary>
public sealed partial class Arrangement(LevelWorld world, IReadOnlyDictionary<string, Phrase> library, int seed)
{
    const float WholeRoad = 9;

    static readonly int[] plain = [1, 1, 1, 1, 1];

    readonly Palette palette = new(world, seed);
    readonly Random random = new(seed);
    readonly HashSet<char> fixedSigns = [];
    int row = LevelWorld.FirstBeatRow;

    public LevelWorld World => world;
    public List<Placed> Phrases { get; } = [];
    public List<Section> Sections { get; } = [];
    public float Hug { get; set; } = WholeRoad;

    /// <summary>Lays down codes for signs, "r=21" or "T=29,33".</summary>
    public void Use(IEnumerable<string> settings, bool wholeWorld)
    {
        foreach (string setting in settings)
        {
            palette.Set(setting[0], [.. setting[2..].Split(',').Select(int.Parse)]);
            if (wholeWorld) fixedSigns.Add(setting[0]);
        }
    }

    /// <summary>Begins a section at the beat nearest to its row; if the phrases so far end early, the road runs on plain for some beats.</summary>
    public void StartSection(string name, int at)
    {
        palette.Refresh(fixedSigns);
        usedInSection.Clear();
        while (Phrases.Count > 0 && row + world.Beat / 2 < at) Hold(world.Beat);
        Sections.Add(new Section(name, Sections.Count == 0 ? 0 : row));
    }

    /// <summary>The rows that a plan line of phrases will take.</summary>
    public int Length(string line) =>
        line.Split(' ').Sum(word => library.TryGetValue(NameOf(word), out var phrase) ? phrase.RowCount(world.Beat) : 0);

    /// <summary>Adds a phrase by its plan word, on the side on which the last ones go on better.</summary>
    public void Place(string word)
    {
        bool crown = word[^1] == '*', gems = crown || word[^1] == '+';
        if (!library.TryGetValue(NameOf(word), out var phrase)) throw new InvalidDataException($"There is no phrase \"{NameOf(word)}\"");
        PlaceNamed(phrase, gems || !crown, crown);
    }

    /// <summary>Brings the level to the world's length: the last phrase runs on plain or is cut.</summary>
    public void Close()
    {
        if (row < world.Rows) Hold(world.Rows - row);
        for (; row > world.Rows; row--) Phrases[^1].Codes.RemoveAt(Phrases[^1].Codes.Count - 1);
    }

    /// <summary>The rows behind the finish line, in their own text.</summary>
    public LevelText EndText(string phrase)
    {
        var end = new LevelText();
        end.AddSegment(library[phrase].Rows(world.Beat, false, false, false).Select(palette.Row));
        return end;
    }

    static string NameOf(string word) => word.Trim('~', '*', '+');

    void Add(Phrase phrase, bool mirrored, bool gems, bool crown)
    {
        var codes = phrase.Rows(world.Beat, mirrored, gems, crown).Select(palette.Row).ToList();
        bool hasTwin = codes.Any(r => r.Any(code => TileRules.Find(code)?.Toy == Toy.Twin)); // it rolls far from the lines that the ball takes
        Phrases.Add(new Placed(phrase, row, codes, hasTwin ? WholeRoad : Hug, Phrases.Count > 0 ? DriftAfter(Phrases[^1]) : 0));
        row += codes.Count;
    }

    float DriftAfter(Placed phrase)
    {
        if (!phrase.HoldsBall) return phrase.Drift;
        var text = new LevelText();
        text.AddSegment(phrase.Codes);
        return phrase.Drift + new Drift(PathBoard.Forecast(text), world).At(text.Rows.Count);
    }

    void Remove()
    {
        row -= Phrases[^1].Codes.Count;
        Phrases.RemoveAt(Phrases.Count - 1);
    }

    void Hold(int rows)
    {
        for (int i = 0; i < rows; i++) Phrases[^1].Codes.Add([.. plain]);
        row += rows;
    }

    /// <summary>Whether a slow hand finds a wide enough line through the last phrases.</summary>
    bool Joins(int phrases)
    {
        var text = new LevelText();
        text.AddSegment(Enumerable.Repeat(plain, world.Beat * 2));
        foreach (var part in Phrases.TakeLast(phrases)) text.AddSegment(part.Codes);
        text.AddSegment(Enumerable.Repeat(plain, world.Beat));
        var route = new Route(PathBoard.Forecast(text), world, 0, text.Rows.Count, Wishes.None, 2.9f);
        var line = route.Line(0, 2.5f).ToList();
        return line.Count > 0 && line[^1].Step >= text.Rows.Count * Terrain.Steps - 3
            && line.All(p => route.SpareWidth(p) >= Judge.LeastWidth && route.SpareTime(p) >= Judge.LeastTime);
    }
}
