using System.IO.Compression;
using System.Net;
using System.Net.Http;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Fivelane.Server;
using SkiaSharp;

namespace Fivelane.Tests.Server;

public class GameServerTests : IAsyncLifetime
{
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

    Task<GameServer> Open(ServerOptions? options = null) =>
        GameServer.StartAsync((options ?? new()) with { Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db") });

    async Task<(string Code, JsonNode Data)> Ask(int action, string device, string data, string id = "")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + "/qx/b/p") { Content = new FormUrlEncodedContent([new("data", data)]) };
        foreach (var (key, value) in new[] { ("pv", action.ToString()), ("aid", device), ("id", id) }) request.Headers.TryAddWithoutValidation(key, value);
        using var response = await http.SendAsync(request);
        Assert.Equal(HttpStatusCode.OK, response.StatusCode);
        var reply = JsonNode.Parse(await response.Content.ReadAsStringAsync())!;
        return ((string)reply["res_code"]!, reply["data"]!);
    }

    async Task<string> Register(string device) => (string)(await Ask(100004, device, $$"""{"deviceId":"{{device}}"}""")).Data["userid"]!;

    static string Totals(int worlds, int crowns = 0, int diamonds = 0, string name = "Ann") =>
        $$"""{"score":{{worlds}},"crown":{{crowns}},"diamonds":{{diamonds}},"name":"{{name}}"}""";

    static string Row(JsonNode row) => $"{row["global_num"]} {row["name"]}";

    [Fact]
    public async Task A_device_keeps_its_id_and_what_it_reached_over_a_restart()
    {
        string id = await Register("phone");
        const string Progress = """{"needresponse":0,"level_data":[{"id":1,"score":100,"diamonds":7,"crown":3},{"id":2,"score":30,"diamonds":0,"crown":0}]}""";
        Assert.Equal(("0", "0"), (await Ask(100003, "phone", Progress, id)) is var (code, data) ? (code, (string)data["needresponse"]!) : default);
        await server.DisposeAsync();
        server = await Open();

        Assert.Equal(id, await Register("phone"));
        // A game that has lost everything sends what little it has, and gets the better of both.
        var restored = (await Ask(100003, "phone", """{"needresponse":1,"level_data":[{"id":2,"score":"80","diamonds":1,"crown":0}]}""")).Data;
        Assert.Equal("""[{"id":1,"score":100,"diamonds":7,"crown":3},{"id":2,"score":80,"diamonds":1,"crown":0}]""", restored["level_data"]!.ToJsonString());
    }

