/*
 * Builds the visible tile from pooled geometry once set-up has chosen its models, traits and
 * animation. Display places the ground below the root, hangs the addition on the ground, then
 * finds the sounds and creates the animator, and this order matters because each part uses the
 * ones before it. Tiles that move as one are joined through ReceiveChild, which puts a child's
 * ground below its parent's. The switches found on the way are kept for SwitchGround and
 * SwitchAddition, which change the look during play.
 */
namespace Fivelane.Game;

// Shows what the set-up chose, with geometry from the pools.
public sealed partial class Tile
{
    /// <summary>Where the ground of a second-floor tile lies above its place.</summary>
    public static readonly Vector3 secondFloorOffset = new(0, 0, -6);

    /// <summary>Geometry of other tiles that hangs on this tile's and moves with it.</summary>
    List<TileTransformRef>? childGeos;

    /// <summary>Shows the tile, once for each use of the record. A broken model ends in an error that says where it happened.</summary>
    public void Display()
    {
        if (IsGeoDisplayed) return;
        // Set before the work starts, so a tile whose display fails is not tried again.
        state.IsGeoDisplayed = true;
        // Tells the error report how far the work got; DisplayGround moves it on through the
        // reference. The report prints one less: a failure while fetching the ground, at step 3,
        // shows as 2.
        int step = 0;
        try
        {
            step = 1;
            RootTransform!.LocalRotation = Quaternion.Identity;
            step = 2;
            if (PrefabID.IsValid && !IsGeoHidden) DisplayGround(ref step);
            step = 6;
            if (HasAddition && !DisplayAddition())
            {
                // A tile whose hazard can't be seen must not kill, so it loses its danger and goes
                // without sound and animation.
                SetAsHarmless();
                return;
            }
            step = 7;
            if (Has(TileTraits.Sound)) FindAudio();
            step = 8;
            if (animType == TileAnimType.Null)
            {
                // Signs point ahead, whichever way their ground is turned.
                if (type == TileType.Bean && AdditionTransform != null) TurnAddition(0, 0, 0);
                return;
            }
            // The parent may not be displayed yet. It then just records the child, without moving
            // any geometry.
            if (IsAnimChild && IsSlider) TileBoard.Present.TileAt(SegmentIndex, RowIndex, AnimParentTileNum)?.ReceiveChild(Index);
            // Gives 30 or -30 degrees. A child gets no angle of its own, as it leans with its
            // parent.
            if (IsNeedRotation && !IsAnimChild) state.yAngle = 30 * RandomUtils.AlternatingSign();
            step = 9;
            if (!state.IsAnimSkipped) CreateAnimator();
        }
        catch (Exception e)
        {
            SetAsHarmless();
            string what = $"Tile.Display==>{step - 1}==>BallKilled:{GameManager.debugBallKilled}==>worldNum:{CurrentWorld.Num}"
                + $"==>percent:{FinishManager.ProgressPercent}==>ifBallKilled:{GameManager.debugBallKilled}==>{e.Message}";
            EngineLog.Error($"display = {PrefabID.GeoType} {what}");
            throw new InvalidOperationException(what, e);
        }
    }

    /// <summary>Hangs the geometry of another tile on this one's.</summary>
    public void ReceiveChild(SegmentTileIndex child)
    {
        var geo = TileBoard.Present.TileAt(child)?.GeoTransform.OrNull();
        // Without a ground of its own this tile can't carry the child, but the reference below is
        // kept all the same.
        if (GeoTransform != null) geo?.SetParent(GeoTransform);
        (childGeos ??= []).Add(new TileTransformRef(child, geo));
    }

    /// <summary>Tilting tiles lean as one plate. Both must be displayed before.</summary>
    public void ApplyRotationParent()
    {
        if (IsNeedRotation && IsAnimChild) TileBoard.Present.TileAt(SegmentIndex, RowIndex, AnimParentTileNum)?.ReceiveChild(Index);
    }

    /// <summary>
    /// Does nothing on tiles without a switch; DisplayGround sets one for jump and super jump tiles
    /// that neither move nor slide.
    /// </summary>
    public void SwitchGround() => groundSwitch?.ShowLast();

    public void SwitchAddition(bool syncRotation)
    {
        // The switch exists for movers' arrows as well, but it advances only where the flag allows
        // it. Matching the rotation does not depend on the flag.
        if (state.IsAdditionSwitchable) additionSwitch?.Next();
        if (syncRotation) additionSwitch?.MatchRotation();
    }

    public bool IsAdditionSwitched => state.IsAdditionSwitchable && additionSwitch is { IsLast: true };

