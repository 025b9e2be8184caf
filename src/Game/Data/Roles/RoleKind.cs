namespace Fivelane.Game;

/// <summary>The balls that can be worn. The numbers are stored; that of a role's item is 99 higher.</summary>
public enum RoleKind
{
    DefaultBall = 1, ShieldBall, Basketball, MummyBall, EyeBall, MechanicsBall, SnowBall, SoundBall, FloatBall, ClownBall, FootBall,
    SorrelBall, NanguaBall,
}

/// <summary>Whether a role may be worn.</summary>
public enum RoleOwnership
{
    OWN = 1,

    /// <summary>Not owned, but some runs may still be played with it.</summary>
    CAN_TEST = 2,
    NOT_TEST = 3,

    /// <summary>Used up, and to be had for fragments.</summary>
    NOT_TEST_MERGE = 4,
}
