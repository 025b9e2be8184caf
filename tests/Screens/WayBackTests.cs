namespace Fivelane.Tests;

/// <summary>Where a player finds himself after a run, and behind a world's page.</summary>
public class WayBackTests
{
    const int Night = 31;

    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    [Theory]
    [InlineData("the same", 0)]
    [InlineData("an unfinished world", 2)]
    [InlineData("the world of the day", 9)]
    [InlineData("the worlds on sale", 48)]
    public void Only_a_night_leads_back_to_the_nights_that_it_was_played_from(string way, int page) => Device.Once((way, page), static (game, to) =>
    {
        game.OpenPathIn(Night);
        LevelSetDataModule.EnteredFromLevelSet = true;
        Views.Open(ViewNames.ResultNormalViewModule);
        if (to.way == "an unfinished world")
        {
            GameTools.EnterNow(to.page);
            game.RunUntil(() => GameManager.WorldNum == to.page);
            game.WaitForStart();
            game.Run(0.6);
        }
        if (to.page < 3) EventCenter.Send(LocalMessageType.CC_GAME_ESC);
        else GameTools.GoToPage(to.page);
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready });
        Assert.Equal((to.page == 0, to.page), (Views.IsOpen(ViewNames.LevelSetViewModule), Pages.SelectedLevel));
    });

    [Theory]
    [InlineData("home", 25)]
    [InlineData("home", 49)]
    [InlineData("list", 25)]
    [InlineData("outside", 25)]
    public void A_page_lies_among_the_others_unless_the_list_has_opened_it(string from, int world) => Device.Once((from, world), static (game, to) =>
    {
        game.OpenReadyMenu();
        bool isAlone = to.from != "home" || to.world == 49; // that one is only in the list
        if (to.from == "outside") NativeUtils.Instance.jumpToLevel(to.world.ToString());
        else if (to.from == "home") GameTools.FocusWorldMapOnLevel(to.world);
        else
        {
            EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, to.world);
            Pages.ShowTab(HomeTab.LevelList);
            game.Run(0.7);
            game.Tap(270, 520);
        }
        game.Run(0.7);
        Assert.Equal((to.world, !isAlone), (Pages.SelectedLevel, RunDriver.Part(ViewNames.LoginViewModule, "RightButton").Active));
        game.Tap(Key.Escape);
        game.Run(0.7);
        Assert.Equal((0, isAlone), (Pages.SelectedKey, Views.IsOpen(ViewNames.LevelListViewModule)));
    });

    [Theory]
    [InlineData(10, ViewNames.DialogViewModule, "yesButton")]
    [InlineData(46, ViewNames.LevelInformationFlowViewModule, "btn_go")]
    public void Keys_turn_the_pages_that_a_closed_world_of_the_list_has_led_to(int closed, string question, string yes) =>
        Device.Once((closed, question, yes), static (game, to) =>
    {
        OpenFromList(game, to.closed);
        game.Tap(Key.Enter);
        game.Press(to.question, to.yes);
        game.Run(0.7);
        int page = Pages.SelectedKey;
        game.Tap(Key.Right);
        game.Run(0.7);
        Assert.Equal((true, page + 1), (page > 0, Pages.SelectedKey));
    });

    /// <summary>Whoever leaves the thanks by the back key stays on the page.</summary>
    [Fact]
    public void A_world_that_was_paid_for_on_its_page_is_open_there_and_in_the_list_behind_it() => Device.Once(static game =>
    {
        const string Thanks = ViewNames.BuyDiamondSuccessViewModule;
        OpenFromList(game, Night);
        PropUtil.addProp(PropUtil.ID_DIAMOND, 5000);
        game.Tap(Key.Enter);
        game.Press(ViewNames.UnlockViewModule, "btn_buy");
        game.Run(0.7);
        Assert.True(Views.IsOpen(Thanks));
        game.Tap(Key.Escape);
        Assert.Equal((Night, false), (Pages.SelectedLevel, IsLocked(Scene.Find("worldNode" + Night)!, "m_lock")));
        game.Tap(Key.Escape);
        game.Run(0.7);
        var card = Views.GetViewRoot(ViewNames.LevelListViewModule)!.GetComponentsBelow<WorldCard>(includeInactive: false)
            .MinBy(static c => MathF.Abs(c.Transform.Position.Y))!;
        Assert.False(IsLocked(card.Object, "lock"));

        static bool IsLocked(SceneObject world, string sign) => UITools.BuildChildMap(world)[sign].Active;
    });

    static void OpenFromList(TestGame game, int world)
    {
        game.OpenReadyMenu();
        EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, world);
        Pages.ShowTab(HomeTab.LevelList);
        game.Run(0.7);
        game.Tap(Key.Enter);
        game.Run(0.7);
        Assert.Equal(world, Pages.SelectedLevel);
    }
}
