using static Fivelane.Game.TileAdditionType;

namespace Fivelane.Game;

public sealed partial class Tile
{
    /// <summary>Sets the tile up for its hazard, in the form that the present theme gives it.</summary>
    void ConfigureEnemy()
    {
        var hazard = Hazards.Of(dangerType);
        SetTraits(hazard.Traits == TileTraits.None ? TileTraits.Sound : hazard.Traits);
        state.IsDangerous = !IsJump;
        if (hazard.Traits == TileTraits.None)
        {
            EngineLog.Error($"Error CEN_UET - unexpected enemyType of {dangerType} for enemy tile {RootTransform.OrNull()?.Name}");
            return;
        }
        if (hazard.Animation is { } animation and not TileAnimType.Null) animType = animation;
        state.animVariant = Has(TileTraits.Sided) ? new Tri(direction == Direction.Right, false) : hazard.Variant;
        state.Spread = hazard.Spread;
        if (HasAddition) AdditionPrefabID = new(PrefabType.Enemy, ChooseModel(hazard.Model ?? GeoType.Null));
    }

    /// <summary>The model in the theme's look. A few classic hazards are something else altogether in some themes.</summary>
    GeoType ChooseModel(GeoType model)
    {
        switch (dangerType)
        {
            case Riser or RiserSlider: model = ChooseRiser(); break;
            case TallTree or TallTreeSlider: model = ChooseTall(); break;
            case Binary or BinaryOffset: model = ChooseBinary(); break;
            case Spotlight or SpotlightSlider when LevelDesigner.GenerateFloodLights: model = GeoType.FloodLight; break;
            case Laser or LaserSlider when LevelDesigner.GenerateFloodLights:
                model = GeoType.FloodLaser;
                animType = IsSlider ? TileAnimType.FloodLaserSlider : TileAnimType.FloodLaser;
                break;
            case EnemyTombstone when !RandomUtils.Bool(): model = GeoType.EnemyTombstone2; break;
            case EnemyLeaningGeneralCube3 when LevelDesigner.CurrentRules.LeaningCubesFire: return GeoType.Lv10PillarLaser;
            case TurnTile: animType = TurnAnimation(); break;
        }
        return ThemedModels.For(model, LevelDesigner.CurrentWorldThemeNumber);
    }

    GeoType ChooseRiser()
    {
        if (LevelDesigner.GenerateTrees)
        {
            // Two trees: one pops up part by part, the other crown first. Two themes have only the second.
            bool crownFirst = !RandomUtils.Bool() || LevelDesigner.CurrentRules.TreesGrowCrownFirst;
            animType = IsSlider ? TileAnimType.TreeSlider : TileAnimType.Tree;
            state.animVariant = new Tri(crownFirst, crownFirst);
            state.Traits |= TileTraits.Shadow | TileTraits.Base;
            state.IsAdditionSwitchable = false;
            return crownFirst ? GeoType.TreeSmall2 : GeoType.TreeSmall1;
        }
        if (LevelDesigner.GeneratePyramids)
        {
            animType = IsSlider ? TileAnimType.PyramidSlider : TileAnimType.Pyramid;
            state.Traits |= TileTraits.Shadow;
            state.IsAdditionSwitchable = false;
            return GeoType.PyramidSmall;
        }
        state.Traits |= TileTraits.Base;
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
            state.Traits |= TileTraits.AltSound;
            return GeoType.TeslaTower;
        }
        if (LevelDesigner.GenerateBuildings)
        {
            animType = IsSlider ? TileAnimType.BuildingSlider : TileAnimType.Building;
            return GeoType.Building;
        }
        state.Traits |= TileTraits.Shadow;
        state.animVariant = new Tri(true, false);
        return GeoType.TreeTall;
    }

    GeoType ChooseBinary()
    {
        if (dangerType == BinaryOffset)
        {
            state.hitRangeY = BallRules.DangerWidth;
            state.AdditionOffset = direction == Direction.Right ? -1 : 1;
        }
        bool both = LevelDesigner.GenerateHammersAndSlashers, hammers = LevelDesigner.GenerateHammers, slashers = LevelDesigner.GenerateSlashers;
        if (!both && !hammers && !slashers)
            EngineLog.Error($"TILE: ERROR: Unable to determine Binary type for Enemy Binary {this} based on LevelDesigner values - "
                + "check LevelDesigner BinaryMode type values");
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

    /// <summary>Makes one large riser of a block; the other tiles of the block hide theirs.</summary>
    public void MakeSuperRiser(int size)
    {
        var model = ThemedModels.For(GeoType.Riser, LevelDesigner.CurrentWorldThemeNumber);
        if (size is 2 or 3)
        {
            state.animVariant = new Tri(true, size == 3);
            model = size == 2 ? GeoType.PyramidMid : GeoType.PyramidBig;
        }
        else
        {
            EngineLog.Error($"TILE: ERROR: Received unhandled superRiserSize of {size} for altRiser - "
                + "this type has not yet been configure in Tile.MakeSuperRiser()");
            EngineLog.Error($"TILE: ERROR: Received unhandled superRiserSize of {size} for normal Riser - "
                + "this type has not yet been configured in Tile.MakeSuperRiser()");
        }
        AdditionPrefabID = new(PrefabType.Enemy, model);
    }

    /// <summary>The cell stays dangerous: the large riser stands on it.</summary>
    public void HideRiser()
    {
        state.HasAddition = state.IsAdditionSwitchable = false;
        animType = TileAnimType.Null;
        dangerType = TileAdditionType.Danger;
    }
}
