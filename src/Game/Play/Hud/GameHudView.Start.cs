namespace Fivelane.Game;

// What may help the run that is about to begin.
public sealed partial class GameHudView
{
    const float ToastSeconds = 3;

    static readonly Color used = Color.Bytes(0xbf, 0xbf, 0xbf);

    static bool HasFreeShield => ShieldVideos.HasShieldAdQuota && ADUtils.adCanShow(AD_SENCE.SENCE_GAME, AD_TYPE.TYPE_AD_VIDEO);

    /// <summary>An armed one is in use, and no other can be had beside it.</summary>
    void ShowShields()
    {
        bool isArmed = PropsShield.IsUseingShield && !PropsShield.IsFreeShield;
        ui.ShieldNum.Write(LabelTexts.Brief(PropsShield.ShieldLeft - (isArmed ? 1 : 0)));
        ui.ShieldFree.SetActive(PropsShield.OutOfShield && HasFreeShield);
        ui.ShieldButton.GetComponent<Button>()!.NormalColor = PropsShield.IsUseingShield && !PropsShield.OutOfShield ? used : Color.White;
    }

    /// <summary>Arms a shield for the run. Who has none may get one for a video, or finds the shop.</summary>
    [Click("ShieldButton")]
    void UseShield()
    {
        if (PropsShield.OutOfShield) OfferShield();
        else if (!PropsShield.IsUseingShield)
        {
            PropsShield.UseShield();
            ShowShields();
            ui.ShieldIcon.Fly(ui.ShieldButton.Transform.Position, ui.ball);
            if (GameSounds.AreOn) ui.ShieldButton.GetComponent<AudioSource>()?.Play();
        }
    }

    static void OfferShield()
    {
        if (HasFreeShield)
            UITools.ShowDialog(
                LanguageManager.GetText(Texts.ShieldQuestion),
                LanguageManager.GetText(Texts.Watch), LanguageManager.GetText(Texts.ToTheShop), WatchVideoForShield, OpenShop,
                showClose: true, tall: false, video: true);
        else OpenShop();
    }

    static void WatchVideoForShield()
    {
        if (!App.IsNetworkReachable) UITools.ShowMessage(Texts.ShieldOffline);
        else ADUtils.showAd(AD_SENCE.SENCE_GAME, AD_TYPE.TYPE_AD_VIDEO);
    }

    [Reward(AD_SENCE.SENCE_GAME)]
    void OnShieldWon() => PropsShield.ShieldVideoCallback(true);

    static void OpenShop() => Views.Open(ViewNames.ShoppingViewModule);

    void ShowRecording()
    {
        ui.RecordSprite.Object.SetActive(VideoSharingManager.IsEnabled && App.IsNetworkReachable);
        ui.RecordSprite.SpriteName = GameManager.IsRecording ? "录像02" : "录像01";
    }

    [Click("RecordSprite")]
    void ToggleRecording()
    {
        GameManager.SetRecording(!GameManager.IsRecording);
        ShowRecording();
        if (!GameManager.IsRecording || PlayerProfiler.HaveExplainedRecording) return;
        UITools.ShowMessage(Texts.RecordingExplained);
        PlayerProfiler.OnExplainedRecording();
    }

    void PlayBallAddAnimation()
    {
        int count = NewBalls.TakeFor(CurrentWorld.Num);
        ui.sp_ball_icon.Object.SetActive(false);
        if (count == 0) return;
        ui.label_ball_add.Write("+" + count);
        ui.sp_ball_icon.Fly(UiRoot.Instance!.Transform.Position, null);
    }

    /// <summary>Tells once that a locked world is open for some hours, which begin with this run.</summary>
    static bool ShowTemporaryUnlockToast()
    {
        if (UnlockDataModule.GetLockState(CurrentWorld.Num) != LockState.REWARD_TEMPORARY_UNLOCK) return false;
        var time = UnlockDataModule.RewardTime(CurrentWorld.Num);
        if (time.Start is not null) return false;
        UITools.ShowToast(LanguageManager.GetText(Texts.OpenForSixHours), ToastSeconds, "clock_face");
        time.Begin();
        return true;
    }
}
