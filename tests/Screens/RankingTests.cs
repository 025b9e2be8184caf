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
        server = GameServer.StartAsync(new ServerOptions { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db") }).GetAwaiter().GetResult();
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
        Views.Open(view);
        game.RunUntil(static () => !Views.IsOpen(ViewNames.ProcessingViewModule));
        game.Run(0.2);
        return [.. Views.GetViewRoot(view)!.GetComponentsBelow<Label>(includeInactive: false).Where(static l => l.Name == "name").Select(static l => l.Text)];
    }

    [Theory]
    [InlineData(ViewNames.LeaderboardViewModule)]
    [InlineData(ViewNames.SingleLeaderboardViewModule)]
    public void A_player_sees_his_rank_gives_his_name_and_keeps_the_ranking_without_a_server(string view)
    {
        using var device = new Device();
        device.Start((server.Address, view), static (game, v) =>
        {
            Assert.True(Names(game, v.Address, v.view).Length > 3);
            game.RunUntil(() => Views.GetViewRoot(v.view)!.GetComponentsBelow<Flag>(includeInactive: false).Any(static f => f.Code != PlayerName.NoFlag && f.Object.GetComponentBelow<TextureWidget>() is not null));
            Assert.True(Views.IsOpen(ViewNames.DialogChangeNameViewModule)); // nobody is ranked without a name for long
            PlayerName.Change("Mila", "DE");
            game.RunUntil(static () => PrefsStore.GetValue(PrefsKey.KEY_CHANGE_USERNAME_SUCCESS, "") == "1");
        });
        device.Start((server.Address, view), static (game, v) => Assert.Contains("Mila", Names(game, v.Address, v.view)));
        device.Start(view, static (game, view) => Assert.Contains("Mila", Names(game, "http://127.0.0.1:1", view)));
    }

    [Fact]
    public void Lost_progress_comes_back_and_better_progress_stays()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            WorldProgressStore.RestoreWorld(0, 100, 3, 2, false);
            WorldProgressStore.RestoreWorld(1, 30, 0, 0, false);
            bool? isThere = null;
            ProgressBackup.Upload();
            ProgressBackup.Compare(ahead => isThere = !ahead);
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
            Assert.Equal((100, 3, 2, 80), (WorldProgressStore.GetBestProgress(0), WorldProgressStore.GetBestGems(0), WorldProgressStore.GetBestCrowns(0), WorldProgressStore.GetBestProgress(1)));
        });
    }

    [Fact]
    public async Task A_server_that_lost_its_players_gets_to_know_them_anew()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) => Names(game, address, ViewNames.LeaderboardViewModule));
        using var emptied = new TempFolder();
        await using var anew = await GameServer.StartAsync(new ServerOptions { Address = "http://127.0.0.1:0", DataFile = Path.Combine(emptied.Path, "players.db") });
        device.Start(anew.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Json? answer = null;
            UserServer.Ask(ServerAction.PostTotals, static () => UserServer.Figures(("score", 1), ("diamonds", 0), ("crown", 0)), a => answer = a);
            game.RunUntil(() => answer is not null);
        });
    }

    [Fact]
    public void Without_a_server_there_is_nothing_to_wait_for() => Device.Once(static game =>
    {
        Assert.Empty(Names(game, "", ViewNames.LeaderboardViewModule));
        Assert.True(Views.IsOpen(ViewNames.DialogYesViewModule));
    });
}
