namespace Fivelane.Game;

/// <summary>A line of the level list.</summary>
public sealed class WorldRecord : TableReader
{
    public override string TableName => "Levels_LevelList";

    /// <summary>For whoever edits the table.</summary>
    public string Remark { get; private set; } = "";

    /// <summary>Level numbers joined by "-".</summary>
    public string LevelNumbers { get; private set; } = "";

    protected override bool ReadFields()
    {
        id = ReadInt();
        Remark = ReadString();
        LevelNumbers = ReadString();
        return true;
    }
}
