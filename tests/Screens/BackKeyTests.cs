namespace Fivelane.Tests;

public class BackKeyTests
{
    /// <summary>What others lie over. The key leads on from there.</summary>
    static readonly string[] grounds =
    [
        ViewNames.LoadingViewModule, ViewNames.LoginViewModule, ViewNames.LevelListViewModule, ViewNames.LevelSetViewModule,
        ViewNames.SettingsViewModule, ViewNames.MainViewModule, ViewNames.ResultNormalViewModule, ViewNames.ResultDoubleRewardViewModule,
        ViewNames.ResultCountDownViewModule,
    ];

    /// <summary>What only shows something: the key goes past it.</summary>
    static readonly string[] signs = [ViewNames.ToastViewModule, ViewNames.PromptViewModule];

    static ViewManager Views => Singleton<ViewManager>.Instance;
    static LoginViewModule Pages => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;

    [Theory]
    [InlineData(ViewNames.LoginViewModule)]
    [InlineData(ViewNames.MainViewModule)]
    [InlineData(ViewNames.ResultNormalViewModule)]
    public void The_back_key_is_for_the_screen_in_front_and_what_lies_below_stays(string ground) => Device.Once(ground, static (game, ground) =>
    {
        const int World = 3;
        bool inMenu = ground == ViewNames.LoginViewModule;
        if (inMenu) game.OpenReadyMenu();
        else game.OpenPath();
        using var left = new EventNotes(LocalMessageType.CC_GAME_ESC);
        StarcallerSaleDataModule.Sale.Begin();
        PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL, 12); // these three have to know a world
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46);
        EventCenter.Send(LocalMessageType.CC_OPEN_UNLOCK_VIEW, 30);
        foreach (string screen in Views.Keys.Except([.. grounds, .. signs]).ToArray())
        {
            while (Views.Keys.FirstOrDefault(s => s != ground && Views.IsOpen(s)) is { } other) Views.Close(other);
            if (!Views.IsOpen(ground)) Views.Open(ground);
            if (inMenu) Pages.Focus(World, false, 0);
            Views.Open(screen);
            game.Run(0.4);
            bool stood = Views.IsOpen(ground);
            game.Tap(Key.Escape);
            game.Run(0.1);
            bool stays = Views.IsOpen(ground) == stood && left.ToString() == "" && (!inMenu || Pages.SelectedKey == World);
            Assert.True(stays, $"{screen} over {ground}");
        }
    });

    [Fact]
    public void It_goes_past_a_toast_and_to_an_offer_before_the_page_that_was_opened_below_it() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        Views.Open(ViewNames.PrivacyPopUp);
        Pages.ShowTab(HomeTab.LevelSet);
        UITools.ShowToast("in passing", 30);
        foreach (string expected in (string[])["LevelSetViewModule", ""])
        {
            game.Tap(Key.Escape);
            Assert.Equal(expected, string.Join(' ', Views.Keys.Except([.. signs, ViewNames.LoginViewModule]).Where(Views.IsOpen)));
        }
    });
}
