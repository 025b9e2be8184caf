using static Fivelane.Game.TileAdditionType;

namespace Fivelane.Game;

// Gives each tile its ground and ties together what moves as one.
public static partial class LevelConstructor
{
    static void SetUpTile(Tile tile, int row, int column)
    {
        hasMobileTile |= tile.IsMobile;
        hasRiser |= tile is { type: TileType.Enemy, dangerType: Riser or RiserSlider };
        hasDangerSpreader |= tile.Spread is not null;

        if (tile.type is TileType.Jump or TileType.SuperJump)
        {
            tile.CreateTile(PrefabType.Jump, JumpModel(tile), MaterialKind.General, 0);
            return;
        }
        if (HasNoGround(tile))
        {
            tile.CreateEmptyTile();
            return;
        }
        if (tile.IsNeedRotation && FindRotationParentColumn(row, column) is { } parent && parent != column) tile.ConfigureAnimChild(parent);
        if (tile.IsSlider && FirstSliderBefore(row, column) is { } first) tile.ConfigureAnimChild(first);

        var kind = ChooseGroundGeo(tile, row, column, out int rotation);
        var material = tile.IsFragile ? MaterialKind.Fragile : MaterialKind.General;
        if (tile.animType is TileAnimType.GroundTileLeft or TileAnimType.GroundTileRight or TileAnimType.GroundTileBefore
            or TileAnimType.GroundTileAfter)
            kind = GeoType.TileO;
        if (tile.IsNeedRotation) kind = GeoType.TileLv10;
        if (LevelDesigner.GenerateAltGround && !tile.IsFragile)
            (kind, material, rotation) = (GeoType.TileOD, MaterialKind.General, RandomUtils.Int(0, 3));
        tile.CreateTile(PrefabType.Ground, kind, material, rotation);
    }

    /// <summary>Hazards that bring their own floor or hang in the air, and trigger tiles without one.</summary>
    static bool HasNoGround(Tile tile) => tile.type switch
    {
        TileType.Enemy => Hazards.Of(tile.dangerType).Has(TileTraits.NoGround),
        TileType.Bean => tile.dangerType is BeanBack6Tile or BeanLv42ClownDown or BeanDouableJumpTile,
        _ => false,
    };

    static GeoType JumpModel(Tile tile) => tile.TypeVal switch
    {
        TileVal.MoveJumpLeft => GeoType.MoveJumpLeft,
        TileVal.MoveJumpRight => GeoType.MoveJumpRight,
        TileVal.BeanLv34Jump1Tile => GeoType.BeanLv34Jump1Tile,
        _ => tile.type == TileType.SuperJump ? GeoType.Super : GeoType.Normal,
    };

    /// <summary>The middle of the tilting tiles that lie side by side with this one.</summary>
    static int? FindRotationParentColumn(int row, int column)
    {
        int first = column, last = column;
        while (Tilts(first - 1)) first--;
        while (Tilts(last + 1)) last++;
        return first == last ? null : first + (last - first + 1) / 2;

        bool Tilts(int c) => c >= 0 && c < Columns && segmentGrid[row, c] is { IsNeedRotation: true };
    }

    static int? FirstSliderBefore(int row, int column)
    {
        for (int c = 0; c < column; c++)
            if (segmentGrid[row, c] is { IsSlider: true }) return c;
        return null;
    }

    /// <summary>Tiles joined to a mover go with it.</summary>
    static void SpreadMovers()
    {
        if (!hasMobileTile || LevelDesigner.GenerateAltGround) return;
        foreach (var tile in segmentGrid)
        {
            if (tile is not { IsMobile: true }) continue;
            bool manual = tile.IsMover;
            if (tile.IsIsolated) MakeMover(tile, manual);
            else foreach (var member in CollectSegmentSection(tile)) MakeMover(member, manual);
        }

        static void MakeMover(Tile tile, bool manual)
        {
            if (manual) tile.SetAsMover();
            else tile.SetAsMoverAuto();
            tile.ChangePrefabTypeTo(PrefabType.Ground, manual ? MaterialKind.Mover : MaterialKind.MoverAuto);
        }
    }

    /// <summary>Makes one large riser of every two by two.</summary>
    static void BuildPyramids()
    {
        if (!hasRiser || !LevelDesigner.GeneratePyramids) return;
        for (int row = 0; row + 1 < Rows; row++)
            for (int column = 0; column + 1 < Columns; column++)
            {
                Tile? near = segmentGrid[row, column], right = segmentGrid[row, column + 1];
                Tile? ahead = segmentGrid[row + 1, column], across = segmentGrid[row + 1, column + 1];
                if (near is not { dangerType: Riser } || right is not { dangerType: Riser } || ahead is not { dangerType: Riser }
                    || across is not { dangerType: Riser }) continue;
                near.MakeSuperRiser(2);
                right.HideRiser();
                ahead.HideRiser();
                across.HideRiser();
            }
    }
}
