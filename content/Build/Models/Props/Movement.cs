namespace Fivelane.Content;

/// <summary>What a movement needs to know of the piece that it moves.</summary>
/// <param name="Node">path below the player</param>
/// <param name="Rest">where it stands in the end: to the right, up, ahead</param>
/// <param name="Height">how far up it reaches from there</param>
readonly record struct Moved(string Node, Vector3 Rest, float Height, Reach Reach, float Start, float End);

/// <summary>How a piece comes to where it hits, as in "slides left 2": what it does, on or from which side, and how far.</summary>
readonly record struct Movement(string Verb, Vector2 Side, float Amount)
{
    const string Round = "turns";

    /// <summary>Share of the time after which a piece is a little beyond its place.</summary>
    const float Bounce = 0.72f;

    static readonly Dictionary<string, Vector2> sides = new()
    {
        ["left"] = new(-1, 0),
        ["right"] = new(1, 0),
        ["near"] = new(0, -1),
        ["far"] = new(0, 1)
    };

    static readonly Dictionary<string, Func<Movement, Moved, ClipTrack[]>> verbs = new()
    {
        ["stands"] = (_, _) => [],
        ["rises"] = (_, p) =>
            p.Reach is Reach.Air or Reach.Wire ? Drop(p) : [Spring(p, ClipChannel.Y, p.Rest.Y - p.Height - 0.08f, p.Rest.Y, 0.06f), .. Appear(p)],
        ["sinks"] = (_, p) => [Nodes.Fall(p.Node, ClipChannel.Y, p.Rest.Y, p.Rest.Y - p.Height - 0.08f, p.Start, p.End)],
        ["drops"] = (_, p) => Drop(p),
        ["grows"] = (m, p) => [Spring(p, ClipChannel.ScaleY, 0.02f, m.Amount, 0.1f), .. Appear(p)],
        ["pops"] = (_, p) => [Spring(p, ClipChannel.Y, p.Rest.Y - p.Height * 0.55f, p.Rest.Y, 0.2f)],
        ["spreads"] = (_, p) => [Spring(p, ClipChannel.X, 0, p.Rest.X, 0)],
        ["unfolds"] = (_, p) => [Spring(p, ClipChannel.ScaleX, 0.04f, 1, 0.06f)],
        ["slides"] = (m, p) => [m.Along(p, m.Amount, 0), .. Appear(p)],
        ["hops"] = (m, p) => [m.Along(p, m.Amount, 0), new(p.Node, ClipChannel.Y, Hops(p, (int)m.Amount)), .. Appear(p)],
        ["leaves"] = (m, p) =>
            [m.Along(p, 0, m.Amount), Nodes.Fall(p.Node, ClipChannel.Y, p.Rest.Y, p.Rest.Y - p.Height - 0.1f, (p.Start + p.End) / 2, p.End)],
        ["closes"] = (m, p) => p.Rest.X == 0 ? verbs!["rises"](m, p) : Close(p, p.Rest.X + MathF.Sign(p.Rest.X) * m.Amount),
        ["flips"] = (m, p) => [Spring(p, m.Axis, m.Tilt * 90, 0, -m.Tilt * 8), .. Appear(p)],
        ["leans"] = (m, p) => [Spring(p, m.Axis, m.Tilt * 40, 0, -m.Tilt * 5)],
        ["falls"] = (m, p) => [Nodes.Fall(p.Node, m.Axis, -m.Tilt * 92, 0, p.Start, p.End)],
        ["lies"] = (m, p) => m.LieDown(p, (p.Start + p.End) / 2),
        ["spins"] = (m, p) => [Nodes.Ease(p.Node, ClipChannel.AngleY, m.Amount * 360, 0, p.Start, p.End), .. verbs!["rises"](m, p)],
    };

    public static Movement Parse(string text)
    {
        var (verb, side, amount) = ("", Vector2.Zero, 1f);
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (sides.TryGetValue(word, out var where)) side = where;
            else if (verb == "") verb = word;
            else amount = Look.ReadNumber(word);
        return verb == Round || verbs.ContainsKey(verb) ? new(verb, side, amount)
            : throw new FormatException($"Nothing \"{verb}\"; it {string.Join(", ", verbs.Keys)} or {Round}");
    }

    /// <summary>All pieces go round the prop's own cell together.</summary>
    public bool IsRound => Verb == Round;

    public ClipTrack[] Tracks(Moved piece) => IsRound ? [] : verbs[Verb](this, piece);

    // What points upwards leans to its side by these.
    ClipChannel Axis => Side.X != 0 ? ClipChannel.AngleZ : ClipChannel.AngleX;
    float Tilt => Side.X != 0 ? -Side.X : Side.Y;

    /// <summary>From so far on its side to as far, both counted from where it stands.</summary>
    ClipTrack Along(Moved p, float from, float to) => Side.X != 0
        ? Nodes.Ease(p.Node, ClipChannel.X, p.Rest.X + Side.X * from, p.Rest.X + Side.X * to, p.Start, p.End)
        : Nodes.Ease(p.Node, ClipChannel.Z, p.Rest.Z + Side.Y * from, p.Rest.Z + Side.Y * to, p.Start, p.End);

    /// <summary>Stands up first, then tips over.</summary>
    ClipTrack[] LieDown(Moved p, float stands) =>
    [
        Nodes.Ease(p.Node, ClipChannel.ScaleY, 0.02f, 1, p.Start, stands),
        Nodes.Fall(p.Node, Axis, 0, Tilt * 90, stands, p.End),
        Nodes.Ease(p.Node, ClipChannel.Y, p.Rest.Y, 0.4f, stands, p.End)
    ];

    /// <summary>Out of nothing, at once. Whatever waited in sight might hang over a gap of the path, or seem to bar a lane.</summary>
    static ClipTrack[] Appear(Moved p, float share = 0.2f)
    {
        float whole = p.Start + (p.End - p.Start) * share;
        return [Nodes.Ease(p.Node, ClipChannel.ScaleX, 0.001f, 1, p.Start, whole), Nodes.Ease(p.Node, ClipChannel.ScaleZ, 0.001f, 1, p.Start, whole)];
    }

    static ClipTrack[] Close(Moved p, float from) =>
        [Spring(p, ClipChannel.X, from, p.Rest.X, 0), Spring(p, ClipChannel.ScaleY, 0.02f, 1, 0.04f), .. Appear(p)];

    /// <summary>
    /// What lands comes from out of sight and is flattened for a moment. What hangs swings down a little: who leaps towards it must see it at once.
    /// </summary>
    static ClipTrack[] Drop(Moved p)
    {
        const float above = 5, swing = 0.6f;
        float land = p.Start + (p.End - p.Start) * 0.8f, flat = (land + p.End) / 2;
        if (p.Reach is Reach.Air or Reach.Wire)
            return [new(p.Node, ClipChannel.Y, new(new(p.Start, p.Rest.Y + swing), new(land, p.Rest.Y - 0.1f), new(p.End, p.Rest.Y))),
                .. Appear(p, 0.08f)];
        return [Nodes.Fall(p.Node, ClipChannel.Y, p.Rest.Y + above, p.Rest.Y, p.Start, land),
            new(p.Node, ClipChannel.ScaleY, new(new(land, 1), new(flat, 0.82f), new(p.End, 1)))];
    }

    static ClipTrack Spring(Moved p, ClipChannel channel, float from, float to, float over) =>
        new(p.Node, channel, new(new(p.Start, from), new(p.Start + (p.End - p.Start) * Bounce, to + over), new(p.End, to)));

    static Curve Hops(Moved p, int count)
    {
        const float high = 0.9f;
        var keys = new List<CurveKey>();
        float each = (p.End - p.Start) / count, slope = 4 * high / each;
        for (int i = 0; i <= count; i++)
        {
            keys.Add(new(p.Start + i * each, p.Rest.Y, -slope, i < count ? slope : 0));
            if (i < count) keys.Add(new(p.Start + (i + 0.5f) * each, p.Rest.Y + high));
        }
        return new([.. keys]);
    }
}
