namespace Fivelane.Game;

/// <summary>Where something was sold, by the numbers that readers of the reports know.</summary>
public enum SalePlace
{
    PresentGift = 6, TowerHearts = 57, ManyFragments = 77, SomeFragments = 78, FewFragments = 79, RevivePrivilege = 83, RevivePacks = 85,
    Checkpoint = 91, DayWithoutLimits = 94,
}

/// <summary>What the unlock card tells.</summary>
public enum UnlockStep { Shown = 1, OpenedWithKeys = 3, WaitsWithoutVideo = 5, OpenedByRuns = 10 }

/// <summary>Where a picture was made to be sent on.</summary>
public enum ShareScene { Result = 1, Leaderboard = 3 }

/// <summary>All that the game reports, and how each report is worded.</summary>
public static class Reports
{
    const int Started = 2, Failed = 4;

    public static void SaleStarted(SalePlace place) => Sale(place, Started);
    public static void SaleFailed(SalePlace place) => Sale(place, Failed);

    public static void GiftOrdered() => AnalyticsHelper.LogTransaction(GameEventKeys.Purchase, "entrance=0&item=0&button=2");
    public static void GiftBought(int collected) => AnalyticsHelper.LogTransaction(GameEventKeys.Purchase, $"entrance=11&item={collected}&button=0");

    /// <param name="kind">of the pack, by its size</param>
    public static void FragmentsOrdered(int kind) => AnalyticsHelper.LogTransaction(GameEventKeys.RoleChips, $"scenes=1&action=2&ptype={kind}");

    public static void NightBought(int world) => AnalyticsHelper.LogTransaction(GameEventKeys.GemUse, $"prop=1&source={world}");
    public static void CheckpointsBought(int world) => AnalyticsHelper.LogTransaction(GameEventKeys.GemUse, $"prop=2&source={world}");

    public static void Unlock(int world, UnlockStep step) => AnalyticsHelper.LogEventTwice(GameEventKeys.Unlock, $"level={world}&action={(int)step}");

    /// <summary>The player wants to see a video; of most places nobody wants to know.</summary>
    public static void VideoAsked(AD_SENCE place)
    {
        if (place == AD_SENCE.SENCE_UNLOCK) AnalyticsHelper.LogEventTwice(GameEventKeys.Ads, "scenes=11&action=4&source=0");
        else ResultOffer(place, isTaken: true);
    }

    /// <summary>A result offers shields or hearts for a video, or the player takes the offer.</summary>
    public static void ResultOffer(AD_SENCE place, bool isTaken)
    {
        int scene = place switch { AD_SENCE.SCENCE_RESULT_SHIED => 53, AD_SENCE.SCENCE_RESULT_FUHUO_2 => 54, _ => 0 };
        if (scene > 0) AnalyticsHelper.LogTransaction(GameEventKeys.Result, $"scenes={scene}&action={(isTaken ? 4 : 3)}&level=199");
    }

    public static void UnlockBonus(int world, int balls, int bonus) =>
        AnalyticsHelper.LogEventTwice(GameEventKeys.UnlockBonus, $"level={world}&leftballs={balls}&bonusballs={bonus}");

    public static void BallGranted(int item) =>
        AnalyticsHelper.LogEventTwice(GameEventKeys.CheckBuy, $"scenes=1&action=10&orderid=0&remark=0&productid={item}");
    public static void KeysGranted() => AnalyticsHelper.LogEventTwice("evt_get_key", "{\"evt_type\":\"get_key\"}");

    /// <param name="isRestore">the player waits for it</param>
    /// <param name="isDone">whether the server took it</param>
    public static void Backup(bool isRestore, bool isDone, string reason, string more) =>
        AnalyticsHelper.LogEventTwice(GameEventKeys.BackupData,
            $"scenes={(isRestore ? 2 : 1)}&action={(isDone ? 3 : 4)}&reason={reason}&reason1={more}");

    public static void Shared(ShareScene scene, int world, bool isDone) =>
        AnalyticsHelper.LogEventTwice(GameEventKeys.ShareData, $"scenes={(int)scene}&type1={world}&area1=1&action={(isDone ? 3 : 4)}");

    static void Sale(SalePlace place, int action) =>
        AnalyticsHelper.LogTransaction(GameEventKeys.Purchase, $"scenes={(int)place}&action={action}&purchaseTime=0&purchasetoken=0&signature=0");
}
