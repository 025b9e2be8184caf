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
        if (!GameManager.HasInternet())
        {
            UITools.ShowYesDialog(LanguageManager.GetText(Texts.Offline), LanguageManager.GetText(Texts.GotIt), null, tall: false);
            return;
        }
        if (ui.Input.Value.Length == 0) return;
        Views.Open(ViewNames.ProcessingViewModule);
        CoroutineManager.CreateCoroutine(CoroutineManagerType.REDEEM_CODE, Ask(ui.Input.Value));
    }

    IEnumerator<Wait> Ask(string code)
    {
        var request = WebRequest.Get(RedeemCode.AddressOf(code));
        yield return Wait.Until(() => request.IsDone);
        Log.Message($"DEBUG: Redeem error = {request.Error} text = {request.Text}");
        if (request.Error is not null) yield break; // the waiting circle gives up by itself
        var gifts = RedeemCode.Read(request.Text);
        foreach (var (id, count) in gifts ?? []) PropUtil.addProp(id, count);
        Views.Close(ViewNames.ProcessingViewModule);
        if (gifts is not null) Close();
    }
}
