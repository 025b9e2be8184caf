/*
 * Starts the whole game on a test device and checks what the launch leaves behind: stored
 * settings, log lines, the table of worlds, the language and the launcher itself. Most tests go
 * through OpenMenu, which follows the way from the splash scene to the menu. Whatever a launch
 * should find, such as a changed table or a stored language, has to be set before that call. Two
 * small tests at the end need no game and try the helpers for colours and scrambled text directly.
 */
namespace Fivelane.Tests;

public class LaunchTests
{
    static void OpenMenu(TestGame game)
    {
        game.Open();
        game.Step();
        Assert.True(UiRoot.Instance.Exists() && UiRoot.Instance.Object.Child("LoadingUI(Clone)").Exists()); // before anything else
        Assert.Equal("Splash", Scene.Current);
        // The launcher may not exist yet in the first frames, hence the null checks; its
        // UpdateDelegate is the sign that the menu is there.
        game.RunUntil(() => GameLaunger.m_gameLaunger.OrNull()?.GetComponent<UpdateDelegate>() is not null, 1);
        Assert.Equal("SceneMenu", Scene.Current);
    }

    [Fact]
    public void The_first_start_greets_a_new_player_and_the_second_one_knows_them()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            OpenMenu(game);
            Assert.True(PlayerProfiler.m_Is_New_User);
            // The default of -1 tells a stored 0 from a missing value: the launch must have
            // written result_play_times itself.
            Assert.Equal(("1.0.1", 1, 0), (Prefs.GetText("AppVersion"), Prefs.GetInt("LoginTimes"), Prefs.GetInt("result_play_times", -1)));
            Assert.True(Prefs.Has(nameof(PrefsKey.KEY_NEW_VERSION_INSTALL_TIME)));
            Prefs.SetInt("result_play_times", 7);
            // Pretends that an older version ran here, so the second start has to write the
            // version and its install time anew, but must keep the 7.
            Prefs.SetText("AppVersion", "0.9");
        });
        device.Wait(TimeSpan.FromDays(1));
        device.Start(static game =>
        {
            // Read before the launch, which replaces it; the day that has passed makes the two
            // times differ.
            string installed = Prefs.GetText(nameof(PrefsKey.KEY_NEW_VERSION_INSTALL_TIME));
            OpenMenu(game);
            Assert.False(PlayerProfiler.m_Is_New_User);
            Assert.Equal(("1.0.1", 2, 7), (Prefs.GetText("AppVersion"), Prefs.GetInt("LoginTimes"), Prefs.GetInt("result_play_times")));
            Assert.NotEqual(installed, Prefs.GetText(nameof(PrefsKey.KEY_NEW_VERSION_INSTALL_TIME)));
        });
    }

    /// <summary>Whoever starts the game in a terminal reads there what went wrong. A server that merely has no settings is all right.</summary>
    [Theory]
    [InlineData(404, 0)]
    [InlineData(500, 2)]
    public void Settings_that_the_server_lacks_are_no_fault(int status, int lines)
    {
        using var server = new LocalServer();
        foreach (string file in (string[])["qx3config.xml", "config.txt"]) server.Answer("Qel/Drift/" + file, "", status);
        using var device = new Device();
        string[] told = device.Start(server.Address.TrimEnd('/'), static (game, address) =>
        {
            GameProgram.Start(new GameOptions { Server = address });
            game.Run(5);
            // Other log lines are left out, so only complaints about these two files count: none
            // for 404, two for 500.
            return EngineLog.Lines.Select(static l => l.Text).Where(static l => l.Contains("config.txt") || l.Contains("XML")).ToArray();
        });
        Assert.Equal(lines, told.Length);
    }

    [Fact]
    public void A_failing_step_costs_only_itself() => Device.Once(static game =>
    {
        game.Expect("\"worlds\" failed");
        // Replaced before the launch reads it, so that the step named "worlds" fails. OpenMenu
        // must still reach the menu, and the login must still be counted.
        MemoryAssets.Set("Base/ExcelData/Levels_LevelAttribute", Convert.FromHexString(
            "00000001 0000 00000001 00000001 0002 0002 0002 0002 0002 00000000 00000000 00000000 00000000 00000000".Replace(" ", ""))); // no colours
        OpenMenu(game);
        Assert.Equal(1, Prefs.GetInt("LoginTimes"));
    });

    [Fact]
    public void The_worlds_of_the_map_come_from_their_table_and_a_second_launcher_leaves() => Device.Once(static game =>
    {
        OpenMenu(game);
        var launcher = GameLaunger.m_gameLaunger!;
        var worlds = launcher.m_viewPool!.m_worlds;
        // Single also fails when the last world is missing or listed twice.
        var last = worlds.Single(static w => w.m_levelNumber == WorldNumbers.Last);
        Assert.Equal((WorldNumbers.Last, WorldNumbers.NamesFollow + WorldNumbers.Last, Color.White),
            (worlds.Count, last.m_skinFonts.m_levelNameLanguageID, last.m_skinColors.m_levelName));
        var second = new SceneObject("another").AddComponent<GameLaunger>();
        // The second launcher must count as null right after it was added, without a frame in
        // between, and the static field must still hold the first one.
        Assert.True(second == null && ReferenceEquals(launcher, GameLaunger.m_gameLaunger));
    });

    [Theory]
    [InlineData(SystemLanguage.French, "", "French")]
    [InlineData(SystemLanguage.Portuguese, "", "English")]
    [InlineData(SystemLanguage.German, "Korean", "Korean")]
    [InlineData(SystemLanguage.German, "Chinese", "ChineseSimplified")]
    public void Texts_by_key_speak_the_chosen_or_the_system_language(SystemLanguage system, string chosen, string expected)
    {
        using var device = new Device();
        string[] result = device.Start((System: system.ToString(), Chosen: chosen), static (game, wish) =>
        {
            App.Language = Enum.Parse<SystemLanguage>(wish.System);
            if (wish.Chosen != "") Prefs.SetText("cache_language", wish.Chosen);
            OpenMenu(game);
            return new[] { Localization.Language, Prefs.GetText("cache_language") };
        });
        // A language found or chosen is stored, and "Chinese" is stored again as
        // "ChineseSimplified". Portuguese falls back to English, but that is not stored, so the
        // setting stays empty.
        Assert.Equal([expected, system == SystemLanguage.Portuguese ? "" : expected], result);
    }

    [Theory]
    [InlineData("FF000080")]
    [InlineData("00FF00FF")]
    public void Colours_of_tables_are_read_and_written(string hex) => Assert.Equal(hex, GameLaunger.ColorToHex(GameLaunger.HexToColor(hex)));

    [Fact]
    public void Scrambled_values_can_be_read_more_than_once()
    {
        // Each byte is XORed with the key, which repeats: 1, 2, 3, 1 and so on. The text ends at
        // the mark U+E000, so "more" must not come back. The second call gets the same arrays and
        // would fail if the first had changed them.
        byte[] key = [1, 2, 3], data = [.. System.Text.Encoding.UTF8.GetBytes("drift\uE000more").Select((b, i) => (byte)(b ^ (i % 3 + 1)))];
        Assert.Equal("drift", TextEncodingHelper.Unscramble(key, data));
        Assert.Equal("drift", TextEncodingHelper.Unscramble(key, data));
    }
}
