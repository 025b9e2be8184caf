/*
 * Names what the ball is doing, by which UpdateMotion and MoveOnSpecialPath choose how to place
 * it. Waiting comes first, so a new ball's state begins with it.
 */
namespace Fivelane.Game;

public enum BallState
{
    Waiting, Rolling, Jumping, Landing, Stopped, Falling, Flying, Crushed, Sliding, Exploding, Exploded, Ending, EndingJumping, Ended,
    BrideUp, BrideRolling, BrideDown, TeleportingStart, Teleportinging, TeleportingEnd,
    ShangPoLeft, ShangPoLefting, ShangPoLeftEnd, ShangPoRight, ShangPoRighting, ShangPoRightEnd,
    BackJump, ShootBall, ClownShoot, StartFlyBall, FlyBalling, EndFlyBall,
    SecondFloorRolling, SecondFloorJumping, SecondFloorFallDown, SecondFloorWaiting, ChangeXPos, ChangeSecondXPos, SecondJumping,
}
