namespace Fivelane.Game;

public sealed record LetterUI(SceneObject write, TextInput text, SceneObject hint, SceneObject sent, SceneObject not_sent,
    SceneObject btn_ok) : Widgets;

/// <summary>A letter to the makers. What was written stays until it has gone out, also when the player leaves and comes back.</summary>
public sealed class LetterViewModule() : View<LetterUI>(ViewNames.LetterViewModule)
{
    string draft = "";

    public override void OnShow()
    {
        ui.text.Value = draft;
        UpdateDelegate.Get(ui.Root).m_onUpdate = KeepDraft;
        Show(ui.write);
    }

    void Show(SceneObject part)
    {
        foreach (var each in (SceneObject[])[ui.write, ui.sent, ui.not_sent]) each.SetActive(each == part);
        ui.btn_ok.SetActive(part != ui.write);
    }

    void KeepDraft()
    {
        draft = ui.text.Value;
        ui.hint.SetActive(draft.Length == 0 && TextInput.Focused != ui.text);
    }

    [Click("btn_send")]
    void OnClickSend()
    {
        string letter = ui.text.Value.Trim();
        if (letter.Length == 0) ui.text.OnClick(); // there it goes on
        else UITools.WaitFor<bool>(answered => NativeUtils.Instance.SendFeedbackMessage(letter, answered), isSent => OnAnswered(letter, isSent));
    }

    /// <summary>The answer may come late, and he has written on meanwhile.</summary>
    void OnAnswered(string letter, bool isSent)
    {
        if (isSent && draft.Trim() == letter) draft = "";
        if (!IsOpen) return;
        if (isSent) ui.text.Value = draft;
        Show(isSent ? ui.sent : ui.not_sent);
    }

    [Click("btn_ok")]
    void OnClickOk()
    {
        if (ui.sent.ActiveSelf) Close();
        else Show(ui.write);
    }

    [Click("close")]
    void OnClickClose() => Close();
}
