namespace Fivelane.Game;

/// <summary>A film about a world that somebody has put on the web.</summary>
/// <param name="Id">The world's number.</param>
/// <param name="Type">1 opens it in the browser, 2 inside the game.</param>
/// <param name="Color">None was given where this is null.</param>
public sealed record RecommendVideoEntry(int Id, string Text, string Url, int Type, Color? Color)
{
    /// <summary>Reads {"recommendList": [{"id", "text", "url", "type", "color"}]}; what stands before a mistake counts.</summary>
    public static List<RecommendVideoEntry> ReadList(string text)
    {
        var entries = new List<RecommendVideoEntry>();
        if (text == "") return entries;
        try
        {
            foreach (var entry in Json.Parse(text)["recommendList"].Items)
            {
                var color = entry["color"];
                entries.Add(new(Number(entry, "id"), Words(entry, "text"), Words(entry, "url"), Number(entry, "type"),
                    color.Count == 0 ? null : Engine.Color.Bytes(Number(color, "r"), Number(color, "g"), Number(color, "b"), Number(color, "a"))));
            }
        }
        catch (FormatException e) { EngineLog.Info($"InitVideoRecommendList Json Error : {e.Message}"); }
        return entries;
    }

    static int Number(Json from, string name) => from[name].Whole ?? throw new FormatException($"\"{name}\" is no number");
    static string Words(Json from, string name) =>
        from[name].Kind == JsonKind.Text ? from[name].Text : throw new FormatException($"\"{name}\" is no text");
}
