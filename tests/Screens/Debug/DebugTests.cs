namespace Fivelane.Tests;

public class DebugTests
{
    [Fact]
    public void Testers_get_items_and_another_speed_and_odd_numbers_do_nothing() => Device.Once(static game =>
    {
        game.OpenPath();
        Singleton<ViewManager>.Instance.Open(ViewNames.DebugView);
        game.Step();
        int before = PropUtil.Get_Diamond;
        Apply("12", "30", "2");
        Assert.Equal((before + 30, 2), (PropUtil.Get_Diamond, Time.Scale));
        Apply("12", "-", ".");
        Assert.Equal((before + 30, 2), (PropUtil.Get_Diamond, Time.Scale));

        void Apply(string item, string count, string speed)
        {
            foreach (var (input, text) in new[] { ("ID", item), ("Num", count), ("DebugSpeed", speed) })
                RunDriver.Part(ViewNames.DebugView, input).GetComponent<TextInput>()!.Value = text;
            game.Tap(RunDriver.Part(ViewNames.DebugView, "Apply"));
        }
    });

    [Theory]
    [InlineData("yes", 1)]
    [InlineData("no", 2)]
    public void The_players_answer_on_data_is_kept_and_not_asked_for_again(string button, int kept) => Device.Once((button, kept), static (game, v) =>
    {
        game.OpenPath();
        ADUtils.isGDPR = true;
        Assert.True(ADUtils.MustAskForConsent);
        Singleton<ViewManager>.Instance.Open(ViewNames.GDPRPopUp);
        game.Step();
        game.Tap(RunDriver.Part(ViewNames.GDPRPopUp, v.button));
        Assert.Equal((v.kept, false), (Prefs.GetInt("UserConsent"), ADUtils.MustAskForConsent));
    });
}
