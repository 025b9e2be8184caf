namespace Fivelane.Game;

/// <summary>What a reward box holds.</summary>
public enum RewardBoxKind { ball, frag, shield, heart, superheart }

/// <summary>The gift for playing the world of the day: what a box holds, and how boxes look.</summary>
public sealed class LevelRewardDataModule : IDataModule
{
    readonly record struct Prize(RewardBoxKind Kind, int Item, int Amount);

    static readonly Prize hearts = new(RewardBoxKind.heart, PropUtil.ID_FUHUO, 4), shields = new(RewardBoxKind.shield, PropUtil.ID_SHIELD, 2),
        superHeart = new(RewardBoxKind.superheart, PropUtil.ID_SUPER_HEART, 1), balls = new(RewardBoxKind.ball, PropUtil.ID_BALL, 5),
        fragments = new(RewardBoxKind.frag, PropUtil.ID_ROLE_FRAG, 5);

    /// <summary>The first gifts of a player are the same for everybody.</summary>
    static readonly Prize[] first = [superHeart, hearts, shields, superHeart];

    /// <summary>All later ones are drawn: out of a hundred lots, up to which one each wins.</summary>
    static readonly (int Last, Prize Prize)[] lots = [(30, balls), (60, fragments), (80, shields), (95, hearts), (100, superHeart)];

    // Pictures of the boxes.
    public readonly string mGreenBoxClosedIcon = "Icon/green_box_close", mGreenBoxOpenIcon = "Icon/green_box_open";
    public readonly string mBlueBoxClosedIcon = "Icon/blue_box_close", mBlueBoxOpenIcon = "Icon/blue_box_open";
    public readonly string mRedBoxClosedIcon = "Icon/red_box_close", mRedBoxOpenIcon = "Icon/red_box_open";

    public string GetName() => DataModuleNames.LevelRewardDataModule;
    public void RegisterEvents(EventCenter events) { }
    public void HandleEvent(UiEvent e) { }

    /// <summary>Opens a box: its content is the player's from now on. The number of gifts taken decides, and whoever gives one counts it before.</summary>
    public static RewardBoxKind DrawReward(out int count)
    {
        int gift = PrefsStore.GetNumber(PrefsKey.KEY_RECOMMEND_LEVEL_REWARD_NUM, 0);
        var prize = gift < first.Length ? first[Math.Max(0, gift)] : PrizeOf(Random.Shared.Next(1, 101));
        PropUtil.addProp(prize.Item, prize.Amount);
        count = prize.Amount;
        return prize.Kind;
    }

    internal static RewardBoxKind KindOf(int lot) => PrizeOf(lot).Kind;

    static Prize PrizeOf(int lot) => Array.Find(lots, l => lot <= l.Last).Prize;
}
