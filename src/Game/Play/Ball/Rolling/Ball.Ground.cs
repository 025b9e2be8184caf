namespace Fivelane.Game;

// What lies under the ball: whether it carries, and what it does to the ball.
public sealed partial class Ball
{
    Tile? currentTile;

    /// <summary>Lets the tile under the ball, or none, act on it; true when the ball must fall.</summary>
    public bool CanFall(Tile? tile)
    {
        currentTile = tile;
        if (tile is not null) PickupFromTile(tile);
        if (state is BallState.SecondFloorJumping or BallState.SecondFloorFallDown or BallState.Teleportinging) return false; // it is not on the path

        bool carries = tile is { IsAirbourne: false, IsFallen: false };
        if (!IsDestroyed)
        {
            if (state == BallState.ChangeSecondXPos)
            {
                if (tile is not null) ApplyTileUnder(tile);
                return false;
            }
            if (state == BallState.SecondFloorRolling)
            {
                if (carries) ApplyTileUnder(tile!);
                if (!carries || !tile!.IsSecondFloor) state = BallState.SecondFloorFallDown;
                return false;
            }
            if (tile is { IsSecondFloor: true } && !IsJumping) return true;
        }
        if (!carries) return !EdgeSupport();
        if (state == BallState.Landing) Land(tile!);
        if (state == BallState.Rolling) ApplyTileUnder(tile!);
        return false;
    }

    void Land(Tile tile)
    {
        state = BallState.Rolling;
        MoveVector = MoveVector with { Z = 0 };
        SetPosition(Position with { Z = GroundHeight });
        PickupFromTile(tile);
    }

    void PickupFromTile(Tile tile) => tile.TryPickup(state == BallState.Rolling, IsJumping, Transform);

    void ApplyTileUnder(Tile tile)
    {
        if (tile is { IsJump: true, IsHidden: false }) Jump(tile, false);
        if (tile is { IsFragile: true, IsActivated: false })
        {
            tile.PlayNewSound(AudioName.Fragile);
            tile.Fragment(Position.Y, false);
        }
        if (tile is { IsMobileTrigger: true, IsMover: true, IsHidden: false, IsActivated: false, IsMoved: false }) tile.Move(Position.Y);
    }

    /// <summary>Over a hole, but not far from an edge, the tile beside or the one at the corner still holds the ball up.</summary>
    bool EdgeSupport()
    {
        if (IsJumping || isEndingWorld || state == BallState.SecondFloorJumping) return true;
        var (x, y) = (Fraction(Position.X), Fraction(Position.Y));
        if (new Vector2(x - 0.5f, y - 0.5f).Length() < BallRules.HoleRadius) return false;

        int row = RowNum, side = TileNum + (x >= 0.5f ? 1 : -1);
        if (GameManager.TileIsSolid(row, side))
        {
            ApplyTileUnder(TileBoard.Present.TileAt(row, side)!);
            return true;
        }
        row += y >= 0.5f ? 1 : -1;
        if (!GameManager.TileIsSolid(row, side)) return false;
        if (TileBoard.Present.TileAt(row, side) is { IsJump: false } corner) ApplyTileUnder(corner);
        return true;

        static float Fraction(float v) => v - MathF.Floor(v);
    }
}
