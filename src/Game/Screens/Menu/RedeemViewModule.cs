namespace Fivelane.Game;

public sealed record RedeemUI(TextInput Input) : Widgets;

/// <summary>Takes a gift code. What it is worth is the server's business.</summary>
public sealed class RedeemViewModule() : View<RedeemUI>(ViewNames.RedeemViewModule, isKept: true)
{
    const float ToastSeconds = 3;

    public override void OnHide() { } // the code stays, for who has to look at it again

    [Click("close")]
    void OnCloseClicked() => Close();

    [Click("RedeemButton_bg")]
    void OnRedeemClicked()
    {
        if (!App.IsNetworkReachable) Tell(Texts.Offline);
        else if (ui.Input.Value is { Length: > 0 } code) UITools.WaitFor<GiftAnswer>(answered => RedeemRequest.Send(code, answered), OnAnswered);
    }

    void OnAnswered(GiftAnswer answer)
    {
        switch (answer)
        {
            case GiftAnswer.Granted:
                if (IsOpen) Close();
                UITools.ShowToast(LanguageManager.GetText(Texts.Bought), ToastSeconds, "gift_red_open");
                break;
            case GiftAnswer.Used: Tell(Texts.CodeUsed); break;
            case GiftAnswer.Unknown: Tell(Texts.CodeUnknown); break;
            default: Tell(Texts.NotFetched); break;
        }
    }

    static void Tell(int text) => UITools.ShowYesDialog(LanguageManager.GetText(text), LanguageManager.GetText(Texts.GotIt), null, tall: false);
}
