namespace Fivelane.Game;

public enum PoolKind { ArchiveWall, LevelFragWall, ClimbTowerWall }

/// <summary>Small pools that grow on demand, for the few marks that stand across the path.</summary>
public sealed class PoolRegistry
{
    readonly Dictionary<PoolKind, PoolItem> pools = [];

    /// <summary>Makes the pool when it is first asked for, and anew when it went with its scene.</summary>
    public PoolItem GetPool(PoolKind kind)
    {
        if (pools.TryGetValue(kind, out var pool) && pool != null) return pool;
        var host = new SceneObject(kind + PoolItem.NameEnd);
        host.SurviveSceneLoads();
        return pools[kind] = host.AddComponent<PoolItem>();
    }
}
