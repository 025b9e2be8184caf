namespace Fivelane.Content;

/// <summary>How a part of a solid looks: its piece of the texture sheet, and the marks of its lower and its upper corners.</summary>
readonly record struct Surface(Vector4 Cell, Marks Low, Marks High)
{
    public Surface(Vector4 cell, Marks marks) : this(cell, marks, marks) { }
    public Surface(Vector4 cell, float low, float high) : this(cell, new Marks(low), new Marks(high)) { }

    /// <summary>The same in a nook, or where more light falls.</summary>
    public Surface Shaded(float by) => this with { Low = Low with { Sky = Low.Sky * by }, High = High with { Sky = High.Sky * by } };

    /// <summary>Black bodies. What meets the ground is darker there.</summary>
    public static readonly Surface Body = new(Sheet.DangerSide, 0.75f, 1), Foot = new(Sheet.DangerSide, 0.55f, 1);

    /// <summary>Lids and points of dangers, and what is turned to the ground.</summary>
    public static readonly Surface
        Lid = new(Sheet.DangerTop, 1, 1),
        Point = new(Sheet.DangerTop, 0.75f, 1.25f),
        Below = new(Sheet.DangerTop, 0.5f, 0.5f);

    /// <summary>The burning edge that says: this kills.</summary>
    public static readonly Surface Edge = new(Sheet.DangerTop, new Marks(1, Glow: 1));

    /// <summary>The underside of something that spreads, lit by its own edge.</summary>
    public static readonly Surface Hem = new(Sheet.DangerSide, new Marks(0.4f), new Marks(0.5f, Glow: 0.6f));

    /// <summary>Plates of tiles: what shines, their pale borders, their signs, and their sides.</summary>
    public static readonly Surface Plate = new(Sheet.Top, new Marks(1, Sheen: 0.6f)), Rim = new(Sheet.Top, new Marks(1, Rim: 1));
    public static readonly Surface Sign = new(Sheet.Top, new Marks(1, Glow: 1)), Side = new(Sheet.Wall, 0.7f, 1);

    /// <summary>Shafts in the mist, their bright rims and their roofs.</summary>
    public static readonly Surface
        Shaft = new(Sheet.ScenerySide, 0.6f, 0.95f),
        Cornice = new(Sheet.ScenerySide, new Marks(1, Rim: 0.9f)),
        Roof = new(Sheet.SceneryTop, 1, 1);
}
