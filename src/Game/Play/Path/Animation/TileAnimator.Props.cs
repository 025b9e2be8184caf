namespace Fivelane.Game;

// Props with two stages, breakable ones and ground that turns or grows.
public static partial class TileAnimator
{
    /// <summary>Bricks that come down in two parts.</summary>
    static void AnimateBrickDown(int rowIndex, int keyIndex)
    {
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        var player = PlayerOf(tile);
        if (d > 14) PutAway(player, false);
        else if (d is > 11 and < 13)
        {
            if (!row.TryTrigger(keyIndex)) return;
            player.Object.SetActive(true);
            player.Play("DownPartOne");
            tile.PlaySound();
        }
        else if (d is > -5 and < 6)
        {
            if (row.TakeFlag(keyIndex))
            {
                player.Object.SetActive(true);
                player.Play("DownPartTwo");
                StartEffect(tile.TileParticle);
                tile.PlayAltSound();
            }
            EndBehind(tile, player, keyIndex, d);
        }
    }

    static void AnimateOneBlockInToOff(int rowIndex, int keyIndex) => AnimateOneBlock(rowIndex, keyIndex, 8);
    static void AnimateOneBlockOffToIn(int rowIndex, int keyIndex) => AnimateOneBlock(rowIndex, keyIndex, 10);

    /// <summary>Heard first, there at once two rows later. Its mesh hangs far below, so that it can wait out of sight.</summary>
    static void AnimateOneBlock(int rowIndex, int keyIndex, float appears)
    {
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        var player = PlayerOf(tile);
        if (d > 12) PutAway(player, false);
        else if (d > appears && d < appears + 2)
        {
            if (row.TryTrigger(keyIndex)) tile.PlaySound();
        }
        else if (d > 1 - appears && d < appears)
        {
            if (row.TakeFlag(keyIndex))
            {
                player.Object.SetActive(true);
                player.Transform.LocalPosition = new Vector3(0, 0, -50);
                StartEffect(tile.TileParticle);
            }
            EndBehind(tile, player, keyIndex, d);
        }
    }

    static void EndBehind(Tile tile, ClipPlayer player, int keyIndex, float d)
    {
        if (d >= -2) return;
        EndEffect(tile.TileParticle);
        PutAway(player, false);
        removalQueue.Add(keyIndex);
    }

    /// <summary>A tilted tile comes level before the ball reaches it.</summary>
    static void AnimateRotation(int rowIndex, int keyIndex)
    {
        var tile = Look(rowIndex, keyIndex, out _, out float d);
        if (d > 17 || tile.yAngle is not { } tilt) return;
        TransformUtils.SetAngle(tile.RootTransform, 0, tilt * (1 - Progress(d, 8, 4)), 0);
    }

    /// <summary>Ground that shoots out just before the ball.</summary>
    static void AnimateExtendTile(int rowIndex, int keyIndex)
    {
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        if (d >= 5) return;
        if (d > 1)
        {
            if (d >= (GameManager.WorldNum == 20 ? 5 : 2.5f) || !row.TryFire(keyIndex)) return;
            tile.PlaySound();
            PlayerOf(tile).Play("Take 001");
        }
        else if (d is > 0 and < 1)
        {
            if (!row.TakeFlag(keyIndex)) return;
            foreach (var node in tile.extendPartices) node.Object.SetActive(true);
        }
        else if (d < -8)
            foreach (var node in tile.extendPartices) node.Object.SetActive(false);
    }

    static void AnimateDestroyUp(int rowIndex, int keyIndex) => AnimatorPlayAndBreak(rowIndex, keyIndex, 8, "up");
    static void AnimateDestroyMove(int rowIndex, int keyIndex) => AnimatorPlayAndBreak(rowIndex, keyIndex, GameManager.WorldNum == 20 ? 11 : 13, "move");

    static void AnimatorPlayAndBreak(int rowIndex, int keyIndex, float playDistance, string clip)
    {
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        var player = PlayerOf(tile);
        if (d >= 13) return;
        if (d < -5)
        {
            PutAway(player, false);
            return;
        }
        if (d < playDistance && row.TryFire(keyIndex))
        {
            player.Object.SetActive(true);
            player.Play(clip);
        }
        if (d is >= -1 and <= 0) BreakTileUnderBall(tile);
    }

    /// <summary>A ball with the force to do so breaks what stands in its way.</summary>
    static void BreakTileUnderBall(Tile tile)
    {
        if (tile.TileIndex != Ball.TilePosition.X || !Ball.breakEnable || tile.isBroken) return;
        tile.isBroken = true;
        tile.newAnimTrasFromAnimation.OrNull()?.Object.SetActive(false);
        StartEffect(tile.TileParticle);
        tile.PlaySound();
        GameManager.theBall.OrNull()?.ShowShockWave();
        CameraShake(0.5f, null, false);
    }
}
