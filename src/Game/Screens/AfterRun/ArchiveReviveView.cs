namespace Fivelane.Game;

public sealed record ArchivePointResurrectionUI(Transform all, Sprite card, ItemCount heart_count, ItemChange label_change, Label progress_num,
    ResultProgressBarMono progress, Transform flag, Label explain, Button play, Label play_label, SceneObject label_time, SceneObject goods,
    Button[] btn_item_, Label[] price_, SceneObject offer, DiamondPrice btn_dia, Button @return) : Widgets;

/// <summary>
/// Offers a dead ball the way back to its last checkpoint: for a heart, for a video or some money that bring hearts, or for nothing.
/// </summary>
public sealed partial class ArchiveReviveView() : View<ArchivePointResurrectionUI>(ViewNames.ArchivePointResurrectionViewModule), IBackKeyScreen
{
    const int HeartsForVideo = 3, FewBalls = 2;
    const float RoomOfSale = 170, RoomOfPacks = 158;

    enum Offer { Hearts, Video, ForAWhile, ForGood }

    Offer offer;

    static int Cost => ArchivePointResurrectionDataModule.ReviveItemCost();
    static UserStatsDataModule Stats => Modules.Get<UserStatsDataModule>();
    static PlayPackageDataModule Package => Modules.Get<PlayPackageDataModule>();

    protected override LocalMessageType[] Events =>
        [LocalMessageType.CC_CHANGE_TIME_FORWARD, LocalMessageType.CC_CHANGE_LEVEL_BUYOFF, LocalMessageType.CC_PROP_REFRESH];

    public override void HandleEvent(UiEvent e)
    {
        if (IsOpen && (e.Id != LocalMessageType.CC_PROP_REFRESH || e.Payload is PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS)) ShowOffer();
    }

    public override void OnShow()
    {
        float checkpoint = SecondChances.Checkpoint?.m_progress ?? 0;
        ui.progress.Show(WorldProgressStore.GetLastProgress(), ArchivePointResurrectionDataModule.previousBest, ui.progress_num, "%");
        ui.flag.LocalPosition = ui.flag.LocalPosition with { X = (checkpoint - 0.5f) * ui.progress.Width };
        ui.explain.Say(Texts.CheckpointWaits, MathF.Round(checkpoint * 100));
        SellForGood();
        ShowPackPrices();
        ShowOffer();
        Lock(false);
        if (offer == Offer.Video) OfferCalendar.Show(ViewNames.ArchivingPopViewModule);
    }

    public void OnBackKey()
    {
        if (ArchivePointResurrectionDataModule.isReady) OnReturn();
    }

    /// <summary>What the main button does now.</summary>
    void ShowOffer()
    {
        offer = Stats.IsBuyOff(CurrentWorld.Num) ? Offer.ForGood : FreeUntil() is not null ? Offer.ForAWhile : PropUtil.Get_Fuhuo >= Cost ? Offer.Hearts : Offer.Video;
        ui.play_label.Icon = offer == Offer.Video ? "video" : "heart";
        if (offer is Offer.ForGood or Offer.ForAWhile) ui.play_label.Say(Texts.RollOnFree);
        else
        {
            string hearts = offer == Offer.Hearts ? "−" + Cost : "+" + HeartsForVideo;
            ui.play_label.Say(() => $"{LanguageManager.GetText(Texts.RollOn)} ({hearts})");
        }
        // Few worlds sell their checkpoints.
        Show(ui.offer, offer != Offer.ForGood && Prices.ContainsKey(CurrentWorld.Num), RoomOfSale, ui.@return.Transform);
        Show(ui.goods, offer is Offer.Hearts or Offer.Video && packs.All(IAPManager.IsSold), RoomOfPacks, ui.offer.Transform, ui.@return.Transform);
        ui.label_time.SetActive(offer == Offer.ForAWhile);
        if (offer == Offer.ForAWhile && FreeUntil() is var (start, length)) TweenTime.Run(ui.label_time, start, length, EndPrivilege);
    }

