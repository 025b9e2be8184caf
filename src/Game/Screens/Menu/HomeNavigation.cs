namespace Fivelane.Game;

/// <summary>The home page: the logo and the world to go on with, three more worlds, an offer, and the bar that leads to the other pages.</summary>
public sealed partial class HomeNavigation
{
    const int AllWorlds = 48, FirstOfferedWorld = 4, WorldForNewcomer = 36;

    static readonly Color openSign = Color.White, otherSign = Color.Bytes(141, 175, 219);

    /// <summary>A button of the bar, and the screen that it opens; the home page is always there.</summary>
    readonly record struct HomeTabButton(HomeTab tab, Button background, Sprite icon, Label label, string Screen = "", Action? Visited = null);

    readonly LoginUI ui;
    readonly LoginViewModule pages;
    readonly HomeTabButton[] tabButtons;

    public HomeTab currentTab { get; private set; }

    /// <summary>From which side the open page came: -1 left, 1 right.</summary>
    public int Side { get; private set; }

    public HomeNavigation(LoginUI ui, LoginViewModule pages)
    {
        (this.ui, this.pages) = (ui, pages);
        HideOldTowerPoint();
        tabButtons =
        [
            new(HomeTab.Home, ui.HomeButton, ui.HomeButtonIcon, ui.Label_Home),
            new(HomeTab.LevelList, ui.LevelListButton, ui.LevelListButtonIcon, ui.Label_LevelList,
                ViewNames.LevelListViewModule, ForgetLevelListPoint),
            new(HomeTab.LevelSet, ui.LevelSetButton, ui.LevelSetButtonIcon, ui.Label_LevelSet, ViewNames.LevelSetViewModule),
            new(HomeTab.Shopping, ui.ShoppingButton, ui.ShoppingButtonIcon, ui.Label_shopping, ViewNames.ShoppingViewModule, CountShopVisit),
            new(HomeTab.Setting, ui.SettingButton, ui.SettingButtonIcon, ui.Label_Setting, ViewNames.SettingsViewModule, ForgetQualityPoint),
        ];
        foreach (var button in tabButtons) button.background.SetClick(() => pages.ShowTab(button.tab));
        ui.LogeSprite.SetClick(OnClickLogo);
        ui.btn_play.SetClick(OnClickPlay);
        ui.btn_try.SetClick(OnClickTry);
        ui.btn_unlock.SetClick(OnClickUnlock);
        ui.activitybutton.SetClick(OnClickActivity);
        ui.HomePicture.SetClick(OnClickHomePicture);
        ui.DebugButton.SetClick(OnClickDebug);
        ui.DebugButton.Object.SetActive(!DebugSettings.ReleaseMode);
        SetLevelListRedDot(IsLevelListPointed);
    }

    /// <summary>
    /// The one played last, or else the next on the road that is open and waits for its finish. Once all are finished it stays with the last one.
    /// </summary>
    static int WorldToGoOn
    {
        get
        {
            int last = Math.Max(1, WorldMap.GetLastEnteredWorld());
            int[] road = [last, .. CurrentWorld.After(last)];
            return road.Where(static w => !WorldProgressStore.IsCompleted(w - 1)).Concat(road).FirstOrDefault(UnfinishedWorlds.CanGoOnTo, 1);
        }
    }

    /// <summary>The golden button leads into the world that it names, whichever has opened or closed since.</summary>
    int OfferToGoOn()
    {
        int world = WorldToGoOn;
        ui.label_world.Say(LoginDataModule.NameOf(world));
        ui.btn_world.SetClick(() => GameTools.EnterGame(world));
        return world;
    }

