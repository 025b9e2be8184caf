using static Fivelane.Game.TileAdditionType;

namespace Fivelane.Game;

public sealed partial class Tile
{
    /// <summary>Sets the tile up for its hazard, in the form that the present theme gives it.</summary>
    void ConfigureEnemy()
    {
        IsDangerous = HasAddition = IsAdditionSwitchable = HasAudio = true;
        HasAdditionShadow = HasAdditionBase = HasAltAudio = IsSimulationJump = false;

        var hazard = Hazards.Of(dangerType);
        if (hazard.Traits == HazardTraits.None)
        {
            Log.Message($"Error CEN_UET - unexpected enemyType of {dangerType} for enemy tile {RootTransform.OrNull()?.Name}");
            return;
        }
        ApplyTraits(hazard);
        if (hazard.Animation is { } animation and not TileAnimType.Null) animType = animation;
        animVariant = hazard.Has(HazardTraits.Sided) ? new Tri(direction == Direction.Right, false) : hazard.Variant;
        if (hazard.Spread is { } spread)
        {
            IsDangerSpreader = true;
            (dangerSpreadType, dangerSpreadLength) = (spread.Pattern, spread.Length);
        }
        if (HasAddition) AdditionPrefabID = new(PrefabType.Enemy, ChooseModel(hazard.Model ?? GeoType.Null));
    }

    void ApplyTraits(Hazard hazard)
    {
        HasAudio = hazard.Has(HazardTraits.Sound);
        HasAltAudio = hazard.Has(HazardTraits.AltSound);
        hasLimitedAudioPlay = hazard.Has(HazardTraits.LimitedSound);
        HasAdditionShadow = hazard.Has(HazardTraits.Shadow);
        HasAdditionBase = hazard.Has(HazardTraits.Base);
        IsAdditionSwitchable = !hazard.Has(HazardTraits.Fixed);
        IsGeoHidden = hazard.Has(HazardTraits.NoGround);
        IsAirbourne = hazard.Has(HazardTraits.Airborne);
        IsSlider = hazard.Has(HazardTraits.Slider);
        IsRoller = hazard.Has(HazardTraits.Rolls);
        IsTurret = hazard.Has(HazardTraits.Turret);
        IsDangerHeatSpreader = hazard.Has(HazardTraits.Heat);
        IsJump = hazard.Has(HazardTraits.Launch);
        IsDangerous = !IsJump;
        IsSuperJump = hazard.Has(HazardTraits.SuperJump);
        IsSuccessiveJump = hazard.Has(HazardTraits.SuccessiveJump);
        IsSimulationJump = hazard.Has(HazardTraits.SimulationJump);
        HasAddition = !hazard.Has(HazardTraits.Bare);
    }

    /// <summary>The model in the theme's look. A few classic hazards are something else altogether in some themes.</summary>
    GeoType ChooseModel(GeoType model)
    {
        int theme = LevelDesigner.CurrentWorldThemeNumber;
        switch (dangerType)
        {
            case Riser or RiserSlider: model = ChooseRiser(theme); break;
            case TallTree or TallTreeSlider: model = ChooseTall(); break;
            case Binary or BinaryOffset: model = ChooseBinary(); break;
            case Spotlight or SpotlightSlider when LevelDesigner.GenerateFloodLights: model = GeoType.FloodLight; break;
            case Laser or LaserSlider when LevelDesigner.GenerateFloodLights:
                model = GeoType.FloodLaser;
                animType = IsSlider ? TileAnimType.FloodLaserSlider : TileAnimType.FloodLaser;
                break;
            case EnemyTombstone when !RandomUtils.Bool(): model = GeoType.EnemyTombstone2; break;
            case EnemyLeaningGeneralCube3 when theme is >= 18 and <= 21 or 29: return GeoType.Lv10PillarLaser;
            case TurnTile: animType = TurnAnimation(); break;
        }
        return ThemedModels.For(model, theme);
    }

    GeoType ChooseRiser(int theme)
    {
        if (LevelDesigner.GenerateTrees)
        {
            // Two trees: one pops up part by part, the other crown first. Two themes have only the second.
            bool crownFirst = !RandomUtils.Bool() || theme is 32 or 33;
            animType = IsSlider ? TileAnimType.TreeSlider : TileAnimType.Tree;
            animVariant = new Tri(crownFirst, crownFirst);
            HasAdditionShadow = HasAdditionBase = true;
            IsAdditionSwitchable = false;
            return crownFirst ? GeoType.TreeSmall2 : GeoType.TreeSmall1;
        }
        if (LevelDesigner.GeneratePyramids)
        {
            animType = IsSlider ? TileAnimType.PyramidSlider : TileAnimType.Pyramid;
            HasAdditionShadow = true;
            IsAdditionSwitchable = false;
            return GeoType.PyramidSmall;
        }
        HasAdditionBase = true;
        return GeoType.Riser;
    }

    GeoType ChooseTall()
    {
        if (LevelDesigner.GenerateTowers)
        {
            animType = IsSlider ? TileAnimType.TowerSlider : TileAnimType.Tower;
            return GeoType.Tower;
        }
        if (LevelDesigner.GenerateTeslas)
        {
            animType = IsSlider ? TileAnimType.TeslaSlider : TileAnimType.Tesla;
            HasAltAudio = true;
            return GeoType.TeslaTower;
        }
        if (LevelDesigner.GenerateBuildings)
        {
            animType = IsSlider ? TileAnimType.BuildingSlider : TileAnimType.Building;
            return GeoType.Building;
        }
        HasAdditionShadow = true;
        animVariant = new Tri(true, false);
        return GeoType.TreeTall;
    }

    GeoType ChooseBinary()
    {
        if (dangerType == BinaryOffset)
        {
            hitRangeY = 0.125f;
            AdditionOffset = direction == Direction.Right ? -1 : 1;
        }
        bool both = LevelDesigner.GenerateHammersAndSlashers, hammers = LevelDesigner.GenerateHammers, slashers = LevelDesigner.GenerateSlashers;
        if (!both && !hammers && !slashers)
            Log.Message($"TILE: ERROR: Unable to determine Binary type for Enemy Binary {this} based on LevelDesigner values - check LevelDesigner BinaryMode type values");
        if (both ? RandomUtils.Bool() : hammers || !slashers) return GeoType.Pounder;
        animType = TileAnimType.BinarySlasher;
        return GeoType.Slasher;
    }

    TileAnimType TurnAnimation() => TypeVal switch
    {
        TileVal.TurnTileCenter => TileAnimType.TurnTileCenter,
        TileVal.TurnTileRight1 => TileAnimType.TurnTileRight1,
        TileVal.TurnTileRight2 => TileAnimType.TurnTileRight2,
        TileVal.TurnTileLeft1 => TileAnimType.TurnTileLeft1,
        TileVal.TurnTileLeft2 => TileAnimType.TurnTileLeft2,
        _ => animType,
    };
}
