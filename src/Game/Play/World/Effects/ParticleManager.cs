namespace Fivelane.Game;

/// <summary>Fires effects that play once, from the pools, at the ball.</summary>
public static class ParticleManager
{
    const int UsualEffects = 32;

    static Transform? anchor;
    static SceneObject? holder;

    /// <summary>At each start of a run, with its ball.</summary>
    public static void Initialize(Transform ball) => anchor = ball;

    public static void Detonate(GeoType effect) => Detonate(effect, anchor);

    /// <summary>At another place than the ball.</summary>
    public static void Detonate(GeoType effect, ObjectRef at)
    {
        if (anchor is null)
        {
            EngineLog.Error(ErrorStrings.FunctionNotInitialized(nameof(Detonate), nameof(ParticleManager)));
            return;
        }
        if (BufferManager.Prefabs.GetValueOrDefault(PrefabType.Particles)?.ContainsKey(effect) != true)
        {
            EngineLog.Error("Error DTN_UFE - attempt to detonate undefined explosion type: "
                + $"{effect}{(at.Transform is { } t ? " at " + t.Name : "")}");
            return;
        }
        if (at.Transform is null || BufferManager.GetGeo(PrefabType.Particles, effect) is not { } instance) return;

        TransformUtils.Align(instance, at);
        if (holder == null) (holder = new SceneObject("_Explosions")).Transform.ReserveChildren(UsualEffects);
        instance.SetParent(holder.Transform);
        (instance.GetComponent<ParticleRecycler>() ?? instance.Object.AddComponent<ParticleRecycler>()).Play(effect);
    }
}
