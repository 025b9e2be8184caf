using System.ComponentModel;

namespace Fivelane.Server;

public sealed partial record ServerOptions
{
    [Description("folder of worlds to download, as the content build makes it")]
    public string Files { get; init; } = "";

    [Description("downloads at once, everybody's together")]
    public int Downloads { get; init; } = 4000;

    [Description("downloads at once of one network address")]
    public int DownloadsPerAddress { get; init; } = 250;
}

/// <summary>Offers worlds that a game came without. A download may take minutes, so it has places of its own: nobody else waits for them.</summary>
sealed class FilesFeature : IFeature
{
    public void Map(Site site)
    {
        if (site.Options.Files.Length > 0)
            site.Routes.MapFolder("/qx", site.Options.Files)
                .Within(Limits.AtOnce("downloads", site.Options.DownloadsPerAddress, site.Options.Downloads));
    }
}
