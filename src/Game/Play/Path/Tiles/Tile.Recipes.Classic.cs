namespace Fivelane.Game;

// Where the classic hazards, scenery and pickups keep their moving parts.
public sealed partial class Tile
{
    static void RiserParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AnimPartTransforms) = (refs.Anim, refs.Parts);
        foreach (var part in refs.Parts) TransformUtils.SetY(part, 0, local: true);
    }

    static void CrusherParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AltAnimTransform, tile.ShadowTransform, tile.AnimPartTransforms) =
            (refs.Anim, refs.AltAnim, refs.Shadow, refs.Parts);
        tile.ShowDeadlyLook();
    }

    static void SwingingParts(Tile tile, SceneRefs refs)
    {
        tile.AnimTransform = refs.Anim;
        tile.TurnAddition(270, 0, 0);
    }

    static void SlasherParts(Tile tile, SceneRefs refs)
    {
        SwingingParts(tile, refs);
        refs.AltAnim!.LocalAngles = new Vector3(tile.state.animVariant.Value ? 0 : 180, 0, 0);
    }

    static void RollerParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AltAnimTransform, tile.SliderTransform) = (refs.Anim, refs.AltAnim, refs.Anim);
        tile.ShowDeadlyLook();
        tile.state.animVariant = new Tri(tile.direction == Direction.Right, false);
    }

    static void WyrmParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AltAnimTransform, tile.AnimPartTransforms) = (refs.Anim, refs.AltAnim, refs.Parts);
        tile.TurnAddition(270, 0, 0);
        refs.AltAnim!.LocalRotation = Quaternion.Identity;
        foreach (var part in refs.Parts) part.LocalRotation = Quaternion.Identity;
    }

    static void FloaterParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.ShadowTransform, tile.ShadowAltTransform, tile.AnimPartTransforms) =
            (refs.Anim, refs.Shadow, refs.ShadowAlt, refs.Parts);
        refs.Shadow!.WorldAngles = Vector3.Zero;
        if (DeviceQualityChecker.QualityIsHigh)
        {
            refs.ShadowAlt!.WorldAngles = Vector3.Zero;
            refs.ShadowAlt.LocalScale = new Vector3(0.46f);
        }
        else TransformUtils.Hide(refs.ShadowAlt);
        foreach (var flap in refs.Parts) flap.LocalAngles = new Vector3(70.45f, 0, 0);
    }

    static void TowerParts(Tile tile, SceneRefs refs)
    {
        var parts = refs.SortedParts;
        (tile.AnimTransform, tile.AnimPartTransforms) = (parts[0], parts);
        for (int i = 0; i < parts.Length; i++)
            if (i < 4) TransformUtils.SetY(parts[i], i < 3 ? 0.01f : 0.125f, local: true);
            else parts[i].LocalAngles = new Vector3(0, 0, i < 8 ? -35 : i < 12 ? -20 : -30);
        tile.TurnAddition(0, 0, 0);
    }

    static void BuildingParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AnimPartTransforms) = (refs.SortedParts[0], refs.SortedParts);
        foreach (var part in refs.SortedParts) part.LocalPosition = Vector3.Zero;
        tile.TurnAddition(0, 0, 0);
    }

    static void TeslaParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AltAnimTransform) = (refs.Anim, refs.AltAnim);
        tile.AnimParticleSystem = refs.Anim!.Find("radio_pulse")?.GetChild(0).GetComponent<ParticleSystem>();
        var coil = refs.AltAnim!;
        tile.AnimPartTransforms = [refs.Anim.Find("tesla_tower")!, coil.GetChild(0), coil.GetChild(1), coil.GetChild(2)];
        for (int i = 0; i < 4; i++) tile.AnimPartTransforms[i].LocalPosition = new Vector3(0, TileAnimator.CoilRest[i], 0);
        tile.AnimParticleSystem.OrNull()?.Object.SetActive(false);
    }

    static void PalmTreeParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AnimPartTransforms) = (refs.Anim, refs.Parts);
        for (int i = 0; i < refs.Parts.Length; i++)
            if (i < 10) refs.Parts[i].LocalPosition = Vector3.Zero;
            else refs.Parts[i].LocalRotation = Quaternion.Identity;
    }

    static void PyramidParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AltAnimTransform, tile.ShadowTransform, tile.AnimPartTransforms) =
            (refs.Anim, refs.AltAnim, refs.Shadow, refs.Parts);
        tile.TurnAddition(270, 0, 0);
        refs.AltAnim!.LocalPosition = tile.state.animVariant.Value ? new Vector3(0.5f, 0, 0.5f) : Vector3.Zero; // a big one stands on four tiles
        refs.AltAnim.LocalRotation = refs.Anim!.LocalRotation = Quaternion.Identity;
        if (refs.Shadow is { } shadow) shadow.LocalPosition = Vector3.Zero;
        foreach (var part in refs.Parts) part.LocalPosition = Vector3.Zero;
    }

    /// <summary>Stacks the cubes. A safe pillar has a gap at the ball's height, and the cube taken out closes the stack above.</summary>
    static void PillarParts(Tile tile, SceneRefs refs)
    {
        var parts = refs.Parts;
        (tile.AnimTransform, tile.AnimPartTransforms) = (refs.Anim, parts);
        int last = parts.Length - 1;
        bool isSafe = tile.dangerType is TileAdditionType.PillarSafe or TileAdditionType.PillarSafeSlider;
        int height = (int)(tile.animValue ?? 0), gap = isSafe ? height - 1 : last;
        for (int i = 0; i < last; i++) Stack(parts[i], i < gap ? i : i + 1);
        if (isSafe && gap >= 0 && gap < last)
        {
            Stack(parts[last], gap + 1);
            TransformUtils.Hide(parts[gap]);
        }
        else if (!isSafe) TransformUtils.Hide(parts[last]);

        // What never comes out of the ground would hang in sight below it. Under a gap one more is seen, as its floor.
        void Stack(Transform cube, int slot)
        {
            cube.LocalPosition = new Vector3(0, -slot, -0.02f);
            cube.Object.SetActive(slot < (isSafe ? height + 1 : height));
        }
    }

    static void LaserParts(Tile tile, SceneRefs refs)
    {
        FloodLaserParts(tile, refs);
        foreach (var part in refs.Parts) part.LocalPosition = Vector3.Zero;
        if (!LevelDesigner.CurrentRules.LasersAreQuiet) return;
        if (tile.AudioPlayer != null) tile.AudioPlayer.Volume = 0.3f;
        if (tile.AltAudioPlayer != null) tile.AltAudioPlayer.Volume = 0.3f;
    }

    static void FloodLaserParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AltAnimTransform, tile.AnimPartTransforms) = (refs.Anim, refs.AltAnim, refs.Parts);
        tile.TurnAddition(270, 0, 0);
        foreach (var part in refs.Parts) part.LocalRotation = Quaternion.Identity;
        var charge = refs.AltAnim!.GetComponent<ParticleEmitter>()!;
        charge.Emit = false;
        charge.RandomForce = Vector3.Zero;
    }

    static void PickupParts(Tile tile, SceneRefs refs)
    {
        tile.PickupTransform = refs.Pickup;
        refs.Pickup!.LocalPosition = Vector3.Zero;
        refs.Pickup.WorldAngles = tile.HasStar ? new Vector3(90, 180, 0) : new Vector3(270, 0, 0);
        if (tile.HasStar) ShowCrown(refs.Pickup, !RewardDropPlacer.IsActive);
    }

    static void AirPickupParts(Tile tile, SceneRefs refs)
    {
        tile.PickupTransform = refs.Pickup;
        refs.Pickup!.LocalPosition = tile.HasStar ? Vector3.Zero : new Vector3(0, 1.5f, 0);
        refs.Pickup.WorldAngles = tile.HasStar ? new Vector3(90, 180, 0) : new Vector3(270, 0, 0);
        if (tile.HasStar) ShowCrown(refs.Pickup, true);
    }

    static void TurbineParts(Tile tile, SceneRefs refs)
    {
        (tile.AnimTransform, tile.AnimPartTransforms) = (refs.Anim, refs.Parts);
        foreach (var part in refs.Parts) part.LocalPosition = Vector3.Zero;
    }

    static void RadioTowerParts(Tile tile, SceneRefs refs)
    {
        tile.TurnAddition(270, 0, 0);
        tile.TileParticle = TransformUtils.Find("RadioPulse", tile.AdditionTransform)?.Find("Particle System")?.GetComponent<ParticleSystem>();
    }

    static void TurretParts(Tile tile, SceneRefs refs)
    {
        tile.AnimPartTransforms = refs.Anims;
        var gun = refs.Anims[0];
        if (tile.direction is Direction.Left or Direction.Right) gun.WorldAngles = new Vector3(0, 0, tile.direction == Direction.Right ? 90 : -90);
        var beam = gun.Find("laser")!;
        beam.LocalScale = new Vector3(1, 1, tile.turret_laser_z_scale);
        beam.LocalPosition = new Vector3(0, 0, -0.3f);
        if (beam.GetComponent<Renderer>() is { } light) light.IsDrawn = false;
        tile.AltAnimTransform = beam;
        tile.AnimParticleSystem = gun.Find("particles")?.GetComponent<ParticleSystem>();
        if (tile.AnimParticleSystem != null)
        {
            tile.AnimParticleSystem!.Time = 0;
            tile.AnimParticleSystem.Object.SetActive(false);
        }
        gun.Find("turret_body")!.LocalPosition = new Vector3(0, -0.03f, 0.3f);
    }

    static void SwitcherParts(Tile tile, SceneRefs refs) => tile.AnimTransform = refs.Anim;

    static void GateParts(Tile tile, SceneRefs refs)
    {
        for (int i = 0; i < refs.Anim!.ChildCount; i++) refs.Anim.GetChild(i).WorldAngles = new Vector3(270, 0, 0);
        tile.AnimTransform = refs.Anim.Find("part1");
        tile.AltAnimTransform = tile.AnimTransform?.Find("part2");
    }

    /// <summary>The harmless form of a hazard keeps its first look.</summary>
    void ShowDeadlyLook()
    {
        if (!state.animVariant.Value && state.IsAdditionSwitchable) additionSwitch?.Next();
    }

    static void ShowCrown(Transform pickup, bool crown)
    {
        pickup.Find("crownpart")?.Object.SetActive(crown);
        pickup.Find("boxpart")?.Object.SetActive(!crown);
    }
}
