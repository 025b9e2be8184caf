namespace Fivelane.Game;

// What the videos bring, and the wheel. It is granted whether the shop is still open or not.
public sealed partial class ShopView
{
    static readonly Period dailyHearts = new("DAILYREWARDHEARTS", TimeSpan.FromDays(1));

    static readonly Dictionary<AD_SENCE, (int Item, int Amount)> gifts = new()
    {
        [AD_SENCE.SENCE_FREE_BALL] = (PropUtil.ID_BALL, 10),
        [AD_SENCE.SCENE_ADD_HEARTS] = (PropUtil.ID_FUHUO, 2),
        [AD_SENCE.SCENE_ADD_HEARTS24] = (PropUtil.ID_FUHUO, 4),
        [AD_SENCE.SCENE_ADD_SHIELDS] = (PropUtil.ID_SHIELD, 2),
        [AD_SENCE.SCENE_ADD_KEYS] = (PropUtil.ID_KEY, 2),
        [AD_SENCE.SCENE_ADD_SUPERHEART_SALE] = (PropUtil.ID_SUPER_HEART, 2),
    };

    [Reward(
        AD_SENCE.SENCE_FREE_BALL, AD_SENCE.SCENE_ADD_HEARTS, AD_SENCE.SCENE_ADD_HEARTS24,
        AD_SENCE.SCENE_ADD_SHIELDS, AD_SENCE.SCENE_ADD_KEYS, AD_SENCE.SCENE_ADD_SUPERHEART_SALE)]
    void OnVideoRewarded(AD_SENCE place)
    {
        var (item, amount) = gifts[place];
        if (place == AD_SENCE.SCENE_ADD_HEARTS24) dailyHearts.Begin();
        if (item == PropUtil.ID_BALL) LivesManager.RechargeLives(amount);
        else PropUtil.addProp(item, amount);
        if (item == PropUtil.ID_SUPER_HEART) PrefsStore.SetNumber(PrefsKey.KEY_SHOWED_USE_SUPER_HEART, PropUtil.Super_Heart);
        if (!IsOpen) return;
        ShowDailyHearts();
        ShowGift(item);
    }

    void Reveal(int item)
    {
        var button = ui.product_scroll.Object.GetComponentsBelow<VideoButton>().First(b => gifts[b.Place].Item == item);
        ui.product_scroll.Reveal(button.Transform.Parent!.GetComponent<Widget>()!);
    }

    /// <summary>The thing flies to where it is counted.</summary>
    void ShowGift(int item)
    {
        ShowCounts(0);
        var count = ui.move.GetComponentsBelow<ItemCount>(includeInactive: false).First(c => c.Item == item);
        ui.flight.GetComponent<Sprite>()!.SpriteName = ItemPictures.Of(item);
        ui.flight.Fly(ui.Root.Transform.Position, count.Transform.Parent, count.CountOn);
    }

    /// <summary>Whoever has balls without end gets none.</summary>
    void ShowBalls()
    {
        if (PlayerProfiler.HavePurchasedPremium) TakeOff(ui.btn_balls).Write("∞");
    }

    void ShowDailyHearts()
    {
        if (dailyHearts.IsRunning) TakeOff(ui.btn_hearts_daily).Say(Texts.Tomorrow);
        else ui.btn_hearts_daily.IsOffered = true;
    }

    /// <summary>The button rests, and its caption says why.</summary>
    static Label TakeOff(VideoButton button)
    {
        button.IsOffered = false;
        var caption = button.Object.GetComponentBelow<Label>()!;
        caption.Icon = "";
        return caption;
    }

    void ShowWheel()
    {
        bool isDue = PrizeWheel.TurnsLeft > 0;
        ui.btn_wheel.IsSunken = !isDue;
        ui.label_wheel.Say(isDue ? Texts.Play : Texts.Tomorrow);
    }

    [Click("btn_wheel")]
    void OnClickWheel() => TansySDKScript.JumpToStore("", (int)JumpType.Lottery);
}
