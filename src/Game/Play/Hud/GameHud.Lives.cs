namespace Fivelane.Game;

// What becomes of a player who has run out of balls: a clock that brings new ones.
public sealed partial class GameHud
{
    /// <summary>Where the promise is kept while the game is closed.</summary>
    const string PromiseKey = "RLRecSecs";

    /// <summary>Where the end of the wait is welcome: it takes the offer of balls away, too.</summary>
    static readonly string[] besideClock =
        [ViewNames.ResultCountDownViewModule, ViewNames.ResultWelfareViewModule, ViewNames.PurchaseInfiniteBallViewModule];

    /// <summary>That of the screen that waits for balls.</summary>
    static ClockUtils? livesClock;

    /// <summary>How long the present wait takes from its beginning.</summary>
    public static float RechargeSeconds { get; private set; } = 1;

    /// <summary>The wait doesn't end behind a video, a picture or a message: the result would come up over it.</summary>
    static bool SeesClock => besideClock.Contains(Views.Front);

    /// <summary>A run can't begin without a ball.</summary>
    public static void ShowGetLives() => ShowGameOver(hasResult: false);

    /// <summary>Lets a clock run until there are new balls. Who has waited long enough already sees it run for a moment.</summary>
    public static void LivesClockUtilsInitialize(ClockUtils clock)
    {
        float seconds = ADUtils.adCanShow(AD_SENCE.SENCE_RESLUT, AD_TYPE.TYPE_AD_VIDEO)
            ? GameManager.SecondsPerRecharge : GameManager.SecondsPerRechargeShort;
        PrefsGate.SetFloat(PromiseKey, seconds);
        RechargeSeconds = seconds;
        bool isOver = LivesManager.LivesHaveRecharged(out float left, seconds);
        livesClock = clock;
        clock.Initialize(isOver ? GameManager.SecondsPerFakeRecharge : left, OnLivesClockDone);
        state = HudState.GetLivesShown;
    }

    /// <summary>Balls have come by another way.</summary>
    public static void StopLivesClock()
    {
        if (state == HudState.GetLivesShown) state = HudState.GetLivesDisappearing;
    }

    public static void AddBalls(int count)
    {
        LivesManager.RechargeLives(count);
        state = HudState.GetLivesDisappearing;
    }

    /// <summary>A video for balls was watched to its end.</summary>
    public static void RewardForVideo()
    {
        AddBalls(GameManager.LivesPerVideo);
        EventCenter.Send(LocalMessageType.CC_LIVE_PERVIDEO);
    }

    /// <summary>Gives new balls to a player without any who has waited long enough, be it while the game was closed.</summary>
    public static void CheckBallsHaveRecharged()
    {
        var stats = Modules.Find<UserStatsDataModule>();
        if (stats?.IsFirstPlay() != false || LivesManager.HasALife) return;
        if (LivesManager.HasCompletedRecharge(PromisedSeconds())) LivesManager.RechargeLives(GameManager.LivesPerRecharge);
    }

    static void OnLivesClockDone()
    {
        AddBalls(GameManager.LivesPerRecharge);
        EventCenter.Send(LocalMessageType.CC_LIVE_PERRECHARGE);
    }

    static float PromisedSeconds() =>
        PrefsGate.GetFloat(PromiseKey) is > 0 and var promised ? promised
        : DeviceQualityChecker.CanShowVideoAdsOnDevice() ? GameManager.SecondsPerRecharge : GameManager.SecsPerRechargePoorQualityDevice;
}
