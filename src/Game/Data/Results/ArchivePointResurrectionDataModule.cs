using System.Globalization;

namespace Fivelane.Game;

/// <summary>Rules of the revive at the last checkpoint.</summary>
public sealed class ArchivePointResurrectionDataModule()
    : DataModule(DataModuleNames.ArchivePointResurrectionDataModule, LocalMessageType.CC_LAST_MAX_SCORE, LocalMessageType.CC_ENTER_LEVEL)
{
    const int UsualCost = 1;

    /// <summary>Videos and purchases that brought hearts for it.</summary>
    static readonly VideoWindow videos = new(PrefsKey.KEY_ARCHIVING_SHOW_AD_TIME, CloudSettingNames.ArchivingDialogCount, limit: 5);
    static readonly VideoWindow purchases = new(PrefsKey.KEY_ARCHIVING_SHOW_BUY_TIME, "", limit: 2);

    /// <summary>The offer is open and may be declined.</summary>
    public static bool isReady = true;

    /// <summary>Those of this run.</summary>
    public static int revivesUsed { get; private set; }

    /// <summary>The best of the world before this run.</summary>
    public static int previousBest { get; private set; }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_LAST_MAX_SCORE) previousBest = WorldProgressStore.GetBestProgress();
        else revivesUsed = 0;
    }

    /// <summary>Whether a player could pay for it, one way or another.</summary>
    public static bool MayOfferCheckpointRevive() => PropUtil.Get_Fuhuo > 0
        || !videos.IsFull && ADUtils.adCanShow(AD_SENCE.SCENCE_RESULT_FUHUO, AD_TYPE.TYPE_AD_VIDEO)
        || !purchases.IsFull;

    /// <summary>Whoever has paid for all of them, in this world for good or for some hours, has as many as he needs in a run.</summary>
    public static bool AreUnlimited => Modules.Get<UserStatsDataModule>().IsBuyOff(CurrentWorld.Num) || FreeTime is not null;

    /// <summary>Two hours without limits that were won, or the day of the play package.</summary>
    public static (DateTime Start, TimeSpan Length)? FreeTime =>
        ShopDataModule.HasUnlimitedRevives ? (ShopDataModule.UnlimitedRevives.Start!.Value, ShopDataModule.UnlimitedRevives.Length)
        : Modules.Get<PlayPackageDataModule>().BoughtAt is { } bought ? (bought, PlayPackageDataModule.Length) : null;

    public static void CountRevive() => revivesUsed++;
    public static void CountVideo() => videos.CountOne();

    /// <summary>
    /// Hearts that the next revive costs. A setting may let it grow with the revives of a run: how many cost one, the price then, and the same again.
    /// </summary>
    public static int ReviveItemCost()
    {
        if (CloudSettingKeys.GetSetting(CloudSettingNames.OnArchivingNumHeart, "0") != "1") return UsualCost;
        int[] steps = [.. CloudSettingKeys.GetSetting(CloudSettingNames.ArchivingNumHeart, "1,1,2,1").Split(',')
            .Select(s => int.TryParse(s, CultureInfo.InvariantCulture, out int n) ? n : -1)];
        if (steps is [>= 0 and var first, >= 0 and var middle, >= 0 and var second, >= 0 and var late] && second > first)
            return revivesUsed < first ? UsualCost : revivesUsed < second ? middle : late;
        Log.Message("archiving page:wrong cloud value");
        return UsualCost;
    }
}
