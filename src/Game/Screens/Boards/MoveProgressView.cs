namespace Fivelane.Game;

public sealed record MoveProgressUI(SceneObject is_here, SceneObject is_elsewhere, Label code, TextInput Input) : Widgets;

/// <summary>
/// Takes the player along to another computer, or brings him here. It is a move: the machine that he leaves keeps what it has, and says where he is.
/// </summary>
public sealed class MoveProgressView() : View<MoveProgressUI>(ViewNames.MoveProgressViewModule)
{
    public override void OnShow()
    {
        ui.is_here.SetActive(!UserServerClient.IsElsewhere);
        ui.is_elsewhere.SetActive(UserServerClient.IsElsewhere);
        ui.Input.Object.SetActive(!UserServerClient.IsElsewhere);
        ui.code.Write("");
        if (!UserServerClient.IsElsewhere) UITools.WaitFor<string?>(UserServerClient.RequestMoveCode, OnCodeKnown, Close);
    }

    void OnCodeKnown(string? code)
    {
        if (!IsOpen) return;
        if (code is not null) ui.code.Write(code);
        else if (UserServerClient.IsElsewhere) OnShow();
        else UITools.ShowMessage(Texts.NotFetched, Close);
    }

    [Click("btn_here")]
    void OnClickHere()
    {
        if (UserServerClient.IsElsewhere) BringBack();
        else if (ui.Input.Value.Length > 0) Bring(ui.Input.Value);
        else ui.Input.OnClick(); // there it goes on
    }

    [Click("close")]
    void OnClickClose() => Close();

    /// <summary>For who used to play here.</summary>
    public static void BringBack() => Bring("");

    /// <summary>To be told when the server has refused this machine.</summary>
    public static void TellWhere() =>
        UITools.ShowDialog(
            LanguageManager.GetText(Texts.PlaysElsewhere), LanguageManager.GetText(Texts.PlayHere), LanguageManager.GetText(Texts.Ok),
            BringBack, null, showClose: false, tall: false);

    static void Bring(string code) => UITools.WaitFor<MoveAnswer>(answered => UserServerClient.MoveHere(code, answered), static answer =>
    {
        if (answer == MoveAnswer.IsHere) Views.Close(ViewNames.MoveProgressViewModule);
        UITools.ShowMessage(answer switch { MoveAnswer.IsHere => Texts.Fetched, MoveAnswer.Unknown => Texts.CodeUnknown, _ => Texts.NotFetched });
    });
}
