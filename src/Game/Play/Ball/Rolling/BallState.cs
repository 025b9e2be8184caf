namespace Fivelane.Game;

public enum BallState
{
    Waiting, Rolling, Jumping, Landing, Stopped, Falling, Flying, Crushed, Sliding, Exploding, Exploded, Ending, EndingJumping, Ended,
    BrideUp, BrideRolling, BrideDown, TeleportingStart, Teleportinging, TeleportingEnd,
    ShangPoLeft, ShangPoLefting, ShangPoLeftEnd, ShangPoRight, ShangPoRighting, ShangPoRightEnd,
    BackJump, ShootBall, ClownShoot, StartFlyBall, FlyBalling, EndFlyBall,
    SecondFloorRolling, SecondFloorJumping, SecondFloorFallDown, SecondFloorWaiting, ChangeXPos, ChangeSecondXPos, SecondJumping,
}

/// <summary>Kind of the present or last jump.</summary>
public enum JumpState
{
    Normal, SmartJump, TripleJump, SuperJump, SuperJumperFictitious, ShootBasketball, BackJump, Jump10Tile, Clown6Tile, FLY,
}
