namespace Fivelane.Engine;

/// <summary>The widget's colour, a second one of its kind (outline, gloss), or the picture's own colours.</summary>
enum Ink : byte { Main, Second, Own }

/// <summary>
/// What one widget shows: textured rectangles in pixels around its object, kept until the widget changes or comes to rest at
/// another size.
/// </summary>
sealed class WidgetPicture
{
    public readonly record struct Corner(Vector2 Position, Vector2 Place, Ink Ink = Ink.Main);

    public readonly record struct Run(Texture Texture, int End);

    public List<Corner> Corners { get; } = [];

    /// <summary>Corners that follow each other on one texture.</summary>
    public List<Run> Runs { get; } = [];

    /// <summary>What is added from now on is painted in this.</summary>
    public Ink Ink { get; set; }

    /// <summary>Pixels that a unit of the widget takes.</summary>
    public float Scale { get; private set; }

    public Vector2 Low { get; private set; }
    public Vector2 High { get; private set; }

    public bool IsStale { get; set; } = true;

    /// <summary>The widget's transform when it was last looked at, and whether it moved in that frame.</summary>
    public int Stamp { get; set; } = -1;
    public bool IsMoving { get; set; }

    public bool MustPaint(float scale) => IsStale || scale != Scale || HasLostTexture();

    /// <summary>While it was not shown, its texture may have made room for others.</summary>
    bool HasLostTexture()
    {
        foreach (var run in Runs)
            if (run.Texture.IsDestroyed) return true;
        return false;
    }

    public void Begin(float scale)
    {
        Corners.Clear();
        Runs.Clear();
        (Scale, Ink, IsStale) = (scale, Ink.Main, false);
        (Low, High) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
    }

    /// <summary>A letter with its pen at a point.</summary>
    public void Add(AtlasPlace letter, float x, float y)
    {
        float left = x + letter.OffsetX, top = y - letter.OffsetY;
        var (from, to) = Span(letter);
        Add(letter.Texture, new(left, top - letter.Height), new(left + letter.Width, top), from, to);
    }

    /// <summary>An upright rectangle with the texture's places at its upper left and lower right corner.</summary>
    public void Add(Texture texture, Vector2 low, Vector2 high, Vector2 from, Vector2 to) => Add(texture,
        new Corner(low, new(from.X, to.Y)),
        new Corner(new(low.X, high.Y), from),
        new Corner(high, new(to.X, from.Y)),
        new Corner(new(high.X, low.Y), to));

    public void Add(Texture texture, Corner a, Corner b, Corner c, Corner d)
    {
        Corners.Add(a with { Ink = Ink });
        Corners.Add(b with { Ink = Ink });
        Corners.Add(c with { Ink = Ink });
        Corners.Add(d with { Ink = Ink });
        if (Runs.Count > 0 && ReferenceEquals(Runs[^1].Texture, texture)) Runs[^1] = new Run(texture, Corners.Count);
        else Runs.Add(new Run(texture, Corners.Count));
        Low = Vector2.Min(Low, Vector2.Min(Vector2.Min(a.Position, b.Position), Vector2.Min(c.Position, d.Position)));
        High = Vector2.Max(High, Vector2.Max(Vector2.Max(a.Position, b.Position), Vector2.Max(c.Position, d.Position)));
    }

    /// <summary>Upper left and lower right of a small picture on its page.</summary>
    public static (Vector2 From, Vector2 To) Span(AtlasPlace place)
    {
        var page = new Vector2(place.Texture.Width, place.Texture.Height);
        return (new Vector2(place.Left, place.Top) / page, new Vector2(place.Left + place.Width, place.Top + place.Height) / page);
    }
}
