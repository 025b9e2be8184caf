namespace Fivelane.Tests;

/// <summary>The menu without a mouse.</summary>
public class MenuKeyTests
{
    static LoginViewModule Pages => Singleton<ViewManager>.Instance.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;
    static string? Focused => Scene.Find("focus")?.Transform.Parent?.Object.Name;

    static void Press(TestGame game, Key key)
    {
        game.Tap(key);
        game.Run(0.8);
    }

    /// <summary>The card in the middle, or the night that can be played, also after a look at its page.</summary>
    [Theory]
    [InlineData(HomeTab.LevelList, 25)]
    [InlineData(HomeTab.LevelSet, LevelSetDataModule.FirstNight)]
    public void Enter_opens_the_card_that_a_list_stands_at_and_finds_it_again(HomeTab tab, int world) => Device.Once(((int)tab, world), static (game, to) =>
    {
        game.OpenReadyMenu();
        EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, to.world);
        Pages.ShowTab((HomeTab)to.Item1);
        game.Run(0.8);
        foreach (int _ in (int[])[1, 2])
        {
            Press(game, Key.Enter);
            Assert.Equal(to.world, Pages.SelectedLevel);
            Press(game, Key.Escape);
            Assert.Equal(0, Pages.SelectedLevel);
        }
    });

    /// <summary>By then its rows lie in another order than when it opened.</summary>
    [Fact]
    public void Enter_finds_the_world_again_that_arrows_have_led_to() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        Pages.ShowTab(HomeTab.LevelList);
        game.Run(0.8);
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Down, Key.Enter]) Press(game, key);
        int world = Pages.SelectedLevel;
        Press(game, Key.Escape);
        Press(game, Key.Enter);
        Assert.NotEqual(0, world);
        Assert.Equal(world, Pages.SelectedLevel);
    });

    [Fact]
    public void A_page_of_the_bar_has_the_keys_once_it_is_open() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        for (int i = 0; i < 30 && Focused != "SettingButton"; i++) game.Tap(Key.Tab);
        Press(game, Key.Enter);
        Assert.Null(Focused);
        Press(game, Key.Down);
        Assert.Equal("MusicBgSprite", Focused);
    });
}
