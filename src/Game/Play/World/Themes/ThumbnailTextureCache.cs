namespace Fivelane.Game;

/// <summary>
/// Makes textures of downloaded pictures, one for each file, and keeps them until their paths are dropped.
/// After a drop the caller has unused assets released.
/// </summary>
public static class ThumbnailTextureCache
{
    static readonly Dictionary<string, Texture> m_textures = [];

    public static bool FileExists(CmrPathData picture) => picture.m_savePath is { Length: > 0 } path && File.Exists(PathOf(path));

    /// <summary>The picture, or a blank one of its size when the file is missing.</summary>
    public static Texture GetTexture(CmrPathData picture)
    {
        string path = picture.m_savePath ?? "";
        if (m_textures.TryGetValue(path, out var known)) return known;
        var texture = new Texture(picture.m_width, picture.m_height);
        LoadTextureFromFile(texture, PathOf(path), 1);
        return m_textures[path] = texture;
    }

    /// <summary>Fills a texture from a file.</summary>
    /// <param name="flag">1 at once, otherwise while frames go on.</param>
    public static void LoadTextureFromFile(Texture texture, string path, int flag)
    {
        if (path.Length == 0) return;
        texture.Name = Path.GetFileName(path);
        if (flag == 1) PictureFiles.Load(texture, path);
        else PictureFiles.LoadAhead(texture, path);
    }

    public static void RemoveTextures(params ReadOnlySpan<string> paths)
    {
        foreach (string path in paths) m_textures.Remove(path);
    }

    static string PathOf(string path) => RepositoryPaths.LocalRoot + path;
}
