namespace Fivelane.Game;

// Hazards that charge while the ball comes near and then heat a strip of their column.
public static partial class TileAnimator
{
    const int LaserTrail = 15, PillarTrail = 8;
    const float ChargeFrom = 15, FireAt = BallRules.LaserReach, RecoilEnd = 4.5f;
    const float Shiver = 0.075f, ShiversPerCharge = 15, ChargeParticles = 50, EyeOpening = 0.05f;

    static void FireLaser(AnimatedTile it)
    {
        var (tile, d) = it;
        if (!ChargeAndFire(it, tile.IsSecondFloor ? TileAdditionType.SecondHeat : TileAdditionType.Heat, out float charge))
        {
            foreach (var part in tile.AnimPartTransforms) TransformUtils.SetX(part, EyeOpening * Easing.Sine(charge, true, false), local: true);
            return;
        }
        float open = Recoil(tile, d);
        if (d < 0)
        {
            if (tile.IsAdditionSwitched) tile.SwitchAddition(false);
            open = Easing.Sine(1 - Progress(d, 0, -1), true, false);
            if (d < -1) it.Finish();
        }
        foreach (var part in tile.AnimPartTransforms)
        {
            TransformUtils.SetX(part, EyeOpening * (1 - open), local: true);
            part.LocalAngles = new Vector3(0, -90 * open, 0);
        }
    }

    /// <summary>Turns its reflectors over when it fires, and leaves them so.</summary>
    static void FireFloodLaser(AnimatedTile it)
    {
        var (tile, d) = it;
        if (!ChargeAndFire(it, TileAdditionType.Heat, out _)) return;
        float flipped = Recoil(tile, d);
        foreach (var part in tile.AnimPartTransforms) part.LocalAngles = new Vector3(180 * flipped, 0, 0);
    }

    /// <summary>What all lasers do in time with the ball; true once it has fired.</summary>
    static bool ChargeAndFire(AnimatedTile it, TileAdditionType heat, out float charge)
    {
        var (tile, d) = it;
        Pan(tile);
        charge = Progress(d, ChargeFrom, FireAt, out bool before, out bool fired);
        if (!before && !fired) Charge(it, charge);
        if (fired && it.TakeFlag()) Fire(tile, LaserTrail, heat, isLaser: true);
        return fired;
    }

    /// <summary>Comes out of the ground, stands while the ball passes and sinks again. Some fire like a laser.</summary>
    static void RisePillar(AnimatedTile it)
    {
        const float depth = 4, sinkFrom = 0.5f, sunkAt = -3.5f;
        var (tile, d) = it;
        if (d > ChargeFrom) return;
        if (tile.IsNeedRotation && !tile.IsAnimChild) AnimateRotation(it);
        var key = it.Key;
        float top = depth - (key.value ?? 0); // z is down: 0 is level with the path
        float rise = Progress(d, 13, 3, out bool before, out bool up);
        if (!before && !up)
        {
            float z = top - depth * Easing.RiseWobble(rise, 0.0125f, 0.75f);
            if (z < 0) TransformUtils.SetZ(tile.AnimTransform, z, local: true);
        }
        else if (d <= sinkFrom)
        {
            float z = top - depth * (1 - Easing.Sine(Progress(d, sinkFrom, sunkAt), true, false));
            bool gone = d < sunkAt || z >= 0;
            TransformUtils.SetZ(tile.AnimTransform, gone ? 0 : z, local: true);
            if (gone) it.Finish();
        }
        if (key.animVariant.Special) ChargePillar(it);
        Pan(tile);
    }

    static void ChargePillar(AnimatedTile it)
    {
        var (tile, d) = it;
        float charge = Progress(d, ChargeFrom, FireAt, out _, out bool fired);
        if (fired)
        {
            if (it.TakeFlag()) Fire(tile, PillarTrail, TileAdditionType.Heat, isLaser: false);
            return;
        }
        if (it.TryTrigger()) tile.PlaySound();
        TransformUtils.SetX(tile.AnimTransform, ShiverAt(charge), local: true);
    }

    static void Charge(AnimatedTile it, float charge)
    {
        var tile = it.Tile;
        var glow = tile.AltAnimTransform!.GetComponent<ParticleEmitter>()!;
        if (it.TryTrigger())
        {
            tile.PlaySound();
            glow.Emit = true;
        }
        TransformUtils.SetY(tile.AnimTransform, ShiverAt(charge), local: true);
        glow.MinimumEmission = glow.MaximumEmission = ChargeParticles * Easing.Sine(charge, true, false);
    }

    static float ShiverAt(float charge) => Shiver * Easing.Sine(charge, true, false) * Easing.SineWave(ShiversPerCharge * charge);

    /// <summary>The emitter jumps back by one and returns by the time the ball is there; answers how far it has turned.</summary>
    static float Recoil(Tile tile, float d)
    {
        float back = Progress(d, FireAt, RecoilEnd, out _, out bool over);
        float turned = over ? 1 : Easing.Sine(back, false, true);
        TransformUtils.SetZ(tile.AnimTransform, over ? Easing.Sine(1 - Progress(d, RecoilEnd, 0), true, true) : turned, local: true);
        return turned;
    }

    static void Fire(Tile tile, int trail, TileAdditionType heat, bool isLaser)
    {
        tile.SwitchAddition(false);
        tile.PlayAltSound();
        if (isLaser)
        {
            var glow = tile.AltAnimTransform!.GetComponent<ParticleEmitter>()!;
            glow.Emit = false;
            glow.RandomForce = new Vector3(100, 0, 100);
        }
        CameraShake(0.8f, withEffect: isLaser);
        LeaveHeat(tile, trail, heat);
    }

    /// <summary>Heats the column from the tile towards the ball, as far as its segment goes. Where there is no ground, some is made.</summary>
    static void LeaveHeat(Tile source, int rows, TileAdditionType heat)
    {
        const float reach = 0.5f;
        var from = source.Index;
        var board = TileBoard.Present;
        var marks = source.AdditionTransform.OrNull()?.Object.GetComponentBelow<HeatTrail>();
        int heated = 0;
        for (int row = from.Y; row > from.Y - rows; row--)
        {
            var index = new SegmentTileIndex(from.X, row, from.Z);
            bool isOnSegment = !board.IsInvalidIndex(index);
            marks?.Show(from.Y - row, hasGround: isOnSegment && board.TileAt(index) is { PrefabID.IsValid: true, IsHidden: false });
            if (!isOnSegment) continue;
            heated++;
            if (!board.HasTile(index)) board.SetTileAt(index, LevelConstructor.CreateFakeGroundTile(from, index));
            board.TileAt(index)?.SetAsDangerous(reach, null, heat);
        }
        marks?.EndAfter(heated);
    }
}
