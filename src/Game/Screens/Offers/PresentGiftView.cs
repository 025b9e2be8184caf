namespace Fivelane.Game;

public sealed record PresentGiftUI(Sprite[] gift_, SceneObject[] light_, FillTween gauge, Label label_num, Label label_time, SceneObject btn_purchase) : Widgets;

/// <summary>The presents of the collecting event: three boxes over a gauge of what was collected, each given once.</summary>
public sealed class PresentGiftView() : View<PresentGiftUI>(ViewNames.PresentGiftViewModule)
{
    const int EventWorld = 35, All = 15;
    const int DaysInHours = 3;
    const string Fragments = IAPManager.Product_ID_COLLECTION_FRAG;

    static readonly string[] boxes = ["green", "blue", "red"];

    int shownSeconds;

    static int Collected => Modules.Get<PresentGiftDataModule>().GetCollectedCount();

    /// <summary>For the results of a run that found something, once a box can be taken.</summary>
    public static void OpenIfDue()
    {
        if (Modules.Get<PresentGiftDataModule>() is { IsActivityOn: true, collectedThisRun: > 0 } && Array.Exists(PresentGift.All, CanTake))
            Views.Open(ViewNames.PresentGiftViewModule);
    }

    public override void OnShow()
    {
        shownSeconds = -1;
        bool hasEnd = PresentGiftDataModule.Activity.Start is not null;
        ui.label_time.Object.SetActive(hasEnd);
        if (hasEnd) UpdateDelegate.Get(ui.Root).m_onUpdate = ShowTimeLeft;
        for (int i = 0; i < PresentGift.All.Length; i++)
        {
            int box = i;
            ui.gift_[i].GetComponent<Button>()!.SetClick(() => Take(box));
        }
        ShowBoxes();
        ui.gauge.To = ShareOf(Collected);
        ui.btn_purchase.SetActive(IAPManager.IsSold(Fragments));
    }

    /// <summary>So much of the gauge that as many of its marks are lit.</summary>
    static float ShareOf(int count) => count >= All ? 1 : count < 1 ? 0.07f : 0.14f + 0.06f * (count - 1);

    void ShowBoxes()
    {
        ui.label_num.Write($"{Math.Min(Collected, All)}/{All}");
        for (int i = 0; i < PresentGift.All.Length; i++)
        {
            ui.light_[i].SetActive(CanTake(PresentGift.All[i]));
            ui.gift_[i].SpriteName = $"gift_{boxes[i]}_{(PresentGift.All[i].IsReceived ? "open" : "closed")}";
        }
    }

    static bool CanTake(PresentGift gift) => Collected >= gift.Needed && !gift.IsReceived;

    void Take(int box)
    {
        var gift = PresentGift.All[box];
        if (!CanTake(gift)) return;
        gift.Receive();
        ShowBoxes();
        Views.GetView<ReceiveCollectionRewardViewModule>(ViewNames.ReceiveCollectionRewardViewModule)!.giftType = gift.Kind;
        Views.Open(ViewNames.ReceiveCollectionRewardViewModule);
        EventCenter.Send(LocalMessageType.CC_RECEIVE_GIFT);
    }

    /// <summary>An event that was called off is over, too, whatever was left of the player's week.</summary>
    void ShowTimeLeft()
    {
        var left = PresentGiftDataModule.IsCalledOut ? PresentGiftDataModule.Activity.Left : TimeSpan.Zero;
        if ((int)left.TotalSeconds == shownSeconds) return;
        shownSeconds = (int)left.TotalSeconds;
        if (left <= TimeSpan.Zero) ui.label_time.Say(Texts.Over);
        else if (left.TotalDays > DaysInHours) ui.label_time.Say(Texts.DaysLeft, (int)Math.Ceiling(left.TotalDays));
        else ui.label_time.Say(Texts.EndsIn, $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}");
    }

    /// <summary>To where there is more to collect.</summary>
    [Click("btn_free")]
    void OnFree()
    {
        Close();
        if (GameTools.IsInMenu || CurrentWorld.Num != EventWorld) GameTools.GoToPage(EventWorld);
    }

    [Click("btn_purchase")]
    void OnPurchase()
    {
        PurchaseView.Offer(Fragments, OnBought, SalePlace.PresentGift);
        Reports.GiftOrdered();
    }

    void OnBought()
    {
        ShowBoxes();
        ui.gauge.From = ui.gauge.GetComponent<Sprite>()!.FillAmount;
        ui.gauge.To = ShareOf(Collected);
        ui.gauge.ResetToStart();
        ui.gauge.PlayForward();
        Reports.GiftBought(Collected);
    }

    [Click("FAQ")]
    void OnRules() => UITools.ShowYesDialog(LanguageManager.GetText(Texts.EventRules), LanguageManager.GetText(Texts.GotIt), null, tall: true);

    [Click("close")]
    void OnClose() => Close();
}
