/*
 * Keeps at most one wall manager of each kind for the run and replaces both at a fresh start.
 */
namespace Fivelane.Game;

public sealed partial class GameManager
{
    static LevelFragWallManager? levelFragManager;
    static ClimbingTowerWallManager? climbingTowerManager;

    public static void DestroyLevelFragWall() => levelFragManager?.DestroyWalls();
    public static void DestroyClimbingTowerWall() => climbingTowerManager?.DestroyWalls();

    /// <summary>At each fresh start, where the world or the tower has walls.</summary>
    static void CreateWalls()
    {
        // Old walls go back before the references are dropped, since only these fields reach them;
        // a world without walls then leaves both null, and the destroy calls do nothing.
        DestroyClimbingTowerWall();
        DestroyLevelFragWall();
        levelFragManager = null;
        climbingTowerManager = null;
        if (LevelInformationDataModule.ShouldCreateFragmentWalls()) (levelFragManager = new(WorldNum)).CreateWalls();
        if (ClimbingTowerDataModule.InTowerMode) (climbingTowerManager = new()).CreateWalls();
    }
}