    void DisplayGround(ref int step)
    {
        step = 3;
        var ground = BufferManager.GetGeo(PrefabID);
        GeoTransform = ground;
        step = 4;
        TakeOver(ground!);
        ground!.SetParent(RootTransform, keepWorldPose: false);
        ground.LocalPosition = IsSecondFloor ? secondFloorOffset : Vector3.Zero;
        // Quarter turns become degrees: 3 gives -270. These are world angles, so they are set
        // after the ground has its parent.
        ground.WorldAngles = new Vector3(0, 0, -90 * geoRotations);
        if (MaterialName is MaterialKind.General or MaterialKind.Fragile or MaterialKind.Mover or MaterialKind.MoverAuto) PaintGround(MaterialName);
        step = 5;
        if (type is not (TileType.Jump or TileType.SuperJump) || IsMobile || IsSlider) return;
        var refs = SceneRefs.Of(ground);
        refs.Renew();
        groundSwitch = refs.States;
    }

    /// <summary>False when there is no such model.</summary>
    bool DisplayAddition()
    {
        var addition = AdditionPrefabID.IsValid ? BufferManager.GetGeo(AdditionPrefabID) : null;
        AdditionTransform = addition;
        if (addition == null)
        {
            EngineLog.Error($"TILE: ERROR: Recieved null addition transform for {this}, with Addition PrefabID {AdditionPrefabID}");
            return false;
        }
        TakeOver(addition);
        var refs = SceneRefs.Of(addition);
        refs.Renew();
        // The parent's pose is taken on, not kept apart, and the lines below then clear what the
        // pooled model still had from its last use.
        addition.SetParent(GeoTransform.OrNull() ?? RootTransform, keepWorldPose: false);
        addition.LocalPosition = Vector3.Zero;
        addition.LocalRotation = Quaternion.Identity;
        if (AdditionOffset is { } columns) TransformUtils.MoveX(addition, columns);
        if (IsMobileTrigger) PointArrow(addition);
        if (IsMobileTrigger || state.IsAdditionSwitchable) additionSwitch = refs.States;
        if (Has(TileTraits.Shadow)) PaintShadows(refs);
        if (Has(TileTraits.Base)) PaintBases(refs);
        return true;
    }

    /// <summary>Turns a mover's arrow from the ground's turn to the direction of the move.</summary>
    void PointArrow(Transform arrow)
    {
        // Two steps of direction make one quarter turn. Direction 3 is 1.5 turns; on ground turned
        // once, the arrow is turned by the other half, -45 degrees.
        float turns = (int)direction / 2f;
        // An arrow that already points the right way is not made switchable here.
        if (turns == geoRotations) return;
        arrow.Rotate(new Vector3(0, 0, -90 * (turns - geoRotations)));
        state.IsAdditionSwitchable = true;
    }

    void PaintShadows(SceneRefs refs)
    {
        if (MaterialName is MaterialKind.General or MaterialKind.Fragile or MaterialKind.Mover or MaterialKind.MoverAuto)
            Paint(refs.Shadows, MaterialName);
        else EngineLog.Error($"TILE: ERROR: Found unexpected addition shadow on ground material type {MaterialName}");
    }

    void PaintBases(SceneRefs refs)
    {
        // Bases on mover ground get the General material, unlike shadows, which take the material
        // of the ground itself.
        if (MaterialName is MaterialKind.General or MaterialKind.Mover or MaterialKind.MoverAuto) Paint(refs.Bases, MaterialKind.General);
        else if (MaterialName == MaterialKind.Fragile) Paint(refs.Bases, MaterialKind.Fragile);
        else EngineLog.Error($"TILE: ERROR: Found unexpected addition base on ground material type {MaterialName}");
    }

    void PaintGround(MaterialKind material)
    {
        if (GeoTransform == null || GeoTransform.GetComponent<Renderer>() is not { } surface) return;
        Paint([surface], material);
        // The look depends on row and column, with the row rounded down: a Y of 7.8 counts as row
        // 7.
        surface.Look = WorldFaces.LookOf((int)MathF.Floor(position.Y), TileIndex, isPlain: material == MaterialKind.General);
    }

    static void Paint(ReadOnlySpan<Renderer> surfaces, MaterialKind material)
    {
        if (MaterialManager.DisableMaterialSwitching) return;
        // The surfaces share the one material from the table, so changing that material would
        // change them all.
        foreach (var surface in surfaces) surface.SharedMaterial = MaterialManager.Materials[material];
    }

    void FindAudio()
    {
        if (AdditionTransform == null)
        {
            EngineLog.Error($"TILE: ERROR: Attempt to find audio source on empty Addition transform for: {this}");
            return;
        }
        var refs = SceneRefs.Of(AdditionTransform);
        // A missing source is logged and the tile stays in play, so AudioPlayer can be null even
        // with the Sound trait.
        if ((AudioPlayer = refs.Sound) is null)
            EngineLog.Error($"TILE: ERROR: Attempt to find audio source on a tile which didn't have an audio transform, specifically: {this}");
        if (Has(TileTraits.AltSound) && (AltAudioPlayer = refs.AltSound) is null)
            EngineLog.Error("TILE: ERROR: Attempt to find audio alternate source on a tile "
                + $"which didn't have an audio transform, specifically: {this}");
    }
}

/// <summary>The geometry node of another tile; none while that is not displayed.</summary>
public readonly record struct TileTransformRef(SegmentTileIndex Index, Transform? Node);
