namespace Fivelane.Game;

/// <summary>Keeps the pools of geometry and lends their objects.</summary>
public sealed class BufferManager : Component
{
    /// <summary>The templates by category and kind.</summary>
    public static Dictionary<PrefabType, Dictionary<GeoType, SceneObject>> Prefabs { get; } = [];

    /// <summary>Brings in the pools of the present world.</summary>
    public static void mergeBuffers() { }

    /// <summary>Releases the pools of the present world.</summary>
    public static void splitBuffers() { }

    public static Transform? GetGeo(PrefabType prefab, GeoType geo) => GetGeo(new GeoKey(prefab, geo));

    /// <summary>An object of the pool, or null with a warning when there is no such pool.</summary>
    public static Transform? GetGeo(GeoKey key)
    {
        WarnOfMissingPool(key);
        return null;
    }

    /// <summary>Takes an object back; without a pool to go to it is destroyed.</summary>
    public static void GiveGeo(Transform geo, GeoKey key, bool atZero = false)
    {
        WarnOfMissingPool(key);
        SceneObject.Destroy(geo);
    }

    static void WarnOfMissingPool(GeoKey key) => Log.Warning(
        $"BFMN: WARNING: Unable to find a geoBuffer for '{key.GeoType}' type geometry - please define one to allow buffering of this type of geo)");
}
