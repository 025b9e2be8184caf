namespace Fivelane.Tests;

/// <summary>Answers asset paths with bytes that a test gives, ahead of the package.</summary>
public sealed class MemoryAssets : IAssetProvider
{
    static readonly MemoryAssets instance = new();
    readonly Dictionary<string, byte[]> files = [];

    static MemoryAssets() => Assets.AddProvider(instance);

    /// <summary>How often each path was asked for since it was set.</summary>
    public static Dictionary<string, int> Loads { get; } = [];

    public static void Set(string path, byte[] bytes)
    {
        instance.files[path] = bytes;
        Loads[path] = 0;
        ResourceLoader.UnloadPaths(path);
    }

    public static void Set(string path, string text) => Set(path, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Clear()
    {
        foreach (string path in instance.files.Keys) ResourceLoader.UnloadPaths(path);
        instance.files.Clear();
    }

    public EngineObject? Load(string path, Type type)
    {
        if (type != typeof(DataAsset) || !files.TryGetValue(path, out byte[]? bytes)) return null;
        Loads[path]++;
        return new DataAsset(path[(path.LastIndexOf('/') + 1)..], bytes);
    }
}
