namespace Fivelane.Game;

/// <summary>How a picture of the publisher leads on, by the numbers that his records use.</summary>
public enum JumpType { WebView = 1, Store = 2, Browser = 4, Lottery = 10 }

/// <summary>The front of the publisher's services: what the game tells them, and what they have the game do.</summary>
public static class TansySDKScript
{
    /// <summary>The first starts, in which a newcomer hears of the publisher's other games.</summary>
    const int FirstLaunches = 2;

    public static void ChangeGameLanguage(string code) => Log.Message($"{code}: Change game language");

    /// <summary>Whether one of several programs is there.</summary>
    /// <param name="packages">names with ";" between them</param>
    public static bool IsInstalled(string packages)
    {
        bool isThere = false;
        foreach (string package in packages.Split(';', StringSplitOptions.RemoveEmptyEntries)) isThere |= NativeUtils.Device.IsInstalled(package);
        return isThere;
    }

    /// <summary>Leads the player to what he clicked.</summary>
    public static void JumpToStore(string target, int jumpType, int showType = 0)
    {
        Log.Message("Jump Store");
        if ((JumpType)jumpType == JumpType.Lottery)
        {
            var reporter = Modules.Get<LevelDataReporter>();
            NativeUtils.Instance.Call("jumpToLottery", target, reporter.ToJson(reporter.BuildLotteryUpload(showType)));
        }
        else if (Enum.IsDefined((JumpType)jumpType)) NativeUtils.Device.OpenPage(target); // a desktop shows pages of any kind in its browser
    }

    /// <summary>Whether the publisher's other games are offered at this start.</summary>
    public static bool ShowPlumageActivity(int launches) => !PlayerProfiler.HavePurchasedPremium && launches < FirstLaunches;

    /// <summary>The player has put that offer away, for this launch.</summary>
    public static void HandleHidePlumageActivity() => Modules.Find<PlumageDataModule>()?.SetActivityHidden(true);

    /// <summary>A picture was saved to be sent on, or could not be.</summary>
    public static void QXSystemSocialShareCallback(ShareScene scene, bool isDone) => Reports.Shared(scene, CurrentWorld.Num, isDone);
}
