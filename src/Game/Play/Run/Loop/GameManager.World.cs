/*
 * Holds the choice of world and answers questions about the path ahead. SetWorldNum stores the
 * number in CurrentWorld, from which the other world properties read, and leaves a fade-in wish to
 * be collected once. The tile queries read the present TileBoard, and the jump distance is counted
 * from the ball's row.
 */
namespace Fivelane.Game;

// Which world is being played, and what the path asks about.
public sealed partial class GameManager
{
    static bool fadeInWorld;

    public static int? DebugWorldNum;

    /// <summary>World being played, from 1.</summary>
    public static int WorldNum => CurrentWorld.Num;

    /// <summary>World being played, from 0.</summary>
    public static int WorldIndex => CurrentWorld.Index;

    public static void SetWorldNum(int world, bool fadeIn) => (CurrentWorld.Num, fadeInWorld) = (world, fadeIn);

    /// <summary>
    /// Reading clears the wish, so a second call gets false until SetWorldNum asks again.
    /// </summary>
    public static bool QueryAndResetFadeInWorld()
    {
        bool fadeIn = fadeInWorld;
        fadeInWorld = false;
        return fadeIn;
    }

    public static int GetNextWorldNum() => CurrentWorld.Next;
    public static int GetNextWorldIndex() => GetNextWorldNum() - 1;

    public static bool IsValidMapIndex(int row, int column) => TileBoard.IsValidRowColumn(row, column);

    /// <summary>Whether the ball can stand there.</summary>
    public static bool TileIsSolid(int row, int column) =>
        IsValidMapIndex(row, column) && TileBoard.TileAt(row, column) is { IsAirbourne: false, IsFallen: false } tile
        && (!tile.IsSecondFloor || theBall.OrNull()?.state == BallState.SecondFloorRolling);

    /// <summary>Rows to the next one ahead that is safe to land on.</summary>
    public static int GetDistanceToNextSafeTile()
    {
        // First row of an unbroken stretch of maybe-safe rows, counted only if a safe row follows
        // directly. With maybe-safe rows at 4 and 5 and a safe one at 6 the answer is 4; if row 5
        // has neither kind, the stretch is dropped and the answer is 6.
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
        EngineLog.Error("GMMN: ERROR: GameManager.GetDistanceToNextSafeTile() was unable to find any safe tiles "
            + $"within the maximum distance of {MaxSafeJumpDistance} tiles - "
            + $"default to normal jumping distance of {BallRules.JumpDistance} tiles.  Sorry :S");
        // A stretch still open at the maximum distance is used, although the error has been
        // logged.
        return candidate ?? BallRules.JumpDistance;
    }
}