    [Fact]
    public async Task Files_are_offered_from_their_folder_alone()
    {
        folder.Write("files/world.ab", "a world");
        folder.Write("secret.txt", "a secret");
        await server.DisposeAsync();
        server = await Open(new ServerOptions { Files = Path.Combine(folder.Path, "files") });
        Assert.Equal("a world", await http.GetStringAsync(server.Address + "/qx/world.ab"));
        foreach (string path in new[] { "..%2Fsecret.txt", "%2e%2e/secret.txt", "..%5Csecret.txt", "%2F" + folder.Path[1..] + "/secret.txt", "" })
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync(new Uri(server.Address + "/qx/" + path, new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true }))).StatusCode);
        Assert.NotEqual(HttpStatusCode.OK, (await http.PutAsync(server.Address + "/qx/world.ab", new StringContent("another"))).StatusCode);
    }

    [Fact]
    public async Task Rankings_show_the_leaders_and_who_is_near()
    {
        string id = await Register("phone");
        Assert.Equal("-1", (string)(await Ask(100006, "phone", Totals(5))).Data["rankcode"]!);
        var rows = (await Ask(100006, "phone", Totals(5, 9, 50), id)).Data["rankList"]!.AsArray();
        Assert.Equal(["1 Marta", "2 Emma", "3 Camille"], rows.Take(3).Select(r => Row(r!)));
        Assert.Equal((5, "Ann", id), (rows.Count, (string)rows[3]!["name"]!, (string)rows[3]!["user_id"]!));
        Assert.True((long)rows[3]!["global_num"]! > 10000 && (long)rows[4]!["global_num"]! > (long)rows[3]!["global_num"]!);

        // The best of all stands on top, also with a later, worse result.
        foreach (string totals in new[] { Totals(53, 159, 5300), Totals(2) }) rows = (await Ask(100006, "phone", totals, id)).Data["rankList"]!.AsArray();
        Assert.Equal(["1 Ann", "2 Marta", "3 Emma", "4 Camille", "5 Lena"], rows.Select(r => Row(r!)));

        var level = (await Ask(100008, "phone", """{"id":3,"score":95,"crown":1,"diamonds":2,"multikill":"0"}""", id)).Data["rankList"]!.AsArray();
        Assert.Equal((7, "Ann"), (level.Count, (string)level[5]!["name"]!));
    }

    [Fact]
    public async Task Nobody_changes_anothers_row()
    {
        string id = await Register("phone");
        await Ask(100006, "phone", Totals(53, 159, 5300), id);
        Assert.Equal("3", (await Ask(100007, "thief", """{"name":"Mallory","pic":"DE"}""", id)).Code);
        Assert.Equal("3", (await Ask(100007, "thief", $$"""{"userid":"{{id}}","name":"Mallory","pic":"DE"}""")).Code);
        Assert.Equal("3", (await Ask(100004, "thief", """{"deviceId":"phone"}""")).Code);
        Assert.Equal("Ann", (string)(await Ask(100006, "phone", Totals(1), id)).Data["rankList"]![0]!["name"]!);
    }

    [Theory]
    [InlineData(100006, """{"score":54,"crown":0,"diamonds":0}""")]
    [InlineData(100006, """{"score":1,"crown":160,"diamonds":0}""")]
    [InlineData(100008, """{"id":54,"score":1,"crown":0,"diamonds":0}""")]
    [InlineData(100008, """{"id":1,"score":101,"crown":0,"diamonds":0}""")]
    [InlineData(100003, """{"level_data":[7]}""")]
    [InlineData(100007, """{"name":" ","pic":"DE"}""")]
    [InlineData(100007, """{"name":"Ann","pic":"../../secret"}""")]
    [InlineData(100007, "[[[[[[[[[[1]]]]]]]]]]")]
    [InlineData(100007, "")]
    [InlineData(42, "{}")]
    public async Task What_no_game_would_send_is_refused(int action, string data) =>
        Assert.NotEqual("0", (await Ask(action, "phone", data, await Register("phone"))).Code);

    [Fact]
    public async Task Floods_are_sent_away_and_others_still_served()
    {
        await server.DisposeAsync();
        server = await Open(new ServerOptions { RequestsPerSecond = 2, NewPlayersPerDay = 3 });
        for (int i = 0; i < 3; i++) await Register("phone" + i);
        Assert.Equal("4", (await Ask(100004, "phone4", "{}")).Code);
        var answers = await Task.WhenAll(Enumerable.Range(0, 100).Select(_ => http.GetAsync(server.Address + "/nothing")));
        Assert.Contains(answers, a => a.StatusCode == HttpStatusCode.TooManyRequests);

        await server.DisposeAsync();
        server = await Open();
        Assert.Equal("1", (await Ask(100004, "phone0", new string('x', 100_000))).Code);
        Assert.NotEmpty(await Register("phone0"));
    }

    [Fact]
    public async Task Flags_come_as_pictures_named_by_their_countries()
    {
        using var archive = new ZipArchive(await http.GetStreamAsync(server.Address + "/guoqi.zip"));
        Assert.True(archive.Entries.Count >= 110); // fewer would be fetched again and again
        using var japan = SKBitmap.Decode(archive.GetEntry("JP.png")!.Open());
        Assert.Equal((0xfa, 0xd8), (japan.GetPixel(3, 3).Red, japan.GetPixel(japan.Width / 2, japan.Height / 2).Red));
    }
}
