namespace Fivelane.Tests.Run;

public class SteeringTests
{
    [Fact]
    public void The_ball_eases_to_its_target_without_passing_it() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Release(270, 320);
        game.Run(1);
        Ball.Position = Ball.Position with { X = 0.5f };
        GameManager.theBall!.SetTargetHorizontalWorldXPos(4.5f);
        Assert.Equal(16, Ball.MoveVector.X);
        game.Run(2);
        Assert.InRange(Ball.Position.X, 4.3f, 4.5f);
        Assert.Equal(0, Ball.MoveVector.X);
    });

    [Fact]
    public void A_finger_steers_by_its_way_wherever_it_comes_down() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Press(60, 200);
        game.Run(1);
        Assert.Equal(2.5f, Ball.Position.X);

        // A fifth of the width is a fifth of six and a half lanes.
        game.MoveTo(60 + 540 / 5f, 200);
        game.Run(2);
        Assert.InRange(Ball.Position.X, 3.5f, 3.8f);

        float x = Ball.Position.X;
        game.Release(168, 200);
        game.Run(0.1);
        game.Press(500, 700);
        game.Run(1);
        Assert.Equal(x, Ball.Position.X, 0.01f);
        game.MoveTo(500 - 540 / 5f, 700);
        game.Run(2);
        Assert.InRange(Ball.Position.X, 2.3f, 2.75f);
    });

    [Fact]
    public void Reversed_steering_goes_the_other_way() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        GameInput.m_IsReverse = true;
        game.Step();
        game.MoveTo(270 + 108, 320);
        game.Run(1);
        Assert.InRange(Ball.Position.X, 1, 1.6f);
    });

    [Fact]
    public void A_press_while_paused_goes_on_without_a_leap_to_the_side() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.MoveTo(400, 320);
        game.Run(1);
        float y = Ball.Position.Y;
        GameManager.PauseGame();
        game.Run(1);
        Assert.Equal(y, Ball.Position.Y);
        GameManager.UnpauseGame();
        game.Run(0.5);
        Assert.InRange(Ball.Position.Y, y + 2.8f, y + 3.2f);
    });
}
