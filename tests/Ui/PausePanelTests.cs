/*
 * Halts a rolling run by Escape or by leaving the game, and checks by the ball's position that it
 * moves only after the player continues.
 */
using Fivelane.Tests.Run;

namespace Fivelane.Tests.Ui;

public class PausePanelTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_halted_run_stands_still_and_goes_on_where_it_was(bool byKey) => Device.Once(byKey, static (game, byKey) =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Run(1);
        if (byKey) game.Tap(Key.Escape);
        else game.Leave();
        game.Step();
        float stopped = Ball.Position.Y;
        game.Return();
        // Coming back is not enough: the ball must wait for the button.
        game.Run(5);
        Assert.Equal(stopped, Ball.Position.Y);

        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        game.Tap(UiRoot.Instance!.Object.Child("PauseUI(Clone)/ContinueButton")!);
        game.Run(2);
        // Even after the button the ball still rests for a while, and only the next stretch moves
        // it on from the same spot.
        Assert.Equal(stopped, Ball.Position.Y);
        game.Run(2);
        Assert.InRange(Ball.Position.Y, stopped + 3, stopped + 12);
    });
}
