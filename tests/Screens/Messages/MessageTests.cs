namespace Fivelane.Tests;

public class MessageTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    [Fact]
    public void An_answer_may_lead_to_the_next_question() => Device.Once(static game =>
    {
        game.OpenPath();
        string said = "";
        UITools.ShowDialog(
            "First?", "Yes", "No",
            () => UITools.ShowDialog("Second?", "Yes", "No", null, () => said = "no", true, tall: true), null,
            false, tall: false);
        game.Step();
        game.Tap(270, 100);
        Assert.False(GameManager.GameStarted); // a press beside the dialog is none on the path
        game.Tap(RunDriver.Part(ViewNames.DialogViewModule, "yesButton"));
        Assert.Equal("Second?", RunDriver.Part(ViewNames.DialogViewModule, "getfreeleabel").GetComponent<Label>()!.Text);
        Assert.True(Views.IsOpen(ViewNames.DialogViewModule));
        game.Tap(RunDriver.Part(ViewNames.DialogViewModule, "noButton"));
        Assert.Equal(("no", false), (said, Views.IsOpen(ViewNames.DialogViewModule)));

        UITools.ShowYesDialog("One", "Ok", () => UITools.ShowYesDialog("Two", "Ok", null, tall: true), tall: false);
        game.Step();
        game.Tap(RunDriver.Part(ViewNames.DialogYesViewModule, "yesButton"));
        Assert.True(Views.IsOpen(ViewNames.DialogYesViewModule));
        game.Tap(RunDriver.Part(ViewNames.DialogYesViewModule, "yesButton"));
        Assert.False(Views.IsOpen(ViewNames.DialogYesViewModule));
    });

    /// <summary>Lines begin at one side, and all of them together stand in the middle.</summary>
    [Theory]
    [InlineData("Short\nrules", false)]
    [InlineData("المتجر\nلك", true)]
    public void Rules_stand_in_the_middle_of_their_dialog(string text, bool isArabic) => Device.Once((text, isArabic), static (game, t) =>
    {
        game.OpenPath();
        EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, t.isArabic ? LanguageType.Arabic : LanguageType.English);
        UITools.ShowYesDialog(t.text, "Ok", null, tall: true);
        game.Run(1);
        var label = RunDriver.Part(ViewNames.DialogYesViewModule, "getfreeleabel").GetComponent<Label>()!;
        label.Prepare(t.text);
        float middle = (label.Picture.Low.X + label.Picture.High.X) / 2 / label.Picture.Scale;
        Assert.Equal(0, label.Transform.LocalPosition.X + middle, 5f);
    });

    [Fact]
    public void A_later_toast_stays_as_long_as_it_was_meant_to() => Device.Once(static game =>
    {
        game.OpenPath();
        UITools.ShowToast("one", 1);
        game.Run(0.9);
        UITools.ShowToast("two", 2);
        game.Run(1.9);
        Assert.True(Views.IsOpen(ViewNames.ToastViewModule));
        game.Run(0.6);
        Assert.False(Views.IsOpen(ViewNames.ToastViewModule));
        Assert.True(Views.GetViewRoot(ViewNames.ToastViewModule) == null);
    });

    [Fact]
    public void Waiting_for_an_answer_ends_by_itself() => Device.Once(static game =>
    {
        game.OpenPath();
        Views.Open(ViewNames.ProcessingViewModule);
        game.Run(19);
        Assert.True(Views.IsOpen(ViewNames.ProcessingViewModule));
        game.Run(1.5);
        Assert.False(Views.IsOpen(ViewNames.ProcessingViewModule));
    });
}
