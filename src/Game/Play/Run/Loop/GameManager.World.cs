namespace Fivelane.Game;

// Which world is being played, and what the path asks about.
public sealed partial class GameManager
{
    static bool fadeInWorld;

    public static int? DebugWorldNum;

    /// <summary>Row of the level to start at, from 1.</summary>
    public static int? DebugStart;
    public static SegmentType? DebugSegmentType;
    public static int? DebugSegmentNum;

    /// <summary>Shows the game as on another device. It counts only when it is set before anybody asks for the quality.</summary>
    public static DeviceQuality? DebugQuality;

    /// <summary>World being played, 1 to 53.</summary>
    public static int WorldNum => CurrentWorld.Num;

    /// <summary>World being played, 0 to 52.</summary>
    public static int WorldIndex => CurrentWorld.Index;

    /// <summary>Rows skipped at the start of the world; 0 but for a debug start.</summary>
    public static int StartOffset { get; private set; }

    public static void SetWorldNum(int world, bool fadeIn) => (CurrentWorld.Num, fadeInWorld) = (world, fadeIn);

    public static bool QueryAndResetFadeInWorld()
    {
        bool fadeIn = fadeInWorld;
        fadeInWorld = false;
        return fadeIn;
    }

    /// <summary>The world that follows on the map; after the last one the first.</summary>
    public static int GetNextWorldNum()
    {
        var worlds = Singleton<TableRegistry>.Instance.GetLevelAttributeTable().GetAll();
        int at = -1, first = WorldNum;
        for (int i = worlds.Count - 1; i >= 0; i--)
        {
            if (worlds[i].LevelType != LevelType.LEVEL_MAIN) continue;
            first = worlds[i].LevelNumber;
            if (first == WorldNum) at = i;
        }
        for (int i = at + 1; at >= 0 && i < worlds.Count; i++)
            if (worlds[i].LevelType == LevelType.LEVEL_MAIN) return worlds[i].LevelNumber;
        return first;
    }

    public static int GetNextWorldIndex() => GetNextWorldNum() - 1;

    public static bool IsValidMapIndex(int row, int column) => TileBoard.IsValidRowColumn(row, column);

    /// <summary>Whether the ball can stand there.</summary>
    public static bool TileIsSolid(int row, int column) =>
        IsValidMapIndex(row, column) && TileBoard.TileAt(row, column) is { IsAirbourne: false, IsFallen: false } tile
        && (!tile.IsSecondFloor || theBall.OrNull()?.state == BallState.SecondFloorRolling);

    /// <summary>Rows to the next one ahead that is safe to land on.</summary>
    public static int GetDistanceToNextSafeTile()
    {
        int? candidate = null;
        for (int distance = 3; distance <= MaxSafeJumpDistance; distance++)
        {
            bool safe = false, maybe = false;
            for (int column = 0; column < TileBoard.ColumnCount; column++)
            {
                if (TileBoard.TileAt(BallRowNum + distance, column) is not { } tile) continue;
                safe |= tile.IsSafe;
                maybe |= tile.IsMaybeSafe;
            }
            if (safe) return candidate ?? distance;
            candidate = maybe ? candidate ?? distance : null;
        }
        Log.Message($"GMMN: ERROR: GameManager.GetDistanceToNextSafeTile() was unable to find any safe tiles within the maximum distance of {MaxSafeJumpDistance} tiles - " +
            $"default to normal jumping distance of {BallRules.JumpDistance} tiles.  Sorry :S");
        return candidate ?? BallRules.JumpDistance;
    }
}
