namespace Fivelane.Game;

public static partial class TileAnimator
{
    const float PickupSpin = 20;

    static void AnimatePickup(AnimatedTile it)
    {
        if (HasPickup(it)) Spin(it.Tile.PickupTransform!, PickupSpin);
    }

    /// <summary>Crowns show themselves when the ball comes near; with reward drops they keep still.</summary>
    static void AnimateStar(AnimatedTile it)
    {
        var (tile, d) = it;
        if (tile.TypeVal is TileVal.PickupStarJumpLeft or TileVal.PickupStarJumpRight)
        {
            if (tile.direction == Direction.Left) AnimateMoveJumpLeft(it);
            else AnimateMoveJumpRight(it);
        }
        if (d >= 15) return;
        if (d < -5) TransformUtils.Hide(tile.AdditionTransform);
        if (d <= -5) return;
        if (it.TryTrigger()) TransformUtils.Show(tile.AdditionTransform);
        if (!RewardDropPlacer.IsActive && HasPickup(it)) Spin(tile.PickupTransform!, 6 * PickupSpin);
    }

    /// <summary>A pickup that the ball took flies to it, faster the further it got, and counts when it is there.</summary>
    static void AnimateCollect(AnimatedTile it)
    {
        const float caught = 0.375f, leastPull = 0.1f, fullPullAt = 3;
        var tile = it.Tile;
        if (!HasPickup(it)) return;
        var pickup = tile.PickupTransform!;
        var at = pickup.Position;
        var target = BallPos + new Vector3(0, 0, 0.5f);
        if (Vector3.Distance(at, target) <= caught)
        {
            tile.ScorePickup();
            it.Finish();
            return;
        }
        Spin(pickup, PickupSpin);
        float pull = Math.Clamp((at.Y - it.RowCentre) / fullPullAt, leastPull, 1);
        pickup.Position = Vector3.Lerp(at, target, 1 - MathF.Pow(1 - pull, FrameSteps));
    }

    /// <summary>Rises to where the ball jumps through.</summary>
    static void AnimatePickupAirBig(AnimatedTile it)
    {
        const float height = 1.5f;
        var (tile, d) = it;
        if (d < -5 || !HasPickup(it)) return;
        float lift = d > 5 ? 0 : MathF.Min((1 - d / 5) * height, height);
        if (tile.HasStar) TransformUtils.SetZ(tile.PickupTransform, -lift, local: true);
        else TransformUtils.SetY(tile.PickupTransform, lift, local: true);
        Spin(tile.PickupTransform!, d > 5 ? PickupSpin : 15 * PickupSpin);
    }

    static bool HasPickup(AnimatedTile it)
    {
        var tile = it.Tile;
        if (tile.PickupTransform != null) return true;
        Log.Warning($"TLAN: DEBUG: Unable to find Pickup to spin on tile {tile} "
            + $"(anim tile index {it.Key.index} with animation {it.Key.animType}, tile info {tile.type})");
        return false;
    }

    /// <summary>About the node's own upright axis, in degrees a second.</summary>
    static void Spin(Transform node, float speed) => node.Rotate(new Vector3(0, speed * Time.Delta, 0));
}
