namespace Fivelane.Game;

/// <summary>One reward of a stage of the climbing tower; neighbouring rows with the same stage number belong together.</summary>
public sealed class ActivityRewardRow : TableReader
{
    public override string TableName => "Activity_reward";

    public int StageNumber { get; private set; }

    /// <summary>Role fragments.</summary>
    public int RewardAmount1 { get; private set; }

    /// <summary>Level fragments.</summary>
    public int RewardAmount2 { get; private set; }

    /// <summary>Balls.</summary>
    public int RewardAmount3 { get; private set; }

    /// <summary>Shields.</summary>
    public int RewardAmount4 { get; private set; }

    /// <summary>Revive hearts.</summary>
    public int RewardAmount5 { get; private set; }

    /// <summary>1 when a new role comes with it.</summary>
    public int ExtraReward { get; private set; }

    protected override bool ReadFields()
    {
        id = ReadInt();
        ReadString(); // not used
        StageNumber = ReadInt();
        RewardAmount1 = ReadInt();
        RewardAmount2 = ReadInt();
        RewardAmount3 = ReadInt();
        RewardAmount4 = ReadInt();
        RewardAmount5 = ReadInt();
        ExtraReward = ReadInt();
        return true;
    }
}
