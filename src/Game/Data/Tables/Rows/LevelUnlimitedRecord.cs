namespace Fivelane.Game;

/// <summary>Price of unlimited revives in a level.</summary>
public sealed class LevelUnlimitedRecord : TableReader
{
    public override string TableName => "Levels_LevelUnlimited";

    /// <summary>For whoever edits the table.</summary>
    public string label { get; private set; } = "";
    public int diamondCost { get; private set; }
    public int levelNumber { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        label = ReadString();
        diamondCost = ReadInt();
        levelNumber = ReadInt();
        return true;
    }
}
