namespace Fivelane.Game;

public sealed record ResultWelfare(ResultWelfareCountDown Time, Sprite fore, SceneObject progress, Sprite thing, Label count, Button btn_get,
    IconMover flight, ItemCount balls) : Widgets;

/// <summary>Balls for whoever waits without any while there is no video. A picture shows before they can be taken.</summary>
public sealed class ResultWelfareViewModule() : View<ResultWelfare>(ViewNames.ResultWelfareViewModule), IBackKeyScreen
{
    /// <summary>Seconds before the end of the countdown.</summary>
    const float PictureAt = 2;

    static readonly TimeSpan shownFor = TimeSpan.FromSeconds(2.6);

    bool adShown, isTaken;

    static ResultWelfareDataModule Data => Modules.Get<ResultWelfareDataModule>();

    public override void OnShow()
    {
        Data.CountShow();
        adShown = isTaken = false;
        ui.count.Object.SetActive(false);
        ui.Time.mTotalTime = ResultWelfareDataModule.CountdownSeconds;
        ui.Time.changeProgressDelegate = OnProgress;
    }

    /// <summary>Who goes on earlier, into the world of the picture or because new balls came, has the gift nevertheless.</summary>
    public override void OnHide()
    {
        Take();
        base.OnHide();
    }

    /// <summary>Takes the gift as soon as it is there.</summary>
    public void OnBackKey()
    {
        if (ui.btn_get.Object.ActiveSelf) OnTake();
    }

    [Reward(AD_SENCE.SCENE_RESULT_WELFARE_IMAGE)]
    void OnPictureSeen()
    {
        Data.RaiseReward();
        if (IsOpen) ShowAmount(); // the countdown may have ended behind the picture
    }

    void OnProgress(float left)
    {
        ui.fore.FillAmount = 1 - left;
        if (left == 0) OfferGift();
        else if (!adShown && left * ResultWelfareDataModule.CountdownSeconds <= PictureAt)
        {
            adShown = true;
            ADUtils.showAd(AD_SENCE.SCENE_RESULT_WELFARE_IMAGE, AD_TYPE.TYPE_AD_IMAGE);
        }
    }

    void OfferGift()
    {
        ui.progress.SetActive(false);
        ShowAmount();
        ui.count.Object.SetActive(true);
        ui.btn_get.Object.SetActive(true);
    }

    void ShowAmount() => ui.count.Write($"× {Data.RewardAmount}");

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
