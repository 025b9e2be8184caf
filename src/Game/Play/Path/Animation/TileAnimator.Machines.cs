namespace Fivelane.Game;

// Machines beside and on the path that answer the ball with one movement.
public static partial class TileAnimator
{
    /// <summary>How far the four pieces of a coil stand below their place at first.</summary>
    internal static readonly float[] CoilRest = [-1.1f, -0.2f, -0.55f, -0.9f];

    /// <summary>The base comes up, the coil telescopes out of it, and sparks fly while the ball passes.</summary>
    static void RiseTesla(AnimatedTile it)
    {
        const float baseFrom = 14, coilFrom = 8, outAt = 6;
        var (tile, d) = it;
        if (d < 0)
        {
            tile.AnimParticleSystem.OrNull()?.Stop();
            it.Finish();
            return;
        }
        float stand = d >= baseFrom ? 1 : d >= coilFrom ? Easing.Sine((d - coilFrom) / (baseFrom - coilFrom)) : 0;
        float coil = d >= coilFrom ? 1 : d >= outAt ? MathUtils.Clamp01(Easing.RiseWobble((d - outAt) / (coilFrom - outAt), 0.25f, 0.75f)) : 0;
        var parts = tile.AnimPartTransforms;
        for (int i = 0; i < parts.Length; i++) parts[i].LocalPosition = new Vector3(0, CoilRest[i] * (i == 0 ? stand : coil), 0);

        SetEffect(tile.AnimParticleSystem, d < coilFrom);
        if (d >= baseFrom || d < outAt) return;
        if (d >= coilFrom ? !it.TryTrigger() : !it.TakeFlag()) return;
        tile.AltAudioPlayer.OrNull()?.Stop();
        tile.PlayAltSound();
    }

    static void AnimateTurbine(AnimatedTile it)
    {
        const float idle = 55, full = 1100, lift = 0.5f;
        var (tile, d) = it;
        float power = Easing.Sine(Progress(d, 10, 3, out bool before, out _), true, false);
        foreach (var blade in tile.AnimPartTransforms) TransformUtils.SetZ(blade, -lift * power, local: true);
        tile.AnimTransform!.Rotate(new Vector3(0, (before ? idle : full * power) * Time.Delta, 0));
    }

    /// <summary>Sends while it is far and is heard when it is near; the waves go on after that.</summary>
    static void AnimateRadioTower(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d >= 10)
        {
            if (it.TryTrigger()) StartEffect(tile.TileParticle);
        }
        else if (d > 0)
        {
            tile.PlaySound();
            it.Finish();
        }
        else if (d <= -2)
        {
            EndEffect(tile.TileParticle);
            it.Finish();
        }
    }

    /// <summary>Slides its stack one lane aside, however the ground under it is turned.</summary>
    static void AnimateSwitcher(AnimatedTile it)
    {
        var (tile, d) = it;
        var stack = tile.AnimTransform!;
        var rest = new Vector3(0, 0, -1);
        if (d > 5)
        {
            stack.LocalPosition = rest;
            return;
        }
        if (tile.direction is not (Direction.Left or Direction.Right)) return;
        float aside = (tile.direction == Direction.Right ? 1 : -1) * Progress(d, 5, 3.5f);
        var ground = tile.GeoTransform.OrNull()?.LocalRotation ?? Quaternion.Identity;
        stack.LocalPosition = Vector3.Transform(new Vector3(aside, 0, -1), Quaternion.Inverse(ground));
    }

    /// <summary>Ground that comes down to the path, or leaves it for the second floor.</summary>
    static void AnimateFloaterFall(AnimatedTile it)
    {
        var (tile, d) = it;
        if (d is < 1 or > 8) return;
        float way = MathF.Min(8 - d, 6);
        TransformUtils.SetZ(tile.AnimTransform, tile.IsSecondFloor ? -way : way, local: true);
    }

    /// <summary>A block that sinks into the ground before the ball.</summary>
    static void AnimateTakeBack(AnimatedTile it)
    {
        const float step = 0.15f, end = 0.2f;
        var (tile, d) = it;
        if (d < 4 && tile.AdditionTransform is { } block && block.LocalPosition.Z < end)
            TransformUtils.SetZ(block, block.LocalPosition.Z + step * FrameSteps, local: true);
    }

    /// <summary>Movements tuned as steps of a sixtieth of a second keep their speed on every screen.</summary>
    static float FrameSteps => Time.Delta * 60;

    static void StartEffect(ParticleSystem? effect)
    {
        if (effect == null) return;
        effect.Object.SetActive(true);
        effect.Play();
    }

    static void EndEffect(ParticleSystem? effect)
    {
        if (effect == null || !effect.Object.ActiveSelf) return;
        effect.Stop();
        effect.Clear();
        effect.Object.SetActive(false);
    }

    /// <summary>For effects that begin hidden: starts or ends one, unless that is done already.</summary>
    static void SetEffect(ParticleSystem? effect, bool on)
    {
        if (!on) EndEffect(effect);
        else if (effect is { Object.ActiveSelf: false }) StartEffect(effect);
    }
}
