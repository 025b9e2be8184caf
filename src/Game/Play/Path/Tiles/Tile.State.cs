namespace Fivelane.Game;

public sealed partial class Tile
{
    /// <summary>The record holds a live tile.</summary>
    public bool IsInUse { get; private set; }

    public bool IsGeoDisplayed { get; private set; }
    public bool IsAdditionDisplayed { get; private set; }
    public bool HasChildGeosDisplayed { get; private set; }
    /// <summary>No ground is shown.</summary>
    public bool IsGeoHidden { get; private set; }
    /// <summary>The whole tile is invisible and neither carries nor kills.</summary>
    public bool IsHidden { get; private set; }
    public bool IsFlipped { get; private set; }
    /// <summary>Set by the level constructor; the ground then lies at <see cref="secondFloorOffset"/>.</summary>
    public bool IsSecondFloor { get; internal set; }

    public bool IsJump { get; private set; }
    public bool IsSuperJump { get; private set; }
    public bool IsSuccessiveJump { get; private set; }
    public bool IsSimulationJump { get; private set; }

    public bool HasPickup { get; private set; }
    /// <summary>Shows a pickup that a moving tile carried here.</summary>
    public bool HasFakePickup { get; private set; }
    public bool HasStar { get; private set; }
    public bool IsStarJumpSlider { get; private set; }
    public bool CanHaveMiniPickup { get; private set; }

    public bool HasAddition { get; private set; }
    public bool HasAdditionShadow { get; private set; }
    public bool HasAdditionBase { get; private set; }
    public bool HasAudio { get; private set; }
    public bool HasAltAudio { get; private set; }
    public bool hasLimitedAudioPlay { get; private set; }
    public bool IsGroundSwitchable { get; private set; }
    public bool IsAdditionSwitchable { get; private set; }
    public bool IsBeamSwitchable { get; private set; }
    public bool IsGroundRecolorable { get; private set; }

    /// <summary>Registered with the tile animator.</summary>
    public bool IsAnimated { get; private set; }
    /// <summary>Another tile of the row carries this one's geometry.</summary>
    public bool IsAnimChild { get; private set; }
    public bool IsAnimSkipped { get; private set; }
    public bool IsAnimParent { get; private set; }

    public bool IsDangerous { get; private set; }
    public bool IsDangerSpreader { get; private set; }
    public bool IsDangerHeatSpreader { get; private set; }
    public bool IsSlider { get; private set; }
    public bool IsRoller { get; private set; }
    public bool IsTurret { get; private set; }
    /// <summary>A barrier that was opened by its button.</summary>
    public bool IsShootBall { get; private set; }

    public bool IsFragile { get; private set; }
    /// <summary>Dropped away; carries nobody and kills nobody.</summary>
    public bool IsFallen { get; private set; }
    /// <summary>There is no ground under the cell.</summary>
    public bool IsAirbourne { get; private set; }
    /// <summary>Moves and falls by itself, without a section.</summary>
    public bool IsIsolated { get; private set; }
    public bool IsNeedRotation { get; private set; }

    public bool IsMover { get; private set; }
    public bool IsMoverAuto { get; private set; }
    public bool IsMobile => IsMover || IsMoverAuto;
    public bool IsMobileTrigger { get; private set; }
    /// <summary>Triggered: a jump used, a mover started, fragile ground cracked.</summary>
    public bool IsActivated { get; private set; }
    public bool IsMoved { get; private set; }
    /// <summary>A moving tile arrived on this cell.</summary>
    public bool IsMoveReplaced { get; private set; }
    public bool IsScored { get; private set; }

    public bool HasEdge { get; private set; }
    public bool HasTopEdge => (edges & Sides.Top) != 0;
    public bool HasBottomEdge => (edges & Sides.Bottom) != 0;
    public bool HasLeftEdge => (edges & Sides.Left) != 0;
    public bool HasRightEdge => (edges & Sides.Right) != 0;

    public bool IsGeoNotDisplayed => !IsGeoDisplayed;
    public bool IsNotFallen => !IsFallen;

    public void SetAsCannotHaveMiniPickup() => CanHaveMiniPickup = false;
    public void SetAsMover() => IsMover = true;
    public void SetAsMoverAuto() => IsMoverAuto = true;
    public void SetAsAirbourne() => IsAirbourne = true;
    public void SetAsIsolated(bool isolated) => IsIsolated = isolated;

    /// <summary>Endangers the tile from outside, within the given reach if there is one.</summary>
    public void SetAsDangerous(float? reachX, float? reachY, TileAdditionType danger)
    {
        dangerType = danger;
        (hitRangeX, hitRangeY) = (reachX, reachY);
        CanHaveMiniPickup = false;
        IsDangerous = true;
    }

    /// <summary>For a tile that can't be shown as it should: nobody dies of what nobody sees.</summary>
    public void SetAsHarmless() => fakeDangerType = TileAdditionType.Null;

    /// <summary>Back to a tile that nothing has happened to.</summary>
    public void ResetVariables()
    {
        IsGeoDisplayed = IsAdditionDisplayed = HasChildGeosDisplayed = IsGeoHidden = IsFlipped = IsSecondFloor = false;
        IsJump = IsSuperJump = IsSuccessiveJump = IsSimulationJump = false;
        HasPickup = HasFakePickup = HasStar = IsStarJumpSlider = CanHaveMiniPickup = false;
        HasAddition = HasAdditionShadow = HasAdditionBase = HasAudio = HasAltAudio = hasLimitedAudioPlay = false;
        IsGroundSwitchable = IsAdditionSwitchable = IsBeamSwitchable = IsGroundRecolorable = false;
        IsAnimated = IsAnimChild = IsAnimSkipped = IsAnimParent = false;
        IsDangerous = IsDangerSpreader = IsDangerHeatSpreader = IsSlider = IsRoller = IsTurret = IsShootBall = false;
        IsFragile = IsFallen = IsAirbourne = IsIsolated = IsNeedRotation = false;
        IsMover = IsMoverAuto = IsMobileTrigger = IsActivated = IsMoved = IsMoveReplaced = IsScored = HasEdge = false;
        isTrigger = isEat = isBroken = isQuery = false;
        (turret_laser_z_scale, Value, ExtraValuePercent, CrownIndex) = (0, 0, 0, 0);

        (direction, edge, edges) = (Direction.Null, TileSide.Null, Sides.None);
        (dangerSpreadType, dangerSpreadLength) = (AdjacencyPattern.Null, 0);
        (fakeType, fakeDangerType, secondDangerType) = (null, null, null);
        (AdditionOffset, hitRangeX, hitRangeY, yAngle) = (null, null, null, null);
        (limitLeft, limitRight, rollerLimitA, rollerLimitB) = (null, null, null, null);
        (moveOffset, animVariant, AdditionPrefabID, AnimParentTileNum) = (default, default, GeoKey.Null, 0);
        movedSection?.Clear();
        childGeos?.Clear();
        ForgetParts();
        HideRoot(false);
    }
}
