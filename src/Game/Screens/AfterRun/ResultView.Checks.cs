namespace Fivelane.Game;

// Whether the offers stand that depend on videos, the day or the world that was played.
public sealed partial class ResultView
{
    const int NewestWorld = WorldListDataModule.NewestLevelNumber;

    /// <summary>Two of these a day; see <see cref="OnHeartsWon"/>.</summary>
    static readonly VideoWindow heartVideos = new(PrefsKey.KEY_ARCHIVING_Result_SHOW_AD_TIME, CloudSettingNames.ArchivingResultCount, limit: 2);

    public static ResultOfferStatus GetShieldAdStatus() =>
        VideoStatus(AD_SENCE.SCENCE_RESULT_SHIED, ShieldVideos.HasShieldAdQuota, ResultOfferStatus.Ok_Shield);

    public static ResultOfferStatus GetReviveAdStatus() =>
        VideoStatus(AD_SENCE.SCENCE_RESULT_FUHUO_2, !heartVideos.IsFull, ResultOfferStatus.Ok_Revive);

    public static ResultOfferStatus GetLevelOfferStatus() =>
        CurrentWorld.Num == NewestWorld || LevelSetDataModule.GetFirstUnfinishedEntry() is null
            || NewLevelDataModule.IsNews && NewLevelDataModule.WasSeen ? ResultOfferStatus.NotConfig : ResultOfferStatus.Ok_Level;

    public static ResultOfferStatus GetTowerOfferStatus() =>
        InTower || ClimbingTowerDataModule.IsTowerComplete ? ResultOfferStatus.NotConfig : ResultOfferStatus.Ok_ClimbTower;

    public static ResultOfferStatus GetSaleOfferStatus() =>
        StarcallerSaleDataModule.IsOn ? ResultOfferStatus.Ok_SaleLevels : ResultOfferStatus.NotConfig;

    /// <summary>Whoever wonders where an offer is finds the reason in the log.</summary>
    static bool IsOk(ResultOfferKind offer, ResultOfferStatus status)
    {
        bool isOk = status <= ResultOfferStatus.Ok_Level || status >= ResultOfferStatus.Ok_RoleFrag;
        if (!isOk) Log.Message($"The result doesn't offer {offer}: {status}");
        return isOk;
    }

    static ResultOfferStatus VideoStatus(AD_SENCE place, bool anyLeft, ResultOfferStatus ok)
    {
        if (GameHud.worldJustCompleted && !ResultDataModule.WorldPassedBefore) return ResultOfferStatus.FirstWin;
        if (!anyLeft) return ResultOfferStatus.ShowOutADs;
        if (ADUtils.adCanShow(place, AD_TYPE.TYPE_AD_VIDEO)) return ok;
        return App.IsNetworkReachable ? ResultOfferStatus.NoADs : ResultOfferStatus.NoInternet;
    }
}
