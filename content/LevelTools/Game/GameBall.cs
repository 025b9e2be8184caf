using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>
/// The ball of the running game. It is steered with a finger on the screen, and the pilot sees what the game's own board shows. The
/// game must wait for the first press, on a screen as wide as the path asks for.
/// </summary>
/// <param name="frame">Lets a frame of the game pass.</param>
public sealed class GameBall(Action frame) : ISteered
{
    /// <summary>A finger on its way across the screen leads the ball further than the path is wide.</summary>
    const float Reach = 1.3f;

    /// <summary>Rows behind the ball in which a pickup may still be on its way to it.</summary>
    const int RowsToCollect = 6;

    readonly LevelText seen = new();
    PathBoard? expected;

    public float X => Ball.Position.X;
    public float Y => Ball.Position.Y;
    public int LandingRow => GameManager.theBall!.LandingRow;
    public List<PathTile> Pickups { get; } = [];

    public string? Death => GameManager.GameOver && !FinishManager.GoalReached
        ? $"{(GameManager.theBall!.state == BallState.Falling ? "fell" : "died")} on {GameManager.TileBoard.TileAt(Ball.RowNum, Ball.TilePosition.X)?.TypeVal.ToString() ?? "nothing"}"
        : null;

    /// <summary>Puts the finger down, which may still lie there from the run before: the ball rolls.</summary>
    public void Start()
    {
        var middle = FingerAt(GameManager.PathCentre);
        while (Input.TouchCount > 0)
        {
            Input.ReleasePointer(middle);
            frame();
        }
        Input.PressPointer(middle);
        frame();
    }

    public void Step(float pointer)
    {
        Input.MovePointer(FingerAt(pointer));
        frame();
        NotePickups();
    }

    public PathBoard Look()
    {
        if (expected is null || seen.Rows.Count < GameManager.TileBoard.TotalRows)
        {
            ReadNewSegments();
            expected = PathBoard.Forecast(seen);
            foreach (var tile in Pickups) expected.At(tile.Row, tile.Lane)!.Taken = true;
        }
        return expected;
    }

    public bool Revive(float x, float y) => false;

    void ReadNewSegments()
    {
        var board = GameManager.TileBoard;
        while (seen.Rows.Count < board.TotalRows)
        {
            int start = seen.Rows.Count, end = start;
            board.LocateRow(start, out int segment, out _);
            while (end < board.TotalRows && board.LocateRow(end, out int slot, out _) && slot == segment) end++;
            seen.AddSegment(Enumerable.Range(start, end - start).Select(row => Enumerable.Range(0, LevelText.Lanes).Select(lane => (int)(board.TileAt(row, lane)?.TypeVal ?? 0)).ToArray()));
        }
    }

    void NotePickups()
    {
        for (int row = Ball.RowNum; row > Ball.RowNum - RowsToCollect; row--)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (GameManager.TileBoard.TileAt(row, lane) is { IsScored: true } && Look().At(row, lane) is { Taken: false } tile)
                {
                    tile.Taken = true;
                    Pickups.Add(tile);
                }
    }

    static Vector2 FingerAt(float lane) => new(((lane / TileBoard.ColumnCount * 2 - 1) / Reach + 1) / 2 * Screen.Width, Screen.Height / 3f);
}
