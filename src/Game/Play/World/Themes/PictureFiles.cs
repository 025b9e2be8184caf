namespace Fivelane.Game;

/// <summary>Fills textures from picture files: at once, or one a frame.</summary>
static class PictureFiles
{
    static readonly Queue<(Texture Texture, string Path)> waiting = [];

    /// <summary>A file that is missing or no picture leaves the texture as it is, with a line in the log.</summary>
    public static void Load(Texture texture, string path)
    {
        try
        {
            if (Texture.Decode(File.ReadAllBytes(path)) is { } picture) texture.Replace(picture.Width, picture.Height, picture.Pixels);
            else EngineLog.Error($"\"{path}\" is no picture");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The picture \"{path}\" can't be read: {e.Message}");
        }
    }

    public static void LoadAhead(Texture texture, string path) => waiting.Enqueue((texture, path));

    /// <summary>Called once a frame.</summary>
    public static void LoadNext()
    {
        if (waiting.TryDequeue(out var next)) Load(next.Texture, next.Path);
    }

    /// <summary>Forgets what still waits.</summary>
    public static void Clear() => waiting.Clear();
}
