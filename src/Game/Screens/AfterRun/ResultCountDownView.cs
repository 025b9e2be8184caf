namespace Fivelane.Game;

public sealed record ResultCountDownUI(Label label_remain_ball, ClockUtils clock, Sprite needle, Sprite face, Label label_time,
    SceneObject[] ball_, SceneObject next_place, Label label_for_video_free, SceneObject btn_endless) : Widgets;

/// <summary>Where a player without balls waits for new ones: one after the other drops into its place around the clock.</summary>
public sealed class ResultCountDownView() : View<ResultCountDownUI>(ViewNames.ResultCountDownViewModule, isKept: true), IRunPage
{
    const float LookAgain = 0.2f;

    static ResultDataModule Data => Modules.Get<ResultDataModule>();

    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_LIVE_PERVIDEO, LocalMessageType.CC_ON_RESULT_CHARGE, LocalMessageType.CC_LIVE_PERRECHARGE,
        LocalMessageType.CC_LIVE_PURCHASE, LocalMessageType.CC_RESULT_WELFARE, LocalMessageType.CC_CLOSE_RESULT_BY_PHYSICALRETURN,
        LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_CLOSE_VIEW,
    ];

    /// <summary>Balls have come before the clock was done: a gift, or what was won elsewhere.</summary>
    bool HasOtherBalls => LivesManager.HasALife && ui.clock.SecondsLeft > 0 && Views.IsInFront(ViewNames.ResultCountDownViewModule);

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_CLOSE_RESULT_BY_PHYSICALRETURN)
        {
            ui.StopSlide();
            return;
        }
        // Whoever has just paid for balls without end is thanked first.
        if (e.Id is LocalMessageType.CC_PROP_REFRESH or LocalMessageType.CC_CLOSE_VIEW or LocalMessageType.CC_LIVE_PURCHASE && !HasOtherBalls) return;
        StopWelfare();
        if (e.Id == LocalMessageType.CC_ON_RESULT_CHARGE) ui.SlideIn(ScreenSlide.Down);
        else if (e.Id == LocalMessageType.CC_LIVE_PERRECHARGE) ui.SlideOut(ScreenSlide.Down, Close);
        else ShowResult();
    }

    public override void OnShow()
    {
        ui.StopSlide();
        Data.ShowBackground();
        ui.label_remain_ball.Say(Texts.OutOfBalls, 0);
        ui.label_for_video_free.Say(Texts.BallsForAVideo, GameManager.LivesPerVideo);
        ui.btn_endless.SetActive(IAPManager.CanBuy(IAPManager.Product_ID_New_Infinite_Ball));
        (ui.clock.clockFace, ui.clock.clockNeedle, ui.clock.Ticked) = (ui.face, ui.needle, ShowTime);
        GameHud.LivesClockUtilsInitialize(ui.clock);
        Data.canPopWelfare = Data.welfarePending = true;
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_POP_RESULT_WELFARE);
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_POP_RESULT_WELFARE, WelfareWaitRoutine());
    }

    public override void OnHide()
    {
        StopWelfare();
        GameHud.StopLivesClock();
        Data.HideBackground();
    }

    void ShowResult()
    {
        Close();
        Views.Open(ViewNames.ResultNormalViewModule);
    }

    [Reward(AD_SENCE.SENCE_RESLUT)]
    void OnBallsWon() => GameHud.RewardForVideo();

    [Click("btn_endless")]
    void OnClickEndless() => Views.Open(ViewNames.PurchaseInfiniteBallViewModule);

    [Click("sprite_menu")]
    void OnClickMenu() => WayOn.ToMenu();

    /// <summary>Who waits where no video can be had may be given a few balls for a picture.</summary>
    IEnumerator<Wait> WelfareWaitRoutine()
    {
        while (IsOpen)
        {
            if (Data.canPopWelfare && IsWelfareDue()) Views.Open(ViewNames.ResultWelfareViewModule);
            yield return Wait.Seconds(LookAgain);
        }
    }

    /// <summary>A ball for every tenth of the wait; a ring waits for the next one.</summary>
    void ShowTime()
    {
        ui.label_time.Write(TimeManager.ToCountdownString(ui.clock.SecondsLeft));
        int come = (int)(ui.ball_.Length * (1 - ui.clock.SecondsLeft / GameHud.RechargeSeconds));
        for (int i = 0; i < ui.ball_.Length; i++) ui.ball_[i].SetActive(i < come);
        if (come < ui.ball_.Length) ui.next_place.Transform.Position = ui.ball_[come].Transform.Position;
    }

    static bool IsWelfareDue() => CloudSettingKeys.ResultWelfareSwitch != "0" && !Views.IsOpen(ViewNames.ResultWelfareViewModule)
        && !ADUtils.adCanShow(AD_SENCE.SCENCE_RESULT_WELFARE, AD_TYPE.TYPE_AD_VIDEO)
        && ADUtils.adCanShow(AD_SENCE.SCENE_RESULT_WELFARE_IMAGE, AD_TYPE.TYPE_AD_IMAGE)
        && Modules.Get<ResultWelfareDataModule>().CanShowToday;

    static void StopWelfare()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_POP_RESULT_WELFARE);
        Data.welfarePending = false;
    }
}
