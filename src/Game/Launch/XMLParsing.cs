using System.Globalization;

namespace Fivelane.Game;

/// <summary>Fetches the remote settings at launch. Nobody waits for them, and whatever happens the launcher gets a valid set.</summary>
public sealed class XMLParsing : Component
{
    public GameLaunger? gameLaunger;
    public Constants? constants;

    protected override void OnStart()
    {
        Object.SurviveSceneLoads();
        if (App.IsNetworkReachable && constants!.xmlLink.Length > 0) StartTask(DownloadSettings());
        else gameLaunger!.UpdateConstants();
    }

    IEnumerator<Wait> DownloadSettings()
    {
        var request = WebRequest.Get(constants!.xmlLink);
        yield return Wait.Until(() => request.IsDone);
        if (request.IsMissing) Log.Message("The server has no settings");
        else if (request.Error is not null) EngineLog.Info("XML Download Error");
        else
            try { ReadLinks(Xml.Parse(request.Text)); }
            catch (FormatException e) { EngineLog.Info($"Something is wrong: {e.Message}"); }
        gameLaunger!.UpdateConstants();
    }

    /// <summary>Takes over all settings of a document or, when one of them can't be read, none.</summary>
    void ReadLinks(Xml document)
    {
        if (document.Name != "DATA") throw new FormatException("the document is no DATA");
        var read = document.All("LINKS").Select(links => (
            Address: Address(Text(links, "DATA_URL")),
            Interval: float.TryParse(Text(links, "ADI"), CultureInfo.InvariantCulture, out float seconds) ? seconds
                : throw new FormatException("ADI is no number"),
            NewAddress: bool.Parse(Text(links, "USE_NEW_URI")),
            MoreGames: bool.Parse(Text(links, "MGS")),
            Winter: links.First("WINTER") is { } winter ? bool.Parse(winter.Text) : (bool?)null)).ToArray();
        if (read.Length > 0) (constants!.dataURL, constants.AdsInterval, constants.UseNewURI, constants.MoreGames, constants.Winter) = read[^1];
    }

    static string Text(Xml links, string name) => links.First(name)?.Text ?? throw new FormatException($"{name} is missing");

    /// <summary>Levels are loaded from there, so only a server that proves who it is will do, or this very machine.</summary>
    static string Address(string text) =>
        Uri.TryCreate(text.Trim(), UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback)
            ? text.Trim() : throw new FormatException($"\"{text}\" is no safe address");
}
