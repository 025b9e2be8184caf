namespace Fivelane.Game;

// Tiles that act on others of their segment: laser triggers, teleports and buttons.
public sealed partial class Tile
{
    /// <summary>The ball is on this trigger tile and has not set it off yet.</summary>
    public void EatBean()
    {
        if (Ball.Present is { } ball && ball.Exists()) state.isEat = BeanEffects.Apply(this, ball);
    }

    /// <summary>Disarms the lasers of this trigger's colour around and ahead of it.</summary>
    public void HidenMatchTriggerLaser()
    {
        if (TypeVal is not (TileVal.TriggerRedLaser or TileVal.TriggerGreenLaser)) return;
        for (int row = -1; row < BallRules.LaserSearchRows; row++)
            for (int column = -1; column <= 1; column++) HideMatchingLaser(RowIndex + row, TileIndex + column, TypeVal);
        HideMatchingLaser(RowIndex + BallRules.LaserSearchRows, TileIndex, TypeVal);
        state.isTrigger = true;
    }

    public void HideMatchingLaser(int row, int column, TileVal trigger)
    {
        if (VisibleTileAt(row, column) is not { } tile) return;
        bool matches = trigger switch
        {
            TileVal.TriggerRedLaser => tile.TypeVal is TileVal.EnemyRedLaserH or TileVal.EnemyRedLaserV,
            TileVal.TriggerGreenLaser => tile.TypeVal is TileVal.EnemyGreenLaserH or TileVal.EnemyGreenLaserV,
            _ => false,
        };
        if (!matches) return;
        if (tile.AdditionTransform != null) tile.AdditionTransform!.LocalPosition = new Vector3(0, 0, 10000);
        tile.dangerType = TileAdditionType.Null;
    }

    /// <summary>The ball reaches the start or the end of a teleport; without the start, the end kills.</summary>
    public void QueryEnd()
    {
        state.isQuery = true;
        if (TypeVal is TileVal.BackwardQueryLv26shunyiStart or TileVal.BackwardQueryLv26shunyiEnd)
        {
            var ball = Ball.Present!;
            if (TypeVal == TileVal.BackwardQueryLv26shunyiStart)
            {
                ball.state = BallState.TeleportingStart;
                ball.mChangeBallYPostion = RootTransform!.LocalPosition.Y + BallRules.TeleportRows;
            }
            else if (ball.state == BallState.Teleportinging) ball.state = BallState.TeleportingEnd;
            else GameManager.KillBall(TileAdditionType.BackwardQueryLv26shunyiEnd, false);
            if (UserSettings.IsSoundOn) ball.TeleportingSound.OrNull()?.Play();
        }
        if (AudioPlayer != null) PlaySound();
    }

    /// <summary>The first tile made by the code, from this row on.</summary>
    public Tile? QueryBackTile(TileVal code)
    {
        for (int row = RowIndex; row < RowIndex + BallRules.QueryRows; row++)
            for (int column = 0; column < TileBoard.ColumnCount; column++)
                if (NeighbourAt(row, column) is { } tile && tile.TypeVal == code) return tile;
        return null;
    }

    /// <summary>Opens the barriers made by the code in the nearest row that has any.</summary>
    public void QueryBackTile(TileVal code, string clip)
    {
        if (QueryBackTile(code) is not { } first) return;
        for (int column = 0; column < TileBoard.ColumnCount; column++)
        {
            if (NeighbourAt(first.RowIndex, column) is not { } tile || tile.TypeVal != code || tile.newAnimTrasFromAnimation == null) continue;
            tile.newAnimTrasFromAnimation.Play(clip);
            tile.state.IsShootBall = true;
            tile.ReleaseNeighbours();
        }
    }

    /// <summary>A barrier that has sunk harms nobody on the tiles beside it either.</summary>
    void ReleaseNeighbours()
    {
        foreach (var mark in DangerMarks.Of(animType, direction))
            if (NeighbourAt(RowIndex + mark.Rows, TileIndex + mark.Columns) is { dangerType: TileAdditionType.Danger } side) side.SetAsHarmless();
    }
}
