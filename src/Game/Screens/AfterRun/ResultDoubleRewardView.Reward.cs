namespace Fivelane.Game;

// The reward, once or twice, and the way on.
public sealed partial class ResultDoubleRewardView
{
    FirstFinishReward reward;
    bool isDoubled;

    void ShowReward()
    {
        (reward, isDoubled) = (FinishManager.FirstFinish ?? ResultDataModule.RewardFirstFinish(), false);
        FinishManager.FirstFinish = null;
        string picture = reward.Item == PropUtil.ID_SHIELD ? "shield_1" : "ball_1";
        ui.sprite_unknown.SpriteName = ui.won_icon.SpriteName = ui.sprite_fly_won.GetComponent<Sprite>()!.SpriteName = picture;
        LetItFly();
        ui.won_num.Show(reward.Item);
        ui.key_num.Show(PropUtil.ID_KEY);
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

    /// <summary>It is the player's already, whatever he does next; what he sees of it flies to its counts later.</summary>
    void LetItFly()
    {
        ui.won_num.OnItsWay += reward.Count;
        ui.key_num.OnItsWay++;
    }

    /// <summary>Without the doubled reward, for which a video would have to be there.</summary>
    [Click("btn_get", "btn_quit")]
    void OnClickNext() => PlayRewardFly();

    public void OnBackKey()
    {
        if (ui.btn_get.Enabled) OnClickNext();
    }

    [Click("btn_double_prize")]
    void OnClickDoublePrize()
    {
        Lock();
        ADUtils.showAd(AD_SENCE.SENCE_DOUBLE_PRIZE, AD_TYPE.TYPE_AD_VIDEO);
    }

    [Reward(AD_SENCE.SENCE_DOUBLE_PRIZE)]
    void OnRewardVideoDone()
    {
        if (isDoubled) return;
        isDoubled = true;
        if (IsOpen) LetItFly();
        reward.Grant();
        if (!IsOpen) return;
        ShowCounts(2);
        PlayRewardFly();
    }

    [NoReward(AD_SENCE.SENCE_DOUBLE_PRIZE)]
    void OnRewardVideoFailed()
    {
        if (IsOpen) PlayRewardFly();
    }

    /// <summary>The reward flies to its counts, and the player goes on.</summary>
    void PlayRewardFly()
    {
        Lock();
        ui.sprite_fly_won.Fly(ui.sprite_unknown.Transform.Position, ui.won_num.Transform.Parent, ui.won_num.Arrive);
        ui.sprite_fly_key.Fly(ui.label_key_count.Transform.Position, ui.key_num.Transform.Parent, () =>
        {
            ui.key_num.Arrive();
            if (!ReceiveUnlockLevelFragViewModule.OpenIfDue(TryRatePrompt)) TryRatePrompt();
        });
    }

    void Lock()
    {
        foreach (var button in (Button[])[ui.btn_get, ui.btn_double_prize, ui.btn_quit]) button.Enabled = false;
    }

    /// <summary>Once on a device, where there is a page for it.</summary>
    void TryRatePrompt()
    {
        if (!GameManager.RateGameEnabled || !StorePage.Exists || ResultDataModule.RatePromptShown)
        {
            ContinueToNext();
            return;
        }
        ResultDataModule.MarkRatePromptShown();
        UITools.ShowDialog(LanguageManager.GetText(Texts.RateQuestion), LanguageManager.GetText(Texts.Rate), LanguageManager.GetText(Texts.Later),
            RateAndContinue, ContinueToNext, showClose: false, tall: false, onLeft: ContinueToNext);

        void RateAndContinue()
        {
            StorePage.Open();
            ContinueToNext();
        }
    }

    void ContinueToNext()
    {
        if (IsOpen) WayOn.ToNextWorld(isReward: true);
    }
}
