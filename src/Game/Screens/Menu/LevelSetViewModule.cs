namespace Fivelane.Game;

public sealed record LevelSetUI(ScrollView scroll_view, SceneObject grid, Sprite[] night_, SceneObject @lock, DiamondPrice btn_unlock, Label label_unlock_one, DiamondPrice btn_unlock_all,
    Label label_unlock_explain, Button btn_GetRole) : Widgets;

/// <summary>The page of the ghost nights. They are played from here, and opened by playing, by waiting or for diamonds.</summary>
public sealed class LevelSetViewModule() : View<LevelSetUI>(ViewNames.LevelSetViewModule)
{
    const int Spacing = 325;

    /// <summary>Over which way a card's glow fades.</summary>
    const float GlowRange = 470;

    static readonly Color open = Color.Bytes(0xff, 0xc8, 0x4e), ready = Color.White, locked = Color.Bytes(0x17, 0x1b, 0x42, 0x9e);

    readonly List<LevelSetItem> items = [];

    static LevelUnlimitedService Payments => Singleton<LevelUnlimitedService>.Instance;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_REFRESH_PROP_BY_DIAMOND, LocalMessageType.CC_PROP_REFRESH];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_PROP_REFRESH) RefreshRoleButton();
        else Refresh();
    }

    public override void OnShow()
    {
        items.Clear();
        foreach (var night in LevelSetDataModule.Nights)
        {
            var item = Widgets.Make<LevelSetItem>(ui.grid.Transform);
            (item.Root.Name, item.Night) = ($"{LevelSetType.HalloWeen}_{night.index}", night);
            item.Root.Transform.LocalPosition = new Vector3(0, -Spacing * night.index, 0);
            item.card.SetClick(() => ShowPage(night.levelNum));
            item.btn_play_now.SetClick(() => PlayNow(night));
            items.Add(item);
        }
        Refresh();
        RefreshRoleButton();
        ScrollTo(FirstShown());
        UpdateGlow();
        UpdateDelegate.Get(ui.Root).m_onLateUpdate = UpdateGlow;
        (LevelSetDataModule.EnteredFromLevelSet, LevelSetDataModule.OpenType) = (false, ELevelSetOpenType.LastComeIn);
    }

    public override void OnHide()
    {
        base.OnHide();
        ResourceLoader.UnloadPaths(Widgets.PathOf(typeof(LevelSetItem)));
    }

    /// <summary>Brings a night towards the middle, as far as the list goes.</summary>
    void ScrollTo(int night)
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
            item.Refresh(Refresh);
            item.btn_unlock_level.SellWorld(item.Night.levelNum, () => Thank(item.Night));
            ui.night_[item.Night.index].Color = LevelSetDataModule.GetEntryState(item.Night.levelNum) switch { LevelSetState.Enable => open, LevelSetState.Can_Enable => ready, _ => locked };
        }
    }

    void RefreshHeader()
    {
        bool isDone = LevelSetDataModule.AreAllUnlocked();
        ui.@lock.SetActive(!isDone);
        ui.label_unlock_explain.Object.SetActive(isDone);
        if (isDone) return;
        var next = LevelSetDataModule.GetFirstRuleLockedEntry() ?? LevelSetDataModule.GetFirstNotUnlockedEntry()!;
        ui.label_unlock_one.Say(Texts.OpenOneNight, next.index + 1);
        ui.btn_unlock.SellWorld(next.levelNum, () => Thank(next));
        int price = LevelSetDataModule.GetUnlockAllPrice();
        ui.btn_unlock_all.Sell(price, (paid, tooFew) => Payments.PayDiamonds(LevelSetDataModule.AllNights, price, paid, tooFew), () => Thank(LevelSetDataModule.GetFirstUnfinishedEntry()));
    }

    /// <summary>The player sees that it worked, and goes on into the night.</summary>
    void Thank(LevelSetEntry? night)
    {
        Modules.Get<BuyDiamondDataModule>().onSuccessClosed = night is null ? null : () => Play(night);
        Views.Open(ViewNames.BuyDiamondSuccessViewModule);
        Reports.NightBought(night?.levelNum ?? 0);
    }

    void RefreshRoleButton() => ui.btn_GetRole.Object.SetActive(LevelSetDataModule.AreAllUnlocked() && !PropUtil.HasBall(PropUtil.ID_NanguaBall));

    [Click("btn_GetRole")]
    void OnClickGetRole() => Views.Open(ViewNames.GetRoleDialogViewModule);

    /// <summary>Playing a night that is ready opens it.</summary>
    static void PlayNow(LevelSetEntry night)
    {
        LevelSetDataModule.SetEntryState(night.levelNum, LevelSetState.Enable);
        Play(night);
    }

    static void Play(LevelSetEntry night)
    {
        LevelSetDataModule.EnteredFromLevelSet = true;
        LevelSetDataModule.SaveLastComeIn(night.index);
        if (MaterialManager.m_materialManager.IsReadCmr) PrefsStore.SetValue(PrefsKey.KEY_LEVEL_SET_FREE_ENTER_.For(night.levelNum), "1");
        FocusPage(night.levelNum);
        if (MaterialManager.m_materialManager.IsReadCmr) Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.EnterSelectedLevel(); // its files may have to come first
        else GameTools.RequestWorldEntry(night.levelNum);
    }

    static void ShowPage(int level)
    {
        EventCenter.Send(LocalMessageType.CC_LOGINVIEW_REFRESH_SELECTTYPE, SelectType.LevelSetIn);
        FocusPage(level);
    }

    static void FocusPage(int level)
    {
        int key = Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!.GetNodeIndex(level);
        EventCenter.Send(LocalMessageType.CC_REFRESH_LOGINKEY, new WorldFocusArgs(key, false, 0.3f, false));
        EventCenter.Send(LocalMessageType.CC_REFRESH_LEVELLISTVIEWNUMBER, level);
    }

    void UpdateGlow()
    {
        var middle = ui.scroll_view.Panel.WorldCorners.Centre;
        foreach (var item in items) item.bglight.Alpha = Math.Max(0, 1 - Vector3.Distance(item.Root.Transform.Position, middle) / UiRoot.Unit / GlowRange);
    }
}
