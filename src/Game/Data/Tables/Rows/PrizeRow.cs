namespace Fivelane.Game;

/// <summary>A field of the prize wheel.</summary>
public sealed class PrizeRow : TableReader
{
    public override string TableName => "Lottery_prizes";

    /// <summary>By which the wheel's page knows what to draw.</summary>
    public string Picture { get; private set; } = "";

    public int Item { get; private set; }
    public int Count { get; private set; }

    /// <summary>Of 100 turns.</summary>
    public int Chance { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        Picture = ReadString();
        Item = ReadInt();
        Count = ReadInt();
        Chance = ReadInt();
        return true;
    }
}
