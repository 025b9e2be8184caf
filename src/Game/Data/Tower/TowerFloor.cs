namespace Fivelane.Game;

/// <summary>What is due to the player on the present floor.</summary>
public enum TowerState
{
    Play = 1,

    /// <summary>For getting halfway up.</summary>
    Reward_50,

    /// <summary>For getting to the top.</summary>
    Reward_100,
    Reward_Double,
}

/// <summary>One floor: the world that it plays, and what it pays halfway up and at its top.</summary>
public sealed record TowerFloor(int level, IReadOnlyList<TowerFloorReward> rewards);

/// <summary>So many of each thing.</summary>
public sealed record TowerFloorReward(int roleFragments, int levelFragments, int lives, int shields, int reviveHearts, bool newRole)
{
    /// <summary>What the floor gives, item by item.</summary>
    public IEnumerable<(int Item, int Count)> Items =>
        new (int Item, int Count)[]
        {
            (PropUtil.ID_BALL, lives), (PropUtil.ID_FUHUO, reviveHearts), (PropUtil.ID_LEVEL_FRAG, levelFragments),
            (PropUtil.ID_ROLE_FRAG, roleFragments), (PropUtil.ID_SHIELD, shields), (PropUtil.ID_KestrelBall, newRole ? 1 : 0),
        }.Where(static i => i.Count > 0);

    /// <summary>Hands it to the player.</summary>
    public void Grant()
    {
        foreach (var (item, count) in Items) PropUtil.addProp(item, count);
    }
}
