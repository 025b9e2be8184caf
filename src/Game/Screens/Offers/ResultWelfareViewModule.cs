namespace Fivelane.Game;

public sealed record ResultWelfare(FillTween fore, SceneObject progress, Sprite thing, Label count, Button btn_get, RewardFlight flight, ItemCount balls) : Widgets;

/// <summary>Balls for whoever waits without any while there is no video. A picture shows before they can be taken.</summary>
public sealed class ResultWelfareViewModule() : View<ResultWelfare>(ViewNames.ResultWelfareViewModule)
{
    const float PictureAt = 0.6f;
    static readonly TimeSpan shownFor = TimeSpan.FromSeconds(2.6);

    bool isTaken;

    static ResultWelfareDataModule Data => Modules.Get<ResultWelfareDataModule>();

    public override void OnShow()
    {
        Data.CountShow();
        isTaken = false;
        ui.count.Object.SetActive(false);
        ui.fore.SetFinished(OfferGift);
        var frames = UpdateDelegate.Get(ui.Root);
        frames.m_onUpdate = () =>
        {
            if (ui.fore.Progress < PictureAt) return;
            frames.m_onUpdate = null;
            ADUtils.showAd(AD_SENCE.SCENE_RESULT_WELFARE_IMAGE, AD_TYPE.TYPE_AD_IMAGE);
        };
    }

    /// <summary>Who goes on earlier, into the world of the picture or because new balls came, has the gift nevertheless.</summary>
    public override void OnHide()
    {
        Take();
        base.OnHide();
    }

    [Reward(AD_SENCE.SCENE_RESULT_WELFARE_IMAGE)]
    void OnPictureSeen() => Data.RaiseReward();

    void OfferGift()
    {
        ui.progress.SetActive(false);
        ui.count.Write($"× {Data.RewardAmount}");
        ui.count.Object.SetActive(true);
        ui.btn_get.Object.SetActive(true);
    }

    [Click("btn_get")]
    void OnTake()
    {
        ui.btn_get.Object.SetActive(false);
        Take();
        ui.flight.Fly(ui.thing.Transform.Position, ui.balls.Transform.Parent);
        TweenTime.Run(ui.Root, shownFor, GoOn);
    }

    void Take()
    {
        if (isTaken) return;
        isTaken = true;
        PropUtil.addProp(PropUtil.ID_BALL, Data.RewardAmount);
    }

    /// <summary>The result takes the way on that there is with balls.</summary>
    void GoOn()
    {
        Close();
        EventCenter.Send(LocalMessageType.CC_RESULT_WELFARE);
    }
}
