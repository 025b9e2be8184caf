namespace Fivelane.Game;

/// <summary>How a level is unlocked; a level without a row is open. The id is the level's number.</summary>
public sealed class PropUnlockRow : TableReader
{
    public override string TableName => "Prop_unlock";

    public int Level => id;

    /// <summary>Preference that holds the level's lock state.</summary>
    public string StateKey { get; private set; } = "";
    public int KeyCost { get; private set; }

    /// <summary>What opens the level for good; 0 where the table of products says it, or keys do it.</summary>
    public int DiamondCost { get; private set; }
    public int UnlockType { get; private set; }

    /// <summary>Progress needed in the level below.</summary>
    public int RequiredPercent { get; private set; }
    public int RequiredLevel { get; private set; }
    public int RewardItemId { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        StateKey = ReadString();
        ReadString(); // not used
        KeyCost = ReadInt();
        DiamondCost = ReadInt();
        UnlockType = ReadInt();
        RequiredPercent = ReadInt();
        RequiredLevel = ReadInt();
        RewardItemId = ReadInt();
        return true;
    }
}
