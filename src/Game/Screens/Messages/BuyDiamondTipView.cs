namespace Fivelane.Game;

public sealed record BuyDiamondTipUI(Label progress2, Label surplus, SceneObject btnbgVideo24) : Widgets;

/// <summary>Opens when a price can't be paid: says how many diamonds are missing, and gives some for a video, once a day more of them.</summary>
public sealed class BuyDiamondTipView() : View<BuyDiamondTipUI>(ViewNames.BuyDiamondViewModule)
{
    const int ForVideo = 10, ForDailyVideo = 20;
    static readonly Period dailyVideo = new("DAILYREWARDDIAMOND", TimeSpan.FromDays(1));

    static BuyDiamondDataModule Payment => Modules.Get<BuyDiamondDataModule>();

    public override void OnShow()
    {
        int owned = PropUtil.Get_Diamond;
        ui.progress2.Say(Texts.DiamondsMissing, Math.Max(0, Payment.GetRequiredDiamonds() - owned));
        ui.surplus.Say(Texts.YourDiamonds, LabelTexts.Brief(owned));
        ui.btnbgVideo24.SetActive(!dailyVideo.IsRunning);
    }

    [Reward(AD_SENCE.SCENE_ADD_DIAMOND)]
    void OnVideoRewarded() => Give(ForVideo);

    [Reward(AD_SENCE.SCENE_ADD_DIAMOND24)]
    void OnDailyVideoRewarded()
    {
        dailyVideo.Begin();
        Give(ForDailyVideo);
    }

    void Give(int diamonds)
    {
        PrefsStore.SetNumber(PrefsKey.KEY_DIAMOND_BUY, PrefsStore.GetNumber(PrefsKey.KEY_DIAMOND_BUY, 0) + diamonds);
        PrefsStore.SetNumber(PrefsKey.KEY_DIAMOND_CONSUME, PrefsStore.GetNumber(PrefsKey.KEY_DIAMOND_CONSUME, 0) + diamonds);
        if (LivesManager.OutOfLives) PropUtil.addProp(PropUtil.ID_BALL, 1);
        PropUtil.addProp(PropUtil.ID_DIAMOND, diamonds);
        Close();
    }

    [Click("close")]
    void OnClose() => Close();
}
