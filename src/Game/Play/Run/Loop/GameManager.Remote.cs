namespace Fivelane.Game;

public sealed partial class GameManager
{
    // Tuning that the server may change; the values here hold until it does.
    public static int LivesPerVideo = 10;
    public static int LivesPerRecharge = 10;
    public static float SecondsPerRecharge = 120;
    public static float SecondsPerRechargeShort = 60;
    public static float SecondsPerFakeRecharge = 1.5f;
    public static float SecsPerRechargePoorQualityDevice = 60;
    public static float GameOverDelay = 0.8f;
    public static float GameOverDelayForInterstitial = 0.5f;
    public static int GamesBeforeFirstTutorial = 3;
    public static int CompetantPercentage = 50;
    public static bool ShowInterstitialFirstSession = true;
    public static bool RateGameEnabled = true;

    /// <summary>Takes over what the server last sent; everything else stays as it is.</summary>
    public static void RefreshServerParameters()
    {
        Take(ref FirstLives.Count, "LivesStarting");
        Take(ref LivesPerVideo, "LivesPerVideo");
        Take(ref LivesPerRecharge, "LivesPerRecharge");
        Take(ref SecondsPerRecharge, "SecondsPerRecharge");
        Take(ref SecondsPerRechargeShort, "SecondsPerRechargeNoVideo");
        Take(ref GamesBeforeFirstTutorial, "GamesBeforeFirstTutorial");
        Take(ref CompetantPercentage, "CompetantPercentage");
        RateGameEnabled = true;
        StorePage.Address = ServerConfigs.GetStringFromLocalStore(StorePage.Address, "StorePage");
        Take(ref ShowInterstitialFirstSession, "ShowInterstitialFirstSession");
        Take(ref SecsPerRechargePoorQualityDevice, "SecsPerRechargePoorQualityDevice");
        Take(ref DeviceQualityChecker.DontShowVideosPoorQualityDevice, "DontShowVideosPoorQualityDevice");
        Take(ref SecondsPerFakeRecharge, "SecondsPerFakeRecharge");
        Take(ref PresentGiftDataModule.IsCalledOut, "CollectingEvent");
        Take(ref GameOverDelay, "GameOverDelay");
        Take(ref GameOverDelayForInterstitial, "GameOverDelayForInterstitial");
        Take(ref VideoSharingManager.videoSharingEnabled, "VideoSharing_Enabled");
        Take(ref DeviceQualityChecker.androidHighQualityMemoryMinimum, "Android_HighQualityMemoryMinimum");
    }

    static void Take(ref int value, string key) => value = ServerConfigs.GetIntFromLocalStore(value, key);
    static void Take(ref float value, string key) => value = ServerConfigs.GetFloatFromLocalStore(value, key);
    static void Take(ref bool value, string key) => value = ServerConfigs.GetBoolFromLocalStore(value, key);
}
