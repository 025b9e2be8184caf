namespace Fivelane.Game;

/// <summary>What a drawn gift holds.</summary>
public enum RewardBoxKind { ball, frag, shield, heart, superheart }

/// <summary>Pictures of a gift box: as a sign that is closed or open, and as the large one that has given its gift away.</summary>
public sealed record GiftBox(string Closed, string Open, string Emptied);

/// <summary>The gift for playing the world of the day: what a box holds, and how boxes look.</summary>
public sealed class LevelRewardDataModule() : DataModule(DataModuleNames.LevelRewardDataModule)
{
    static readonly Dictionary<RewardBoxKind, (int Item, int Count)> contents = new()
    {
        [RewardBoxKind.ball] = (PropUtil.ID_BALL, 5), [RewardBoxKind.frag] = (PropUtil.ID_ROLE_FRAG, 5),
        [RewardBoxKind.shield] = (PropUtil.ID_SHIELD, 2),
        [RewardBoxKind.heart] = (PropUtil.ID_FUHUO, 4), [RewardBoxKind.superheart] = (PropUtil.ID_SUPER_HEART, 1),
    };

    /// <summary>The first gifts of a player are the same for everybody.</summary>
    static readonly RewardBoxKind[] first = [RewardBoxKind.superheart, RewardBoxKind.heart, RewardBoxKind.shield, RewardBoxKind.superheart];

    /// <summary>All later ones are drawn: out of a hundred lots, up to which one each wins.</summary>
    static readonly (int Last, RewardBoxKind Kind)[] lots =
        [(30, RewardBoxKind.ball), (60, RewardBoxKind.frag), (80, RewardBoxKind.shield), (95, RewardBoxKind.heart), (100, RewardBoxKind.superheart)];

    // Pictures of the boxes.
    public const string mGreenBoxClosedIcon = "Icon/green_box_close", mGreenBoxOpenIcon = "Icon/green_box_open";
    public const string mBlueBoxClosedIcon = "Icon/blue_box_close", mBlueBoxOpenIcon = "Icon/blue_box_open";
    public const string mRedBoxClosedIcon = "Icon/red_box_close", mRedBoxOpenIcon = "Icon/red_box_open";

    static readonly GiftBox green = new(mGreenBoxClosedIcon, mGreenBoxOpenIcon, "gift_green_box"),
        blue = new(mBlueBoxClosedIcon, mBlueBoxOpenIcon, "gift_blue_box"), red = new(mRedBoxClosedIcon, mRedBoxOpenIcon, "gift_red_box");

    /// <summary>
    /// Opens a box: its content is the player's from now on. The number of gifts taken decides, and whoever gives one counts it before.
    /// </summary>
    public static RewardBoxKind DrawReward(out int count)
    {
        int gift = PrefsStore.GetNumber(PrefsKey.KEY_RECOMMEND_LEVEL_REWARD_NUM, 0);
        var kind = gift < first.Length ? first[Math.Max(0, gift)] : KindOf(Random.Shared.Next(1, 101));
        count = contents[kind].Count;
        PropUtil.addProp(ItemOf(kind), count);
        return kind;
    }

    public static int ItemOf(RewardBoxKind kind) => contents[kind].Item;

    /// <summary>The box of a floor of the tower: the higher, the warmer. The gift of a world has the last.</summary>
    public static GiftBox BoxOf(int floor) => floor is 1 or 2 ? green : floor is 3 or 4 ? blue : red;

    internal static RewardBoxKind KindOf(int lot) => Array.Find(lots, l => lot <= l.Last).Kind;
}
