namespace Fivelane.Tests;

public class TutorialTests
{
    [Fact]
    public void The_game_explains_itself_once_before_the_fourth_run()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            for (int i = 0; i < 3; i++) PlayerProfiler.OnGameplayStart();
            game.Open(new GameOptions { World = 1 });
            var views = Singleton<ViewManager>.Instance;
            game.RunUntil(() => views.IsOpen(ViewNames.TutorialViewModule));
            game.Run(0.5);
            game.Tap(270, 100);
            Assert.Equal((false, false), (GameManager.GameStarted, views.IsOpen(ViewNames.MainViewModule)));
            game.Tap(Key.Enter);
            Assert.True(views.IsOpen(ViewNames.TutorialViewModule)); // nobody has read it yet
            game.Run(1);
            game.Tap(RunDriver.Part(ViewNames.TutorialViewModule, "btn_yes"));
            game.WaitForStart();
            game.StartRolling();
            Assert.True(GameManager.GameStarted);
        });
        device.Start(static game =>
        {
            game.Open(new GameOptions { World = 1 });
            game.Run(3);
            Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.TutorialViewModule));
        });
    }
}
