namespace Fivelane.Content;

/// <summary>Effects that play once at the ball: a flash, a ring that widens, streaks and shards. The game gives them the theme's colours.</summary>
public sealed class BurstModels : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Burst("1A_pickupExplosion", ring: 1, streaks: 16, shards: 8, speed: 3.6f),
        Burst("1B_pickupExplosionLight", ring: 0, streaks: 8, shards: 0, speed: 3),
        Burst("1A_boxExplosion", ring: 1, streaks: 10, shards: 18, speed: 3.6f),
        Burst("1A_CrownExplosion", ring: 1.8f, streaks: 26, shards: 10, speed: 4.2f),
        Burst("2A_portalStartExplosion", ring: 1.6f, streaks: 34, shards: 0, speed: 5),
        Burst("3_heatExplosion", ring: 2.4f, streaks: 34, shards: 16, speed: 6.5f),
        Burst("4_laserExplosion", ring: 2, streaks: 30, shards: 8, speed: 5.5f),
    ];

    static Model Burst(string name, float ring, int streaks, int shards, float speed) => new("Base/World/Explosions/" + name, () =>
    {
        var root = SceneObject.Template(name);
        root.AddComponent<ParticleRecycler>();
        Throw("flash", SpriteCell.SoftDisc, 1, 0, 0.5f + ring * 0.15f, 0.2f, 0);
        if (streaks > 0) Throw("streaks", SpriteCell.Streak, streaks, speed, 0.06f, 0.45f, 0.06f);
        if (shards > 0) Throw("shards", SpriteCell.Shard, shards, speed * 0.7f, 0.13f, 0.6f, 0);
        if (ring > 0) Ring(root, ring);
        return root;

        void Throw(string part, SpriteCell cell, int pieces, float speed, float size, float life, float stretch) =>
            new SceneObject(part, root).AddComponent<ParticleEmitter>(e =>
            {
                (e.Material, e.Cell, e.Paint, e.Stretch, e.OneShot) = (Refer.Material("Materials/Particle"), (int)cell, 0.7f, stretch, true);
                (e.MinimumEmission, e.MaximumEmission) = (pieces, pieces);
                (e.MinimumEnergy, e.MaximumEnergy, e.MinimumSize, e.MaximumSize) = (life * 0.6f, life, size * 0.6f, size);
                if (speed > 0)
                    (e.LocalVelocity, e.RandomVelocity, e.Force) =
                        (new Vector3(0, speed * 0.4f, -speed * 0.35f), new Vector3(speed), new Vector3(0, 0, 9));
            });
    });

    static void Ring(SceneObject root, float size)
    {
        var mesh = new MeshBuilder();
        mesh.Quad(new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0), new Marks(1));
        var ring = Upright.Shape("ring", root, mesh.ToMesh("ring"), "Burst");
        ring.Transform.LocalScale = new Vector3(size);
        ring.AddComponent<Firework>(f => (f.explodeTime, f.fadeTime, f.growRate) = (0.3f, 0.2f, 1));
    }
}
