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
}
