namespace Fivelane.Game;

/// <summary>When a danger kills the ball on its tile. The models look like what stands here, not the other way round.</summary>
public enum KillRule
{
    /// <summary>Not a danger at all; being asked about it is a mistake.</summary>
    NoDanger,
    Never,
    Always,
    Rolling,
    InAir,

    /// <summary>Rolling, within the reach that the hazard gave the tile.</summary>
    Reach,

    /// <summary>In the air, at the middle of the tile.</summary>
    AirAtCentre,

    /// <summary>Rolling, and in the air at the middle of the tile.</summary>
    Tall,

    /// <summary>Rolling into the moving part.</summary>
    RollingIntoPart,

    /// <summary>Rolling, unless it is the crusher that stays up.</summary>
    Crusher,

    /// <summary>The height of the stack decides: low ones are jumped, gaps rolled through.</summary>
    Pillar,

    /// <summary>Rolling, unless the ball has the force to break it.</summary>
    Breakable,

    /// <summary>Everywhere but on the middle of the bridge.</summary>
    OffCentre,

    /// <summary>Until the button ahead of it was hit.</summary>
    Closed,
    RollingWhileClosed,

    /// <summary>Kills nobody, but the ground is gone once the ball was there.</summary>
    GivesWay,

    /// <summary>Ground that comes down to the path, or leaves it.</summary>
    DroppingGround,
}
