namespace Fivelane.Game;

public sealed record DialogChangeName(Label Label_name, Label Label_pic, Flag icon, TextInput Input) : Widgets;

/// <summary>Asks for the name and the flag that other players see.</summary>
public sealed class DialogChangeNameViewModule() : View<DialogChangeName>(ViewNames.DialogChangeNameViewModule)
{
    public override void OnShow()
    {
        ui.Label_pic.Say(static () => LanguageManager.GetText(Texts.Flag) + ":");
        ui.Label_name.Say(static () => LanguageManager.GetText(Texts.Name) + ":");
        SetFlag(PlayerName.Flag);
    }

    public void SetFlag(string code) => ui.icon.Show(code);

    [Click("pic_drop_sprite")]
    void OnClickFlag() => Views.Open(ViewNames.DialogChoiceCountryViewModule);

    [Click("All_close")]
    void OnClickClose() => Close();

    [Click("yesButton")]
    void OnClickOk()
    {
        if (!PlayerName.IsVisible(ui.Input.Value))
        {
            UITools.ShowYesDialog(LanguageManager.GetText(Texts.NameMissing), LanguageManager.GetText(Texts.Ok), null, tall: false);
            return;
        }
        PlayerName.Change(ui.Input.Value, ui.icon.Code);
        Close();
    }
}
