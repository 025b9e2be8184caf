namespace Fivelane.Game;

/// <summary>What a tile is besides plain ground, and what stands on it. Every enemy tile is either silent or has a sound.</summary>
[Flags]
public enum TileTraits
{
    None = 0,
    Silent = 1 << 0,
    Sound = 1 << 1,
    AltSound = 1 << 2 | Sound,
    /// <summary>Many of a kind sound together; only a few are let through.</summary>
    LimitedSound = 1 << 3 | Sound,
    /// <summary>Its parts named "shadow" take the colour of the ground, those named "base" too.</summary>
    Shadow = 1 << 4,
    Base = 1 << 5,
    /// <summary>Has no frames to switch between.</summary>
    Fixed = 1 << 6,
    /// <summary>Brings its own floor or has none.</summary>
    NoGround = 1 << 7,
    Airborne = 1 << 8,
    Slider = 1 << 9,
    Rolls = 1 << 10,
    Turret = 1 << 11,
    /// <summary>Leaves heat instead of plain danger around it.</summary>
    Heat = 1 << 12,
    /// <summary>Faces left or right and works in mirror image there.</summary>
    Sided = 1 << 13,
    /// <summary>Launches the ball instead of killing it.</summary>
    Launch = 1 << 14,
    SuperJump = 1 << 15 | Launch,
    SuccessiveJump = 1 << 16 | Launch,
    SimulationJump = 1 << 17 | Launch,
    /// <summary>Nothing stands on the tile.</summary>
    Bare = 1 << 18,
}
