using System.ComponentModel;
using Microsoft.Extensions.FileProviders;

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
        if (site.Options.Files.Length == 0) return;
        var files = new PhysicalFileProvider(Path.GetFullPath(site.Options.Files));
        site.Routes.MapGet("/qx/{**path}", (string? path) => files.GetFileInfo(path ?? "") is { Exists: true, PhysicalPath: { } file, LastModified: var changed }
                ? Results.File(file, "application/octet-stream", lastModified: changed, enableRangeProcessing: true) : Results.NotFound())
            .Within(Limits.AtOnce(site.Options.DownloadsPerAddress, site.Options.Downloads));
    }
}
