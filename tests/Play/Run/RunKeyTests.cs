namespace Fivelane.Tests;

public class RunKeyTests
{
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Backspace)]
    [InlineData(Key.Back)]
    public void Escape_goes_on_with_the_run_that_it_halted_and_the_other_ways_back_leave_it(Key key) => Device.Once(key, static (game, key) =>
    {
        game.OpenPath();
        game.StartRolling();
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Run(1);
        game.Tap(key);
        game.Tap(key); // in haste: a run can't be taken up again
        float halted = Ball.Position.Y;
        game.Run(1);
        Assert.Equal((true, halted), (GameManager.GamePaused, Ball.Position.Y));

        game.Tap(key);
        if (key == Key.Escape) game.RunUntil(() => Ball.Position.Y > halted, 4);
        else game.RunUntil(static () => Scene.Find(StartScenes.MenuRoot) != null, 4);
    });

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Backspace)]
    [InlineData(Key.Back)]
    public void Each_way_back_leaves_a_run_that_has_not_begun(Key key) => Device.Once(key, static (game, key) =>
    {
        game.OpenPath();
        game.Tap(key);
        game.RunUntil(static () => Scene.Find(StartScenes.MenuRoot) != null, 4);
    });
}
