using System.ComponentModel;

namespace Fivelane.Server;

public sealed partial record ServerOptions
{
    [Description("folder of what games shall take over: qx3config.xml, config.txt, qxdata.json, homepage.json, films.json; "
        + "\"settings\" beside the players' file, if it is there")]
    public string Settings { get; init; } = "";

    [Description("whether games ask for consent, as the law wants it for much of Europe where adverts use what they know of a player; "
        + "those that come with the game don't")]
    public bool AskConsent { get; init; }
}

/// <summary>
/// Hands out what the publisher changes without a new game. The folder may hold qx3config.xml (adverts, winter, where data come from), config.txt
/// (tuning values), qxdata.json (other games, with their pictures beside it), homepage.json (a picture for the home page) and films.json (films
/// about worlds, which their pages lead to). What is missing leaves the game's own values in force.
/// </summary>
sealed class SettingsFeature : IFeature
{
    public void Map(Site site)
    {
        string beside = Path.Combine(Path.GetDirectoryName(Path.GetFullPath(site.Options.DataFile))!, "settings"),
               folder = site.Options.Settings is { Length: > 0 } named ? named : beside;
        if (folder != beside || Directory.Exists(beside)) site.Routes.MapFolder("/Qel/Drift", folder);
        // Nobody here knows where in the world a request comes from, so the answer is the same for all.
        site.Routes.MapGet("/getconfig/pubvendors", () => new { is_request_in_eea_or_unknown = site.Options.AskConsent });
    }
}