    public void OnShow()
    {
        ui.point_activity.SetActive(!ClimbingTowerDataModule.IsTowerComplete && !PrefsStore.GetFlag(PrefsKey.KEY_HIDE_CLIMB_TOWER_RED_POINT));
        if (!ClimbingTowerDataModule.IsTowerComplete)
            foreach (var tween in ui.activitybutton.Object.GetComponentsBelow<Tween>())
            {
                tween.ResetToStart();
                tween.PlayForward();
            }
        RefreshShopRedDot();
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_AD_IN_LOGIN_UI);
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_AD_IN_LOGIN_UI, RefreshTryButtonTask());
        ShowWinter(Winter.IsHere);
        RefreshLogos();
        pages.ShowTab(HomeTab.Home);
    }

    public void OnClose() => CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_AD_IN_LOGIN_UI);

    /// <summary>Snow falls, and lies on what is raised. It is not the time for other games.</summary>
    public void ShowWinter(bool isHere)
    {
        ui.MoreGames.SetActive(!isHere && App.IsNetworkReachable && DataController.AreWanted && !PlayerProfiler.HavePurchasedPremium);
        foreach (var snow in (IEnumerable<SceneObject>)[ui.Effect_snow, ui.Effect_snow1, .. ui.snow_]) snow.SetActive(isHere);
    }

    public void SetVisible(bool visible) => ui.m_logoForMove.SetActive(visible);

    /// <summary>Opens a page of the bar; nothing happens for one that doesn't exist.</summary>
    public void OpenTab(HomeTab tab)
    {
        var button = Array.Find(tabButtons, b => b.tab == tab);
        if (button.background is null || tab == currentTab || button.Screen != "" && Views.Get(button.Screen) is null)
            return;
        button.Visited?.Invoke();
        Side = Array.FindIndex(tabButtons, b => b.tab == tab) < Array.FindIndex(tabButtons, b => b.tab == currentTab) ? -1 : 1;
        currentTab = tab;
        pages.CloseTabPages();
        HighlightTab(button);
        pages.OpenTabPage(button.Screen);
        UiInput.LeaveByKeys();
    }

    void HighlightTab(HomeTabButton open)
    {
        foreach (var button in tabButtons) button.icon.Color = button.label.Color = button == open ? openSign : otherSign;
        ui.open_tab.From = ui.open_tab.Transform.LocalPosition;
        ui.open_tab.To = open.background.Transform.LocalPosition;
        ui.open_tab.ResetToStart();
        ui.open_tab.PlayForward();
    }

    /// <summary>Shows a small picture of the publisher that leads somewhere.</summary>
    public void SetHomePageIcon(Texture picture, bool isNew)
    {
        ui.home_picture.Texture = picture;
        ui.home_picture.Object.SetActive(true);
        ui.point_home_picture.SetActive(isNew);
        ui.HomePicture.Object.SetActive(true);
    }

    void OnClickHomePicture()
    {
        ui.point_home_picture.SetActive(false);
        HomePageManager.Instance.Follow();
    }

    /// <summary>Two worlds by chance, and the one played last. The golden button names the one to go on with. None of them is locked.</summary>
    public void RefreshLogos()
    {
        int count = LoginDataModule.AllWorlds.Count is > 0 and var known ? known : AllWorlds;
        int goOn = OfferToGoOn(), last = WorldMap.GetLastEnteredWorld();
        if (last < 1) last = WorldForNewcomer;
        else if (!UnfinishedWorlds.CanGoOnTo(last)) last = goOn;
        int first = Other(last);
        Card(LogoSlot.Left).SetWorldLevelNumber(first);
        Card(LogoSlot.Center).SetWorldLevelNumber(Other(first));
        Card(LogoSlot.Right).SetWorldLevelNumber(last);

        LevelLogoGridItem Card(LogoSlot slot) => ui.LevelLogoGrid[slot - LogoSlot.Left];
        int Other(int than)
        {
            int[] others = [.. Enumerable.Range(FirstOfferedWorld, count - FirstOfferedWorld)
                .Where(w => w != than && w != last && w != goOn && UnfinishedWorlds.CanGoOnTo(w))];
            return others.Length > 0 ? others[RandomSource.Ornaments.Below(others.Length)] : last;
        }
    }

    /// <summary>Goes on where the player was last; a newcomer begins with the first world.</summary>
    public void OnClickLogo()
    {
        int last = WorldMap.GetLastEnteredWorld();
        if (LoginDataModule.IsListed(last)) pages.ShowTab(HomeTab.LevelList);
        else
        {
            int key = Math.Max(1, pages.GetNodeIndex(last));
            pages.Focus(key, key == 1, 0.3f);
        }
        Log.Message("----------> OnClickLogoButton");
    }

    void OnClickPlay()
    {
        LevelSetDataModule.OpenType = ELevelSetOpenType.First;
        pages.ShowTab(HomeTab.LevelSet);
        if (currentTab != HomeTab.LevelSet) OnClickLogo();
    }

    /// <summary>Only testers see the way there.</summary>
    static void OnClickDebug() => Views.Open(ViewNames.DebugView);
}
