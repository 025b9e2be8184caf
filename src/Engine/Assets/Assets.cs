using System.Runtime.CompilerServices;

namespace Fivelane.Engine;

/// <summary>
/// Loads what the game is made of by path, without ending; letter case does not matter. A path answers the same object as long
/// as anybody holds it. Types: <see cref="SceneObject"/> (a template to copy), <see cref="Texture"/>, <see cref="AudioClip"/>,
/// <see cref="Material"/>, <see cref="Mesh"/>, <see cref="DataAsset"/>, and every <see cref="RecordAsset"/>.
/// </summary>
public static class Assets
{
    static readonly List<IAssetProvider> providers = [];
    static readonly Dictionary<Key, WeakReference<EngineObject>> held = [];
    static readonly ConditionalWeakTable<EngineObject, string> paths = [];
    static Package? package;

    readonly record struct Key(string Path, Type Type)
    {
        public bool Equals(Key other) => Type == other.Type && Path.Equals(other.Path, StringComparison.OrdinalIgnoreCase);
        public override int GetHashCode() => HashCode.Combine(Path.GetHashCode(StringComparison.OrdinalIgnoreCase), Type);
    }

    /// <summary>What the content build made; the folder "package" beside the program unless set.</summary>
    public static Package Package
    {
        get => package ??= new Package(System.IO.Path.Combine(AppContext.BaseDirectory, "package"));
        set
        {
            package = value;
            held.Clear();
        }
    }

    /// <summary>Asked before everything that was there.</summary>
    public static void AddProvider(IAssetProvider provider) => providers.Insert(0, provider);

    /// <summary>What it has answered stays.</summary>
    public static void RemoveProvider(IAssetProvider provider) => providers.Remove(provider);

    /// <summary>The asset, or null when there is none of that type at the path.</summary>
    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    public static EngineObject? Load(string path, Type type)
    {
        if (Ready(path, type) is { } asset) return asset;
        return Package.Find(path, type) is var (file, format) ? Hold(Checked(TryRead(file, format), file, format), path, type) : null;
    }

    /// <summary>Loads while frames go on; a worker thread does what takes long.</summary>
    public static AssetRequest<T> LoadInBackground<T>(string path) where T : EngineObject
    {
        var request = new AssetRequest<T>();
        var asset = Ready(path, typeof(T));
        if (asset is null && Package.Find(path, typeof(T)) is var (file, format))
            Background.Run(
                () => format.AnyThread ? ReadWhole(file, format) : null,
                read => request.Finish((T?)(Ready(path, typeof(T)) ?? Hold(Checked(read ?? TryRead(file, format), file, format), path, typeof(T)))));
        else MainThread.Post(() => request.Finish((T?)asset));
        return request;
    }

    /// <summary>Forgets what nobody holds. Memory comes back when the runtime finds time for it.</summary>
    public static void ReleaseUnused()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        foreach (var (key, reference) in held)
            if (!reference.TryGetTarget(out _)) held.Remove(key);
    }

    /// <summary>The path that an asset was loaded by, or null.</summary>
    public static string? PathOf(EngineObject asset) => paths.TryGetValue(asset, out string? path) ? path : null;

    /// <summary>Gives an object the path under which files refer to it.</summary>
    internal static void SetPath(EngineObject asset, string path) => paths.AddOrUpdate(asset, path);

    /// <summary>What a provider answers or somebody still holds.</summary>
    static EngineObject? Ready(string path, Type type)
    {
        foreach (var p in providers)
            if (p.Load(path, type) is { } found && type.IsInstanceOfType(found))
            {
                SetPath(found, path);
                return found;
            }
        return held.TryGetValue(new Key(path, type), out var reference) && reference.TryGetTarget(out var asset) && asset.Exists() ? asset : null;
    }

    /// <summary>The asset, or the exception that says why there is none. Says nothing in the log, which belongs to the main thread.</summary>
    static object TryRead(PackageFile file, AssetFormat format)
    {
        try { return format.Read(file) ?? (object)new InvalidDataException("There is nothing in it"); }
        catch (Exception e) when (e is not OutOfMemoryException) { return e; }
    }

    /// <summary>Also the pixels of a picture, which are otherwise read when it is first drawn.</summary>
    static object ReadWhole(PackageFile file, AssetFormat format)
    {
        object read = TryRead(file, format);
        _ = (read as Texture)?.Pixels;
        return read;
    }

    static EngineObject? Checked(object read, PackageFile file, AssetFormat format)
    {
        if (read is EngineObject asset) return asset;
        EngineLog.Error($"\"{file.Path}{format.Ending}\" can't be read: {read}");
        return null;
    }

    static EngineObject? Hold(EngineObject? asset, string path, Type type)
    {
        if (asset is null) return null;
        held[new Key(path, type)] = new WeakReference<EngineObject>(asset);
        SetPath(asset, path);
        return asset;
    }
}
