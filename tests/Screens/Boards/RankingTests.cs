using System.Threading.Tasks;
using Fivelane.Server;
using PlayerName = Fivelane.Game.PlayerName;

namespace Fivelane.Tests;

/// <summary>The rankings, against the real server.</summary>
public sealed class RankingTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly GameServer server;

    public RankingTests()
    {
        server = GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(folder.Path, "players.db"),
        }).GetAwaiter().GetResult();
        RemotePlayer.Settle(server.Address, "Marta", "Emma", "Camille", "Lena").GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Dispose();
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;

    static void OpenMenu(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
    }

    /// <summary>Opens a ranking and waits for what comes of it.</summary>
    static string[] Names(TestGame game, string address, string view)
    {
        OpenMenu(game, address);
        WorldProgressStore.SaveProgress(0, 100, trackContinuity: true);
        return Names(game, view);
    }

    static string[] Names(TestGame game, string view)
    {
        Views.Open(view);
        game.RunUntil(static () => !Views.IsOpen(ViewNames.ProcessingViewModule));
        game.Run(0.2);
        return
        [
            .. Views.GetViewRoot(view)!.GetComponentsBelow<Label>(includeInactive: false)
                .Where(static l => l.Name == "name")
                .Select(static l => l.Text),
        ];
    }

    [Fact]
    public void A_worlds_page_points_to_its_ranking_once_the_player_has_rolled_there() => Device.Once(server.Address, static (game, address) =>
    {
        OpenMenu(game, address);
        foreach (int reached in (ReadOnlySpan<int>)[0, 5])
        {
            WorldProgressStore.SaveProgress(0, reached, trackContinuity: false);
            GameTools.FocusWorldMapOnLevel(1);
            game.Run(1);
            Assert.Equal(reached > 0, Views.IsOpen(ViewNames.DialogAllScreenTipsViewModule));
        }
        game.Tap(RunDriver.Part(ViewNames.DialogAllScreenTipsViewModule, "Leaderboard"));
        Assert.Equal(
            (false, true),
            (Views.IsOpen(ViewNames.DialogAllScreenTipsViewModule), Views.IsOpen(ViewNames.SingleLeaderboardViewModule)));
    });

    [Fact]
    public void Any_world_gives_a_rank_among_all_players() => Device.Once(server.Address, static (game, address) =>
    {
        OpenMenu(game, address);
        WorldProgressStore.SaveProgress(3, 100, trackContinuity: true);
        Views.Close(ViewNames.LoginViewModule);
        Views.Open(ViewNames.LoginViewModule);
        game.Tap(RunDriver.Part(ViewNames.LoginViewModule, "RankingButton"));
        game.RunUntil(static () => Views.IsOpen(ViewNames.DialogChangeNameViewModule)); // it has come, and he is in it
    });

    [Theory]
    [InlineData(ViewNames.LeaderboardViewModule)]
    [InlineData(ViewNames.SingleLeaderboardViewModule)]
    public void A_player_sees_his_rank_gives_his_name_and_keeps_the_ranking_without_a_server(string view)
    {
        using var device = new Device();
        device.Start((server.Address, view), static (game, v) =>
        {
            Assert.True(Names(game, v.Address, v.view).Length > 3);
            game.RunUntil(() => Views.GetViewRoot(v.view)!.GetComponentsBelow<Flag>(includeInactive: false)
                .Any(static f => f.Code != PlayerName.NoFlag && f.Object.GetComponentBelow<TextureWidget>() is not null));
            Assert.True(Views.IsOpen(ViewNames.DialogChangeNameViewModule)); // nobody is ranked without a name for long
            PlayerName.Change("Mila", "DE");
            game.RunUntil(static () => PrefsStore.GetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, "") == "1");
        });
        device.Start((server.Address, view), static (game, v) => Assert.Contains("Mila", Names(game, v.Address, v.view)));
        device.Start(view, static (game, view) => Assert.Contains("Mila", Names(game, "http://127.0.0.1:1", view)));
    }

    /// <summary>His own result stands above the list.</summary>
    [Fact]
    public void Who_leads_the_ranking_of_a_world_is_there_once() => Device.Once(server.Address, static (game, address) =>
    {
        OpenMenu(game, address);
        WorldProgressStore.SaveProgress(0, 100, trackContinuity: true);
        WorldProgressStore.SaveGemsAndCrowns(0, 20, GameManager.CrownsPerWorld);
        PlayerName.Change("Mila", "DE");
        string[] names = Names(game, ViewNames.SingleLeaderboardViewModule);
        Assert.True(names.Length > 3);
        Assert.Single(names, "Mila");
    });

    [Fact]
    public void Lost_progress_comes_back_and_better_progress_stays()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            WorldProgressStore.RestoreWorld(0, 100, 3, 2, false);
            WorldProgressStore.RestoreWorld(1, 30, 0, 0, false);
            PropUtil.Set_Diamond(520);
            bool? isThere = null;
            UserServerClient.PostDataForService(isNeedResponse: false);
            UserServerClient.Compare(ahead => isThere = !ahead);
            game.RunUntil(() => isThere == true);
        });
        foreach (string file in Directory.GetFiles(device.Folder, "preferences*")) File.Delete(file);
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Assert.Equal(0, WorldProgressStore.GetBestProgress(0));
            WorldProgressStore.RestoreWorld(1, 80, 0, 0, false);
            Views.Open(ViewNames.SettingsViewModule);
            game.RunUntil(static () => RunDriver.Part(ViewNames.SettingsViewModule, "ResumeObject").ActiveSelf);
            game.Tap(RunDriver.Part(ViewNames.SettingsViewModule, "ResumeObject"));
            game.Run(0.5);
            game.Tap(RunDriver.Part(ViewNames.ResumeProgressViewModule, "ResumeProgress"));
            game.RunUntil(static () => Views.IsOpen(ViewNames.DialogYesViewModule));
            Assert.Equal(
                (100, 3, 2, 80, 520),
                (WorldProgressStore.GetBestProgress(0), WorldProgressStore.GetBestGems(0), WorldProgressStore.GetBestCrowns(0),
                    WorldProgressStore.GetBestProgress(1), PropUtil.Get_Diamond));
        });
    }

    [Fact]
    public async Task A_server_that_lost_its_players_gets_to_know_them_anew()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) => Names(game, address, ViewNames.LeaderboardViewModule));
        using var emptied = new TempFolder();
        await using var anew = await GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(emptied.Path, "players.db"),
        });
        device.Start(anew.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Json? answer = null;
            UserServerClient.Ask(
                UserServerClient.PV_POST_TOTALS,
                static () => UserServerClient.Figures(("score", 1), ("diamonds", 0), ("crown", 0)),
                a => answer = a.Data);
            game.RunUntil(() => answer is not null);
        });
    }

    [Fact]
    public void Without_a_server_there_is_nothing_to_wait_for() => Device.Once(static game =>
    {
        Assert.Empty(Names(game, "", ViewNames.LeaderboardViewModule));
        Assert.True(Views.IsOpen(ViewNames.DialogYesViewModule));
    });

    static MoveAnswer Bring(TestGame game, string code)
    {
        MoveAnswer? answer = null;
        UserServerClient.MoveHere(code, a => answer = a);
        game.RunUntil(() => answer is not null);
        return answer!.Value;
    }

    [Fact]
    public void A_code_takes_the_player_to_another_machine_and_the_first_one_may_call_him_back()
    {
        using Device old = new(), next = new();
        (string player, string code) = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            WorldProgressStore.RestoreWorld(0, 100, 3, 2, false);
            PlayerName.Change("Mila", "DE");
            bool? isKept = null;
            UserServerClient.PostDataForService(false, kept => isKept = kept);
            Views.Open(ViewNames.MoveProgressViewModule);
            game.RunUntil(() => isKept == true && RunDriver.Part(ViewNames.MoveProgressViewModule, "code").GetComponent<Label>()!.Text.Length > 0);
            return (UserServerClient.UserId, RunDriver.Part(ViewNames.MoveProgressViewModule, "code").GetComponent<Label>()!.Text);
        });
        Assert.Equal((player, 100, 40, "Mila"), next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            WorldProgressStore.RestoreWorld(1, 40, 0, 0, false);
            bool? isKept = null;
            UserServerClient.PostDataForService(false, kept => isKept = kept);
            game.RunUntil(() => isKept == true);
            Assert.Equal(MoveAnswer.Unknown, Bring(game, "ABCD-EFGH-JKLM-NPQR"));
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code.ToLowerInvariant().Replace('-', ' ')));
            return (
                UserServerClient.UserId,
                WorldProgressStore.GetBestProgress(0), WorldProgressStore.GetBestProgress(1),
                PrefsStore.GetValue(PrefsKey.KEY_LEADERBOARD_NAME, ""));
        }));
        old.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Assert.Equal(MoveAnswer.Unknown, Bring(game, at.code)); // it was good for one move
            Views.Open(ViewNames.SettingsViewModule); // asks for better results
            game.RunUntil(static () => UserServerClient.IsElsewhere);
            Views.Close(ViewNames.SettingsViewModule);
            Views.Close(ViewNames.LocalPlumageViewModule); // greets whoever comes back
            game.RunUntil(static () => Views.IsOpen(ViewNames.DialogViewModule));
            game.Run(0.5);
            game.Tap(RunDriver.Part(ViewNames.DialogViewModule, "yesButton"));
            game.RunUntil(static () => Views.IsOpen(ViewNames.DialogYesViewModule));
            Assert.Equal((false, 40), (UserServerClient.IsElsewhere, WorldProgressStore.GetBestProgress(1)));
        });
        next.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            UserServerClient.Compare(static _ => { });
            game.RunUntil(static () => UserServerClient.IsElsewhere);
        });
    }

    /// <summary>A hotel's log-in page comes instead of the pictures.</summary>
    [Fact]
    public void Flags_are_fetched_again_after_something_else_came()
    {
        using var device = new Device();
        using var hotel = new LocalServer();
        hotel.Answer("guoqi.zip", "<html>");
        device.Start(hotel.Address.TrimEnd('/'), static (game, address) =>
        {
            OpenMenu(game, address);
            LeaderboardNetwork.EnsureFlagPictures(static () => Assert.Fail("There are none"));
            game.RunUntil(static () => WebPump.Running == 0 && !DownloadRegistry.GetQueue(DownloadQueueType.DOWNLOAD_LEADERBOARD).Contains(0));
        });
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            bool haveCome = false;
            LeaderboardNetwork.EnsureFlagPictures(() => haveCome = true);
            game.RunUntil(() => haveCome);
        });
    }

    [Theory]
    [InlineData(1, 5, "1. 2. 3.")]
    [InlineData(3, 5, "1. 3. 5.")]
    [InlineData(5, 5, "1. 5.")]
    [InlineData(1, 2, "1. 2.")]
    public void A_shared_ranking_names_the_first_the_player_and_the_last(int mine, int players, string ranks) =>
        Assert.Equal(ranks, string.Join(' ', LeaderboardView.RowsToShare([.. Enumerable.Range(1, players)
            .Select(n => new LeaderboardEntry(n, "", "Marta", 0, 0, 0, "", n == mine))]).Select(static r => r.Split(' ')[0])));

    /// <summary>After two first ones comes the third.</summary>
    [Fact]
    public void Dots_stand_only_where_players_are_left_out() => Device.Once(static game =>
    {
        game.OpenPath();
        Views.Open(ViewNames.LeaderboardViewModule);
        var list = new RankingList<LeaderboardItem>(
            Views.GetViewRoot(ViewNames.LeaderboardViewModule)!.GetComponentBelow<ScrollView>(includeInactive: true)!, static () => "", hasOwnAbove: false);
        list.FillRows([.. new[] { 1, 1, 3, 4, 4, 7, 9 }.Select(static n => new SingleLeaderboardEntry(n, "", "Marta", 0, 0, 0, 0, "", false))]);
        Assert.Equal([7, 9], list.Rows.Where(static r => r.Item.dots.ActiveSelf).Select(static r => r.Entry.GlobalNum));
    });

    /// <summary>A fall sends a backup, and with it the results of who has no name yet.</summary>
    [Fact]
    public async Task Everybody_in_a_ranking_has_a_name_also_in_a_world_where_the_player_never_rolled()
    {
        var nameless = await new RemotePlayer(server.Address, "a device without a name").Register();
        await nameless.Rank(90, 1, 5, world: 4);
        Device.Once(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            GameTools.FocusWorldMapOnLevel(4);
            game.Run(0.5);
            Views.Open(ViewNames.SingleLeaderboardViewModule);
            game.RunUntil(static () => !Views.IsOpen(ViewNames.ProcessingViewModule));
            game.Run(0.2);
            var names = Views.GetViewRoot(ViewNames.SingleLeaderboardViewModule)!.GetComponentsBelow<Label>(includeInactive: false)
                .Where(static l => l.Name == "name");
            Assert.All(names, static l => Assert.NotEmpty(l.Text));
            var own = RunDriver.Part(ViewNames.SingleLeaderboardViewModule, "MyItem");
            Assert.Equal("–", UITools.BuildChildMap(own)["rank"].GetComponent<Label>()!.Text);
        });
    }
}
