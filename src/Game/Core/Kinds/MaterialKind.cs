namespace Fivelane.Game;

/// <summary>The materials that everything in a run shares, so that a change of theme repaints the world at once.</summary>
public enum MaterialKind
{
    General, Fragile, FragileActive, Mover, MoverAuto, Enemy, Ball, BallQuad, BallTrail, BallInner, Pickup, Laser, LaserSafe,
    Portal, Particle, Finish, Midground, Background, HudForeground, HudBackground, InGameHud, MenuOverlay, NextWorldReveal,
    Props, DisplayDefaultBall,
}
