namespace Fivelane.Game;

/// <summary>
/// Decides at which run the player is given shields: the fifth of a launch, for a new player the ninth. Who has watched a video for shields
/// anywhere else that day doesn't need them.
/// </summary>
public sealed class StartWelfareDataModule()
    : DataModule(DataModuleNames.StartWelfareDataModule,
        LocalMessageType.CC_GAME_START_INIT, LocalMessageType.CC_SHOW_NORMAL_DUN_AD, LocalMessageType.CC_ON_GAMEPLAY_START)
{
    const int FirstRun = 5, FirstRunOfNewPlayer = 9;
    const string Yes = "1", No = "0";

    readonly DayMark lastLaunch = new(PrefsKey.KEY_LATEST_ACTIVE_DATE, isSecured: true);
    readonly DayCount shows = new(PrefsKey.KEY_START_WELFARE_PAGE_DATE, PrefsKey.KEY_START_WELFARE_PAGE_COUNT, 3,
        CloudSettingNames.StartWelfarePageNumLaunch);
    readonly DayCount videos = new(PrefsKey.KEY_START_WELFARE_DUN_DATE, PrefsKey.KEY_START_WELFARE_DUN_COUNT, 1,
        CloudSettingNames.StartWelfareDunNumLaunch);

    /// <summary>The run that begins next, and the one that the gift comes with.</summary>
    int run = 1, dueRun = FirstRun;

    /// <summary>Such a video was watched on the day of the launch, or on the last day before it.</summary>
    bool sawVideo;

    /// <summary>The screen has shown today.</summary>
    public bool HasGivenToday => shows.AnyToday;

    /// <summary>He has watched a video for shields, and needs no gift of them.</summary>
    bool NormalShieldAdSeenToday => sawVideo || PrefsStore.GetSecuredValue(PrefsKey.KEY_SHOW_DUN_AD, No) == Yes;

    /// <summary>The run that begins is the one for the gift. If it can't be given, it waits for the next run: <see cref="PostponeBy"/>.</summary>
    public bool IsDue => !NormalShieldAdSeenToday && run == dueRun && shows.AnyLeft && videos.AnyLeft;

    /// <summary>It is due and can be given. Climbers play without shields, and who has to choose a hero has enough to look at.</summary>
    public bool ShouldOpen => App.IsNetworkReachable && ADUtils.adCanShow(AD_SENCE.SCENE_START_WELFARE, AD_TYPE.TYPE_AD_VIDEO) && IsDue
        && Modules.Find<RoleFragCollectDataModule>() is not { openSource: RoleFragOpenSource.OutOfTest } && !ClimbingTowerDataModule.InTowerMode;

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_GAME_START_INIT) BeginLaunch();
        else if (e.Id == LocalMessageType.CC_SHOW_NORMAL_DUN_AD) PrefsStore.SetSecuredValue(PrefsKey.KEY_SHOW_DUN_AD, Yes);
        else run++;
    }

    public void CountPage() => shows.CountOne();
    public void CountShieldVideo() => videos.CountOne();
    public void PostponeBy(int runs) => dueRun += runs;

    void BeginLaunch()
    {
        sawVideo = PrefsStore.GetSecuredValue(PrefsKey.KEY_SHOW_DUN_AD, No) == Yes;
        if (!lastLaunch.IsToday)
        {
            PrefsStore.SetSecuredValue(PrefsKey.KEY_SHOW_DUN_AD, No);
            lastLaunch.SetToday();
        }
        shows.Begin();
        videos.Begin();
        if (PlayerProfiler.m_Is_New_User) dueRun = FirstRunOfNewPlayer;
    }
}
