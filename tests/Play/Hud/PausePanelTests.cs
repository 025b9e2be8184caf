/*
 * Plays whole runs on a simulated device, halts them in several ways and compares the ball's Y
 * before and after to tell whether it stood or rolled. Each test opens the path, starts rolling,
 * halts the run and lets game time pass through Run and Step. The way back leads through a tap on
 * RunDriver.GoOn, after which the ball still waits for a count-in of more than two seconds.
 */
namespace Fivelane.Tests;

public class PausePanelTests
{
    [Theory]
    [InlineData("by key")]
    [InlineData("by turning away")]
    [InlineData("by a machine that slept")]
    public void A_halted_run_stands_still_and_goes_on_where_it_was(string how) => Device.Once(how, static (game, how) =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Run(1);
        if (how == "by key") game.Tap(Key.Escape);
        else if (how == "by turning away") game.Leave();
        float slept = Ball.Position.Y;
        // A machine that slept shows itself as one step of 3600 seconds, and that step must not
        // move the ball at all; the other cases take a common frame.
        game.Step(how == "by a machine that slept" ? 3600 : 1 / 60d);
        float stopped = Ball.Position.Y;
        Assert.Equal(slept, stopped);
        game.Return();
        game.Run(5);
        Assert.Equal(stopped, Ball.Position.Y);

        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        game.Tap(RunDriver.GoOn);
        // Two seconds after the tap the ball is still being counted in. The next two have to carry
        // it 3 to 12 units, so the count must end within them.
        game.Run(2);
        Assert.Equal(stopped, Ball.Position.Y);
        game.Run(2);
        Assert.InRange(Ball.Position.Y, stopped + 3, stopped + 12);
    });

    [Fact]
    public void Who_turns_away_while_being_counted_in_finds_the_run_halted() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Run(1);
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Tap(Key.Escape);
        float stopped = Ball.Position.Y;
        game.Tap(RunDriver.GoOn);
        // One second is well inside the count-in, so leaving interrupts the count and not a
        // rolling ball. The five seconds after the return would outlast a count that had gone on,
        // so an unmoved ball shows that a second tap is needed.
        game.Run(1);
        game.Leave();
        game.Return();
        game.Run(5);
        Assert.Equal(stopped, Ball.Position.Y);
        game.Tap(RunDriver.GoOn);
        game.Run(4);
        Assert.InRange(Ball.Position.Y, stopped + 3, stopped + 12);
    });

    [Fact]
    public void A_run_that_was_left_while_halted_takes_the_panel_with_it() => Device.Once(static game =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Tap(Key.Escape);
        Assert.True(RunDriver.GoOn.Active);
        game.Run(0.5);
        game.Tap(Key.Backspace);
        Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.MainViewModule));
        game.Run(0.5);
        game.WaitForStart();
        game.StartRolling();
        game.Run(1);
        // A second of rolling brings the ball to about 8, which it could not reach if the halt of
        // the abandoned run still held the new one.
        Assert.InRange(Ball.Position.Y, 7, 9);
    });
}
