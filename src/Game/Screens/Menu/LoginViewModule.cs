namespace Fivelane.Game;

public sealed record LoginUI(
    Sprite loginBackGround, SceneObject SwipeArea, PositionTween Move, SceneObject Worlds,
    SceneObject m_logoForMove, Button LogeSprite, Button btn_world, Label label_world, Button btn_play,
    Button btn_try, WorldPicture picture_try, SceneObject video_try, SceneObject key_try, Button btn_unlock, Label price_unlock,
    Button activitybutton, SceneObject point_activity, SceneObject Effect_snow, SceneObject Effect_snow1, SceneObject[] snow_,
    SceneObject MoreGames, Button HomePicture, TextureWidget home_picture, SceneObject point_home_picture,
    SceneObject RankingButton, SceneObject WorldRankingButton, Button DebugButton, LevelLogoGridItem[] LevelLogoGrid,
    Button HomeButton, Sprite HomeButtonIcon, Label Label_Home,
    Button LevelListButton, Sprite LevelListButtonIcon, Label Label_LevelList, SceneObject LevelListButton_redpoint,
    Button LevelSetButton, Sprite LevelSetButtonIcon, Label Label_LevelSet,
    Button ShoppingButton, Sprite ShoppingButtonIcon, Label Label_shopping, SceneObject ShoppingButtonRedPoint,
    Button SettingButton, Sprite SettingButtonIcon, Label Label_Setting, PositionTween open_tab,
    SceneObject m_selectLevelForDontMove, Button LevelButton, Button CloseButton, Button backToStartBtn, Button LeftButton, Button RightButton)
    : Widgets;

/// <summary>
/// The menu: one long strip with the home page at its beginning and a page for every world behind it. Only the pages near the one in view
/// exist. The key of a page is its place, 0 for the home page.
/// </summary>
public sealed partial class LoginViewModule() : View<LoginUI>(ViewNames.LoginViewModule, isKept: true), IBackKeyScreen
{
    readonly Dictionary<int, WorldNode> nodes = [];
    HomeNavigation? home;

    /// <summary>The menu comes back from a run, and shows the page of its world, from wherever that was entered.</summary>
    public bool ComesFromRun;

    /// <summary>What stays in place while the pages go by; null until the menu was shown.</summary>
    public WorldMap? WorldMapModel { get; private set; }

    /// <summary>The world on every page.</summary>
    public IReadOnlyDictionary<int, WorldNode> Nodes => nodes;

    public int SelectedKey { get; private set; }

    /// <summary>The world in view; 0 on the home page.</summary>
    public int SelectedLevel => LevelOf(SelectedKey);

    /// <summary>Nothing lies over the page in view. The list of worlds stays open below those that it has led to.</summary>
    bool HasPlayer => Views.IsInFront(ViewNames.LoginViewModule) || SelectedKey > 0 && Views.IsInFront(ViewNames.LevelListViewModule);

    /// <summary>How the page in view was opened.</summary>
    public SelectType GetSelectType => CurrentWorld.Origin switch
    {
        { IsNight: true } => SelectType.LevelSetIn,
        { By: WayIn.List } => SelectType.ListIn,
        _ => SelectType.DefaultIn,
    };

