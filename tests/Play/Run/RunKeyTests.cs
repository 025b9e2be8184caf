namespace Fivelane.Tests;

public class RunKeyTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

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
        Views.Open(ViewNames.StartWelfareViewModule);
        game.Run(1);
        game.Tap(Key.Enter);
        game.Run(1);
        Assert.Equal((false, false), (Views.IsOpen(ViewNames.StartWelfareViewModule), GameManager.GameStarted));
    });

    /// <summary>A press lasts some frames, and the card is gone before the key is up.</summary>
    [Fact]
    public void A_key_that_closes_a_card_by_a_chosen_button_does_not_start_the_ball_below() => Device.Once(static game =>
    {
        game.OpenPath();
        game.Run(0.5);
        Views.Open(ViewNames.StartWelfareViewModule);
        game.Run(1);
        game.Tap(Key.Down);
        Input.PressKey(Key.Enter);
        game.Run(0.15);
        Input.ReleaseKey(Key.Enter);
        game.Run(0.5);
        Assert.Equal((false, false), (Views.IsOpen(ViewNames.StartWelfareViewModule), GameManager.GameStarted));
    });

    /// <summary>They come beside a result, too, where arrows begin at no other than the main button.</summary>
    [Theory]
    [InlineData(ViewNames.ReminderViewModule)]
    [InlineData(ViewNames.GDPRPopUp)]
    public void Arrows_find_the_answers_to_a_question_behind_a_run(string question) => Device.Once(question, static (game, question) =>
    {
        game.OpenPath();
        Views.Open(question);
        game.Run(1);
        foreach (var key in (Key[])[Key.Down, Key.Up, Key.Enter]) game.Tap(key);
        game.Run(1);
        Assert.False(Views.IsOpen(question));
    });

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Left)]
    public void No_key_starts_a_ball_below_a_video(Key key) => Device.Once(key, static (game, key) =>
    {
        game.OpenPath();
        game.Run(0.5);
        ADUtils.showAd(AD_SENCE.SENCE_GAME, AD_TYPE.TYPE_AD_VIDEO);
        game.Run(1);
        Assert.True(Views.IsInFront(ViewNames.VideoViewModule));
        game.Tap(key);
        game.Run(0.5);
        Assert.False(GameManager.GameStarted);
    });

    /// <summary>Held since before the run was there, or tapped faster than the keys let go.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_arrow_steers_a_ball_that_rolls_by_itself_at_once(bool taps) => Device.Once(taps, static (game, taps) =>
    {
        for (int run = 0; run < 4; run++) PlayerProfiler.OnGameplayStart(); // he knows how to start
        game.OpenReadyMenu();
        game.Tap(Key.Enter);
        Input.PressKey(Key.Right);
        game.WaitForStart();
        Assert.False(GameManager.GameStarted);
        GameManager.StartNextByItself();
        GameManager.StartNextByItself(); // the first time the ball waits
        game.RunUntil(static () => GameManager.GameStarted, 2);
        float before = Ball.Position.X;
        if (taps)
        {
            Input.ReleaseKey(Key.Right);
            game.Run(0.1);
            Input.PressKey(Key.Right);
        }
        game.Run(0.2);
        Assert.True(Ball.Position.X > before + 0.3f);
    });

    [Fact]
    public void A_ball_that_would_roll_by_itself_waits_for_whoever_looks_at_the_heroes() => Device.Once(static game =>
    {
        for (int run = 0; run < 4; run++) PlayerProfiler.OnGameplayStart(); // he knows how to start
        game.OpenPath();
        GameManager.StartNextByItself();
        GameManager.StartNextByItself(); // the first time the ball waits
        game.Run(0.5);
        game.TapAtOnce(RunDriver.Part(ViewNames.MainViewModule, "SwitchBall"));
        game.Run(2);
        Assert.Equal((false, true), (GameManager.GameStarted, RunDriver.Part(ViewNames.MainViewModule, "SwitchBall_bg").Active));
    });

    [Fact]
    public void A_ball_that_would_roll_by_itself_begins_no_run_for_whoever_is_leaving() => Device.Once(static game =>
    {
        for (int run = 0; run < 4; run++) PlayerProfiler.OnGameplayStart(); // he knows how to start
        game.OpenPath();
        int runs = PlayerProfiler.GetGameNumber();
        GameManager.StartNextByItself();
        GameManager.StartNextByItself(); // the first time the ball waits
        game.Run(0.7);
        game.Tap(Key.Backspace);
        game.RunUntil(static () => GameTools.IsInMenu, 2);
        Assert.Equal((false, runs), (GameManager.GameStarted, PlayerProfiler.GetGameNumber()));
    });

    /// <summary>The only button there would end the run.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Arrows_find_no_way_out_of_a_run_that_is_about_to_roll(bool wasHalted) => Device.Once(wasHalted, static (game, wasHalted) =>
    {
        game.OpenPath();
        game.Run(1);
        if (wasHalted)
            foreach (var key in (Key[])[Key.Enter, Key.Escape, Key.Enter])
            {
                game.Tap(key);
                game.Run(0.5);
            }
        game.Tap(wasHalted ? Key.Left : Key.Up);
        game.Run(0.5);
        game.Tap(Key.Enter);
        game.RunUntil(static () => GameManager.GameStarted && !GameManager.GamePaused, 4);
    });
}
