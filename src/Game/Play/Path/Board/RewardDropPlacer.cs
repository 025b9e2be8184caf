namespace Fivelane.Game;

public enum RewardDropKind { NOTHING, BOX, CROWN }

public enum BoxRewardKind { BALL, SHIELD }

/// <summary>
/// In some worlds a crown spot holds a crown, a box or nothing. Ten drops lie in a bag that is shuffled for every run;
/// each spot takes the next slot, and the slot's drop decides when the ball gets there.
/// </summary>
public sealed class RewardDropPlacer
{
    public const int SlotCount = 10;
    const int CrownCount = 3, NothingCount = 5;

    /// <summary>Value of the level table's pickup column for worlds with drops.</summary>
    const int DropWorld = 2;

    /// <summary>Decides what crown spots hold.</summary>
    public static RewardDropPlacer Present { get; } = new();

    /// <summary>Its own, so that runs built from one seed still differ in their rewards.</summary>
    readonly Random random = new();
    RewardDropKind[]? dropSlots;
    int nextSlot;

    /// <summary>The world being played has drops.</summary>
    public static bool IsActive => IsIn(CurrentWorld.Num);

    public static bool IsIn(int world) => Singleton<TableRegistry>.Instance.GetLevelTable().GetById(world)?.pickupKind == DropWorld;

    /// <summary>Fills the bag, in the first run of a world with drops.</summary>
    public void Initialise()
    {
        if (!IsActive || dropSlots is not null) return;
        dropSlots = new RewardDropKind[SlotCount]; // all NOTHING
        Array.Fill(dropSlots, RewardDropKind.CROWN, 0, CrownCount);
        Array.Fill(dropSlots, RewardDropKind.BOX, CrownCount, SlotCount - CrownCount - NothingCount);
    }

    /// <summary>Shuffles the bag. A crown always waits near the end.</summary>
    public void ResetForRun()
    {
        if (!IsActive || dropSlots is null) return;
        nextSlot = 0;
        random.Shuffle(dropSlots);
        MoveCrownToEnd();
    }

    /// <summary>The drop for the next crown spot and its slot, by which the pickup finds it again.</summary>
    public RewardDropKind NextDrop(out int slot)
    {
        slot = nextSlot;
        var drop = DropAt(slot);
        if (slot < SlotCount) nextSlot++;
        return drop;
    }

    public RewardDropKind DropAt(int slot) => dropSlots is not null && (uint)slot < SlotCount ? dropSlots[slot] : RewardDropKind.NOTHING;

    public BoxRewardKind RollBoxReward() => random.Next(5) == 0 ? BoxRewardKind.SHIELD : BoxRewardKind.BALL;

    void MoveCrownToEnd()
    {
        int crown = random.Next(1, CrownCount + 1), target = random.Next(5) == 0 ? SlotCount - 2 : SlotCount - 1;
        for (int i = 0; i < SlotCount; i++)
            if (dropSlots![i] == RewardDropKind.CROWN && --crown == 0)
            {
                (dropSlots[i], dropSlots[target]) = (dropSlots[target], dropSlots[i]);
                return;
            }
    }
}
