namespace Fivelane.Content;

/// <summary>Effects that play once at the ball.</summary>
public sealed class BurstModels : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Burst("1A_pickupExplosion", 22, 3.5f, 0.11f),
        Burst("1B_pickupExplosionLight", 8, 3, 0.11f),
        Burst("1A_boxExplosion", 26, 3.5f, 0.13f),
        Burst("1A_CrownExplosion", 30, 4, 0.13f),
        Burst("2A_portalStartExplosion", 34, 4.5f, 0.12f),
        Burst("3_heatExplosion", 40, 6, 0.14f),
        Burst("4_laserExplosion", 30, 5, 0.12f),
    ];

    static Model Burst(string name, int pieces, float speed, float size) => new("Base/World/Explosions/" + name, () =>
    {
        var root = SceneObject.Template(name);
        root.AddComponent<ParticleRecycler>();
        new SceneObject("sparks", root).AddComponent<ParticleEmitter>(e =>
        {
            e.Material = Refer.Material("Materials/Particle");
            e.OneShot = true;
            (e.MinimumEmission, e.MaximumEmission) = (pieces, pieces);
            (e.MinimumEnergy, e.MaximumEnergy, e.MinimumSize, e.MaximumSize) = (0.35f, 0.8f, size / 2, size);
            (e.LocalVelocity, e.RandomVelocity, e.Force) = (new Vector3(0, speed / 2, -speed / 2), new Vector3(speed), new Vector3(0, 0, 9));
        });
        return root;
    });
}
