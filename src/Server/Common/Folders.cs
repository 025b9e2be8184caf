using Microsoft.Extensions.FileProviders;

namespace Fivelane.Server;

static class Folders
{
    /// <summary>Offers what lies in a folder, and nothing outside it.</summary>
    public static IEndpointConventionBuilder MapFolder(this IEndpointRouteBuilder routes, string path, string folder)
    {
        var files = new PhysicalFileProvider(Path.GetFullPath(folder));
        return routes.MapGet(path + "/{**name}", (string? name) =>
            files.GetFileInfo(name ?? "") is { Exists: true, PhysicalPath: { } file, LastModified: var changed }
                && !Path.EndsInDirectorySeparator(file)
                ? Results.File(file, "application/octet-stream", lastModified: changed, enableRangeProcessing: true)
                : Results.NotFound());
    }
}
