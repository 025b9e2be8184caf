namespace Fivelane.Game;

/// <summary>Sits on an effect from the pools: lets it play, and gives it back when its longest-lived piece must be gone.</summary>
public sealed class ParticleRecycler : Component
{
    /// <summary>For effects without emitters.</summary>
    const float DefaultLifetime = 3;

    ParticleEmitter[] emitters = [];
    Firework[] fireworks = [];
    RepeatingTimer lifetime = null!;
    GeoType effect;
    bool isPlaying;

    public void Play(GeoType effect)
    {
        this.effect = effect;
        var colors = MaterialManager.CurrentPalette.EnergyParticleColors;
        foreach (var emitter in emitters)
        {
            emitter.Colors = colors;
            emitter.Emit = true;
        }
        foreach (var firework in fireworks) firework.emit = true;
        isPlaying = true;
    }

    protected override void OnCreate()
    {
        emitters = [.. Object.GetComponentsBelow<ParticleEmitter>()];
        fireworks = [.. Object.GetComponentsBelow<Firework>()];
        lifetime = new RepeatingTimer(emitters.Length > 0 ? emitters.Max(static e => e.MaximumEnergy) : DefaultLifetime);
    }

    protected override void OnUpdate()
    {
        if (!isPlaying || !lifetime.TickRepeating()) return;
        isPlaying = false;
        BufferManager.GiveGeo(Transform, new GeoKey(PrefabType.Particles, effect), resetLocal: true);
    }
}
