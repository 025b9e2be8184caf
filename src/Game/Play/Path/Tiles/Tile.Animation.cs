/*
 * Sets up how a tile moves, going by its animType. CreateAnimator runs the recipe for the moving
 * parts, then marks the endangered cells, and hands the tile to TileAnimator last.
 * ConfigureAnimChild rewrites animType, the variant or the skip flag of a tile that another one
 * carries, so its changes count in that set-up only if it ran before CreateAnimator.
 */
namespace Fivelane.Game;

// How the tile comes to move, by itself or with another.
public sealed partial class Tile
{
    /// <summary>Looks up and poses the moving parts, marks the cells they reach and registers the tile with the animator.</summary>
    void CreateAnimator()
    {
        var recipe = RecipeOf(animType);
        if (recipe is null)
            EngineLog.Error($"TILE: ERROR: Unexpected AnimType of {animType} for tile {this} - "
                + $"please extend function CreateAnimator to allow for {animType} type Animations");
        else if (AdditionTransform != null) recipe(this, SceneRefs.Of(AdditionTransform));
        // Also reached when there is no recipe or the tile has no addition, so the cells are
        // marked either way.
        MarkNeighbours();

        if (IsSlider) SliderTransform = GeoTransform;
        // Comes after the recipe, so it overrides any position and angles given to AnimTransform
        // there; the two pyramid kinds keep theirs.
        if (AnimTransform != null && animType is not (TileAnimType.Pyramid or TileAnimType.PyramidSlider))
        {
            AnimTransform.LocalPosition = Vector3.Zero;
            AnimTransform.WorldAngles = new Vector3(270, 0, 0);
        }
        if (IsAirbourne) TransformUtils.Hide(ShadowTransform);
        if (newAnimTrasFromAnimation is { Clips.Count: > 0 } && !TileAnimator.Moves(animType))
            EngineLog.Error($"The clips of {animType} never play: it has no row in TileAnimator.Table.cs");
        TileAnimator.Add(Index, animType, state.animVariant, direction, animValue);
    }

    void MarkNeighbours()
    {
        foreach (var mark in DangerMarks.Of(animType, direction))
        {
            // From row 10, column 2, a mark of (1, -1) lands on row 11, column 1.
            int row = RowIndex + mark.Rows, column = TileIndex + mark.Columns;
            if (IsSecondFloor && mark.Upper != DeathType.Null) SetSecondDangerAt(row, column, mark.Upper);
            else SetDangerAt(row, column, mark.Danger);
        }
    }

    /// <summary>Lets another tile of the row carry this one's geometry. Most kinds then have no animation of their own.</summary>
    public void ConfigureAnimChild(int parentColumn)
    {
        state.AnimParentTileNum = parentColumn;
        switch (animType)
        {
            case TileAnimType.RiserSlider: animType = TileAnimType.Riser; break;
            case TileAnimType.TowerSlider: animType = TileAnimType.Tower; break;
            case TileAnimType.TreeSlider: animType = TileAnimType.Tree; break;
            case TileAnimType.PalmTreeSlider: animType = TileAnimType.PalmTree; break;
            case TileAnimType.PyramidSlider: animType = TileAnimType.Pyramid; break;
            case TileAnimType.PillarSlider: animType = TileAnimType.Pillar; break;
            case TileAnimType.LaserSlider: animType = TileAnimType.Laser; break;
            case TileAnimType.SpotlightSlider: animType = TileAnimType.Spotlight; break;
            case TileAnimType.PickupSlider: animType = TileAnimType.Pickup; break;
            case TileAnimType.StarSlider: animType = TileAnimType.Star; break;
            case TileAnimType.EnemyPokerTreeSlider: animType = TileAnimType.EnemyPokerTree; break;
            // Rollers keep their kind and differ only in this variant, which CreateAnimator passes
            // on to TileAnimator.
            case TileAnimType.Roller or TileAnimType.ChristmasManRoller: state.animVariant = new Tri(true, false); break;
            case TileAnimType.Rotation or TileAnimType.EnemyJumpFromL1 or TileAnimType.EnemyJumpFromR1
                or TileAnimType.LeaningGeneralCube3 or TileAnimType.EnemyLeaningRiser or TileAnimType.EnemyLeaningTower: break;
            // A kind not named above is flagged as skipped once it has a parent, so a new one that
            // should keep its animation needs a case here.
            default: state.IsAnimSkipped = true; break;
        }
    }
}
