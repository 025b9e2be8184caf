namespace Fivelane.Game;

public sealed record DialogChangeName(SceneObject own, Label Label_name, Label Label_pic, Flag icon, TextInput Input) : Widgets;

/// <summary>Asks for the name and the flag that other players see.</summary>
public sealed class DialogChangeNameViewModule() : View<DialogChangeName>(ViewNames.DialogChangeNameViewModule)
{
    SingleLeaderboardItem? own;

    public override void OnShow()
    {
        own = null;
        if (Views.IsOpen(ViewNames.SingleLeaderboardViewModule)
            && Views.GetView<SingleLeaderboardView>(ViewNames.SingleLeaderboardViewModule)?.Shown is { } entry)
            LightOwnRow(entry);
        ui.Label_pic.Say(static () => LanguageManager.GetText(Texts.Flag) + ":");
        ui.Label_name.Say(static () => LanguageManager.GetText(Texts.Name) + ":");
        SetFlag(PlayerName.Flag);
    }

    public void SetFlag(string code)
    {
        ui.icon.Show(code);
        own?.pic.Show(code);
    }

    /// <summary>The row that the name will stand in stays bright, and shows what is typed.</summary>
    void LightOwnRow(SingleLeaderboardEntry entry)
    {
        own = Widgets.Make<SingleLeaderboardItem>(ui.own.Transform);
        own.SetItemData(entry);
        own.Root.GetComponent<BoxCollider>()!.Enabled = false; // it is only there to be seen
        string before = own.name.Text, typed = "";
        UpdateDelegate.Get(ui.Root).m_onUpdate = () =>
        {
            if (ui.Input.Value != typed) own.name.Write((typed = ui.Input.Value).Length > 0 ? typed : before);
        };
    }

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
