namespace Fivelane.Game;

// The pools that belong to one world come and go with it; the end of a run puts all pieces away.
public sealed partial class BufferManager
{
    static Dictionary<GeoType, GeoBuffer> levelBuffers = [];

    /// <summary>Brings in the templates and pools of the present world.</summary>
    public static void mergeBuffers()
    {
        LoadPrefabByLevel(CurrentWorld.Num);
        levelBuffers = GetLevelBufferByLevelOnLoad(CurrentWorld.Num);
        foreach (var (kind, pool) in levelBuffers)
            if (!GeoBuffers.TryAdd(kind, pool)) EngineLog.Error($"Buffer Conflict:{kind}");
    }

    /// <summary>Releases them again.</summary>
    public static void splitBuffers()
    {
        foreach (var (kind, pool) in levelBuffers)
        {
            pool.Empty();
            // A kind that every world has keeps its pool.
            if (GeoBuffers.TryGetValue(kind, out var used) && ReferenceEquals(used, pool)) GeoBuffers.Remove(kind);
            if (MaterialManager.m_materialManager.IsReadCmr && prefabPathsNew!.TryGetValue(kind, out string? path)) BundleLoader.Unload(path);
        }
        foreach (var (kind, category) in levelPrefabs) Prefabs.GetValueOrDefault(category)?.Remove(kind);
        levelPrefabs.Clear();
        ResourceLoader.UnloadUnused();
    }

    /// <summary>
    /// Puts all pieces away. At the end of a run they stay in sight and their tiles are freed; clearing the world takes them off the path.
    /// </summary>
    public static void Reclaim(bool clearWorld)
    {
        var kind = GeoType.Root;
        int step = 0, index = 0;
        try
        {
            if (!clearWorld)
            {
                step = 3;
                if (GeoBuffers.Values.FirstOrDefault(p => p.IsTileRoot) is { } roots) roots.ReclaimRoot();
                else EngineLog.Error("BFMN: ERROR: Was unable to find Tile Root buffer to trigger reclaimation of tiles");
            }
            foreach (var (next, pool) in GeoBuffers)
            {
                (kind, step) = (next, 6);
                pool.HoldAll(clearWorld);
                index++;
            }
        }
        catch (Exception e)
        {
            throw new InvalidOperationException(
                $"===>Reclaim==>{step}==>cycleIndex:{index}==>geoBuffersKey:{kind}==>worldNum:{CurrentWorld.Num}==>{e.Message}", e);
        }
    }
}
