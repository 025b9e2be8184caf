namespace Fivelane.Game;

/// <summary>Lends copies of the geometry's templates and keeps them until they are needed again.</summary>
public sealed partial class BufferManager : Component
{
    static readonly Dictionary<GeoKey, Stack<Transform>> pools = [];
    static SceneObject? holder;

    /// <summary>The templates by category and kind.</summary>
    public static Dictionary<PrefabType, Dictionary<GeoType, SceneObject>> Prefabs { get; } = [];

    public static Transform? GetGeo(PrefabType prefab, GeoType geo) => GetGeo(new GeoKey(prefab, geo));

    /// <summary>An object of the kind, or null with a warning when there is no template for it.</summary>
    public static Transform? GetGeo(GeoKey key)
    {
        if (pools.TryGetValue(key, out var pool))
            while (pool.TryPop(out var free))
                if (free.Exists()) return free;
        if (Prefabs.GetValueOrDefault(key.PrefabType)?.GetValueOrDefault(key.GeoType) is { } template) return TransformUtils.InstantiatePrefab(template);
        Log.Warning($"BFMN: WARNING: Unable to find a geoBuffer for '{key.GeoType}' type geometry - please define one to allow buffering of this type of geo)");
        return null;
    }

    /// <summary>Takes an object back.</summary>
    public static void GiveGeo(Transform geo, GeoKey key, bool atZero = false)
    {
        HoldGeo(geo, atZero);
        if (!pools.TryGetValue(key, out var pool)) pools[key] = pool = [];
        pool.Push(geo);
    }

    /// <summary>Puts an object where nobody sees it.</summary>
    public static void HoldGeo(Transform geo, bool atZero)
    {
        if (holder == null)
        {
            holder = new SceneObject("_Buffered");
            holder.Transform.Position = new Vector3(-1000, -1000, 0);
            holder.SurviveSceneLoads();
        }
        geo.SetParent(holder!.Transform);
        if (atZero) TransformUtils.Freeze(geo);
        foreach (var emitter in geo.Object.GetComponentsBelow<ParticleEmitter>()) emitter.Emit = false;
    }
}
