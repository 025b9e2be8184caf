namespace Fivelane.Game;

public sealed record ArchivePointResurrectionUI(Transform all, Sprite card, ItemChange label_change, Label progress_num,
    ResultProgressBarMono progress, Transform flag, Label explain, Button play, Label play_label, SceneObject label_time, SceneObject goods,
    Button[] btn_item_, Label[] price_, SceneObject offer, DiamondPrice btn_dia, Button @return) : Widgets;

/// <summary>
/// Offers a dead ball the way back to its last checkpoint: for a heart, for a video or some money that bring hearts, or for nothing.
/// </summary>
public sealed partial class ArchiveReviveView() : View<ArchivePointResurrectionUI>(ViewNames.ArchivePointResurrectionViewModule), IBackKeyScreen
{
    const int HeartsForVideo = 3, FewBalls = 2;
    const float RoomOfSale = 170, RoomOfPacks = 158;

    /// <summary>What the main button does: pays with hearts, brings some by video, or costs nothing, for a while or for good.</summary>
    enum ButtonType { HAVEPROP = 1, HAVEVIDEO, HAVE_INFINITE = 4, HAVE_INFINITEBUYOFF }

    ButtonType buttonType;

    static int Cost => ArchivePointResurrectionDataModule.ReviveItemCost();
    static UserStatsDataModule Stats => Modules.Get<UserStatsDataModule>();
    static (DateTime Start, TimeSpan Length)? FreeTime => ArchivePointResurrectionDataModule.FreeTime;

    protected override LocalMessageType[] Events =>
        [LocalMessageType.CC_CHANGE_TIME_FORWARD, LocalMessageType.CC_CHANGE_LEVEL_BUYOFF, LocalMessageType.CC_PROP_REFRESH];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id != LocalMessageType.CC_PROP_REFRESH || e.Payload is PropUtil.ID_FUHUO or PropUtil.ID_UNLIMITED_REVIVE_FOR_TWO_HOURS) SetUpButtons();
    }

    public override void OnShow()
    {
        float checkpoint = SecondChances.Checkpoint?.m_progress ?? 0;
        ui.progress.Show(WorldProgressStore.GetLastProgress(), ArchivePointResurrectionDataModule.previousBest, ui.progress_num, "%");
        ui.flag.LocalPosition = ui.flag.LocalPosition with { X = (checkpoint - 0.5f) * ui.progress.Width };
        ui.explain.Say(Texts.CheckpointWaits, MathF.Round(checkpoint * 100));
        SellForGood();
        ShowPackPrices();
        SetUpButtons();
        LockButtons(false);
        if (buttonType == ButtonType.HAVEVIDEO) OfferCalendar.Show(ViewNames.ArchivingPopViewModule);
    }

    public void OnBackKey()
    {
        if (ArchivePointResurrectionDataModule.isReady) OnReturn();
    }

    static ButtonType DecideButtonType() =>
        Stats.IsBuyOff(CurrentWorld.Num) ? ButtonType.HAVE_INFINITEBUYOFF
        : FreeTime is not null ? ButtonType.HAVE_INFINITE
        : PropUtil.Get_Fuhuo >= Cost ? ButtonType.HAVEPROP : ButtonType.HAVEVIDEO;

    void SetUpButtons()
    {
        buttonType = DecideButtonType();
        ui.play_label.Icon = buttonType == ButtonType.HAVEVIDEO ? "video" : "heart";
        if (buttonType is ButtonType.HAVE_INFINITEBUYOFF or ButtonType.HAVE_INFINITE) ui.play_label.Say(Texts.RollOnFree);
        else
        {
            string hearts = buttonType == ButtonType.HAVEPROP ? "−" + Cost : "+" + HeartsForVideo;
            ui.play_label.Say(() => $"{LanguageManager.GetText(Texts.RollOn)} ({hearts})");
        }
        // Few worlds sell their checkpoints.
        Show(ui.offer, buttonType != ButtonType.HAVE_INFINITEBUYOFF && Prices.ContainsKey(CurrentWorld.Num), RoomOfSale);
        bool hasPacks = buttonType is ButtonType.HAVEPROP or ButtonType.HAVEVIDEO && packs.All(IAPManager.IsSold);
        Show(ui.goods, hasPacks, RoomOfPacks, ui.offer.Transform);
        ui.label_time.SetActive(buttonType == ButtonType.HAVE_INFINITE);
        if (buttonType == ButtonType.HAVE_INFINITE && FreeTime is var (start, length)) TweenTime.Run(ui.label_time, start, length, EndPrivilege);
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

    void EndPrivilege()
    {
        PropUtil.Unlimited_Revive = 0;
        SetUpButtons();
    }

    [Click("play")]
    void OnPlay()
    {
        if (buttonType == ButtonType.HAVEVIDEO)
        {
            ArchivePointResurrectionDataModule.CountVideo();
            ADUtils.showAd(AD_SENCE.SCENCE_RESULT_FUHUO, AD_TYPE.TYPE_AD_VIDEO);
        }
        else if (buttonType == ButtonType.HAVEPROP) OnPlayWithItems();
        else ContinueFromCheckpoint();
    }

    void OnPlayWithItems()
    {
        LockButtons(true);
        int cost = Cost;
        ui.label_change.Show(-cost, () =>
        {
            PropUtil.addProp(PropUtil.ID_FUHUO, -cost);
            ArchivePointResurrectionDataModule.CountRevive();
            ContinueFromCheckpoint();
        });
    }

    /// <summary>A ball to go on with comes along.</summary>
    void ContinueFromCheckpoint()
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
        SetUpButtons();
        LockButtons(true);
        ui.label_change.Show(HeartsForVideo, OnPlayWithItems);
    }

    void SellForGood()
    {
        int world = CurrentWorld.Num;
        if (!Prices.TryGetValue(world, out var price)) return;
        ui.btn_dia.Sell(() => Stats.IsBuyOff(world) ? 0 : price.Second, (_, paid, tooFew) => Payments.PayLevelPrice(world, paid, tooFew), () =>
        {
            Stats.SetBuyOff(world, true);
            Reports.CheckpointsBought(world);
            SetUpButtons();
            Modules.Get<BuyDiamondDataModule>().onSuccessClosed = ContinueFromCheckpoint;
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

    void LockButtons(bool locked)
    {
        ArchivePointResurrectionDataModule.isReady = !locked;
        foreach (var button in (Button[])[ui.play, ui.@return, ui.btn_dia.GetComponent<Button>()!, .. ui.btn_item_]) button.Enabled = !locked;
    }
}
