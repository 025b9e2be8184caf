/*
 * Tests the settings that arrive as quoted key and value lines, from the server or from the game's
 * own list. Accepted values are stored in the preferences under "SC_" and the name in small
 * letters, and typed getters fall back to the caller's default. A restart brings the built-in
 * value back until Refresh applies the stored one.
 */
namespace Fivelane.Tests;

public class ServerConfigsTests
{
    [Fact]
    public void Values_from_the_server_reach_the_run_and_stay_after_a_restart()
    {
        using var server = new LocalServer();
        // The spaces around LivesStarting and 7 must be trimmed, and the line without a pair
        // skipped. "abc" is no number, so LivesPerVideo keeps its 10.
        server.Answer("config.txt",
            "\"Key\",\"Value\"\n\" LivesStarting \",\" 7 \"\nnonsense\n\"GameOverDelay\",\"2.5\"\n\"LivesPerVideo\",\"abc\"\n");
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            Connections.Make();
            ServerConfigs.ServerDirectory = address;
            ServerConfigs.Instance.StartTask(ServerConfigs.Instance.DownloadConfigs());
            // This date is the sign that the download was taken in; the values are compared after
            // it.
            game.RunUntil(() => Prefs.Has("SC_LastRefreshDataDate"));
            Assert.Equal((7, 2.5f, 10), (FirstLives.Count, GameManager.GameOverDelay, GameManager.LivesPerVideo));
        });
        device.Start(static game =>
        {
            Connections.Make();
            // The stored 7 does not act by itself after a restart: the count is 15 until Refresh
            // is called.
            Assert.Equal(15, FirstLives.Count);
            ServerConfigs.Refresh();
            Assert.Equal(7, FirstLives.Count);
        });
    }

    /// <summary>Those that the game brings along, which the server's overrule.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(1)]
    public void A_new_player_starts_with_the_balls_that_the_games_own_list_says(int? world) => Device.Once(world ?? 0, static (game, world) =>
    {
        game.Open(new GameOptions { World = world > 0 ? world : null });
        game.Run(3);
        // The 40 comes from the list shipped with the game; without opening the game a new player
        // has 15.
        Assert.Equal(40, PropUtil.Get_Ball);
        ServerConfigs.ParseConfigText("\"Key\",\"Value\"\n\"SecondsPerRecharge\",\"90\"");
        Assert.Equal((90, 30), (GameManager.SecondsPerRecharge, GameManager.SecondsPerRechargeShort));
    });

    [Fact]
    public void A_failed_download_stores_nothing()
    {
        using var server = new LocalServer();
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            ServerConfigs.ServerDirectory = address;
            var task = ServerConfigs.Instance.StartTask(ServerConfigs.Instance.DownloadConfigs());
            // The wait is for the task to end, not for the date, since a failed download must not
            // write that date.
            game.RunUntil(() => !task.IsRunning);
            Assert.False(Prefs.Has("SC_LastRefreshDataDate"));
        });
    }

    [Theory]
    [InlineData(" 1 ", true)]
    [InlineData("TRUE", true)]
    [InlineData("0", false)]
    [InlineData("2", true)]
    [InlineData("yes", true)]
    public void A_switch_takes_words_and_digits_or_stays(string stored, bool expected)
    {
        Prefs.SetText("SC_aswitch", stored);
        // The default passed here is true, so "2" and "yes" give true because they are not
        // understood, and "0" is the one case that proves a value was read.
        Assert.Equal(expected, ServerConfigs.GetBoolFromLocalStore(true, "ASwitch"));
    }

    [Fact]
    public void Whole_numbers_beyond_their_range_are_refused()
    {
        // 40000 fits an int but not a signed 16-bit number, whose highest value is 32767, so the
        // default 3 comes back.
        Prefs.SetText("SC_anumber", "40000");
        Assert.Equal(3, ServerConfigs.GetIntFromLocalStore(3, "aNumber"));
    }
}
