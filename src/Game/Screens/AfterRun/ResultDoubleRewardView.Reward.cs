namespace Fivelane.Game;

// Taking the reward, once or twice, and the way on.
public sealed partial class ResultDoubleRewardView
{
    FirstFinishReward reward;
    bool isGranted, isDoubled;

    void ShowReward()
    {
        (reward, isGranted, isDoubled) = (FirstFinishReward.Roll(), false, false);
        string picture = reward.Item == PropUtil.ID_SHIELD ? "shield_1" : "ball_1";
        ui.sprite_unknown.SpriteName = ui.won_icon.SpriteName = ui.sprite_fly_won.GetComponent<Sprite>()!.SpriteName = picture;
        ui.won_num.Show(reward.Item);
        ShowCounts(1);
        bool hasVideo = ADUtils.adCanShow(AD_SENCE.SENCE_DOUBLE_PRIZE, AD_TYPE.TYPE_AD_VIDEO);
        ui.btn_double_prize.Object.SetActive(hasVideo);
        ui.btn_quit.Object.SetActive(hasVideo);
        ui.btn_get.Object.SetActive(!hasVideo);
    }

    void ShowCounts(int times)
    {
        ui.label_unknown_count.Write($"× {reward.Count * times}");
        ui.label_key_count.Write($"× {times}");
    }

    /// <summary>Hands the reward over, once. From now on the world counts as celebrated: who is thrown out before will be here again.</summary>
    void Grant()
    {
        if (isGranted) return;
        isGranted = true;
        ResultDataModule.WorldPassedBefore = true;
        Give();
    }

    void Give()
    {
        PropUtil.addProp(reward.Item, reward.Count);
        PropUtil.addProp(PropUtil.ID_KEY, 1);
    }

    public void OnBackKey() => Grant();

    [Click("btn_get")]
    void OnClickGet()
    {
        Grant();
        Celebrated();
    }

    /// <summary>What was won is safe before the video begins.</summary>
    [Click("btn_double_prize")]
    void OnClickDoublePrize()
    {
        Lock();
        Grant();
        ADUtils.showAd(AD_SENCE.SENCE_DOUBLE_PRIZE, AD_TYPE.TYPE_AD_VIDEO);
    }

    [Reward(AD_SENCE.SENCE_DOUBLE_PRIZE)]
    void OnVideoWatched()
    {
        if (isDoubled) return;
        isDoubled = true;
        Give();
        if (!IsOpen) return;
        ShowCounts(2);
        Celebrated();
    }

    [NoReward(AD_SENCE.SENCE_DOUBLE_PRIZE)]
    void OnVideoMissed()
    {
        if (IsOpen) Celebrated();
    }

    [Click("btn_quit")]
    void OnClickQuit() =>
        UITools.ShowDialog(LanguageManager.GetText(Texts.LeaveUndoubled), LanguageManager.GetText(Texts.NotNow), LanguageManager.GetText(Texts.Leave), null, OnClickGet, showClose: false, tall: false);

    /// <summary>The reward flies to its counts, and the player goes on.</summary>
    void Celebrated()
    {
        Lock();
        ui.sprite_fly_won.Fly(ui.sprite_unknown.Transform.Position, ui.won_num.Transform.Parent);
        ui.sprite_fly_key.Fly(ui.label_key_count.Transform.Position, ui.key_count.Transform, AskForRating);
    }

    void Lock()
    {
        foreach (var button in (Button[])[ui.btn_get, ui.btn_double_prize, ui.btn_quit]) button.Enabled = false;
    }

    /// <summary>Once on a device, where there is a page for it.</summary>
    void AskForRating()
    {
        if (!GameManager.RateGameEnabled || !StorePage.Exists || ResultDataModule.RatePromptShown)
        {
            GoOn();
            return;
        }
        ResultDataModule.MarkRatePromptShown();
        UITools.ShowDialog(LanguageManager.GetText(Texts.RateQuestion), LanguageManager.GetText(Texts.Rate), LanguageManager.GetText(Texts.Later), () =>
        {
            StorePage.Open();
            GoOn();
        }, GoOn, showClose: false, tall: false);
    }

    void GoOn()
    {
        if (IsOpen) WayOn.ToNextWorld(Close);
    }
}
