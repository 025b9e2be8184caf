namespace Fivelane.Tests;

public class PlayerNameTests
{
    [Fact]
    public void A_name_and_a_flag_are_chosen_together() => Device.Once(static game =>
    {
        const string Names = ViewNames.DialogChangeNameViewModule, Flags = ViewNames.DialogChoiceCountryViewModule;
        game.OpenPath();
        var views = Singleton<ViewManager>.Instance;
        string told = "";
        PlayerName.Changed += (name, flag) => told += $"{name} {flag}";
        views.Open(Names);
        game.Step();
        game.Tap(RunDriver.Part(Names, "yesButton"));
        Assert.True(views.IsOpen(ViewNames.DialogYesViewModule)); // there is no name yet
        game.Tap(RunDriver.Part(ViewNames.DialogYesViewModule, "yesButton"));

        game.Tap(RunDriver.Part(Names, "pic_drop_sprite"));
        game.Tap(views.GetViewRoot(Flags)!.GetComponentsBelow<CountryCodeItem>().First(i => i.m_Code == "AT").Object);
        game.Tap(views.GetViewRoot(Flags)!.GetComponentsBelow<CountryCodeItem>().First(i => i.m_Code == "BE").Object);
        game.Tap(RunDriver.Part(Flags, "yesButton"));
        Assert.False(views.IsOpen(Flags));
        RunDriver.Part(Names, "Input").GetComponent<TextInput>()!.Value = "Mila";
        game.Tap(RunDriver.Part(Names, "yesButton"));
        Assert.Equal(("Mila BE", "BE", false), (told, PlayerName.Flag, views.IsOpen(Names)));
    });

    [Fact]
    public void A_name_is_typed_mended_pasted_and_saved_by_keys() => Device.Once(static game =>
    {
        const string Names = ViewNames.DialogChangeNameViewModule;
        game.OpenPath();
        string told = "";
        PlayerName.Changed += (name, _) => told += name;
        Singleton<ViewManager>.Instance.Open(Names);
        var field = RunDriver.Part(Names, "Input");
        game.Tap(field);
        Write("ila");
        Press(Key.Home);
        Write("M");
        Press(Key.Copy, Key.End);
        Write(" x");
        Press(Key.Left, Key.Delete);
        Clipboard.Present.Text += " 🎈\n"; // "Mila 🎈"
        Press(Key.Paste, Key.Left, Key.Backspace, Key.Right);
        Assert.Equal("Mila Mila🎈", field.GetComponent<TextInput>()!.Value);
        Press(Key.Enter);
        Assert.Equal(("Mila Mila🎈", false), (told, Singleton<ViewManager>.Instance.IsOpen(Names)));

        UITools.ShowYesDialog("One", "Ok", () => told = "", tall: false);
        game.Run(0.5);
        Press(Key.Enter);
        Assert.Equal("", told);

        void Write(string text)
        {
            foreach (char c in text) Input.Type(c);
            game.Step();
        }

        void Press(params Key[] keys)
        {
            foreach (var key in keys) game.Tap(key);
        }
    });
}
