namespace Fivelane.Game;

public sealed record ShoppingUI(SceneObject title, SceneObject close, SceneObject move, SceneObject Left, SceneObject right,
    ScrollView product_scroll, SceneObject heroes, SceneObject hero_sale, VideoButton btn_balls, VideoButton btn_hearts_daily,
    Relief btn_wheel, Label label_wheel, IconMover flight) : Widgets;

/// <summary>The shop gives things for videos. It is a page of the menu, and opens over whatever screen the player lacks something for.</summary>
public sealed partial class ShopView() : View<ShoppingUI>(ViewNames.ShoppingViewModule), ITabPage, IBackKeyScreen
{
    const float SecondCounts = -600, TitleOfPage = -324;
    const int Head = 222, Bar = 130;

    public bool openedAsPage { get; set; }

    protected override LocalMessageType[] Events =>
    [
        LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_SHOP_LOCATE,
        LocalMessageType.CC_CHANGE_TIME_FORWARD, LocalMessageType.CC_REFRESH_TIME, LocalMessageType.CC_LIVE_PURCHASE,
    ];

    /// <summary>Opens the shop for something that the player lacks, and shows him where it is to be had.</summary>
    public static void OpenFor(int item)
    {
        Views.Open(ViewNames.ShoppingViewModule);
        Views.GetView<ShopView>(ViewNames.ShoppingViewModule)!.Reveal(item);
    }

    public override void OnShow()
    {
        ui.close.SetActive(!openedAsPage);
        if (openedAsPage) ui.title.Transform.LocalPosition = ui.title.Transform.LocalPosition with { X = TitleOfPage };
        UiAnchor.FitToScreen(ui.product_scroll, 0, 0, Head, openedAsPage ? Bar : 0);
        ShowCounts(0);
        ShowBalls();
        ShowDailyHearts();
        ShowHeroes();
        ShowWheel();
        ui.product_scroll.ResetPosition();
        EndPastPrivileges();
    }

    public override void OnHide()
    {
        base.OnHide();
        openedAsPage = false;
        EventCenter.Send(LocalMessageType.CC_SHOP_UI_CLOSE);
    }

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        if (e.Id == LocalMessageType.CC_SHOP_LOCATE) ScrollTo(Convert.ToInt32(e.Payload));
        else
        {
            EndPastPrivileges();
            ShowBalls(); // those without end may have been paid earlier
            ShowWheel(); // it is turned elsewhere
        }
    }

    /// <summary>As a page of the menu it leads to the home page.</summary>
    public void OnBackKey()
    {
        if (openedAsPage) EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.Home);
        else Close();
    }

    /// <summary>Shows the part of the list that lies so far below its beginning.</summary>
    void ScrollTo(float depth)
    {
        ui.product_scroll.ResetPosition();
        ui.product_scroll.MoveBy(new Vector3(0, depth * UiRoot.Unit, 0));
    }

    void ShowCounts(float place)
    {
        ui.move.Transform.LocalPosition = ui.move.Transform.LocalPosition with { X = place };
        ui.Left.SetActive(place != 0);
        ui.right.SetActive(place == 0);
    }

    /// <summary>What ran for a time ends here at the latest, however the clock was set.</summary>
    static void EndPastPrivileges()
    {
        if (!ShopDataModule.HasUnlimitedRevives) Modules.Find<PlayPackageDataModule>()?.IsActive();
        RevivePrivilegeDataModule.IsPrivilegeActive();
    }

    [Click("Left")]
    void OnLeftArrow() => ShowCounts(0);

    [Click("right")]
    void OnRightArrow() => ShowCounts(SecondCounts);

    /// <summary>While their pieces are on sale, the row of the heroes leads there.</summary>
    void ShowHeroes()
    {
        ui.hero_sale.SetActive(SpringSaleView.IsOn);
        ui.heroes.SetActive(!ui.hero_sale.ActiveSelf);
    }

    [Click("btn_sale")]
    void OnSaleButton() => Views.Open(ViewNames.SpringSaleViewModule);

    [Click("btn_role")]
    void OnRoleButton()
    {
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.ShoppingUI, RoleKind.NanguaBall));
        Views.Open(ViewNames.RoleFragCollectViewModule);
    }

    [Click("close")]
    void OnCloseButton() => Close();
}
