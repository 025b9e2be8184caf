namespace Fivelane.Game;

/// <summary>The gift for playing the world of the day: what a box holds, and how boxes look.</summary>
public sealed class LevelRewardDataModule() : DataModule(DataModuleNames.LevelRewardDataModule)
{
    static readonly (int Item, int Count) hearts = (PropUtil.ID_FUHUO, 4), superHeart = (PropUtil.ID_SUPER_HEART, 1), shields = (PropUtil.ID_SHIELD, 2);

    /// <summary>The first gifts of a player are the same for everybody.</summary>
    static readonly (int Item, int Count)[] first = [superHeart, hearts, shields, superHeart];

    /// <summary>All later ones are drawn: out of a hundred lots, up to which one each wins.</summary>
    static readonly (int Last, (int Item, int Count) Prize)[] lots = [(30, (PropUtil.ID_BALL, 5)), (60, (PropUtil.ID_ROLE_FRAG, 5)), (80, shields), (95, hearts), (100, superHeart)];

    // Pictures of the boxes.
    public readonly string mGreenBoxClosedIcon = "Icon/green_box_close", mGreenBoxOpenIcon = "Icon/green_box_open";
    public readonly string mBlueBoxClosedIcon = "Icon/blue_box_close", mBlueBoxOpenIcon = "Icon/blue_box_open";
    public readonly string mRedBoxClosedIcon = "Icon/red_box_close", mRedBoxOpenIcon = "Icon/red_box_open";

    /// <summary>Opens a box: its content is the player's from now on. The number of gifts taken decides, and whoever gives one counts it before.</summary>
    public static (int Item, int Count) DrawReward()
    {
        int gift = PrefsStore.GetNumber(PrefsKey.KEY_RECOMMEND_LEVEL_REWARD_NUM, 0);
        var prize = gift < first.Length ? first[Math.Max(0, gift)] : PrizeOf(Random.Shared.Next(1, 101));
        PropUtil.addProp(prize.Item, prize.Count);
        return prize;
    }

    internal static (int Item, int Count) PrizeOf(int lot) => Array.Find(lots, l => lot <= l.Last).Prize;
}
