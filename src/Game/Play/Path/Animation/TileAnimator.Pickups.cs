namespace Fivelane.Game;

public static partial class TileAnimator
{
    const float PickupSpin = 20;

    static void AnimatePickup(int rowIndex, int keyIndex)
    {
        var tile = Look(rowIndex, keyIndex, out var row, out _);
        if (HasPickup(tile, row, keyIndex)) Spin(tile.PickupTransform!, PickupSpin);
    }

    /// <summary>Crowns show themselves when the ball comes near; with reward drops they keep still.</summary>
    static void AnimateStar(int rowIndex, int keyIndex)
    {
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        if (tile.IsStarJumpSlider)
        {
            if (tile.direction == Direction.Left) AnimateMoveJumpLeft(rowIndex, keyIndex);
            else AnimateMoveJumpRight(rowIndex, keyIndex);
        }
        if (d >= 15) return;
        if (d < -5) TransformUtils.Hide(tile.AdditionTransform);
        if (d <= -5) return;
        if (row.TryTrigger(keyIndex)) TransformUtils.Show(tile.AdditionTransform);
        if (!RewardDropPlacer.IsActive && HasPickup(tile, row, keyIndex)) Spin(tile.PickupTransform!, 6 * PickupSpin);
    }

    /// <summary>A pickup that the ball took flies to it, faster the further it got, and counts when it is there.</summary>
    static void AnimateCollect(int rowIndex, int keyIndex)
    {
        const float caught = 0.375f, leastPull = 0.1f, fullPullAt = 3;
        var tile = Look(rowIndex, keyIndex, out var row, out _);
        if (!HasPickup(tile, row, keyIndex)) return;
        var pickup = tile.PickupTransform!;
        var at = pickup.Position;
        var target = BallPos + new Vector3(0, 0, 0.5f);
        if (Vector3.Distance(at, target) <= caught)
        {
            tile.ScorePickup();
            removalQueue.Add(keyIndex);
            return;
        }
        Spin(pickup, PickupSpin);
        float pull = Math.Clamp((at.Y - row.RowCentre) / fullPullAt, leastPull, 1);
        pickup.Position = Vector3.Lerp(at, target, 1 - MathF.Pow(1 - pull, FrameSteps));
    }

    /// <summary>Rises to where the ball jumps through.</summary>
    static void AnimatePickupAirBig(int rowIndex, int keyIndex)
    {
        const float height = 1.5f;
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        if (d < -5 || !HasPickup(tile, row, keyIndex)) return;
        float lift = d > 5 ? 0 : MathF.Min((1 - d / 5) * height, height);
        if (tile.HasStar) TransformUtils.SetZ(tile.PickupTransform, -lift, local: true);
        else TransformUtils.SetY(tile.PickupTransform, lift, local: true);
        Spin(tile.PickupTransform!, d > 5 ? PickupSpin : 15 * PickupSpin);
    }

    static bool HasPickup(Tile tile, AnimatedRow row, int keyIndex)
    {
        if (tile.PickupTransform != null) return true;
        var key = row.KeyAt(keyIndex);
        Log.Warning($"TLAN: DEBUG: Unable to find Pickup to spin on tile {tile} (anim tile index {key.index} with animation {key.animType}, tile info {tile.type})");
        return false;
    }

    /// <summary>About the node's own upright axis, in degrees a second.</summary>
    static void Spin(Transform node, float speed) => node.Rotate(new Vector3(0, speed * Time.Delta, 0));
}
