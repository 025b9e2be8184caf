namespace Fivelane.Game;

public sealed record UnlockUI(WorldPicture picture, SceneObject @lock, Label name, SceneObject unlock_clock, Sprite charging, Transform needle, Label Label_unlock_content,
    VideoButton btn_video, Label label_minutes, DiamondPrice btn_buy, Button btn_unlock, Label Label_x3) : Widgets;

/// <summary>Opens a locked world: for a while by a video or by waiting, for good with keys or diamonds, as the world's rule has it.</summary>
public sealed class UnlockViewModule() : View<UnlockUI>(ViewNames.UnlockViewModule)
{
    const int OpenMinutes = 10;
    const int VideoWorldItem = 2004, VideoWorldPrice = 180;

    /// <summary>Who holds so many balls or fewer gets some along with the world.</summary>
    const int FewBalls = 4, BallsForNone = 10;

    /// <summary>Products that open a world, by its number.</summary>
    static readonly Dictionary<int, int> products = new() { [53] = 1, [52] = 2, [31] = 3, [12] = 4, [11] = 5, [30] = 6 };

    int level, shown;
    float waited;

    /// <summary>There was no video to watch when the screen opened, so waiting helps too.</summary>
    bool isWaiting;

    static UnlockDataModule Data => Modules.Get<UnlockDataModule>();
    static LevelUnlimitedService Payments => Singleton<LevelUnlimitedService>.Instance;

    public override void OnShow()
    {
        level = Data.GetPendingLevel();
        ui.picture.Show(level);
        ui.name.Say(LoginDataModule.NameOf(level));
        ui.Label_unlock_content.Say(Texts.WorldLocked);
        ui.label_minutes.Say(() => $"{OpenMinutes} {LanguageManager.GetText(Texts.Minutes)}");
        OfferForGood();
        (waited, shown, isWaiting) = (0, 0, !ui.btn_video.IsReady);
        ShowClock(false);
        UpdateDelegate.Get(ui.Root).m_onUpdate = Advance;
        Reports.Send("driftmoor_games_unlock", $"level={level}&action=1");
    }

    void OfferForGood()
    {
        var state = UnlockDataModule.GetLockState(level);
        bool hasProduct = products.TryGetValue(level, out int product);
        ui.btn_buy.Object.SetActive(state == LockState.VIDEO_BUY || state == LockState.VIDEO_TOKENS && hasProduct);
        ui.btn_unlock.Object.SetActive(state is not (LockState.VIDEO_BUY or LockState.VIDEO_TOKENS));
        ui.Label_x3.Write($"× {KeyCost}");
        if (state == LockState.VIDEO_BUY)
            ui.btn_buy.Sell(VideoWorldPrice, (paid, tooFew) => Payments.PayDiamonds(VideoWorldItem, VideoWorldPrice, paid, tooFew), OnBuySucceeded);
        else if (hasProduct)
            ui.btn_buy.Sell(Singleton<TableRegistry>.Instance.GetTokensProductTable().GetById(product)?.diamondCost ?? 0,
                (paid, tooFew) => Payments.PayProduct(product, paid, tooFew), OnTokensSucceeded);
    }

    int KeyCost => UnlockDataModule.GetUnlockRow(level)?.KeyCost ?? 0;

    /// <summary>Once a frame: the clock shows up after the first seconds, or at once when no video can come.</summary>
    void Advance()
    {
        if (!isWaiting) return;
        waited += Time.UnscaledDelta;
        int left = (int)MathF.Ceiling(Data.GetCountdownSeconds() - waited);
        if (left <= 0) Grant();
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

    /// <summary>The video was watched. Its picture goes first, then the world opens.</summary>
    [Reward(AD_SENCE.SENCE_UNLOCK)]
    public void OnVideoRewarded()
    {
        Close();
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_CLOSE_REWARDVIDEO, GrantSoon());

        IEnumerator<Wait> GrantSoon()
        {
            yield return Wait.Seconds(0.5);
            Grant();
        }
    }

    /// <summary>Opens the world for a while and enters it.</summary>
    void Grant()
    {
        isWaiting = false;
        if (IsOpen) Close();
        UnlockDataModule.OpenForVideo(level);
        int balls = PropUtil.Get_Ball, bonus = balls > FewBalls ? 0 : balls > 0 ? 3 + RandomSource.Ornaments.Below(3) : BallsForNone;
        if (bonus > 0 && !PlayerProfiler.HavePurchasedPremium)
        {
            Reports.Send("driftmoor_games_unlockbonus", $"level={level}&leftballs={balls}&bonusballs={bonus}");
            PropUtil.Set_Ball(balls + bonus);
        }
        GameTools.RequestWorldEntry(level);
    }

    [Click("btn_unlock")]
    void OnKeyUnlockClick()
    {
        if (PropUtil.Get_YaoShi < KeyCost)
        {
            UITools.ShowDialog(LanguageManager.GetText(Texts.KeysMissing), LanguageManager.GetText(Texts.ToTheShop), LanguageManager.GetText(Texts.Ok),
                static () => Views.Open(ViewNames.ShoppingViewModule), null, showClose: false, tall: false);
            return;
        }
        UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        PropUtil.Set_YaoShi(PropUtil.Get_YaoShi - KeyCost);
        Close();
        GameTools.EnterGame(level);
        Reports.Send("driftmoor_games_unlock", $"level={level}&action=3");
    }

    void OnBuySucceeded()
    {
        UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        Close();
        GameTools.RequestWorldEntry(level);
    }

    /// <summary>The player sees first that it worked; the button there leads on.</summary>
    void OnTokensSucceeded()
    {
        UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        Close();
        int bought = level;
        Modules.Get<BuyDiamondDataModule>().onSuccessClosed = () => GameTools.RequestWorldEntry(bought);
        Views.Open(ViewNames.BuyDiamondSuccessViewModule);
    }

    [Click("close")]
    void OnCloseClick() => Close();
}
