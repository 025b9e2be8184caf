namespace Fivelane.Levels;

/// <summary>When a tile kills the ball that is on or over it.</summary>
public enum Kill : byte
{
    None, Roll, All,

    /// <summary>Rolling anywhere, or flying through the tile's middle.</summary>
    Tree,
    Air,

    /// <summary>Flying through the tile's middle.</summary>
    Hover,

    /// <summary>Rolling through the tile's middle.</summary>
    Near,

    /// <summary>Rolling within half a lane of a wheel that swings across the path.</summary>
    Roller,

    /// <summary>Rolling in its column from five rows before it on.</summary>
    Laser,
}

/// <summary>The four sides of a tile; "far" is where the ball rolls to.</summary>
[Flags]
public enum Sides : byte { None = 0, Far = 1, Right = 2, Near = 4, Left = 8 }

/// <summary>What the tile of one code does to the ball.</summary>
public sealed class TileRule
{
    public required int Id { get; init; }

    /// <summary>Carries the ball.</summary>
    public bool Floor { get; private set; }

    /// <summary>Rows that it throws the ball; 0 for a tile that doesn't.</summary>
    public int Jump { get; private set; }

    /// <summary>The kind of crumbling floor; empty for firm floor.</summary>
    public string Crumble { get; private set; } = "";

    /// <summary>Where the floor steps once the ball touches it.</summary>
    public Sides Mover { get; private set; }

    /// <summary>A mover that is set off by its neighbour.</summary>
    public bool Auto { get; private set; }

    /// <summary>A mover that joins no neighbour.</summary>
    public bool Alone { get; private set; }

    /// <summary>Sides on which it joins no neighbour.</summary>
    public Sides Edge { get; private set; }
    public Sides Slide { get; private set; }
    public bool Gem { get; private set; }
    public bool Crown { get; private set; }

    /// <summary>The gem or crown hangs in the air and is taken in flight.</summary>
    public bool InAir { get; private set; }
    public Kill Kill { get; private set; }

    /// <summary>Neighbours that it makes deadly too, by lanes to the right.</summary>
    public (Kill Kill, int Lanes)[] Beside { get; private set; } = [];

    /// <summary>Rows ahead from which its shape can be read; 19 is all that is in sight.</summary>
    public int Clear { get; private set; } = 19;

    /// <summary>Pool that its model comes from, where the first worlds share one.</summary>
    public string Pool { get; private set; } = "";

    /// <summary>Takes over one word of the table.</summary>
    internal void Set(string word)
    {
        string value = word.Contains('=') ? word[(word.IndexOf('=') + 1)..] : "";
        switch (word.Split('=')[0])
        {
            case "floor": Floor = true; break;
            case "pad": (Floor, Jump) = (true, 4); break;
            case "hole": break;
            case "jump": Jump = int.Parse(value); break;
            case "crumble": Crumble = value; break;
            case "mover": Mover = ParseSides(value); break;
            case "auto": Auto = true; break;
            case "alone": Alone = true; break;
            case "edge": Edge = ParseSides(value); break;
            case "slide": Slide = ParseSides(value); break;
            case "gem": Gem = true; break;
            case "crown": Crown = true; break;
            case "air": InAir = true; break;
            case "kill": Kill = Enum.Parse<Kill>(value, true); break;
            case "clear": Clear = int.Parse(value); break;
            case "kind": Pool = value; break;
            case "side": Beside = [.. value.Split(',').Select(s => (Enum.Parse<Kill>(s[..^2], true), int.Parse(s[^2..])))]; break;
            default: throw new InvalidDataException($"tiles.txt: unknown word \"{word}\"");
        }
    }

    static Sides ParseSides(string letters) => letters.Aggregate(Sides.None, (sides, letter) => sides | letter switch
    {
        'F' => Sides.Far, 'N' => Sides.Near, 'L' => Sides.Left, 'R' => Sides.Right,
        _ => throw new InvalidDataException($"tiles.txt: no side \"{letter}\""),
    });
}
