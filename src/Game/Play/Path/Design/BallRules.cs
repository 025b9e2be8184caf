namespace Fivelane.Game;

/// <summary>
/// How far the ball leaps, flies and is carried, what holds it up, and how near it must come to be hit. The run plays by these numbers and levels
/// are judged by them, so whoever changes one changes both. What differs from theme to theme stands in <see cref="ThemeRules"/>.
/// </summary>
public static class BallRules
{
    /// <summary>Height of a ball that rolls on the path, and on the second floor above it. Up is towards -z.</summary>
    public const float GroundHeight = -0.5f, SecondHeight = -6.5f;

    /// <summary>Gems for each pickup.</summary>
    public const int ValuePerPickup = 1;

    // Rows that the ball leaps, and how high; which tile throws it how stands in Leaps.
    public const int JumpDistance = 4, SmartJumpDistance = 2, SuperJumpDistance = 8, SuperJumperFictitiousDistance = 6, SuperJumper10Tile = 10;
    public const float JumpHeight = 2, SmartJumpHeight = 1.5f, ShootBasketballJumpHeight = 2.5f;

    /// <summary>The leaps of a chain, which throws the ball on from whatever it lands on.</summary>
    public static readonly int[] SuccessiveJumpDistance = [4, 5, 4, 5];

    /// <summary>How far into its last row a leap ends.</summary>
    public const float IdealLandingPosition = 0.25f;

    /// <summary>A rocket carries the ball for so many rows, and then down to the path within some more.</summary>
    public const int FlightRows = 28, FlightEndRows = 6;

    /// <summary>Rows on the way up to the second floor, and how steeply the ball comes down from there.</summary>
    public const int RiseRows = 6, DescentPerRow = 2;

    /// <summary>Rows on which a ball with force breaks what can be broken.</summary>
    public const int ForceRows = 11;

    /// <summary>Rows after its start in which a teleport must have been left.</summary>
    public const int TeleportRows = 5;

    /// <summary>Rows, the tile's own included, in which a button or a pipe finds its counterpart.</summary>
    public const int QueryRows = 10;

    /// <summary>Rows ahead in which a trigger puts out lasers.</summary>
    public const int LaserSearchRows = 4;

    /// <summary>Rows before a laser at which the ball sets it off.</summary>
    public const int LaserReach = 5;

    /// <summary>Rows that the ball rolls until floor that it set in motion is gone.</summary>
    public const float FragileTriggerDistance = 1;

    /// <summary>Rows that the ball rolls from one mover of a chain to the next, in two halves as they were tuned.</summary>
    public const float TileMoverAutoDistance = 0.35f;

    /// <summary>Around the middle of a hole nothing beside it helps.</summary>
    public const float HoleRadius = 0.35f;

    /// <summary>How far off its middle a hoop still catches the ball.</summary>
    public const float HoopReach = 0.4f;

    /// <summary>
    /// How near the middle of a tile, along the path, the ball is hit in the air and by what strikes in a moment; and how near to a wheel, across it.
    /// </summary>
    public const float EnemyHitMarginDepth = 0.2f, DangerWidth = 0.125f, EnemyRollerHitMargin = 0.5f;

    /// <summary>By how much of its swing a sliding thing follows the one in the middle lane.</summary>
    public static float SliderLag(int lane, bool leftward) => (leftward ? 2 - lane : lane - 2) * 0.1f;

    /// <summary>Where a sliding thing is across the lanes, so many rows before the ball comes; one swing over the path takes twenty.</summary>
    /// <param name="swing">How far it is from the middle, -1 to 1.</param>
    public static float SliderPlace(float distance, float lag, bool leftward, float offset, out float swing)
    {
        const float centre = 2.5f, reach = 2, period = 20;
        float turn = distance / period - lag + offset;
        swing = Easing.SineWave(leftward ? 1 - turn : turn);
        return centre - reach * swing;
    }
}
