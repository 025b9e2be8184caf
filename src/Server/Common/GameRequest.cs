using System.Text.Json;

namespace Fivelane.Server;

/// <summary>What a game asks: the action, the device it runs on, the ids it was given, and the action's own figures.</summary>
/// <param name="Device">known to the device and this server alone; it stands in place of a password</param>
/// <param name="UserId">public, since rankings show it; empty before the first one was given</param>
sealed record GameRequest(int Action, string Device, string UserId, JsonElement Data)
{
    /// <summary>Null when it can't be read as a request of the game.</summary>
    public static async Task<GameRequest?> ReadAsync(HttpRequest http)
    {
        var headers = http.Headers;
        return int.TryParse(headers["pv"], out int action) && await Incoming.FormAsync(http) is { } form
            && Incoming.Object(form["data"]) is { } data
                ? new GameRequest(action, headers["aid"].ToString(), headers["id"].ToString(), data) : null;
    }

    public string Text(string name) => Text(Data, name);
    public int Number(string name) => Number(Data, name);

    /// <summary>Games send the same value now as text, now as a number.</summary>
    public static string Text(JsonElement from, string name) =>
        from.TryGetProperty(name, out var value) && value.ValueKind is JsonValueKind.String or JsonValueKind.Number ? value.ToString() : "";

    /// <summary>-1 for what is no whole number; no figure of the game is below 0.</summary>
    public static int Number(JsonElement from, string name) => int.TryParse(Text(from, name), out int n) ? n : -1;
}
