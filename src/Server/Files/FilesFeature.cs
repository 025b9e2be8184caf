using Microsoft.Extensions.FileProviders;

namespace Fivelane.Server;

public sealed partial record ServerOptions
{
    /// <summary>Folder of worlds to download, as the content build makes it; empty to offer none.</summary>
    public string Files { get; init; } = "";
}

/// <summary>Offers worlds that a game came without.</summary>
sealed class FilesFeature : IFeature
{
    public void Map(Site site)
    {
        if (site.Options.Files.Length == 0) return;
        var files = new PhysicalFileProvider(Path.GetFullPath(site.Options.Files));
        site.Routes.MapGet("/qx/{**path}", (string? path) =>
            files.GetFileInfo(path ?? "") is { Exists: true, PhysicalPath: { } file } info ? Results.File(file, "application/octet-stream", lastModified: info.LastModified, enableRangeProcessing: true) : Results.NotFound());
    }
}
