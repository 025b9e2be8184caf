/*
 * Tests GameServer through real HTTP: saved results and belongings, rankings, names, limits, and
 * the pages and pictures for visitors. Most tests register a RemotePlayer for a device name, send
 * numbered actions with JSON, and compare the code or data of the reply. InitializeAsync gives
 * each test a fresh server on an empty data file, and Reopen restarts it on the same file to show
 * what lasts. Two tests go to the Database directly, one to compare places with a simple count and
 * one to build the tables of an early server.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Fivelane.Server;
using SkiaSharp;

namespace Fivelane.Tests;

public class GameServerTests : IAsyncLifetime
{
    /// <summary>Each has three crowns and twenty diamonds.</summary>
    const int All = WorldNumbers.Last;

    readonly TempFolder folder = new();
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    GameServer server = null!;

    public async ValueTask InitializeAsync() => server = await Open();

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        folder.Dispose();
    }

    string DataFile => Path.Combine(folder.Path, "players.db");

    /// <summary>
    /// Whatever options a test passes, address and data file are replaced here. Every server of one
    /// test therefore opens the same players.db, and port 0 lets the system choose a free port.
    /// </summary>
    Task<GameServer> Open(ServerOptions? options = null) =>
        GameServer.StartAsync((options ?? new()) with { Address = "http://127.0.0.1:0", DataFile = DataFile });

    /// <summary>
    /// The old server must let go of the data file before the next one opens it. The port may
    /// change, so players made by On or Register before this call still hold the old address; make
    /// them anew afterwards.
    /// </summary>
    async Task Reopen(ServerOptions? options = null)
    {
        await server.DisposeAsync();
        server = await Open(options);
    }

    RemotePlayer On(string device) => new(server.Address, device);
    Task<RemotePlayer> Register(string device) => On(device).Register();

    [Fact]
    public async Task A_device_keeps_its_id_and_what_it_reached_over_a_restart()
    {
        var phone = await Register("phone");
        const string Reached = """{"id":1,"score":100,"diamonds":7,"crown":3},{"id":2,"score":30,"diamonds":0,"crown":0}""";
        string later = $$"""{"id":{{WorldNumbers.Last + 1}},"score":9}"""; // a world that only a later version of the game has
        // The unknown world must not spoil the report: the reply is still good, and the two known
        // results are kept, as the merge below shows.
        Assert.Equal("0", (string)(await phone.Ask(100003, $$"""{"needresponse":0,"level_data":[{{Reached}},{{later}}]}""")).Data["needresponse"]!);
        await Reopen();

        var again = await Register("phone");
        // The device name alone leads back to the same player; nothing else is carried over from
        // the first registration.
        Assert.Equal(phone.Id, again.Id);
        // A game that has lost everything sends what little it has, and gets the better of both.
        var restored = (await again.Ask(100003, """{"needresponse":1,"level_data":[{"id":2,"score":"80","diamonds":1,"crown":0}]}""")).Data;
        // Each figure is merged by itself and the greater one wins. World 2 goes from 30 to 80
        // points and from 0 to 1 diamond, world 1 comes back though the game didn't send it, and
        // the later world is left out. The score came as text, "80", and returns as a number.
        Assert.Equal(
            """[{"id":1,"score":100,"diamonds":7,"crown":3},{"id":2,"score":80,"diamonds":1,"crown":0}]""", restored["level_data"]!.ToJsonString());
    }

    /// <summary>A later version of a game has things that its earlier one never spoke of, and they may be all that changes.</summary>
    [Theory]
    [InlineData("""{"11":4}""", """{"11":4,"60":2}""", """{"11":4,"60":2}""")]
    [InlineData("""{"11":4,"60":2}""", """{"11":5}""", """{"11":5,"60":2}""")]
    public async Task Things_count_once_whichever_version_speaks_of_them(string before, string after, string all)
    {
        var phone = await Register("phone");
        // The same life speaks three times. In the first case it says 4 of "11" each time, which
        // must stay 4 and not grow to 12. In the second, "60" is missing from the middle report,
        // which must not be taken for 0.
        foreach (var (at, things) in new[] { before, after, all }.Index()) await TellOfThings(phone, "a", at, things);
        // A second life that has nothing is told all it lacks, which here is the whole total.
        Assert.Equal(all, await TellOfThings(phone, "b", 3, """{"11":0,"60":0}"""));
    }

    /// <summary>What was bought for two weeks, say. The numbers are when that began; 0 says that it is over, or never was.</summary>
    [Theory]
    [InlineData(100, 200, 0, 200)]
    [InlineData(200, 100, 200, 200)]
    [InlineData(100, 0, 0, 0)]
    public async Task A_time_that_was_paid_on_one_machine_does_not_end_with_an_earlier_one_of_another(int first, int other, int later, int left)
    {
        var phone = await Register("phone");
        // First case: a begins at 100, b at 200, then a reports 0. That ends only what a itself
        // had, so 200 is left. In the last case b never had any, so a's 0 leaves nothing.
        foreach (var (at, (life, began)) in new[] { ("a", first), ("b", other), ("a", later) }.Index())
            await TellOfThings(phone, life, at, $$"""{"weeks":{{began}}}""");
        // A third life with nothing asks what it lacks; a time that is over is left out of the
        // reply instead of being sent as 0.
        Assert.Equal(left == 0 ? "{}" : $$"""{"weeks":{{left}}}""", await TellOfThings(phone, "c", 3, """{"weeks":0}"""));
    }

    /// <summary>A server that has its players from a backup doesn't know what a game has taken over since.</summary>
    [Fact]
    public async Task What_a_game_took_over_counts_once_though_the_server_has_forgotten_that()
    {
        var phone = await Register("phone");
        await TellOfThings(phone, "a", 0, """{"11":40,"60":-3,"w5":1}""");
        // With heir 1, b's numbers already contain a's. The 40 of "11" are the same 40, so nothing
        // is lacking there; counted again, they would come back as a difference. For "60" the
        // server has -3 and b says -5, so b lacks 2.
        Assert.Equal("""{"60":2}""", await TellOfThings(phone, "b", 1, """{"11":40,"60":-5,"w5":1}""", heir: 1));
        // The five more of "11" are b's own gain and known to it, so they don't appear. "60" is
        // still reported as -5, so the same 2 are offered again.
        Assert.Equal("""{"60":2}""", await TellOfThings(phone, "b", 2, """{"11":45,"60":-5,"w5":1}""", heir: 1));
    }

    /// <returns>what the game lacks</returns>
    static async Task<string> TellOfThings(RemotePlayer player, string life, int at, string things, int heir = 0)
    {
        // Only the first letter of life is used, repeated to the 32 characters of a full one; 31
        // are refused in a test below. The number at has to rise from report to report, also when
        // the life changes.
        string belongings =
            $$"""{"life":"{{new string(life[0], 32)}}","heir":{{heir}},"next":"","at":{{at}},"things":{{things}},"orders":[],"lacking":[]}""";
        var reply = await player.Ask(100003, $$"""{"needresponse":1,"level_data":[],"belongings":{{belongings}}}""");
        return reply.Data["belongings"]!["things"]!.ToJsonString();
    }

    [Fact]
    public async Task Rankings_show_the_leaders_and_who_is_near()
    {
        await RemotePlayer.Settle(server.Address, "Marta", "Emma", "Camille", "Lena", "Ines", "Noah", "Mia", "Otto", "Pia");
        // A device that never registered still gets a reply, with -1 in place of a rank.
        Assert.Equal("-1", (string)(await On("phone").Ask(100006, """{"score":5,"crown":0,"diamonds":0}""")).Data["rankcode"]!);
        var ann = await Register("phone");
        // Ann is eighth, so the list jumps from the third place to hers and the one behind her.
        Assert.Equal(["1 Marta", "2 Emma", "3 Camille", "8 Ann", "9 Otto"], await ann.Rank(18, 9, 50, name: "Ann"));
        // The best of all stands on top, also with a later, worse result. Equal results share their place.
        Assert.Equal(["1 Ann", "2 Marta", "3 Emma", "4 Camille", "5 Lena"], await ann.Rank(All, All * 3, All * 20));
        Assert.Equal(["1 Ann", "2 Marta", "3 Emma", "4 Camille", "5 Lena"], await ann.Rank(2));
        var bob = await Register("tablet");
        // Two share the first place, so the second is skipped and Marta is third.
        Assert.Equal(["1 Ann", "1 Bob", "3 Marta", "4 Emma", "5 Camille"], await bob.Rank(All, All * 3, All * 20, name: "Bob"));
        // The list of a single world keeps five leaders before it jumps to Ann, where the one over
        // all worlds had three.
        Assert.Equal(["1 Marta", "2 Emma", "3 Camille", "4 Lena", "5 Ines", "8 Ann", "9 Otto"], await ann.Rank(93, 3, 20, world: 3));
        // Whoever never rolled in a world only looks.
        Assert.Equal(["1 Marta", "2 Emma", "3 Camille", "4 Lena", "5 Ines"], await ann.Rank(0, world: 2));
    }

    /// <summary>Places come from counts that every result changes; they must always say what counting row by row would.</summary>
    [Fact]
    public async Task Everybody_stands_behind_those_who_are_better()
    {
        const int World = 7;
        // A fixed seed gives the same results in every run, so a failure can be repeated.
        var random = new Random(5);
        using var data = new Database(Path.Combine(folder.Path, "ranks.db"));
        await data.WriteAsync(d =>
        {
            Accounts.CreateTables(d);
            Standings.CreateTables(d);
            var players = Enumerable.Range(0, 300).Select(i => Accounts.Add(d, $"device {i}")).ToArray();
            // The plain model to compare with. Tuples compare from left to right, so the order of
            // these fields is the order in which results are ranked: score, crowns, diamonds,
            // streak.
            var best = new (int Score, int Crowns, int Diamonds, int Streak)[players.Length];
            for (int i = 0; i < 1500; i++)
            {
                int who = random.Next(players.Length);
                // The ranges are narrow on purpose of ties: 5 scores, 4 crowns, 3 diamonds and 3
                // streaks make 180 combinations for 300 players.
                var (old, f) = (best[who], new Figures(random.Next(96, 101), random.Next(4), random.Next(3), random.Next(3) * 499));
                Standings.Keep(d, players[who].Id, World, f);
                // Every fifth turn changes one random player: 0, 10, 20 bring somebody back, 5,
                // 15, 25 send somebody away. Results go on arriving for those who are away, and
                // must count once they return.
                if (i % 5 == 0) Standings.SetRanked(d, players[random.Next(players.Length)].Id, isRanked: i % 10 == 0); // some leave for a while
                // The best of each figure is kept separately, so a player's row may combine
                // several results.
                best[who] = (
                    Math.Max(old.Score, f.Score), Math.Max(old.Crowns, f.Crowns),
                    Math.Max(old.Diamonds, f.Diamonds), Math.Max(old.Streak, f.Streak));
            }
            // The model knows nothing of absence, so all have to be back before the places are
            // compared.
            foreach (var player in players) Standings.SetRanked(d, player.Id, isRanked: true);
            // Scores start at 96, so 0 means that this player never got a result and has no place.
            // For the others the place is one more than the number of strictly better rows, which
            // lets equals share it.
            for (int i = 0; i < players.Length; i++)
                if (best[i].Score > 0)
                    Assert.Equal(1 + best.Count(b => b.CompareTo(best[i]) > 0), Standings.Rank(d, players[i], World, 0, 1).Single().global_num);
        });
    }

    [Fact]
    public async Task Invented_players_of_early_servers_leave_and_real_ones_stay()
    {
        // The fresh server has already made its own tables. It must be closed and its file deleted
        // before the old layout can be built under the same name.
        await server.DisposeAsync();
        File.Delete(DataFile);
        using (var early = new Database(DataFile))
            await early.WriteAsync(d =>
            {
                Accounts.CreateTables(d);
                d.Run($"""
                    CREATE TABLE results (level INTEGER, player INTEGER REFERENCES players, score INTEGER, crowns INTEGER, diamonds INTEGER, streak INTEGER, strangers INTEGER NOT NULL DEFAULT 0,
                        PRIMARY KEY (level, player)) WITHOUT ROWID;
                    CREATE INDEX ranking ON results (level, score, crowns, diamonds, streak, -player, strangers);
                    """);
                // At twenty diamonds a world, 20 worlds hold 400. Ann's 300 fit into that; 1060,
                // 900 and 5300 don't, and only Ann may remain.
                foreach (var (name, diamonds, strangers) in new[]
                {
                    ("Rival", 1060, 0),
                    ("Other rival", 900, 512),
                    ("Ann", 300, 0),
                    ("Forger", 5300, 0),
                })
                {
                    var player = Accounts.Add(d, name);
                    Accounts.Rename(d, player, name, "DE");
                    d.Run($"INSERT INTO results VALUES (0, {player.Id}, 20, 30, {diamonds}, 0, {strangers})");
                }
            });
        server = await Open();
        // The names above were also given to Accounts.Add as devices, so registering the device
        // "Ann" finds her old row, and her better result of 20 stays.
        Assert.Equal(["1 Ann"], await (await Register("Ann")).Rank(3));
        // Opening the converted file once more must not remove anybody: Ann stays, and Bob joins
        // behind her.
        await Reopen();
        Assert.Equal(["1 Ann", "2 Bob"], await (await Register("Bob")).Rank(3, name: "Bob"));
    }

    [Fact]
    public async Task Nobody_changes_anothers_row()
    {
        var ann = await Register("phone");
        await ann.Rank(All, name: "Ann");
        var thief = On("thief");
        // Three ways to pose as Ann: her id in the data, her device in the data, and her id as
        // that of the client itself. Each gets code 3, and her name in the ranking is unchanged.
        Assert.Equal("3", (await thief.Ask(100007, $$"""{"userid":"{{ann.Id}}","name":"Mallory","pic":"DE"}""")).Code);
        Assert.Equal("3", (await thief.Ask(100004, """{"deviceId":"phone"}""")).Code);
        thief.Id = ann.Id;
        Assert.Equal("3", (await thief.Ask(100007, """{"name":"Mallory","pic":"DE"}""")).Code);
        Assert.Equal(["1 Ann"], await ann.Rank(1));
    }

    /// <summary>
    /// A property and not InlineData, because text with numbers filled in is no constant and can't
    /// stand in an attribute.
    /// </summary>
    public static TheoryData<int, string> MoreThanThereIs => new()
    {
        { 100006, $$"""{"score":{{All + 1}},"crown":0,"diamonds":0}""" },
        { 100006, $$"""{"score":1,"crown":{{All * 3 + 1}},"diamonds":0}""" },
        { 100006, $$"""{"score":{{All}},"crown":{{All * 3}},"diamonds":{{All * 20 + 1}}}""" },
        { 100008, $$"""{"id":{{All + 1}},"score":1,"crown":0,"diamonds":0}""" },
    };

    /// <summary>
    /// Several rows miss the limit by one: a score of 101, 21 diamonds, a life of 31 characters.
    /// Only success is ruled out; which code refuses the data is left open.
    /// </summary>
    [Theory]
    [MemberData(nameof(MoreThanThereIs))]
    [InlineData(100008, """{"id":1,"score":101,"crown":0,"diamonds":0}""")]
    [InlineData(100008, """{"id":1,"score":100,"crown":3,"diamonds":21}""")]
    [InlineData(100008, """{"id":1,"score":100,"crown":0,"diamonds":0,"multikill":"1000000"}""")]
    [InlineData(100008, """{"id":1,"score":99,"crown":0,"diamonds":0,"multikill":"1"}""")]
    [InlineData(100003, """{"level_data":[7]}""")]
    [InlineData(100003, """{"level_data":[],"belongings":{"life":"0123456789abcdef0123456789abcde","at":1,"things":{},"orders":[]}}""")]
    [InlineData(100003, """{"level_data":[],"belongings":{"life":"0123456789abcdef0123456789abcdef","at":1,"things":{"12":2000000000},"orders":[]}}""")]
    [InlineData(100003, """{"level_data":[],"belongings":{"life":"0123456789abcdef0123456789abcdef","at":1,"things":{"a name too long":1},"orders":[]}}""")]
    [InlineData(100007, """{"name":"Ann","pic":"../../secret"}""")]
    [InlineData(100007, "[[[[[[[[[[1]]]]]]]]]]")]
    [InlineData(100007, "")]
    [InlineData(42, "{}")]
    public async Task What_no_game_would_send_is_refused(int action, string data) =>
        Assert.NotEqual("0", (await (await Register("phone")).Ask(action, data)).Code);

    /// <summary>
    /// Joiners within a name stay, since they shape letters and pictures; marks that turn the
    /// direction, line breaks and spaces at the ends go. The row of flags is shortened between two
    /// flags, never inside the pair of characters that makes one. A null means that the name is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("علی\u200cرضا", "علی\u200cرضا")]
    [InlineData("क्\u200dषमा", "क्\u200dषमा")]
    [InlineData("👩\u200d🚀 Ada", "👩\u200d🚀 Ada")]
    [InlineData(" \u202eAda\n\u200b ", "Ada")]
    [InlineData("🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪", "🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪🇩🇪")]
    [InlineData(" \u00a0", null)]
    [InlineData("\u200d\u3164", null)]
    [InlineData("u0123456789abcdef", null)] // as another player's id
    public async Task A_name_keeps_its_letters_and_shows_something(string name, string? shown)
    {
        var player = await Register("phone");
        // A bare line break is not allowed inside a JSON string, so it is escaped before sending.
        Assert.Equal(shown is null ? "5" : "0", (await player.Ask(100007, $$"""{"name":"{{name.Replace("\n", "\\n")}}","pic":"DE"}""")).Code);
        if (shown is not null) Assert.Equal(["1 " + shown], await player.Rank(1));
    }

    [Fact]
    public async Task Floods_are_sent_away_and_others_still_served()
    {
        // Three new players use up the day's share, so the fourth device gets code 4 instead of an
        // account.
        await Reopen(new ServerOptions { RequestsPerSecond = 2, NewPlayersPerDay = 3 });
        for (int i = 0; i < 3; i++) await Register("phone" + i);
        Assert.Equal("4", (await On("phone4").Ask(100004, "{}")).Code);
        // The path leads nowhere, yet requests for it count towards the limit. Some of the hundred
        // must get 429; how many depends on timing.
        var answers = await Task.WhenAll(Enumerable.Range(0, 100).Select(_ => http.GetAsync(server.Address + "/nothing")));
        Assert.Contains(answers, a => a.StatusCode == HttpStatusCode.TooManyRequests);

        // Back to the default limits, or the flood just sent could be what answers the next
        // requests. The oversized data gets code 1, and the server goes on serving.
        await Reopen();
        Assert.Equal("1", (await On("phone0").Ask(100004, new string('x', 100_000))).Code);
        Assert.NotEmpty((await Register("phone0")).Id);
    }

    /// <summary>
    /// The "&lt;" at the end makes sure that the address stops there and isn't the beginning of a
    /// longer one.
    /// </summary>
    [Fact]
    public async Task A_browser_is_told_how_a_game_gets_there() =>
        Assert.Contains($"fivelane --server {server.Address}<", await http.GetStringAsync(server.Address));

    [Fact]
    public async Task Flags_come_as_pictures_named_by_their_countries()
    {
        using var archive = new ZipArchive(await http.GetStreamAsync(server.Address + "/guoqi.zip"));
        Assert.True(archive.Entries.Count >= 110); // fewer would be fetched again and again
        using var japan = SKBitmap.Decode(archive.GetEntry("JP.png")!.Open());
        // The first point lies in the light field near the corner, the second in the red disc at
        // the centre. Only the red channel is compared.
        Assert.Equal((0xfa, 0xd8), (japan.GetPixel(3, 3).Red, japan.GetPixel(japan.Width / 2, japan.Height / 2).Red));
    }
}
