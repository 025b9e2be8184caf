namespace Fivelane.Game;

public sealed record UnlockUI(WorldPicture picture, SceneObject @lock, Label name, SceneObject unlock_clock, Sprite charging, Transform needle,
    Label Label_unlock_content, VideoButton btn_video, Label label_minutes, DiamondPrice btn_buy, Button btn_unlock, Label Label_x3) : Widgets;

/// <summary>Opens a locked world: for a while by a video or by waiting, for good with keys or diamonds, as the world's rule has it.</summary>
public sealed class UnlockViewModule() : View<UnlockUI>(ViewNames.UnlockViewModule)
{
    /// <summary>Who holds so many balls or fewer gets some along with the world.</summary>
    const int FewBalls = 4, BallsForNone = 10;

    int level, shown;

    /// <summary>On <see cref="Time.Real"/>.</summary>
    double opened;

    /// <summary>There was no video to watch when the screen opened, so waiting helps too.</summary>
    bool isWaiting;

    static UnlockDataModule Data => Modules.Get<UnlockDataModule>();

    protected override LocalMessageType[] Events => [LocalMessageType.CC_PROP_REFRESH];

    /// <summary>What was paid earlier may open the world now. Whoever watches a video for it goes on as he wished to.</summary>
    public override void HandleEvent(UiEvent e)
    {
        if (Views.IsInFront(ViewNames.UnlockViewModule) && UnlockDataModule.IsOwned(level)) Close();
    }

    public override void OnShow()
    {
        level = Data.GetPendingLevel();
        ui.picture.Show(level);
        ui.name.Say(LoginDataModule.NameOf(level));
        ui.Label_unlock_content.Say(Texts.WorldLocked);
        ui.label_minutes.Say(() => $"{UnlockDataModule.MinutesForVideo} {LanguageManager.GetText(Texts.Minutes)}");
        OfferForGood();
        (opened, shown, isWaiting) = (Time.Real, 0, !ui.btn_video.IsReady);
        ShowClock(false);
        UpdateDelegate.Get(ui.Root).m_onUpdate = Advance;
        Reports.Unlock(level, UnlockStep.Shown);
        if (isWaiting && !App.IsNetworkReachable) Reports.Unlock(level, UnlockStep.WaitsWithoutVideo);
    }

    void OfferForGood()
    {
        var state = UnlockDataModule.GetLockState(level);
        ui.btn_buy.Object.SetActive(state is LockState.VIDEO_BUY or LockState.VIDEO_TOKENS);
        ui.btn_unlock.Object.SetActive(state is not (LockState.VIDEO_BUY or LockState.VIDEO_TOKENS));
        ui.Label_x3.Write($"× {KeyCost}");
        ui.btn_buy.SellWorld(level, state == LockState.VIDEO_BUY ? OnBuySucceeded : OnTokensSucceeded);
    }

    int KeyCost => UnlockDataModule.IsOwned(level) ? 0 : UnlockDataModule.GetUnlockRow(level)?.KeyCost ?? 0;

    /// <summary>Once a frame: the clock shows up after the first seconds, or at once when no video can come.</summary>
    void Advance()
    {
        if (!isWaiting) return;
        double waited = Time.Real - opened;
        int left = (int)Math.Ceiling(Data.GetCountdownSeconds() - waited);
        if (left <= 0)
        {
            if (!Views.IsInFront(ViewNames.UnlockViewModule)) return; // he is in the shop, or watches a video: the world waits for him
            Grant();
            GameTools.RequestWorldEntry(level);
        }
        else if (left != shown && (waited >= Data.GetWaitSeconds() || !App.IsNetworkReachable))
        {
            shown = left;
            ShowClock(true);
            float share = left / (float)Data.GetCountdownSeconds();
            ui.charging.FillAmount = share;
            ui.needle.LocalAngles = new Vector3(0, 0, 360 * share);
            ui.Label_unlock_content.Say(() => $"{LanguageManager.GetText(Texts.Unlock)}: {left} {LanguageManager.GetText(Texts.Seconds)}");
        }
    }

    void ShowClock(bool shown)
    {
        ui.unlock_clock.SetActive(shown);
        ui.@lock.SetActive(!shown);
    }

    /// <summary>The world is open, and entered once the video's picture is gone, unless the clock has opened it meanwhile.</summary>
    [Reward(AD_SENCE.SENCE_UNLOCK)]
    public void OnVideoRewarded()
    {
        if (!IsOpen) return;
        Grant();
        GameTools.EnterAfterVideo(level);
    }

    /// <summary>Opens the world for a while.</summary>
    void Grant()
    {
        isWaiting = false;
        if (IsOpen) Close();
        UnlockDataModule.OpenForVideo(level);
        int balls = PropUtil.Get_Ball, bonus = balls > FewBalls ? 0 : balls > 0 ? 3 + RandomSource.Ornaments.Below(3) : BallsForNone;
        if (bonus > 0 && !PlayerProfiler.HavePurchasedPremium)
        {
            Reports.UnlockBonus(level, balls, bonus);
            PropUtil.Set_Ball(balls + bonus);
        }
    }

    [Click("btn_unlock")]
    void OnKeyUnlockClick()
    {
        if (PropUtil.Get_YaoShi < KeyCost)
        {
            UITools.ShowDialog(
                LanguageManager.GetText(Texts.KeysMissing), LanguageManager.GetText(Texts.ToTheShop), LanguageManager.GetText(Texts.NotNow),
                static () => ShopView.OpenFor(PropUtil.ID_KEY), null, showClose: false, tall: false);
            return;
        }
        int cost = KeyCost;
        UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        Close();
        PropUtil.Set_YaoShi(PropUtil.Get_YaoShi - cost);
        GameTools.EnterGame(level);
        Reports.Unlock(level, UnlockStep.OpenedWithKeys);
    }

    void OnBuySucceeded()
    {
        Close();
        GameTools.RequestWorldEntry(level);
    }

    /// <summary>The player sees first that it worked; the button there leads on.</summary>
    void OnTokensSucceeded()
    {
        Close();
        int bought = level;
        Modules.Get<BuyDiamondDataModule>().onSuccessClosed = () => GameTools.RequestWorldEntry(bought);
        Views.Open(ViewNames.BuyDiamondSuccessViewModule);
    }

    [Click("close")]
    void OnCloseClick() => Close();
}
