namespace Fivelane.Game;

/// <summary>The copies of one template. What was put back first is handed out first, in the state in which it came back.</summary>
public sealed class PoolItem : Component
{
    /// <summary>Behind the kind in the name of the pool's object.</summary>
    public const string NameEnd = "Pool";

    static readonly Dictionary<PoolKind, string> templates = new()
    {
        [PoolKind.ArchiveWall] = "Base/World/Explosions/archivingGameobject",
        [PoolKind.LevelFragWall] = "Base/World/Explosions/suipian0001",
        [PoolKind.ClimbTowerWall] = "Base/World/Explosions/PercentageWall",
    };

    readonly List<SceneObject> usedObjects = [];
    readonly Queue<SceneObject> idleObjects = [];
    SceneObject? template;

    public PoolKind poolName { get; private set; }

    /// <summary>An active copy, to be placed by the caller.</summary>
    public SceneObject Out()
    {
        if (idleObjects.TryDequeue(out var copy)) copy.SetActive(true);
        else
        {
            copy = template != null ? SceneObject.Instantiate(template) : new SceneObject(poolName.ToString());
            copy.Transform.SetParent(Transform);
        }
        usedObjects.Add(copy);
        return copy;
    }

    /// <summary>Takes a copy back; one that is strange to the pool is adopted.</summary>
    public void In(SceneObject copy)
    {
        usedObjects.Remove(copy);
        copy.Transform.SetParent(Transform);
        copy.SetActive(false);
        idleObjects.Enqueue(copy);
    }

    protected override void OnCreate()
    {
        poolName = Enum.Parse<PoolKind>(Name.Replace(NameEnd, ""));
        template = ResourceLoader.Load<SceneObject>(templates[poolName]);
        if (template == null) EngineLog.Warning($"There is no model \"{templates[poolName]}\"");
    }
}