    /// <summary>The level whose page shows when the menu comes back; -1 for the one that was played.</summary>
    public int PendingLevel = -1;

    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_REFRESH_LOGINKEY, LocalMessageType.CC_REFRESH_COMEONWORLD,
        LocalMessageType.CC_COMEIN_LEVEL, LocalMessageType.CC_REFRESH_LANGUAGE,
        LocalMessageType.CC_UNLOCK_LEVEL, LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER, LocalMessageType.CC_REFRESHSHOWWORLDNODE_STATE,
        LocalMessageType.CC_LEVELLIST_FIRSTCLICK, LocalMessageType.CC_LOGINVIEW_REFRESH_SELECTTYPE, LocalMessageType.CC_REFRESH_TABNAME,
        LocalMessageType.CC_REFRESH_OPENTABFORVIEWMODULE, LocalMessageType.CC_REFRESH_TABCLOSEWINDOWS, LocalMessageType.CC_REFRESH_TIME,
        LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_REFRESH_SHOW_ACTIVITY_PAGE, LocalMessageType.CC_REFRESH_HIDE_ACTIVITY_PAGE,
        LocalMessageType.CC_CLOSE_VIEW, LocalMessageType.CC_REFRESH_OFFERS,
    ];

    /// <summary>See <see cref="HomeNavigation.SetHomePageIcon"/>.</summary>
    public void SetHomePageIcon(Texture picture, bool isNew) => home?.SetHomePageIcon(picture, isNew);

    public int GetNodeIndex(int level) => WorldQueries.KeyOfWorld(nodes, level);
    public void FocusNextKey(float seconds) => Focus(SelectedKey + 1, true, seconds);
    public void FocusPreviousKey(float seconds) => Focus(SelectedKey - 1, true, seconds);

    public override void HandleEvent(UiEvent e)
    {
        if (WorldMapModel is null || home is null) return; // never shown yet
        switch (e.Id)
        {
            case LocalMessageType.CC_REFRESH_LOGINKEY when e.Payload is WorldFocusArgs to: Focus(to.key, to.isSmooth, to.duration); break;
            case LocalMessageType.CC_REFRESH_COMEONWORLD or LocalMessageType.CC_COMEIN_LEVEL:
                ComesFromRun = true;
                WorldMapModel.EnterWorld((int)e.Payload!);
                break;
            case LocalMessageType.CC_UNLOCK_LEVEL: WorldMapModel.OnLevelUnlocked(); break;
            case LocalMessageType.CC_REFRESH_LANGUAGE: RefreshPages(); break;
            case LocalMessageType.CC_REFRESH_LOADWORLDSBYLEVELNUMBER when IsOpen: // during a run pages would only take room
                LoadPages();
                ShowRankingButtons();
                break;
            case LocalMessageType.CC_REFRESHSHOWWORLDNODE_STATE when e.Payload is WorldNodeStateArgs node:
                SetNodeWindowStateByLevel(node.level, node.state);
                break;
            case LocalMessageType.CC_LEVELLIST_FIRSTCLICK: home.SetLevelListRedDot(false); break;
            case LocalMessageType.CC_LOGINVIEW_REFRESH_SELECTTYPE: SetSelectType((SelectType)e.Payload!); break;
            case LocalMessageType.CC_REFRESH_SHOW_ACTIVITY_PAGE: home.ShowWinter(true); break;
            case LocalMessageType.CC_REFRESH_HIDE_ACTIVITY_PAGE: home.ShowWinter(false); break;
            case LocalMessageType.CC_REFRESH_TABNAME: ShowTab((HomeTab)e.Payload!); break;
            case LocalMessageType.CC_REFRESH_OPENTABFORVIEWMODULE: OpenTabPage((string?)e.Payload); break;
            case LocalMessageType.CC_REFRESH_TABCLOSEWINDOWS: CloseTabPages(); break;
            case LocalMessageType.CC_REFRESH_TIME:
                home.RefreshShopRedDot();
                home.ShowOffer();
                break;
            case LocalMessageType.CC_CLOSE_VIEW when HasPlayer:
                RefreshNodeLock(); // a way past the lock may have been taken
                break;
            case LocalMessageType.CC_REFRESH_OFFERS: home.ShowOffer(); break;
            case LocalMessageType.CC_PROP_REFRESH when e.Payload is PropUtil.ID_GHOST_NIGHTS: home.ShowOffer(); break;
        }
    }

    public override void OnShow()
    {
        ui.Root.SetActive(true);
        if (WorldMapModel is null)
        {
            (WorldMapModel, home) = (new WorldMap(ui, this), new HomeNavigation(ui, this));
            BindSwipes();
            LeadOver();
        }
        LoginDataModule.InitVideoRecommendList();
        LoadPages();
        home!.OnShow();
        ShowRankingButtons();
        if (CurrentWorld.Origin.By == WayIn.Nights)
        {
            SetSelectType(SelectType.DefaultIn);
            ShowTab(HomeTab.LevelSet);
        }
        else
        {
            if (CurrentWorld.Origin.By == WayIn.NightPage) LevelSetDataModule.OpenType = ELevelSetOpenType.CanEnable;
            if (LoginDataModule.IsListed(PendingLevel)) SetSelectType(SelectType.ListIn);
            int level = PendingLevel != -1 ? PendingLevel : SelectedKey != 0 || ComesFromRun ? CurrentWorld.Num : 0;
            ShowPageOf(level);
        }
        PendingLevel = -1;
        ComesFromRun = false;
    }

    /// <summary>The video is over that the home page shows for a visit to world 50.</summary>
    [Reward(AD_SENCE.SCENE_LOGO_VIEW)]
    public void OnVideoRewarded()
    {
        UnlockDataModule.OpenForVideo(HomeNavigation.WorldToTry);
        GameTools.RequestWorldEntry(HomeNavigation.WorldToTry);
    }

    public override void OnHide()
    {
        home!.OnClose();
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_MENU_COUNT_DOWN);
        Downloads.Present.StopAllLoaders();
        ui.Root.SetActive(false);
    }

    void ShowRankingButtons()
    {
        ui.RankingButton.SetActive(UserServerClient.IsThere && LeaderboardNetwork.HasClearedFirstLevel);
        ui.WorldRankingButton.SetActive(UserServerClient.IsThere);
    }

    [Click("RankingButton")]
    void OnRankingClick() => Views.Open(ViewNames.LeaderboardViewModule);

    [Click("WorldRankingButton")]
    void OnWorldRankingClick() => Views.Open(ViewNames.SingleLeaderboardViewModule);

    /// <summary>The logo of the loading screen glides to its place while the world appears.</summary>
    void LeadOver()
    {
        foreach (var tween in (IEnumerable<Tween>)[ui.loginBackGround.GetComponent<AlphaTween>()!,
            .. ui.LogeSprite.Object.Components.OfType<Tween>()])
        {
            tween.ResetToStart();
            tween.PlayForward();
        }
    }

    int LevelOf(int key) => nodes.TryGetValue(key, out var world) ? world.m_levelNumber : 0;

    static void PlayMenuMusic(int world)
    {
        if (UserSettings.IsMusicOn) MusicPlayer.mInstance.PlaySceneMenuMusic(world, null);
        else MusicPlayer.mInstance.setMute(true);
    }
}
