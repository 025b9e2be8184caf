namespace Fivelane.Game;

public sealed partial class Tile
{
    /// <summary>The ball is on the tile; true once its pickup is taken.</summary>
    public bool TryPickup(bool rolling, bool inAir, Transform? ball)
    {
        if (IsScored || IsFallen) return IsScored;
        if (HasPickup)
        {
            if (CanReachPickup(rolling, inAir)) Pickup(ball);
        }
        else if (HasFakePickup)
        {
            // It belongs to the tile it came from, so that it counts once.
            var source = new SegmentTileIndex(SegmentIndex, RowIndex - state.moveOffset.Y, TileIndex - state.moveOffset.X);
            state.IsScored = TileBoard.Present.TileAt(source)?.TryPickup(rolling, inAir, ball) ?? false;
        }
        return IsScored;
    }

    /// <summary>Starts what the pickup does when it is taken; most fly to the ball first and count on arrival.</summary>
    public void Pickup(Transform? ball)
    {
        if (IsJump || IsFragile)
        {
            ScorePickup();
            return;
        }
        switch (animType)
        {
            case TileAnimType.Pickup: TileAnimator.Alter(Index, TileAnimType.PickupCollect); break;
            case TileAnimType.Star: TileAnimator.Alter(Index, TileAnimType.StarCollect); break;
            case TileAnimType.PickupFloater or TileAnimType.PickupSlider or TileAnimType.PickupAirBig
                or TileAnimType.StarFloater or TileAnimType.StarSlider
                or TileAnimType.Jump or TileAnimType.MoveJumpLeft or TileAnimType.MoveJumpRight or TileAnimType.Tower or TileAnimType.Faller
                or TileAnimType.GroundTileLeft or TileAnimType.GroundTileRight or TileAnimType.GroundTileBefore or TileAnimType.GroundTileAfter:
                ScorePickup();
                break;
            default:
                EngineLog.Error($"TILE: ERROR: Unhandled Pickup case for tile.AnimType of {animType}");
                ScorePickup();
                break;
        }
    }

    /// <summary>Counts the pickup, once, and gives its geometry back.</summary>
    public void ScorePickup()
    {
        if (IsScored) return;
        GameManager.ApplyScoreFor(pickupType, CrownIndex);
        BufferManager.HoldGeo(AdditionTransform, true);
        state.IsScored = true;
    }

    bool CanReachPickup(bool rolling, bool inAir)
    {
        if (IsSecondFloor) return Ball.Present.OrNull()?.state == BallState.SecondFloorRolling;
        if (animType == TileAnimType.PickupAirBig) return inAir;
        if (Ball.Position.Z < -1) return false;
        return rolling && type is TileType.Ground or TileType.Jump || inAir && (type == TileType.Air || animType == TileAnimType.PickupFloater);
    }
}
