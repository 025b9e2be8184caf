namespace Fivelane.Game;

/// <summary>Lays the things to collect on a world's path, and takes away what the ball rolls over. Without the event there are none.</summary>
public sealed class CollectObjectLoader : Singleton<CollectObjectLoader>
{
    const string Template = "Base/World/Explosions/CollectGameobject";
    const float Reach = 0.8f;

    static readonly Vector3 away = new(100000, 0, 0);

    readonly List<SceneObject> spawnedObjects = [];
    List<CollectData> collectables = [];
    SceneObject? collectParent;

    /// <summary>Things taken in this run, and how many of them are stored: a ball that is revived goes on finding.</summary>
    int found, stored;

    static bool IsOn => Modules.Find<PresentGiftDataModule>() is { IsActivityOn: true };

    /// <param name="isNewRun">false for one that goes on after a death</param>
    public void Load(int level, bool isNewRun)
    {
        if (isNewRun) found = stored = 0;
        if (IsOn) Place(CollectionLayout.Instance.SelectForLevel(level));
    }

    /// <summary>Index of the thing at a place; -1 for none.</summary>
    public int FindNear(Vector3 place)
    {
        for (int i = 0; i < collectables.Count; i++)
            if (Vector3.Distance(collectables[i].m_position, place) <= Reach) return i;
        return -1;
    }

    public void Eat(int index)
    {
        if (index < 0 || index >= spawnedObjects.Count || collectables[index].mIsEat || Ball.Present.OrNull() is not { } ball) return;
        collectables[index].mIsEat = true;
        ParticleManager.Detonate(GeoType.Particles_PickupCrown);
        Ball.PlaySound(ball.CrownSound);
        spawnedObjects[index].Transform.Position = away;
        found++;
    }

    /// <summary>At the end of a run, also where nothing lies: it has brought nothing then.</summary>
    public void SaveAndReport(int level)
    {
        if (!IsOn) return;
        CollectionLayout.Instance.Save(level, found - stored);
        stored = found;
        EventCenter.Send(LocalMessageType.CC_COLLECT_DATA, found);
    }

    public void Clear()
    {
        if (spawnedObjects.Count == 0) return;
        foreach (var thing in spawnedObjects) SceneObject.Destroy(thing);
        spawnedObjects.Clear();
        ResourceLoader.UnloadPaths(Template);
        ResourceLoader.UnloadUnused();
    }

    internal void Place(List<CollectData> things)
    {
        foreach (var old in spawnedObjects) SceneObject.Destroy(old);
        spawnedObjects.Clear();
        collectables = things;
        if (ResourceLoader.Load<SceneObject>(Template) is not { } template) return;
        if (collectParent == null) collectParent = new SceneObject("ParentCollectObject");
        foreach (var thing in things)
        {
            var spawned = SceneObject.Instantiate(template, collectParent.Transform);
            (spawned.Transform.Position, spawned.Transform.LocalScale) = (thing.mIsEat ? away : thing.m_position, Vector3.One);
            spawnedObjects.Add(spawned);
        }
    }
}
