namespace Fivelane.Game;

public sealed record PurchaseUI(SceneObject party, Sprite thing, Label count, SceneObject ask, Label question, SceneObject wait, SceneObject thanks,
    SceneObject earlier, SceneObject unpaid, SceneObject silent, SceneObject btn_leave, SceneObject btn_done, SceneObject trial) : Widgets;

/// <summary>
/// One card for everything that costs money. The thing stays where it is, and the words below it change: a question, a wait, how it ended.
/// </summary>
public sealed class PurchaseView() : View<PurchaseUI>(ViewNames.PurchaseViewModule), IBackKeyScreen
{
    /// <summary>In the order of the words for them.</summary>
    enum Step { Ask, Wait, Thanks, Earlier, Unpaid, Silent }

    /// <summary>What names itself better than a number does.</summary>
    static readonly Dictionary<string, int> names = new()
    {
        [IAPManager.Product_ID_New_Infinite_Ball] = Texts.EndlessBalls,
        [IAPManager.Product_ID_Infinite_Revive_Two_Hours] = Texts.EndlessHearts,
        [IAPManager.Product_ID_Revive_Privilege_14_Days] = Texts.SoManyDays,
        [IAPManager.Product_ID_PALY_PACKAGE] = Texts.PackageHeading,
        [IAPManager.Product_ID_Ghost_Nights] = Texts.GhostNights,
    };

    static readonly List<ProductInfo> arrived = [];

    Step step;
    ProductInfo product = IAPManager.Find(IAPManager.Product_ID_8_FuHuo);
    Action? bought;
    SalePlace? place;
    double asked;

    static PurchaseView Instance => Views.GetView<PurchaseView>(ViewNames.PurchaseViewModule)!;

    /// <summary>Asks whether the player wants to pay for a product.</summary>
    /// <param name="bought">goes on once he has seen that it is his</param>
    /// <param name="place">for the reports</param>
    public static void Offer(string storeProductId, Action? bought = null, SalePlace? place = null) =>
        Instance.Open(IAPManager.Find(storeProductId), Step.Ask, bought, place);

    /// <summary>
    /// Something has arrived that was paid earlier. The player hears of it when it disturbs him least, and of several at once. Whoever is just asked
    /// whether he wants to pay for the same isn't asked any more, and whoever has given up waiting for it goes on as he wished to.
    /// </summary>
    public static void Arrive(ProductInfo product)
    {
        if (Instance is { IsOpen: true, step: Step.Ask or Step.Silent } question && question.product == product)
        {
            question.Show(Step.Earlier);
            return;
        }
        arrived.Add(product);
        if (arrived.Count == 1) QuietMoments.Tell(TellOfArrived);
    }

    static void TellOfArrived()
    {
        if (arrived.Count == 1) Instance.Open(arrived[0], Step.Earlier, null, null);
        else MenuController.RestorePurchasesSuccess(arrived[0]);
        arrived.Clear();
    }

    void Open(ProductInfo product, Step step, Action? bought, SalePlace? place)
    {
        (this.product, this.step, this.bought, this.place) = (product, step, bought, place);
        Views.Open(ViewNames.PurchaseViewModule);
    }

    public override void OnShow()
    {
        ui.thing.SpriteName = ItemPictures.Of(product.giftId < 0 ? product.itemId : PropUtil.ID_BALL);
        if (names.TryGetValue(product.storeProductId, out int name)) ui.count.Say(name, RevivePrivilegeDataModule.Privilege.Length.Days);
        else ui.count.Write($"× {product.itemCount}");
        ui.question.Say(Texts.BuyQuestion, IAPManager.AskedFor(product)); // the line below the card speaks of the trial
        ui.trial.SetActive(IAPManager.IsTrial);
        UpdateDelegate.Get(ui.Root).m_onUpdate = Wait;
        Show(step);
    }

    void Show(Step next)
    {
        step = next;
        ui.party.SetActive(step == Step.Thanks);
        SceneObject[] words = [ui.ask, ui.wait, ui.thanks, ui.earlier, ui.unpaid, ui.silent];
        for (int i = 0; i < words.Length; i++) words[i].SetActive(i == (int)step);
        ui.btn_done.SetActive(step > Step.Wait);
    }

    [Click("btn_buy")]
    void OnBuy()
    {
        asked = Time.Real;
        ui.btn_leave.SetActive(false);
        Show(Step.Wait);
        var wanted = product;
        IAPManager.PurchaseProduct(wanted, _ => End(wanted, Step.Thanks),
            code => End(wanted, code == IAPManager.PAY_SUCESSED_RECOVERY ? Step.Earlier : Step.Unpaid));
        if (place is { } from) Reports.SaleStarted(from);
    }

    /// <summary>The player may have given up waiting.</summary>
    void End(ProductInfo wanted, Step how)
    {
        bool isAwaited = IsOpen && step == Step.Wait && product == wanted;
        if (isAwaited) Show(how);
        else if (how != Step.Unpaid) Arrive(wanted);
        if (isAwaited && how == Step.Unpaid && place is { } from) Reports.SaleFailed(from);
    }

    void Wait()
    {
        if (step != Step.Wait) return;
        double waited = Time.Real - asked;
        if (waited >= WaitingView.SecondsToWayOut) ui.btn_leave.SetActive(true);
        if (waited >= WaitingView.Patience) OnLeave(); // the card claims nothing: what was paid comes later
    }

    [Click("btn_leave")]
    void OnLeave()
    {
        IAPManager.GiveUpPurchase();
        Show(Step.Silent);
    }

    [Click("btn_no")]
    void OnNo() => Close();

    [Click("btn_done")]
    void OnDone()
    {
        var next = step is Step.Unpaid or Step.Silent ? null : bought;
        Close();
        next?.Invoke();
    }

    public void OnBackKey()
    {
        if (step == Step.Ask) OnNo();
        else if (step != Step.Wait) OnDone();
        else if (ui.btn_leave.ActiveSelf) OnLeave();
    }
}
