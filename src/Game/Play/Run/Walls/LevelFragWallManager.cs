namespace Fivelane.Game;

/// <summary>Two or three walls in an ordinary world; each one passed brings a fragment of a special level.</summary>
public sealed class LevelFragWallManager(int levelNumber) : LevelWalls(PoolKind.LevelFragWall)
{
    static readonly float[] two = [0.4f, 0.8f], three = [0.3f, 0.6f, 0.9f];

    protected override IReadOnlyList<float> Fractions { get; } = WallType(levelNumber) is 4 or 5 or 6 ? three : two;

    protected override void OnPassed() => EventCenter.Send(LocalMessageType.CC_PASS_LEVEL_FRAG_WALL);

    /// <summary>Harder worlds have more walls.</summary>
    static int WallType(int level)
    {
        foreach (var row in Singleton<TableRegistry>.Instance.GetLevelAttributeTable().GetAll())
            if (row.LevelNumber == level) return row.LevelDifficulty;
        return 1;
    }
}

/// <summary>The wall halfway up a floor of the tower, unless its reward was taken.</summary>
public sealed class ClimbingTowerWallManager() : LevelWalls(PoolKind.ClimbTowerWall)
{
    protected override IReadOnlyList<float> Fractions { get; } = ClimbingTowerDataModule.HalfRewardTaken ? [] : [0.5f];
}
