namespace Fivelane.Game;

// Tiles that swing across the path, sway beside their place or give way under a jump.
public static partial class TileAnimator
{
    static void AnimateSlider(AnimatedTile it) => SliderStep(it, false, 0.0125f);

    static void AnimateRoller(AnimatedTile it) => SliderStep(it, true, 0);

    static void SliderStep(AnimatedTile it, bool rolling, float speedOffset)
    {
        const float rollAngle = 180;
        var (tile, d) = it;
        ref var key = ref it.Key;
        bool leftward = key.direction == Direction.Left;
        key.value ??= BallRules.SliderLag(key.index.Z, leftward);
        TransformUtils.SetX(tile.SliderTransform, BallRules.SliderPlace(d, key.value.Value, leftward, speedOffset, out float swing));
        if (rolling) tile.AltAnimTransform!.LocalAngles = new Vector3(0, 0, rollAngle * swing);
    }

    static void AnimateMoveJumpLeft(AnimatedTile it) => TransformUtils.SetX(Ground(it, out float sway), sway, local: true);
    static void AnimateMoveJumpRight(AnimatedTile it) => TransformUtils.SetX(Ground(it, out float sway), -sway, local: true);
    static void AnimateGroundTileBefore(AnimatedTile it) => TransformUtils.SetY(Ground(it, out float sway), -sway, local: true);
    static void AnimateGroundTileAfter(AnimatedTile it) => TransformUtils.SetY(Ground(it, out float sway), sway, local: true);

    /// <summary>
    /// The ground of a swaying tile and how far it stands from its place: up to a cell and back every eight rows. None while it is far.
    /// </summary>
    static Transform? Ground(AnimatedTile it, out float sway)
    {
        const float period = 8, seen = 16;
        var (tile, d) = it;
        float turn = d / period;
        turn -= MathF.Floor(turn);
        sway = 2 * MathF.Min(turn, 1 - turn);
        return d > seen ? null : tile.GeoTransform;
    }

    /// <summary>A jump pad springs up as the ball leaves it.</summary>
    static void AnimateJump(AnimatedTile it)
    {
        const float height = 0.5f, rows = 2;
        var (tile, d) = it;
        float lift = height * Easing.Bump(MathUtils.InverseLerpBounded(-d, 0, rows, out _, out bool over));
        TransformUtils.SetZ(tile.GeoTransform, Floor(tile) - lift, local: true);
        if (over) it.Finish();
    }

    /// <summary>Height of the floor that the tile's ground lies on.</summary>
    static float Floor(Tile tile) => tile.IsSecondFloor ? Tile.secondFloorOffset.Z : 0;
}
