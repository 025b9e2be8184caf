namespace Fivelane.Tests.Run;

public class RunTests
{
    [Fact]
    public void The_ball_rolls_at_six_rows_a_second_once_pressed() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        GameManager.Not_Death = true;
        game.Run(1);
        Assert.Equal(new Vector3(2.5f, 2, -0.5f), Ball.Position);
        game.StartRolling();
        game.Run(10 - 1 / 60d);
        Assert.Equal(61.8f, Ball.Position.Y, 0.1f);
        Assert.Equal((61, true), (Ball.RowNum, Ball.IsTrackable));
    });
}
