namespace Fivelane.Game;

public sealed record ReceiveUnlockLevelFragUI(Label title_sub, Label label_add_num, Button btn_show_ad, Button btn_continue) : Widgets;

/// <summary>Hands out the pieces that a run has found, doubles them for a video, and leads on to where they are counted.</summary>
public sealed class ReceiveUnlockLevelFragViewModule() : View<ReceiveUnlockLevelFragUI>(ViewNames.ReceiveUnlockLevelFragViewModule)
{
    const float BeforeGoingOn = 1.2f;

    /// <summary>What the run has brought. It is the player's as soon as he sees it, whatever he does then.</summary>
    int received;

    static ReceiveUnlockLevelFragDataModule Data => Modules.Get<ReceiveUnlockLevelFragDataModule>();

    public override void OnShow()
    {
        received = Data.passedWallCount;
        Grant();
        ui.label_add_num.Write($"× {received}");
        if (Array.Find(LevelInformationDataModule.levelOrder, static l => !UnlockDataModule.IsOwned(l)) is > 0 and var level)
        {
            EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, level);
            ui.title_sub.Say(() => string.Format(LanguageManager.GetText(Texts.PiecesFor), LanguageManager.GetText(LoginDataModule.NameOf(level))));
        }
        ui.btn_show_ad.Object.SetActive(ADUtils.adCanShow(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG, AD_TYPE.TYPE_AD_VIDEO));
    }

    [Click("btn_show_ad")]
    void OnWatchAdClick() => ADUtils.showAd(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG, AD_TYPE.TYPE_AD_VIDEO);

    [Click("btn_continue")]
    void OnContinueClick() => GoOn(received);

    [Reward(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG)]
    void OnAdRewarded()
    {
        PropUtil.Level_Fragment += received;
        if (!IsOpen) return;
        ui.label_add_num.Write($"× {2 * received}");
        ui.btn_show_ad.Object.SetActive(false);
        ui.btn_continue.Object.SetActive(false);
        TweenTime.Run(ui.Root, TimeSpan.FromSeconds(BeforeGoingOn), () => GoOn(2 * received));
    }

    [NoReward(AD_SENCE.SCENE_RECEIVE_LEVEL_FRAG)]
    void OnAdNotRewarded()
    {
        if (IsOpen) GoOn(received);
    }

    /// <summary>Once a run: the count begins anew with it.</summary>
    static void Grant()
    {
        if (Data.passedWallCount == 0) return;
        PropUtil.Level_Fragment += Data.passedWallCount;
        Data.ResetCount();
    }

    /// <summary>To the screen that counts the pieces up.</summary>
    void GoOn(int gained)
    {
        Close();
        (LevelInformationDataModule.fragmentGainPending, LevelInformationDataModule.fragmentsGained) = (true, gained);
        Views.Open(ViewNames.LevelInformationFlowViewModule);
    }
}
