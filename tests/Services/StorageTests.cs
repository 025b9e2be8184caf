/*
 * Checks what the player hears when saving fails or saved progress cannot be used, and how reports
 * are written to disk. Failures are provoked through App.FreeSpace, a folder that does not exist,
 * and a preferences file written before the first start.
 */
namespace Fivelane.Tests;

public class StorageTests
{
    [Fact]
    public void A_full_disk_is_told_until_the_player_has_confirmed_it() => Device.Once(static game =>
    {
        game.OpenPath();
        var views = Singleton<ViewManager>.Instance;
        App.FreeSpace = _ => 52_323_942; // 49.9 MB, where 50 are asked for
        FailToWrite();
        // About 0.1 MB is missing, and the message rounds it up to 1 so that it never asks for 0.
        Assert.Contains(" 1 ", RunDriver.Part(ViewNames.DialogYesViewModule, "getfreeleabel").GetComponent<Label>()!.Text);
        game.Tap(RunDriver.Part(ViewNames.DialogYesViewModule, "yesButton"));
        game.Run(0.5);
        FailToWrite();
        Assert.False(views.IsOpen(ViewNames.DialogYesViewModule));

        void FailToWrite()
        {
            // Assert.Throws accepts no derived type, so a plain IOException has to reach the
            // caller. The step after it gives the dialog a chance to open.
            Assert.Throws<IOException>(() => FileUtil.WriteAllText(Path.Combine(App.DataFolder, "no folder", "file"), ""));
            game.Step();
        }
    });

    /// <summary>Only the second has lost something, and hears it once.</summary>
    [Theory]
    [InlineData("i\tfile version\t2\n", Texts.SavedByNewer)]
    [InlineData("torn", Texts.ProgressLost)]
    public void Whoever_can_not_play_on_with_what_was_saved_hears_why(string saved, int text)
    {
        using var device = new Device();
        File.WriteAllText(Path.Combine(device.Folder, "preferences"), saved);
        device.Start(text, static (game, text) =>
        {
            game.OpenReadyMenu();
            Assert.Equal(
                LanguageManager.GetText(text), RunDriver.Part(ViewNames.DialogYesViewModule, "getfreeleabel").GetComponent<Label>()!.Text);
            game.Tap(RunDriver.Part(ViewNames.DialogYesViewModule, "yesButton"));
            game.Run(0.5);
        });
        // A second start on the same device shows that the loss is told only once.
        if (text == Texts.ProgressLost) device.Start(static game =>
        {
            game.OpenReadyMenu();
            Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.DialogYesViewModule));
        });
    }

    [Fact]
    public void Reports_lie_in_a_file_line_by_line() => Device.Once(static game =>
    {
        game.OpenMenu();
        AnalyticsHelper.LogEventTwice("shop", "level=1\nand more");
        // Shared for reading and writing, so that it opens even while the game still holds the
        // file for writing.
        using var file = new StreamReader(
            new FileStream(Path.Combine(App.DataFolder, "reports.txt"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        // The line break inside the value becomes a space, which keeps one report on one line.
        // What stands before the first tab is left open.
        Assert.EndsWith("\tshop\tlevel=1 and more\n", file.ReadToEnd().ReplaceLineEndings("\n"));
    });

    [Fact]
    public void A_failure_that_the_player_can_not_help_is_not_told() => Device.Once(static game =>
    {
        game.OpenPath();
        App.FreeSpace = _ => long.MaxValue;
        FileUtil.CheckStorageSpace();
        game.Step();
        Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.DialogYesViewModule));
    });
}
