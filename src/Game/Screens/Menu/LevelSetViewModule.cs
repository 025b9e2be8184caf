namespace Fivelane.Game;

public sealed record LevelSetUI(ScrollView scroll_view, SceneObject grid, Sprite[] night_, SceneObject @lock, Label label_lock_explain1,
    DiamondPrice btn_unlock, Label label_unlock_one, DiamondPrice btn_unlock_all, Label label_unlock_explain, Button btn_GetRole,
    SceneObject point_GetRole) : Widgets;

/// <summary>The page of the ghost nights. They are played from here, and opened by playing, by waiting or for diamonds.</summary>
public sealed class LevelSetViewModule() : View<LevelSetUI>(ViewNames.LevelSetViewModule), IBackKeyScreen
{
    const int Spacing = 325;

    /// <summary>A card as low as this has its "play" just above the bar at the foot.</summary>
    const float LowestCard = -370;

    /// <summary>Over which way a card's glow fades.</summary>
    const float GlowRange = 470;

    static readonly Color owned = Color.Bytes(0xff, 0xc8, 0x4e), open = Color.White, locked = Color.Bytes(0x17, 0x1b, 0x42, 0x9e);

    readonly List<LevelSetItem> items = [];

    static LevelUnlimitedService Payments => Singleton<LevelUnlimitedService>.Instance;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND, LocalMessageType.CC_PROP_REFRESH];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND || e.Payload is PropUtil.ID_GHOST_NIGHTS) Refresh();
        RefreshRoleButton();
    }

    public override void OnShow()
    {
        NewLevelDataModule.SetSeen();
        items.Clear();
        foreach (var (set, nights) in LevelSetDataModule.GetLevelSets())
            foreach (var night in nights) items.Add(MakeItem(set, night));
        Refresh();
        RefreshRoleButton();
        ScrollToEntry(FirstShown());
        ShowReadyPlay();
        UpdateGlow();
        UpdateDelegate.Get(ui.Root).m_onLateUpdate = UpdateGlow;
        CurrentWorld.Origin = new(WayIn.Page); // the next one is to be chosen
    }

    LevelSetItem MakeItem(LevelSetType set, LevelSetEntry night)
    {
        var item = Widgets.Make<LevelSetItem>(ui.grid.Transform);
        (item.Root.Name, item.Night) = ($"{set}_{night.index}", night);
        item.Root.Transform.LocalPosition = new Vector3(0, -Spacing * night.index, 0);
        item.card.SetClick(() => OnItemClick(night));
        item.btn_play_now.SetClick(() => OnPlayNowClick(night));
        return item;
    }

    public override void OnHide()
    {
        base.OnHide();
        ResourceLoader.UnloadPaths(Widgets.PathOf(typeof(LevelSetItem)));
    }

    public void OnBackKey() => Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.OnBackKey();

    /// <summary>Brings a night towards the middle, as far as the list goes.</summary>
    void ScrollToEntry(int night)
    {
        float view = ui.scroll_view.Panel.ViewSize.Y, most = Spacing * items.Count - view;
        ui.scroll_view.MoveBy(new Vector3(0, Math.Clamp(Spacing * night - (view - Spacing) / 2, 0, most) * UiRoot.Unit, 0));
    }

    static int FirstShown()
    {
        int last = LevelSetDataModule.GetLastComeInIndex();
        return LevelSetDataModule.OpenType switch
        {
            ELevelSetOpenType.LastComeIn => last,
            ELevelSetOpenType.CanEnable => LevelSetDataModule.GetFirstCanEnableEntry()?.index ?? last,
            ELevelSetOpenType.Next => (last + 1) % LevelSetDataModule.Nights.Length,
            ELevelSetOpenType.Special => LevelSetDataModule.SpecialIndex,
            _ => 0,
        };
    }

    void Refresh()
    {
        LevelSetDataModule.Refresh();
        RefreshHeader();
        foreach (var item in items)
        {
            item.Refresh(OnCountdownFinished);
            OfferOn(item);
            ui.night_[item.Night.index].Color = LevelSetDataModule.CountsForHero(item.Night) ? owned
                : LevelSetDataModule.GetEntryState(item.Night.levelNum) < LevelSetState.Time_1min ? open : locked;
        }
    }

    /// <summary>The next night costs what it costs; those behind it come with all others.</summary>
    void OfferOn(LevelSetItem item)
    {
        if (LevelSetDataModule.GetFirstRuleLockedEntry() == item.Night)
            item.btn_unlock_level.SellWorld(item.Night.levelNum, () => OnUnlockPaid(item.Night));
        else SellAll(item.btn_unlock_level);
    }

    void SellAll(DiamondPrice button) => button.Sell(
        LevelSetDataModule.GetUnlockAllPrice,
        static (price, paid, tooFew) => Payments.PayDiamonds(LevelSetDataModule.AllNights, price, paid, tooFew),
        () => OnUnlockPaid(LevelSetDataModule.GetFirstUnfinishedEntry(), all: true));

    void OnCountdownFinished()
    {
        Refresh();
        ShowReadyPlay();
    }

    /// <summary>Draws the list up when the "play" of a night in sight lies below the bar at the foot.</summary>
    void ShowReadyPlay()
    {
        if (LevelSetDataModule.GetFirstCanEnableEntry() is not { } ready) return;
        float hidden = LowestCard - items[ready.index].Root.Transform.Position.Y / UiRoot.Unit;
        if (hidden is > 0 and < Spacing) SpringMove.Begin(ui.scroll_view.Object, ui.scroll_view.Transform.LocalPosition + new Vector3(0, hidden, 0));
    }

    void RefreshHeader()
    {
        var next = LevelSetDataModule.GetFirstRuleLockedEntry();
        ui.@lock.SetActive(next is not null);
        ui.label_unlock_explain.Object.SetActive(next is null);
        if (next is null)
        {
            // What still counts for their hero, until all do.
            if (LevelSetDataModule.AreAllUnlocked()) ui.label_unlock_explain.Say(Texts.AllNightsOpen);
            else ui.label_unlock_explain.Say(Texts.NightsFinishedOrBought, LevelSetDataModule.GetUnlockedCount(), LevelSetDataModule.Nights.Length);
            return;
        }
        ui.label_unlock_one.Say(Texts.OpenOneNight, next.index + 1);
        ui.btn_unlock.SellWorld(next.levelNum, () => OnUnlockPaid(next));
        SellAll(ui.btn_unlock_all);
        bool isLast = !LevelSetDataModule.CanSellAll();
        ui.btn_unlock_all.Object.SetActive(!isLast);
        if (isLast) ui.btn_unlock.Transform.LocalPosition = ui.btn_unlock.Transform.LocalPosition with { X = 0 }; // it stands alone
        LevelSetItem.Explain(ui.label_lock_explain1, next, static () => { }, onOneLine: true); // its card tells when it is over
    }

    /// <summary>The player sees that it worked, and goes on into the night.</summary>
    void OnUnlockPaid(LevelSetEntry? night, bool all = false)
    {
        Modules.Get<BuyDiamondDataModule>().onSuccessClosed = night is null ? null : () => EnterUnlockedLevel(night);
        Views.Open(ViewNames.BuyDiamondSuccessViewModule);
        Reports.NightBought(all ? 0 : night!.levelNum);
    }

    /// <summary>The prize is there to be seen from the first night on, until it is the player's.</summary>
    void RefreshRoleButton()
    {
        ui.btn_GetRole.Object.SetActive(!PropUtil.HasBall(PropUtil.ID_NanguaBall));
        ui.point_GetRole.SetActive(LevelSetDataModule.AreAllUnlocked());
    }

    [Click("btn_GetRole")]
    void OnClickGetRole() => Views.Open(ViewNames.GetRoleDialogViewModule);

    /// <summary>Playing a night that is ready opens it.</summary>
    static void OnPlayNowClick(LevelSetEntry night)
    {
        LevelSetDataModule.SetEntryState(night.levelNum, LevelSetState.Enable);
        EnterUnlockedLevel(night);
    }

    static void EnterUnlockedLevel(LevelSetEntry night)
    {
        LevelSetDataModule.SaveLastComeIn(night.index);
        GameTools.FocusWorldMapOnLevel(night.levelNum, WayIn.Nights);
        GameTools.EnterGame(night.levelNum);
    }

    /// <summary>Shows a night's page. From there "back", and "next" after a run, lead here again.</summary>
    static void OnItemClick(LevelSetEntry night) => GameTools.FocusWorldMapOnLevel(night.levelNum, WayIn.NightPage);

    /// <summary>The night in the middle glows, and Enter is for the one nearest to it that can be played.</summary>
    void UpdateGlow()
    {
        var middle = ui.scroll_view.Panel.WorldCorners.Centre;
        float least = float.MaxValue;
        LevelSetItem? nearest = null;
        foreach (var item in items)
        {
            float distance = Vector3.Distance(item.Root.Transform.Position, middle) / UiRoot.Unit;
            item.bglight.Alpha = Math.Max(0, 1 - distance / GlowRange);
            if (item.@lock.ActiveSelf || distance > least) continue;
            (nearest, least) = (item, distance);
        }
        foreach (var item in items) item.card.IsMain = item.btn_play_now.IsMain = ReferenceEquals(item, nearest);
    }
}
