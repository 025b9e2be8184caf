namespace Fivelane.Game;

// Beams that lie across the path and turn their flat side to the camera; and the gates.
public static partial class TileAnimator
{
    const float Degrees = 180 / MathF.PI;

    /// <summary>Its body comes up, then the beam stands and sparks fly until the ball has passed.</summary>
    static void AnimateTurret(AnimatedTile it)
    {
        var (tile, d) = it;
        FaceCamera(tile);
        var gun = tile.AnimPartTransforms[0];
        if (d is >= 7 and < 9)
        {
            if (it.TryTrigger()) PlayVaried(tile.AudioPlayer, tile.PlaySound);
            SetBody(gun, 0.3f * MathUtils.Clamp01(Easing.RiseWobble((d - 7) * 0.5f, 0.01f, 0.5f)));
        }
        else if (d is > 4 and < 5)
        {
            if (it.TakeFlag()) PlayVaried(tile.AltAudioPlayer, tile.PlayAltSound);
            SetEffect(tile.AnimParticleSystem, true);
            if (gun.Find("laser")?.GetComponent<Renderer>() is { } beam) beam.IsDrawn = true;
            SetBody(gun, 0);
        }
        else if (d < -2) SetEffect(tile.AnimParticleSystem, false);

        static void SetBody(Transform gun, float sunk)
        {
            if (gun.Find("turret_body") is { } body) body.LocalPosition = new Vector3(0, -0.03f, sunk);
        }
    }

    /// <summary>The beam is one flat strip; it turns about its length. To the left it is the same one in mirror image.</summary>
    static void FaceCamera(Tile tile)
    {
        var beam = tile.AltAnimTransform!;
        var way = CameraControl.GroupPosition - beam.Position;
        float angle = MathF.Atan2(way.Y, way.Z) * Degrees;
        bool isRight = tile.TypeVal is TileVal.EnemyTurretRight or TileVal.EnemyTurretFragileRight
            or TileVal.EnemyTurretRightOffsetLeft or TileVal.EnemyTurretRightOffsetRight
            or TileVal.EnemyTurretFragileRightOffsetLeft or TileVal.EnemyTurretFragileRightOffsetRight;
        beam.LocalAngles = beam.LocalAngles with { Y = isRight ? angle - 180 : -angle };
        if (!isRight) beam.LocalScale = beam.LocalScale with { Y = -1 };
    }

    static void AnimateEnemyLaser(AnimatedTile it)
    {
        var (tile, d) = it;
        SetEffect(tile.AnimParticleSystem, d is > -1 and < 8);
    }

    static void AnimateLaserH(AnimatedTile it)
    {
        var (tile, d) = it;
        bool isOn = d is > -1 and < 10;
        SetEffect(tile.AnimParticleSystem, isOn);
        if (!isOn || tile.AltAnimTransform is not { } emitter) return;
        var way = CameraControl.GroupPosition - emitter.Position;
        emitter.LocalAngles = emitter.LocalAngles with { Y = MathF.Atan2(way.Z, way.Y) * Degrees - 180 };
    }

    /// <summary>The frame comes up, then its beam slides into place.</summary>
    static void AnimateShintoRise(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d is >= 5 and < 7 && it.TryTrigger()) tile.PlaySound();
        if (d is >= 3 and < 4.5f && it.TakeFlag()) tile.PlayAltSound();
        PoseGate(tile, sunk: 1 - Progress(d, 7, 5.5f), lowered: 1 - Progress(d, 4.5f, 3));
    }

    /// <summary>A gate that closes before the ball.</summary>
    static void AnimateShintoFall(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d is >= 5 and < 7 && it.TryTrigger()) tile.PlayAltSound();
        if (d is >= 3 and < 4.5f && it.TakeFlag()) tile.PlaySound();
        PoseGate(tile, sunk: Progress(d, 4.5f, 3), lowered: Progress(d, 7, 5.5f));
    }

    static void PoseGate(Tile tile, float sunk, float lowered)
    {
        tile.AnimTransform!.LocalPosition = new Vector3(0, 0, 0.6f * sunk);
        tile.AltAnimTransform!.LocalPosition = new Vector3(0, -lowered, 0);
    }

    /// <summary>A little higher or lower every time.</summary>
    static void PlayVaried(AudioSource? player, Action play)
    {
        if (player != null) player.Pitch = 0.95f + 0.1f * Random.Shared.NextSingle();
        play();
    }
}
