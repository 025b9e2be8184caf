namespace Fivelane.Game;

public sealed record ReceiveUnlockLevelFragUI(Label title_sub, SceneObject frag_icon, Label label_add_num, Button btn_show_ad,
    Button btn_continue) : Widgets;

/// <summary>Shows the pieces that a run has found, doubles them for a video, and leads on to where they are counted when that is due.</summary>
public sealed class ReceiveUnlockLevelFragViewModule() : View<ReceiveUnlockLevelFragUI>(ViewNames.ReceiveUnlockLevelFragViewModule), IBackKeyScreen
{
    const float BeforeGoingOn = 1.6f;

    /// <summary>What the run has brought, and what of it a video. It is the player's already.</summary>
    int received, doubled;

    /// <summary>Where the player was going; without it, back to the result.</summary>
    static Action? goOn;

    static ReceiveUnlockLevelFragDataModule Data => Modules.Get<ReceiveUnlockLevelFragDataModule>();

    public override void OnShow()
    {
        (received, doubled) = (Data.passedWallCount, 0);
        Data.ResetCount();
        ui.label_add_num.Write($"× {received}");
        if (LevelInformationDataModule.NextToOpen is { level: var level })
        {
            EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, level);
            ui.title_sub.Say(() => string.Format(LanguageManager.GetText(Texts.PiecesFor), LanguageManager.GetText(LoginDataModule.NameOf(level))));
        }
        ui.btn_show_ad.Object.SetActive(ADUtils.adCanShow(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG, AD_TYPE.TYPE_AD_VIDEO));
    }

    [Click("btn_show_ad")]
    void OnWatchAdClick() => ADUtils.showAd(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG, AD_TYPE.TYPE_AD_VIDEO);

    [Click("btn_continue")]
    void OnContinueClick() => GoOn();

    [Reward(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG)]
    void OnAdRewarded()
    {
        PropUtil.Level_Fragment += received;
        if (!IsOpen) return;
        doubled = received;
        ui.label_add_num.Write($"× {received + doubled}");
        ui.btn_show_ad.Object.SetActive(false);
        ui.btn_continue.Object.SetActive(false);
        foreach (var pop in ui.frag_icon.GetComponentsBelow<ScaleTween>())
        {
            pop.ResetToStart();
            pop.PlayForward();
        }
        TweenTime.Run(ui.Root, TimeSpan.FromSeconds(BeforeGoingOn), GoOn);
    }

    [NoReward(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG)]
    void OnAdNotRewarded()
    {
        if (IsOpen) GoOn();
    }

    /// <summary>Tells of the pieces that a run has found, once.</summary>
    public static bool OpenIfDue(Action? then = null)
    {
        goOn = then;
        if (Modules.Find<ReceiveUnlockLevelFragDataModule>() is not { passedWallCount: > 0 }) return false;
        Views.Open(ViewNames.ReceiveUnlockLevelFragViewModule);
        return true;
    }

    public void OnBackKey() => GoOn();

    void GoOn()
    {
        if (goOn is null) LevelInformationFlowViewModule.CountUpIfDue(received + doubled);
        Close();
        goOn?.Invoke();
    }
}