    /// <summary>The card makes room for a part of it, or closes up around what is left, and stays in the middle.</summary>
    void Show(SceneObject part, bool shown, float room, params ReadOnlySpan<Transform> below)
    {
        if (part.ActiveSelf == shown) return;
        part.SetActive(shown);
        if (!shown) room = -room;
        ui.card.Height += (int)room;
        ui.card.Transform.LocalPosition -= new Vector3(0, room / 2, 0);
        foreach (var lower in below) lower.LocalPosition -= new Vector3(0, room, 0);
        ui.all.LocalPosition += new Vector3(0, room / 2, 0);
    }

    /// <summary>Two hours without limits that were won, or the day of the play package.</summary>
    static (DateTime Start, TimeSpan Length)? FreeUntil() =>
        ShopDataModule.HasUnlimitedRevives ? (ShopDataModule.UnlimitedRevives.Start!.Value, ShopDataModule.UnlimitedRevives.Length)
        : Package.BoughtAt is { } bought ? (bought, PlayPackageDataModule.Length) : null;

    void EndPrivilege()
    {
        PropUtil.Unlimited_Revive = 0;
        ShowOffer();
    }

    [Click("play")]
    void OnPlay()
    {
        if (offer == Offer.Video)
        {
            ArchivePointResurrectionDataModule.CountVideo();
            ADUtils.showAd(AD_SENCE.SCENCE_RESULT_FUHUO, AD_TYPE.TYPE_AD_VIDEO);
        }
        else if (offer == Offer.Hearts) PayAndGoOn();
        else GoOn();
    }

    void PayAndGoOn()
    {
        Lock(true);
        int cost = Cost;
        ui.label_change.Show(-cost, () =>
        {
            PropUtil.addProp(PropUtil.ID_FUHUO, -cost);
            ArchivePointResurrectionDataModule.CountRevive();
            GoOn();
        });
    }

    /// <summary>A ball to go on with comes along.</summary>
    void GoOn()
    {
        if (LivesManager.OutOfLives) PropUtil.addProp(PropUtil.ID_BALL, 1);
        Close();
        SecondChances.Revive(EArchivingType.ArchivingPoint);
    }

    /// <summary>The hearts of a video; who still stands before the offer goes on at once.</summary>
    [Reward(AD_SENCE.SCENCE_RESULT_FUHUO, AD_SENCE.SENCE_RESULT_FUHUO_HOT)]
    void OnVideoRewarded()
    {
        if (PlayerProfiler.HaveNotPurchasedPremium && PropUtil.Get_Ball <= FewBalls)
        {
            int balls = Random.Shared.Next(3, 5);
            NewBalls.Note(balls);
            PropUtil.addProp(PropUtil.ID_BALL, balls);
        }
        PropUtil.addProp(PropUtil.ID_FUHUO, HeartsForVideo);
        if (!IsOpen) return;
        ShowOffer();
        Lock(true);
        ui.label_change.Show(HeartsForVideo, PayAndGoOn);
    }

    void SellForGood()
    {
        int world = CurrentWorld.Num;
        if (Prices.TryGetValue(world, out var price)) ui.btn_dia.Sell(price.Second, (paid, tooFew) => Payments.PayLevelPrice(world, paid, tooFew), () =>
        {
            Stats.SetBuyOff(world, true);
            Reports.CheckpointsBought(world);
            ShowOffer();
            Modules.Get<BuyDiamondDataModule>().onSuccessClosed = GoOn;
            Views.Open(ViewNames.BuyDiamondSuccessViewModule);
        });
    }

    static LevelUnlimitedService Payments => Singleton<LevelUnlimitedService>.Instance;
    static Dictionary<int, IntPair> Prices => Payments.LevelPrices;

    [Click("return")]
    void OnReturn()
    {
        SecondChances.ShowResult();
        Close();
    }

    void Lock(bool locked)
    {
        ArchivePointResurrectionDataModule.isReady = !locked;
        foreach (var button in (Button[])[ui.play, ui.@return, ui.btn_dia.GetComponent<Button>()!, .. ui.btn_item_]) button.Enabled = !locked;
    }
}
