namespace Fivelane.Game;

// Ground that the ball set in motion. It is timed by the ball's way since then, which the key carries as its value.
public static partial class TileAnimator
{
    /// <summary>Slides by one cell over a row of ball travel, a little too far at first.</summary>
    static void AnimateMover(AnimatedTile it)
    {
        var tile = it.Tile;
        var key = it.Key;
        float moved = Easing.RiseWobble(Progress(BallPos.Y - key.value!.Value, 0, 1, out bool before, out bool over), 0.25f, 0.5f);
        if (before) return;
        if (it.TryTrigger()) tile.PlaySound();
        var step = Directions.IsCorner(key.direction) || key.direction == Direction.Null ? default : Directions.ToOffset(key.direction);
        var at = tile.RootTransform!.Position;
        TransformUtils.Set(tile.GeoTransform, at.X + moved * step.X, at.Y + moved * step.Y, tile.IsSecondFloor ? Floor(tile) : at.Z);
        if (!over) return;
        tile.FinishMove();
        it.Finish();
    }

    /// <summary>Trembles for half a row of ball travel, then tips over and drops; from a row on it carries nobody.</summary>
    static void AnimateFaller(AnimatedTile it)
    {
        const float tremble = 0.5f, fall = 4, depth = 10, angleAtEnd = 90, shakes = 2, shakeAngle = 0.5f, shakeDepth = 0.05f;
        var tile = it.Tile;
        float way = BallPos.Y - it.Key.value!.Value;
        if (way >= BallRules.FragileTriggerDistance && !tile.IsFallen) tile.FallSection();
        float shaken = Progress(way, 0, tremble, out bool before, out bool falls);
        if (before) return;

        float angle, drop;
        if (falls)
        {
            float fallen = Easing.Sine(Progress(way, tremble, tremble + fall, out _, out bool gone), true, false);
            drop = depth * fallen;
            angle = gone ? angleAtEnd : angleAtEnd * fallen + shakeAngle;
            if (gone) it.Finish();
        }
        else
        {
            float swing = shaken * Easing.SineWave(shakes * shaken);
            drop = -shakeDepth * swing;
            angle = -shakeAngle * swing;
        }
        tile.RootTransform!.LocalAngles = new Vector3(angle, 0, 0);
        TransformUtils.SetZ(tile.GeoTransform, Floor(tile) + drop, local: true);
    }
}
