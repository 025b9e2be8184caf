namespace Fivelane.Game;

public sealed record SpringSaleUI(Label label_frag_num, Label label_need_num, Label label_now_price, Label label_previous_price, Sprite plate,
    Sprite strike, FillTween bar, FillTween bar_to_full, PositionTween bar_end) : Widgets;

/// <summary>Sells pieces of heroes for half the price, for an hour. Whoever leaves it comes to the heroes.</summary>
public sealed class SpringSaleView() : View<SpringSaleUI>(ViewNames.SpringSaleViewModule)
{
    const float FullBar = 200;
    const int Overhang = 16;

    /// <summary>By the number of pieces, the fewest first: what is sold, what has the price without the sale, and how reports name it.</summary>
    static readonly SortedDictionary<int, (string Sale, string Regular, int Kind, SalePlace Place)> products = new()
    {
        [40] = (IAPManager.Product_ID_ROLE_FRAG_SALE_40, IAPManager.Product_ID_ROLE_FRAG_NORMAL_40, 6, SalePlace.FewFragments),
        [80] = (IAPManager.Product_ID_ROLE_FRAG_SALE_80, IAPManager.Product_ID_ROLE_FRAG_NORMAL_80, 5, SalePlace.SomeFragments),
        [120] = (IAPManager.Product_ID_ROLE_FRAG_SALE_120, IAPManager.Product_ID_ROLE_FRAG_NORMAL_120, 4, SalePlace.ManyFragments),
    };

    int pieces;
    bool isOver;

    /// <summary>The hour isn't over yet, whether the player has left the offer or not.</summary>
    public static bool IsOn => Roles.IsSaleCountdownActive && IAPManager.IsSold(products[Offered].Sale);

    /// <summary>As many as the day has, but in no larger pack than the player has use for.</summary>
    static int Offered => products.Keys.First(static pack => pack >= Math.Min(OfToday, Roles.MissingFragments));

    static int OfToday =>
        Roles.saleTiers.TryGetValue(PrefsStore.GetValue(PrefsKey.KEY_SPRING_SALE_CURRENT_NUM, ""), out var tier) ? tier.fragmentsOffered : 40;

    static RoleFragCollectDataModule Roles => Modules.Get<RoleFragCollectDataModule>();

    protected override LocalMessageType[] Events => [LocalMessageType.CC_ROLE_FRAG_TIME_OVER, LocalMessageType.CC_CLOSE_VIEW];

    /// <summary>Whoever is being asked for the price may still answer.</summary>
    public override void HandleEvent(UiEvent e)
    {
        isOver |= e.Id == LocalMessageType.CC_ROLE_FRAG_TIME_OVER;
        if (isOver && Views.IsInFront(ViewNames.SpringSaleViewModule)) Close();
    }

    public override void OnShow()
    {
        (pieces, isOver) = (Offered, false);
        ui.label_frag_num.Write($"{Roles.FragmentCount}/{FullBar}");
        ui.label_need_num.Write("+" + pieces);
        ui.label_now_price.ShowPrice(products[pieces].Sale);
        ui.label_previous_price.Write(IAPManager.AskedFor(IAPManager.Find(products[pieces].Regular)));
        ui.strike.Width = (int)ui.label_previous_price.TextSize.X + Overhang;
        ui.plate.Width = ui.strike.Width + 2 * Overhang;
        float share = MathF.Min(1, Roles.FragmentCount / FullBar);
        ui.bar.To = ui.bar_to_full.From = share;
        ui.bar_end.To = ui.bar_end.From + share * ui.bar.GetComponent<Sprite>()!.Width * Vector3.UnitX;
    }

    public override void OnHide()
    {
        // for whom there are pieces now
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.FragPopupUI));
        Views.Open(ViewNames.RoleFragCollectViewModule);
        base.OnHide();
    }

    [Click("btn_purchase")]
    void OnPurchase()
    {
        var (sale, _, kind, place) = products[pieces];
        PurchaseView.Offer(sale, OnBought, place);
        Reports.FragmentsOrdered(kind);
    }

    void OnBought()
    {
        PrefsStore.SetFlag(PrefsKey.KEY_PAYED_SPRING_SALE);
        Close();
    }

    [Click("btn_abandon")]
    void OnAbandon() => Close();
}
