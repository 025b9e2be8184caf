namespace Fivelane.Game;

/// <summary>A ball that can be owned and worn; its id is its role.</summary>
public sealed class BallRow : TableReader
{
    public override string TableName => "Balls_ballsTable";

    public string ModelPath { get; private set; } = "";

    /// <summary>How fast the ball turns with its way.</summary>
    public float RoleParam1 { get; private set; }

    /// <summary>A whole percentage as text.</summary>
    public string RoleParam2 { get; private set; } = "";

    /// <summary>Seconds that the role's own power lasts.</summary>
    public float RoleParam3 { get; private set; }

    /// <summary>Preference that counts the runs in which the ball was tried.</summary>
    public string TrialCountKey { get; private set; } = "";

    /// <summary>3 for a ball that is merged from fragments.</summary>
    public int UnlockKind { get; private set; }
    public int TrialLimit { get; private set; }

    /// <summary>The ball is owned when this item's count is above 0.</summary>
    public int ItemId { get; private set; }
    public int SortOrder { get; private set; }

    /// <summary>Worlds that hand the ball out, "3,7", or "-1" for none.</summary>
    public string GiftWorlds { get; private set; } = "";

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        ModelPath = ReadString();
        ReadInt(); // not used
        RoleParam1 = ReadFloat();
        RoleParam2 = ReadString();
        RoleParam3 = ReadFloat();
        TrialCountKey = ReadString();
        UnlockKind = ReadInt();
        TrialLimit = ReadInt();
        ItemId = ReadInt();
        SortOrder = ReadInt();
        GiftWorlds = ReadString();
        return true;
    }
}
