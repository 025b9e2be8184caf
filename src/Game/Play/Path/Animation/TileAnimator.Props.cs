namespace Fivelane.Game;

// Props with two stages, breakable ones and ground that turns or grows.
public static partial class TileAnimator
{
    /// <summary>Rows from the ball at which what came down before it is put away.</summary>
    const float Gone = -2;

    /// <summary>Where falling bricks begin to sink behind the ball, and how deep they lie in the ground in the end.</summary>
    const float SinksFrom = -1, Depth = 0.1f;

    /// <summary>Bricks that come down in two parts. Behind the ball they sink, since a wide window shows them until they are gone.</summary>
    static void AnimateBrickDown(AnimatedTile it)
    {
        var (tile, d) = it;
        var player = PlayerOf(tile);
        if (d > 14) PutAway(player, false);
        else if (d is > 11 and < 13)
        {
            if (!it.TryTrigger()) return;
            player.Object.SetActive(true);
            player.Transform.LocalScale = Vector3.One;
            player.Play("DownPartOne");
            tile.PlaySound();
        }
        else if (d is > -5 and < 6)
        {
            if (it.TakeFlag())
            {
                player.Object.SetActive(true);
                player.Play("DownPartTwo");
                StartEffect(tile.TileParticle);
                tile.PlayAltSound();
            }
            float height = Easing.Power(Progress(d, Gone, SinksFrom), easeIn: true, easeOut: false, 3);
            (player.Transform.LocalScale, player.Transform.LocalPosition) = (new Vector3(1, height, 1), new Vector3(0, (height - 1) * Depth, 0));
            EndBehind(it, player);
        }
    }

    static void AnimateOneBlockInToOff(AnimatedTile it) => AnimateOneBlock(it, 8);
    static void AnimateOneBlockOffToIn(AnimatedTile it) => AnimateOneBlock(it, 10);

    /// <summary>Heard first, there at once two rows later. Its mesh hangs far below, so that it can wait out of sight.</summary>
    static void AnimateOneBlock(AnimatedTile it, float appears)
    {
        var (tile, d) = it;
        var player = PlayerOf(tile);
        if (d > 12) PutAway(player, false);
        else if (d > appears && d < appears + 2)
        {
            if (it.TryTrigger()) tile.PlaySound();
        }
        else if (d > 1 - appears && d < appears)
        {
            if (it.TakeFlag())
            {
                player.Object.SetActive(true);
                player.Transform.LocalPosition = new Vector3(0, 0, -50);
                StartEffect(tile.TileParticle);
            }
            EndBehind(it, player);
        }
    }

    static void EndBehind(AnimatedTile it, ClipPlayer player)
    {
        if (it.Distance >= Gone) return;
        EndEffect(it.Tile.TileParticle);
        PutAway(player, false);
        it.Finish();
    }

    /// <summary>A tilted tile comes level before the ball reaches it.</summary>
    static void AnimateRotation(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d > 17 || tile.yAngle is not { } tilt) return;
        TransformUtils.SetAngle(tile.RootTransform, 0, tilt * (1 - Progress(d, 8, 4)), 0);
    }

    /// <summary>Ground that shoots out just before the ball.</summary>
    static void AnimateExtendTile(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d >= 5) return;
        if (d > 1)
        {
            if (d >= LevelDesigner.CurrentWorldData.ExtendFrom || !it.TryFire()) return;
            tile.PlaySound();
            PlayerOf(tile).Play("Take 001");
        }
        else if (d is > 0 and < 1)
        {
            if (!it.TakeFlag()) return;
            foreach (var node in tile.extendPartices) node.Object.SetActive(true);
        }
        else if (d < -8)
            foreach (var node in tile.extendPartices) node.Object.SetActive(false);
    }

    static void AnimateDestroyUp(AnimatedTile it) => AnimatorPlayAndBreak(it, 8, "up");
    static void AnimateDestroyMove(AnimatedTile it) => AnimatorPlayAndBreak(it, LevelDesigner.CurrentWorldData.RamFrom, "move");

    static void AnimatorPlayAndBreak(AnimatedTile it, float playDistance, string clip)
    {
        var (tile, d) = it;
        var player = PlayerOf(tile);
        if (d >= 13) return;
        if (d < -5)
        {
            PutAway(player, false);
            return;
        }
        if (d < playDistance && it.TryFire())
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
        Ball.Present.OrNull()?.ShowShockWave();
        CameraShake(0.5f);
    }
}
