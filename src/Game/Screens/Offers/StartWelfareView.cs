namespace Fivelane.Game;

public sealed record StartWelfareUI(Label title, SceneObject title_ground, Sprite thing, SceneObject more_left, SceneObject more_right, Label count,
    SceneObject btn_show_ad, SceneObject label_continue, SceneObject close) : Widgets;

/// <summary>What a result may bring. Its number is sent with <see cref="LocalMessageType.CC_RESULT_MYSTIC_GIFT"/>.</summary>
public enum WelfareRewardKind { ball, shield, revive }

/// <summary>When the gift is given: as a run begins, or with its result.</summary>
public enum eStartWelwareOpenType { other, result }

/// <summary>A gift as a run begins: a shield, or three for a video. Who closes it gets the shield all the same.</summary>
public sealed class StartWelfareView() : View<StartWelfareUI>(ViewNames.StartWelfareViewModule)
{
    static readonly Dictionary<WelfareRewardKind, (int Item, int Amount)> resultGifts = new()
    {
        [WelfareRewardKind.ball] = (PropUtil.ID_BALL, 3),
        [WelfareRewardKind.shield] = (PropUtil.ID_SHIELD, 1),
        [WelfareRewardKind.revive] = (PropUtil.ID_FUHUO, 1),
    };

    static readonly DayMark lastResultGift = new(PrefsKey.KEY_SHOW_MYSTIC_GIFT);

    const int ForVideo = 2, RunsBetween = 10;
    const float ShownFor = 2.6f;

    /// <summary>What is given when nothing more comes of it; nothing once it was taken.</summary>
    (int Item, int Amount)? gift;

    eStartWelwareOpenType openType;

    static StartWelfareDataModule Data => Modules.Get<StartWelfareDataModule>();

    protected override LocalMessageType[] Events => [LocalMessageType.CC_RESULT_MYSTIC_GIFT];

    /// <summary>For the results of a run, on days without another offer. Whoever was given shields as a run began has had his gift.</summary>
    public static void GiveIfDue()
    {
        if (App.IsNetworkReachable && !Data.HasGivenToday && OfferCalendar.Take(ViewNames.StartWelfareViewModule) is not null)
            EventCenter.Send(LocalMessageType.CC_RESULT_MYSTIC_GIFT, Random.Shared.Next(FirstOfUse, resultGifts.Count));
    }

    /// <summary>Balls come first, and are nothing to whoever has them without end.</summary>
    static int FirstOfUse => PlayerProfiler.HavePurchasedPremium ? 1 : 0;

    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is not int kind || !resultGifts.TryGetValue((WelfareRewardKind)kind, out var won)) return;
        Views.Open(ViewNames.StartWelfareViewModule);
        lastResultGift.SetToday();
        (openType, gift) = (eStartWelwareOpenType.result, won);
        ui.thing.SpriteName = ItemPictures.Of(won.Item);
        ui.title_ground.SetActive(false);
        OfferOne(won.Amount);
    }

    public override void OnShow()
    {
        (openType, gift) = (eStartWelwareOpenType.other, (PropUtil.ID_SHIELD, 1));
        Data.CountPage();
        Data.PostponeBy(RunsBetween);
        if (!ADUtils.adCanShow(AD_SENCE.SCENE_START_WELFARE, AD_TYPE.TYPE_AD_VIDEO)) OfferOne(1);
    }

    void OfferOne(int amount)
    {
        ui.count.Write("× " + amount);
        ui.more_left.SetActive(false);
        ui.more_right.SetActive(false);
        ui.btn_show_ad.SetActive(false);
    }

    /// <summary>The first shield is given at once, so a video that never ends costs nothing.</summary>
    [Click("btn_show_ad")]
    void WatchVideo()
    {
        GiveNow();
        Data.CountShieldVideo();
        ui.btn_show_ad.SetActive(false);
        ui.label_continue.SetActive(false);
        ui.close.SetActive(true);
        ADUtils.showAd(AD_SENCE.SCENE_START_WELFARE, AD_TYPE.TYPE_AD_VIDEO);
    }

    [Reward(AD_SENCE.SCENE_START_WELFARE)]
    void OnVideoRewarded()
    {
        PropsShield.AddShield(ForVideo);
        if (!IsOpen) return;
        ui.close.SetActive(false);
        ui.count.GetComponent<ScaleTween>()!.ResetToStart();
        ui.count.GetComponent<ScaleTween>()!.PlayForward();
        TweenTime.Run(ui.Root, TimeSpan.FromSeconds(ShownFor), Close);
    }

    [NoReward(AD_SENCE.SCENE_START_WELFARE)]
    void OnVideoMissed()
    {
        if (IsOpen) Close();
    }

    void GiveNow()
    {
        if (gift is (PropUtil.ID_SHIELD, var shields)) PropsShield.AddShield(shields);
        else if (gift is var (item, amount)) PropUtil.addProp(item, amount);
        gift = null;
    }

    /// <summary>A run shows how to start it only now.</summary>
    public override void OnHide()
    {
        GiveNow();
        base.OnHide();
        EventCenter.Send(LocalMessageType.CC_ON_OPEN_START_WELFARE);
        if (openType == eStartWelwareOpenType.other && GameManager.NeedsPrompt) GameHud.ShowPrompt();
    }

    [Click("label_continue", "close")]
    void OnContinue() => Close();
}
