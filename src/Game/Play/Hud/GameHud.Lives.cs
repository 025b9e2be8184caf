namespace Fivelane.Game;

// What becomes of a player who has run out of balls.
public sealed partial class GameHud
{
    /// <summary>Offers lives to a player without any. There is nothing to buy or to watch yet, so one is given and the run is set up anew.</summary>
    public static void ShowGetLives()
    {
        LivesManager.RechargeLives(1);
        GameManager.SetEndGame(true);
    }

    /// <summary>Gives new balls to a player without any who has waited long enough, be it while the game was closed.</summary>
    public static void CheckBallsHaveRecharged()
    {
        var stats = Singleton<DataModuleRegistry>.Instance.Get<UserStatsDataModule>(DataModuleNames.PlayerDataModule);
        if (stats?.IsFirstPlay() != false || LivesManager.HasALife) return;
        if (LivesManager.HasCompletedRecharge(RechargeSeconds())) LivesManager.RechargeLives(GameManager.LivesPerRecharge);
    }

    /// <summary>What the player was promised when the balls ran out.</summary>
    static float RechargeSeconds() =>
        PrefsGate.GetFloat("RLRecSecs") is > 0 and var promised ? promised
        : DeviceQualityChecker.CanShowVideoAdsOnDevice() ? GameManager.SecondsPerRecharge : GameManager.SecsPerRechargePoorQualityDevice;
}
