using System.Net;
using System.Net.Http;
using System.Text.Json.Nodes;
using System.Threading.Tasks;

namespace Fivelane.Tests;

/// <summary>A player's game, as the server gets to see it.</summary>
sealed class RemotePlayer(string address, string device)
{
    static readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });

    /// <summary>Public; empty before <see cref="Register"/>.</summary>
    public string Id { get; set; } = "";

    public async Task<RemotePlayer> Register()
    {
        Id = (string)(await Ask(100004, $$"""{"deviceId":"{{device}}"}""")).Data["userid"]!;
        return this;
    }

    public async Task<(string Code, JsonNode Data)> Ask(int action, string data)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address + "/qx/b/p") { Content = new FormUrlEncodedContent([new("data", data)]) };
        foreach (var (key, value) in new[] { ("pv", action.ToString()), ("aid", device), ("id", Id) })
            request.Headers.TryAddWithoutValidation(key, value);
        using var response = await http.SendAsync(request);
        Assert.Equal(HttpStatusCode.OK, response.StatusCode);
        var reply = JsonNode.Parse(await response.Content.ReadAsStringAsync())!;
        return ((string)reply["res_code"]!, reply["data"]!);
    }

    /// <summary>The ranking of one world, or of all, as lines of place and name.</summary>
    public async Task<string[]> Rank(int score, int crowns = 0, int diamonds = 0, int world = 0, int streak = 0, string name = "")
    {
        string data =
            $$"""{"id":{{world}},"score":{{score}},"crown":{{crowns}},"diamonds":{{diamonds}},"multikill":"{{streak}}","name":"{{name}}"}""";
        return [.. (await Ask(world == 0 ? 100006 : 100008, data)).Data["rankList"]!.AsArray().Select(row => $"{row!["global_num"]} {row["name"]}")];
    }

    /// <summary>Fills the rankings with a few others, the best first.</summary>
    public static async Task Settle(string address, params string[] names)
    {
        for (int i = 0; i < names.Length; i++)
        {
            var player = await new RemotePlayer(address, $"{names[i]}'s device").Register();
            await player.Ask(100007, $$"""{"name":"{{names[i]}}","pic":"{{(i % 2 == 0 ? "ES" : "FR")}}"}""");
            await player.Rank(50 - i * 5, 100, 500);
            for (int world = 1; world <= 3; world++) await player.Rank(100 - i, 2, 10, world);
        }
    }
}
