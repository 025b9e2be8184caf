namespace Fivelane.Game;

/// <summary>The drawings of things that one can have.</summary>
public static class ItemPictures
{
    static readonly Dictionary<int, string> pictures = new()
    {
        [PropUtil.ID_BALL] = "ball", [PropUtil.ID_INFINITE] = "ball", [PropUtil.ID_UNLIMITED_BALL_FOR_24_HOURS] = "ball",
        [PropUtil.ID_SHIELD] = "shield", [PropUtil.ID_KEY] = "key", [PropUtil.ID_DIAMOND] = "gem",
        [PropUtil.ID_FUHUO] = "heart", [PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS] = "heart",
        [PropUtil.ID_SUPER_HEART] = "super_heart", [PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS] = "super_heart",
        [PropUtil.ID_LEVEL_FRAG] = "fragment_level", [PropUtil.ID_ROLE_FRAG] = "fragment_role", [PropUtil.ID_COLLECT_FRAGMENT] = "snowflake",
        [PropUtil.ID_GHOST_NIGHTS] = "role_pumpkin", [PropUtil.ID_KestrelBall] = "SorrelBall",
    };

    /// <summary>A wrapped present for what has no drawing of its own.</summary>
    public static string Of(int item) => pictures.GetValueOrDefault(item, "gift_red_closed");
}
