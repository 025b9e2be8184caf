namespace Fivelane.Game;

public sealed record RedeemUI(TextInput Input) : Widgets;

/// <summary>Takes a gift code. What it is worth is the server's business.</summary>
public sealed class RedeemViewModule() : View<RedeemUI>(ViewNames.RedeemViewModule, isKept: true)
{
    public override void OnHide() { } // the code stays, for who has to look at it again

    [Click("close")]
    void OnCloseClicked() => Close();

    [Click("RedeemButton_bg")]
    void OnRedeemClicked()
    {
        if (!App.IsNetworkReachable) UITools.ShowMessage(Texts.Offline);
        else if (ui.Input.Value is { Length: > 0 } code) UITools.WaitFor<Action>(
            answered => RedeemRequest.Send(code, (answer, items) => answered(() => OnAnswered(answer, items))), static tell => tell());
        else ui.Input.OnClick(); // there it goes on
    }

    void OnAnswered(GiftAnswer answer, IReadOnlyList<(int Item, int Count)> items)
    {
        switch (answer)
        {
            case GiftAnswer.Granted:
                if (IsOpen) Close();
                var present = items.ToLookup(static i => ShowsItself(i.Item));
                Show(new(present[true].Select(static i => i.Item)), [.. present[false]]);
                break;
            case GiftAnswer.Used: UITools.ShowMessage(Texts.CodeUsed); break;
            case GiftAnswer.Unknown: UITools.ShowMessage(Texts.CodeUnknown); break;
            default: UITools.ShowMessage(Texts.NotFetched); break;
        }
    }

    static bool ShowsItself(int item) => BallDataModule.RoleOf(item) is not null || UnlockDataModule.LevelOf(item) is not null;

    /// <summary>Heroes and worlds show themselves, one after the other. The rest lies in a box.</summary>
    static void Show(Queue<int> present, IReadOnlyList<(int Item, int Count)> rest)
    {
        if (!present.TryDequeue(out int item))
        {
            if (rest.Count > 0) LevelRewardViewModule.ShowGift(rest);
        }
        else if (BallDataModule.RoleOf(item) is { } role) RedeemPresentViewModule.ShowRole(role, () => Show(present, rest));
        else RedeemPresentViewModule.ShowWorld(UnlockDataModule.LevelOf(item)!.Value, () => Show(present, rest));
    }
}
