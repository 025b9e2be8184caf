using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Fivelane.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;

namespace Fivelane.Tests;

/// <summary>What whoever runs a server can do, and what he is told.</summary>
public sealed class OperatorTests : IAsyncLifetime
{
    readonly TempFolder folder = new();
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    readonly StringWriter log = new();
    GameServer server = null!;

    ServerOptions Options => new()
    {
        Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db"), RequestsPerSecond = 2, NewPlayersPerDay = 3,
    };

    string[] Lines => log.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public async ValueTask InitializeAsync() => server = await GameServer.StartAsync(Options, log);

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        folder.Dispose();
    }

    Task<string> Call(params string[] words) => Command.RunAsync(words, Options);

    [Fact]
    public async Task Whoever_is_taken_out_of_the_rankings_plays_on_and_may_come_back()
    {
        var players = new Dictionary<string, RemotePlayer>();
        foreach (var (name, score) in new[] { ("Ann", 30), ("Liar", 53), ("Bob", 20) })
            await (players[name] = await new RemotePlayer(server.Address, name).Register()).Rank(score, name: name);
        var (bob, liar) = (players["Bob"], players["Liar"]);
        Assert.Equal(["1 Liar", "2 Ann", "3 Bob"], await bob.Rank(20));

        await Assert.ThrowsAsync<ArgumentException>(() => Call("hide", "Lia")); // names Liar, as it may be another one
        Assert.Contains("Liar", await Call("hide", "liar"));
        Assert.Equal(["1 Ann", "2 Bob"], await liar.Rank(53, 159));
        Assert.Equal(["1 Ann", "2 Bob"], await bob.Rank(20));
        Assert.Contains("Liar", await Call("show"));

        await Call("show", "Liar");
        Assert.Equal(["1 Liar", "2 Ann", "3 Bob"], await bob.Rank(20));
    }

    /// <summary>Rankings show him by the end of his id, and many games give their players such a name.</summary>
    [Fact]
    public async Task A_player_without_a_name_is_found_and_never_taken_for_another()
    {
        var nameless = await new RemotePlayer(server.Address, "phone").Register();
        string shown = "Player " + nameless.Id[^3..];
        Assert.Contains(nameless.Id, (await Assert.ThrowsAsync<ArgumentException>(() => Call("hide", shown))).Message);
        var other = await new RemotePlayer(server.Address, "other phone").Register();
        await other.Rank(30, name: shown);
        string both = (await Assert.ThrowsAsync<ArgumentException>(() => Call("hide", shown))).Message;
        Assert.Equal((true, true), (both.Contains(nameless.Id), both.Contains(other.Id)));
        await Assert.ThrowsAsync<ArgumentException>(() => Call("hide", ""));
        Assert.Contains(nameless.Id, await Call("hide", nameless.Id));
    }

    [Fact]
    public async Task A_backup_of_a_running_server_is_a_whole_file()
    {
        await (await new RemotePlayer(server.Address, "Ann").Register()).Rank(30, name: "Ann");
        string copy = Path.Combine(folder.Path, "copy.db");
        await Call("backup", copy);
        await Assert.ThrowsAsync<ArgumentException>(() => Call("backup", copy));
        await using var restored = await GameServer.StartAsync(Options with { DataFile = copy });
        Assert.Equal(["1 Ann"], await (await new RemotePlayer(restored.Address, "Ann").Register()).Rank(30));
    }

    [Fact]
    public async Task A_command_says_which_file_it_works_on_and_whether_a_server_does()
    {
        var elsewhere = Options with { DataFile = Path.Combine(folder.Path, "other.db") };
        await Assert.ThrowsAsync<ArgumentException>(() => Command.RunAsync(["backup", "copy.db"], elsewhere));
        Assert.Contains("No server", await Command.RunAsync(["gift", "A", "keys=1"], elsewhere));
        string answer = await Call("gift", "A", "keys=1");
        Assert.Contains(Options.DataFile, answer);
        Assert.DoesNotContain("No server", answer);
    }

    [Fact]
    public async Task Refusals_are_told_in_one_line()
    {
        for (int i = 0; i < 6; i++) await new RemotePlayer(server.Address, $"phone {i}").Ask(100004, "{}");
        await Task.WhenAll(Enumerable.Range(0, 300).Select(_ => http.GetAsync(server.Address + "/nothing")));
        Assert.Equal(2, Lines.Length);
        Assert.Contains("3 new players", Lines[0]);
        Assert.Contains("2 requests", Lines[1]);
    }

    [Fact]
    public void The_same_thing_is_told_once_a_minute()
    {
        var clock = new HandClock();
        var notices = new Notices(clock, log);
        for (int second = 0; second < 150; second++, clock.Seconds++) notices.Say("The disk is full", $"{second}");
        Assert.Equal(3, Lines.Length);
        Assert.Contains("full (59 times more since it was last said): 120", Lines[2]);
    }

    sealed class HandClock : TimeProvider
    {
        public long Seconds { get; set; }
        public override long TimestampFrequency => 1;
        public override long GetTimestamp() => Seconds;
    }

    /// <summary>The database takes no more pages, as on a full disk.</summary>
    [Fact]
    public async Task A_full_disk_is_named_and_games_are_told_to_come_later()
    {
        using var data = new Database(Path.Combine(folder.Path, "full.db"));
        await data.WriteAsync(static d => d.Run($"CREATE TABLE things (thing TEXT); PRAGMA max_page_count = 10"));
        using var services = new ServiceCollection().AddSingleton(new Notices(TimeProvider.System, log)).BuildServiceProvider();
        var asked = new DefaultHttpContext { RequestServices = services };
        for (int i = 0; i < 3; i++)
            await Trouble.Answer(asked, async _ => await data.WriteAsync(static d => d.Run($"INSERT INTO things VALUES ({new string('x', 100_000)})")));
        Assert.Equal(StatusCodes.Status503ServiceUnavailable, asked.Response.StatusCode);
        Assert.Contains("full", Assert.Single(Lines));
        await data.WriteAsync(static d => d.Run($"INSERT INTO things VALUES ('small')"));
        await Assert.ThrowsAsync<SqliteException>(() => Trouble.Answer(asked, async _ => await data.WriteAsync(static d => d.Run($"a mistake"))));
    }

    /// <summary>Without the setting anybody could pass for many households.</summary>
    [Theory]
    [InlineData("true", 8)]
    [InlineData(null, 3)]
    public async Task Every_household_counts_for_itself_where_a_proxy_is_said_to_name_it(string? isBehind, int admitted)
    {
        const string Setting = "ASPNETCORE_FORWARDEDHEADERS_ENABLED";
        await Assert.ThrowsAsync<ArgumentException>(() => GameServer.StartAsync(Options with { Address = "https://127.0.0.1:0" }));
        Environment.SetEnvironmentVariable(Setting, isBehind);
        try
        {
            await using var behind = await GameServer.StartAsync(Options, log);
            for (int home = 1; home <= 8; home++)
            {
                using var request = new HttpRequestMessage(HttpMethod.Post, behind.Address + "/qx/b/p");
                request.Content = new FormUrlEncodedContent([new("data", "{}")]);
                foreach (var (name, value) in new[] { ("pv", "100004"), ("aid", $"phone {home}"), ("X-Forwarded-For", $"192.0.2.{home}") })
                    request.Headers.Add(name, value);
                using var answer = await http.SendAsync(request);
                Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
                Assert.Equal(home <= admitted, (await answer.Content.ReadAsStringAsync()).Contains("\"res_code\":\"0\""));
            }
        }
        finally { Environment.SetEnvironmentVariable(Setting, null); }
    }
}
