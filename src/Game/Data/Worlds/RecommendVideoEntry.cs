using System.Diagnostics.CodeAnalysis;

namespace Fivelane.Game;

/// <summary>Where a film is shown: in the device's browser, or in a view over the game on devices that have such a thing.</summary>
public enum RecommendOpenMode { Browser = 1, WebView = 2 }

/// <summary>A film about a world that somebody has put on the web.</summary>
/// <param name="Id">The world's number.</param>
/// <param name="Text">What is written on the way to it.</param>
/// <param name="Color">That of the way to it, if it has one of its own.</param>
public sealed record RecommendVideoEntry(int Id, string Text, string Url, RecommendOpenMode Type, Color? Color)
{
    [MemberNotNullWhen(true, nameof(Color))]
    public bool HasColor => Color is not null;

    public void Open() => NativeUtils.Instance.Call(Type == RecommendOpenMode.WebView ? "startWebView" : "jumpToBrowser", Url);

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
                entries.Add(new(Number(entry, "id"), Words(entry, "text"), Words(entry, "url"), (RecommendOpenMode)Number(entry, "type"),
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
