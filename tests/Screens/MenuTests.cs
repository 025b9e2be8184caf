using Fivelane.Tests.Run;

namespace Fivelane.Tests.Ui;

public class MenuTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    [Fact]
    public void Two_clicks_lead_from_the_home_page_into_the_first_world_and_the_back_key_to_its_page() => Device.Once(static game =>
    {
        OpenHome(game);
        game.Tap(Part("LogeSprite"));
        game.Run(0.6);
        Assert.Equal((1, 1), (Pages.SelectedKey, Pages.SelectedLevel));
        game.Tap(Part("LevelButton"));
        Assert.True(Views.IsOpen(ViewNames.TopViewModule));
        game.WaitForStart();
        Assert.False(Views.IsOpen(ViewNames.TopViewModule) || Views.IsOpen(ViewNames.LoginViewModule));

        game.StartRolling();
        game.Release(0, 0);
        game.Run(0.5);
        game.Tap(Key.Escape);
        game.Tap(Key.Escape);
        game.RunUntil(() => Views.IsOpen(ViewNames.LoginViewModule), 3);
        game.Run(1);
        Assert.Equal((1, 1, -1), (Pages.SelectedLevel, Prefs.GetInt("Last_Come_In_Level"), Prefs.GetInt("Last_Last_Come_In_Level")));
    });

    static void OpenHome(TestGame game)
    {
        game.Open();
        game.RunUntil(() => Views.IsOpen(ViewNames.LoginViewModule), 8);
        game.Run(0.7);
    }

    static SceneObject Part(string name) => UITools.BuildChildMap(Views.GetViewRoot(ViewNames.LoginViewModule)!)[name];
}
