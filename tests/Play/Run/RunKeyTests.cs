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

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void Each_key_that_chooses_starts_a_run_and_repeats_it_one_press_for_one_thing(Key key) => Device.Once(key, static (game, key) =>
    {
        game.OpenPath((12, "0,0,0,0,0"));
        game.Tap(key);
        Assert.True(GameManager.GameStarted);
        game.RunUntil(static () => GameManager.GameOver);
        for (int presses = 0; GameManager.GameStarted; presses++)
        {
            Assert.InRange(presses, 0, 4);
            game.Run(1);
            game.Tap(key);
        }
        game.Run(1);
        Assert.False(GameManager.GameStarted);
        game.Tap(key);
        Assert.True(GameManager.GameStarted);
    });

    [Fact]
    public void A_key_that_answers_a_card_over_the_waiting_ball_does_not_start_it_too() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Run(0.5);
        Singleton<ViewManager>.Instance.Open(ViewNames.StartWelfareViewModule);
        game.Run(1);
        game.Tap(Key.Enter);
        game.Run(1);
        Assert.Equal((false, false), (Singleton<ViewManager>.Instance.IsOpen(ViewNames.StartWelfareViewModule), GameManager.GameStarted));
    });
}
