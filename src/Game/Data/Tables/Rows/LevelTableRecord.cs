namespace Fivelane.Game;

/// <summary>Fixed facts of a level: what it offers and where it is listed.</summary>
public sealed class LevelTableRecord : TableReader
{
    public override string TableName => "Levels_levelTable";

    /// <summary>For whoever edits the table.</summary>
    public string label { get; private set; } = "";

    /// <summary>1 when the level comes with the game; others are downloaded.</summary>
    public int packaged { get; private set; }

    /// <summary>2 when the level stands in the level list instead of on the world map.</summary>
    public int homeTab { get; private set; }
    public bool IsListed => homeTab == 2;

    /// <summary>Gems that one run can collect.</summary>
    public int diamondCount { get; private set; }
    public int crownCount { get; private set; }

    /// <summary>What crown spots hold: 0 crowns, 2 lots, which are crowns, boxes and blanks.</summary>
    public int pickupKind { get; private set; }

    /// <summary>1 when runs that clear the level in a row are counted.</summary>
    public int continuityPass { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        label = ReadString();
        packaged = ReadInt();
        homeTab = ReadInt();
        diamondCount = ReadInt();
        crownCount = ReadInt();
        pickupKind = ReadInt();
        continuityPass = ReadInt();
        return true;
    }
}
