namespace Fivelane.Tests;

public class PromptTests
{
    static string TextOf(string part) => RunDriver.Part(ViewNames.PromptViewModule, part).GetComponent<Label>()!.Text;

    [Fact]
    public void Each_world_says_how_to_begin_until_the_player_has_done_it_a_few_times() => Device.Once(static game =>
    {
        game.OpenWorld(2);
        WorldProgressStore.SaveProgress(0, 100, true); // nobody has to explain the steering to him
        var views = Singleton<ViewManager>.Instance;
        for (int run = 1; run <= 4; run++)
        {
            Assert.True(RunDriver.Part(ViewNames.PromptViewModule, "words").Active);
            game.StartRolling();
            Assert.False(views.IsOpen(ViewNames.PromptViewModule));
            game.Release(270, 320);
            GameManager.EndGame(false);
            game.Run(0.5);
        }
        Assert.False(views.IsOpen(ViewNames.PromptViewModule));
    });

    [Fact]
    public void It_names_what_the_player_has_in_his_hand() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        Assert.Equal(LanguageManager.GetText(Texts.TipKeys), TextOf("label_how"));
        Input.PressPointer(new Vector2(270, 320), byFinger: true);
        game.Step();
        game.Release(270, 320);
        GameManager.EndGame(false);
        game.Run(0.5);
        Assert.Equal(LanguageManager.GetText(Texts.SlideToSteer), TextOf("label_how"));
        Assert.False(RunDriver.Part(ViewNames.PromptViewModule, "mouse").Active);
    });

    /// <summary>What killed a ball waits before it when it comes back.</summary>
    [Fact]
    public void On_the_way_it_leaves_the_path_ahead_free() => Device.Once(static game =>
    {
        game.OpenPath();
        Assert.True(IsAboveBall());
        game.StartRolling();
        game.RunUntil(() => FinishManager.ProgressPercentage > 10, 120);
        GameManager.KillBall(TileAdditionType.Riser, false);
        game.Revive(EArchivingType.InSitu);
        Assert.False(IsAboveBall());

        static bool IsAboveBall() =>
            UiRoot.ToCanvas(RunDriver.Part(ViewNames.PromptViewModule, "words").Transform.Position).Y
                > (Camera.Main!.WorldToScreen(Ball.Position).Y / Screen.Height - 0.5f) * UiRoot.ActiveHeight;
    });
}
