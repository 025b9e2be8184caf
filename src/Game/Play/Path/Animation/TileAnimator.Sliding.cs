namespace Fivelane.Game;

// Tiles that swing across the path, sway beside their place or give way under a jump.
public static partial class TileAnimator
{
    const float Centre = 2.5f;

    static void AnimateSlider(int rowIndex, int keyIndex) => SliderStep(rowIndex, keyIndex, false, 0.0125f);

    static void AnimateRoller(int rowIndex, int keyIndex) => SliderStep(rowIndex, keyIndex, true, 0);

    /// <summary>One swing over the path takes twenty rows; neighbouring columns follow each other.</summary>
    static void SliderStep(int rowIndex, int keyIndex, bool rolling, float speedOffset)
    {
        const float period = 20, reach = 2, rollAngle = 180;
        var tile = Look(rowIndex, keyIndex, out var row, out float d);
        ref var key = ref row.KeyAt(keyIndex);
        bool leftward = key.direction == Direction.Left;
        key.value ??= (leftward ? 2 - key.index.Z : key.index.Z - 2) * 0.1f;

        float turn = d / period - key.value.Value + speedOffset;
        float swing = Easing.SineWave(leftward ? 1 - turn : turn);
        TransformUtils.SetX(tile.SliderTransform, Centre - reach * swing);
        if (rolling) tile.AltAnimTransform!.LocalAngles = new Vector3(0, 0, rollAngle * swing);
    }

    static void AnimateMoveJumpLeft(int rowIndex, int keyIndex) => TransformUtils.SetX(Ground(rowIndex, keyIndex, out float sway), sway, local: true);
    static void AnimateMoveJumpRight(int rowIndex, int keyIndex) => TransformUtils.SetX(Ground(rowIndex, keyIndex, out float sway), -sway, local: true);
    static void AnimateGroundTileBefore(int rowIndex, int keyIndex) => TransformUtils.SetY(Ground(rowIndex, keyIndex, out float sway), -sway, local: true);
    static void AnimateGroundTileAfter(int rowIndex, int keyIndex) => TransformUtils.SetY(Ground(rowIndex, keyIndex, out float sway), sway, local: true);

    /// <summary>The ground of a swaying tile and how far it stands from its place: up to a cell and back every eight rows. None while it is far.</summary>
    static Transform? Ground(int rowIndex, int keyIndex, out float sway)
    {
        const float period = 8, seen = 16;
        var tile = Look(rowIndex, keyIndex, out _, out float d);
        float turn = d / period;
        turn -= MathF.Floor(turn);
        sway = 2 * MathF.Min(turn, 1 - turn);
        return d > seen ? null : tile.GeoTransform;
    }

    /// <summary>A jump pad springs up as the ball leaves it.</summary>
    static void AnimateJump(int rowIndex, int keyIndex)
    {
        const float height = 0.5f, rows = 2;
        var tile = Look(rowIndex, keyIndex, out _, out float d);
        float lift = height * Easing.Bump(MathUtils.InverseLerpBounded(-d, 0, rows, out _, out bool over));
        TransformUtils.SetZ(tile.GeoTransform, Floor(tile) - lift, local: true);
        if (over) removalQueue.Add(keyIndex);
    }

    /// <summary>Height of the floor that the tile's ground lies on.</summary>
    static float Floor(Tile tile) => tile.IsSecondFloor ? Tile.secondFloorOffset.Z : 0;
}
