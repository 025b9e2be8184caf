namespace Fivelane.Game;

/// <summary>Folders of downloaded templates and media. Each may have one bundle that the others in it share.</summary>
public static class TemplatePathTable
{
    static readonly int[] worlds = [23, 24, 25, 26, 28, 30, 32, 34, 37, 40, 42, 44, 46, 48, 50, 52];

    /// <summary>Folder by name, in the order in which they are looked through.</summary>
    public static readonly IReadOnlyList<(string Name, string Path)> templateGroups =
    [
        ("Music", "Pack/Music/"),
        ("RewardLevelGuide", "Pack/Texture/RewardLevelGuide/"),
        .. worlds.Select(w => ($"Level{w}", $"Pack/World/Level{w}/")),
    ];

    /// <summary>The bundle that a bundle's neighbours share; empty for one that stands alone.</summary>
    public static string CommonBundleName(string bundle)
    {
        foreach (var (name, path) in templateGroups)
            if (bundle.Contains(path)) return $"{path}{name}_Common";
        return "";
    }
}
