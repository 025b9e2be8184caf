namespace Fivelane.Tests;

/// <summary>
/// The game has written "Stored/preferences" for a player who has everything; "Stored/belongings.txt" says what that was. All later versions must
/// find it. Both files stay as they are, whatever the game gets besides.
/// </summary>
public class StoredPlayerTests
{
    static string Folder => Path.Combine(AppContext.BaseDirectory, "Stored");

    [Fact]
    public void Whoever_comes_from_an_earlier_version_has_all_that_he_had()
    {
        using var device = new Device();
        File.Copy(Path.Combine(Folder, "preferences"), Path.Combine(device.Folder, "preferences"));
        string[] has = device.Start(static game =>
        {
            game.OpenReadyMenu();
            return Has();
        });
        Assert.Empty(File.ReadLines(Path.Combine(Folder, "belongings.txt")).Except(has));
    }

    /// <summary>Most of them keep offers from coming twice, which shows only days later. The file has all, with 0 where he never came by.</summary>
    [Fact]
    public void Fixed_keys_keep_their_names()
    {
        var stored = new PrefsFile(Folder).Read().Keys.Where(static k => k.StartsWith("key_", StringComparison.OrdinalIgnoreCase));
        string[] others = ["key_qx_health", "KEY_BALL_TRIALS_BASKETBALL"]; // the test above asks for them
        Assert.Empty(stored.Select(WithoutNumber).Except(Enum.GetNames<PrefsKey>().Select(WithoutNumber)).Except(others));

        static string WithoutNumber(string key) => key.TrimEnd([.. "0123456789"]);
    }

    static string[] Has() =>
    [
        $"name {PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, "")} {PlayerName.Flag}",
        $"language {LanguageDataModule.GetLanguage()}",
        $"off: music {UserSettings.IsMusicOff} sound {UserSettings.IsSoundOff} reminders {UserSettings.AreAlertsOff}",
        $"hero {BallDataModule.WornRole}",
        $"runs {PlayerProfiler.GetGameNumber()}, farthest row {PlayerProfiler.GetRowsHighscore()}",
        $"floor {ClimbingTowerDataModule.CurrentFloor}",
        .. UserServerClient.GetAllUserData(false)["level_data"].Items.Select(static w => $"world {w}"),
        .. Belongings.Things().Members.Select(static t => $"thing {t.Name} {t.Value}"),
    ];
}
