namespace Fivelane.Game;

/// <summary>From where the presents were opened: the home page, the heroes of a run that hasn't begun, or a result.</summary>
public enum EOpenType { Login, SelectRole, Result }

public sealed record PresentGiftUI(Sprite[] gift_, SceneObject[] light_, FillTween gauge, Label label_num, Label label_subtitle,
    SceneObject label_time, SceneObject btn_free, SceneObject btn_purchase) : Widgets;

/// <summary>The presents of the collecting event: three boxes over a gauge of what was collected, each given once.</summary>
public sealed class PresentGiftView() : View<PresentGiftUI>(ViewNames.PresentGiftViewModule)
{
    const int EventWorld = 35, All = 15;
    const string Fragments = IAPManager.Product_ID_COLLECTION_FRAG;

    static readonly string[] boxes = ["green", "blue", "red"];

    EOpenType openType;

    static PresentGiftDataModule Data => Modules.Get<PresentGiftDataModule>();
    static int Collected => Data.GetCollectedCount();

    /// <summary>The way to the presents. From a result it begins the week in which they can be collected for, unless that has begun.</summary>
    public static void Open(EOpenType from)
    {
        if (from == EOpenType.Result && Data.CanStartActivity) Data.StartActivity();
        Views.GetView<PresentGiftView>(ViewNames.PresentGiftViewModule)!.openType = from;
        Views.Open(ViewNames.PresentGiftViewModule);
    }

    /// <summary>For the results of a run that found something, once a box can be taken.</summary>
    public static void OpenIfDue()
    {
        if (Data is { IsActivityOn: true, collectedThisRun: > 0, CanTakeAny: true }) Open(EOpenType.Result);
    }

    protected override LocalMessageType[] Events => [LocalMessageType.CC_PROP_REFRESH];

    /// <summary>What was paid earlier may suffice. Whoever is buying more sees it count once he is back.</summary>
    public override void HandleEvent(UiEvent e)
    {
        if (e.Payload is PropUtil.ID_COLLECT_FRAGMENT && Views.IsInFront(ViewNames.PresentGiftViewModule)) ShowMore();
    }

    public override void OnShow()
    {
        for (int i = 0; i < PresentGift.All.Length; i++)
        {
            int box = i;
            ui.gift_[i].GetComponent<Button>()!.SetClick(() => Take(box));
        }
        ShowBoxes();
        ShowWaysToMore();
        ui.gauge.To = ShareOf(Collected);
    }

    /// <summary>So much of the gauge that as many of its marks are lit.</summary>
    static float ShareOf(int count) => count >= All ? 1 : count < 1 ? 0.07f : 0.14f + 0.06f * (count - 1);

    void ShowBoxes()
    {
        ui.label_num.Write($"{Math.Min(Collected, All)}/{All}");
        for (int i = 0; i < PresentGift.All.Length; i++)
        {
            ui.light_[i].SetActive(Data.CanTake(PresentGift.All[i]));
            ui.gift_[i].SpriteName = $"gift_{boxes[i]}_{(PresentGift.All[i].IsReceived ? "open" : "closed")}";
            ui.gift_[i].GetComponent<Button>()!.Enabled = !PresentGift.All[i].IsReceived;
        }
    }

    /// <summary>There are none for whoever has enough for everything, nor once the event is over; what was collected can still be had then.</summary>
    void ShowWaysToMore()
    {
        bool isOn = Data.IsActivityOn, needsMore = isOn && Collected < All;
        ui.btn_free.SetActive(needsMore);
        ui.btn_purchase.SetActive(needsMore && IAPManager.IsSold(Fragments));
        ui.label_time.SetActive(isOn && !Data.CanStartActivity);
        if (!isOn) ui.label_subtitle.Say(Texts.Over);
    }

    void Take(int box)
    {
        var gift = PresentGift.All[box];
        if (!Data.CanTake(gift))
        {
            OnRules(); // how it can be had
            return;
        }
        gift.Receive();
        ShowBoxes();
        ShowWaysToMore();
        Views.GetView<ReceiveCollectionRewardViewModule>(ViewNames.ReceiveCollectionRewardViewModule)!.giftType = gift.Kind;
        Views.Open(ViewNames.ReceiveCollectionRewardViewModule);
        EventCenter.Send(LocalMessageType.CC_RECEIVE_GIFT);
    }

    /// <summary>To where there is more to collect; after a run there its result offers the next one.</summary>
    [Click("btn_free")]
    void OnFree()
    {
        Close();
        if (openType != EOpenType.Result || CurrentWorld.Num != EventWorld) GameTools.GoToPage(EventWorld);
    }

    [Click("btn_purchase")]
    void OnPurchase()
    {
        PurchaseView.Offer(Fragments, OnBought, SalePlace.PresentGift);
        Reports.GiftOrdered();
    }

    void OnBought()
    {
        ShowMore();
        Reports.GiftBought(Collected);
    }

    void ShowMore()
    {
        ShowBoxes();
        ShowWaysToMore();
        ui.gauge.From = ui.gauge.GetComponent<Sprite>()!.FillAmount;
        ui.gauge.To = ShareOf(Collected);
        ui.gauge.ResetToStart();
        ui.gauge.PlayForward();
    }

    [Click("FAQ")]
    void OnRules() => UITools.ShowMessage(Texts.EventRules, tall: true);

    [Click("close")]
    void OnClose() => Close();
}
