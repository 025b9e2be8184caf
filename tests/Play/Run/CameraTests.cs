/*
 * Checks where the camera stands, how it follows the ball and how it shakes, in runs stepped on a
 * simulated device. Viewport values go from 0 to 1 over the screen, so a Y of 1 is its upper edge.
 */
namespace Fivelane.Tests;

public class CameraTests
{
    [Fact]
    public void The_view_holds_the_ball_below_its_middle_and_nineteen_rows_ahead() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Run(2);
        var camera = Camera.Main!;
        var ball = Ball.Position;
        Assert.Equal(new Vector3(2.5f, ball.Y - 3.5f, -4), camera.Transform.Position, Close);
        Assert.Equal(0.42f, camera.WorldToViewport(ball).Y, 0.01f);
        Assert.Equal(0.5f, camera.WorldToViewport(ball).X, 0.001f);
        Assert.Equal(1, camera.WorldToViewport(new Vector3(2.5f, ball.Y + 19, 0)).Y, 0.02f);
        Assert.True(camera.WorldToViewport(ball with { X = 4.5f }).X > 0.5f);
    });

    [Fact]
    public void It_follows_three_quarters_of_the_way_to_the_side_and_halts_when_the_ball_is_lost() => Device.Once(static game =>
    {
        game.OpenPath((40, "0,0,0,0,0"));
        game.StartRolling();
        game.Release(270, 320);
        game.Step();
        Ball.Position = Ball.Position with { X = 4.5f };
        game.Run(3);
        // The ball is 2 off the middle, so the camera group settles at 2.5 + 1.5 = 4; three
        // seconds give it time to get there.
        Assert.Equal(2.5f + 0.75f * 2, CameraControl.GroupPosition.X, 0.01f);
        game.RunUntil(() => GameManager.GameOver);
        game.Run(1.4);
        float at = CameraControl.GroupPosition.Y;
        game.Step();
        // The lower bound of 0 also rules out a camera that runs backwards.
        Assert.InRange(CameraControl.GroupPosition.Y - at, 0, 0.04f); // a third of the pace
    });

    [Fact]
    public void A_weaker_shake_waits_until_the_stronger_one_has_faded() => Device.Once(static game =>
    {
        game.OpenPath();
        var shaken = Camera.Main!.Transform.Parent!;
        CameraControl.ShakeCamera(false, 0.5f);
        game.Run(0.1);
        Assert.NotEqual(0, shaken.LocalPosition.Z);
        CameraControl.ShakeCamera(false, 0.3f);
        game.Run(0.45);
        // This is 0.55 seconds after the first call and 0.45 after the second, and the offset must
        // be exactly gone.
        Assert.Equal(0, shaken.LocalPosition.Z);
    });

    static bool Close(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.02f;
}
