namespace Fivelane.Content;

/// <summary>Effects on tiles that harm nobody: swarms, fireworks, falling snow.</summary>
public sealed class Ornaments : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Ornament("Base/World/Enemies/102_EnemyBatSwarm", "Particle", "Ghost", p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate) = (Refer.Material("Materials/Shadow"), (int)SpriteCell.Shard, 1, true, 1, 14);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
                (1.2f, 2, 1.5f, 3.5f, 0.1f, 0.2f, 0.8f, new Vector3(0, 0, -1.5f));
        }),
        Ornament("Base/World/Enemies/133_Fireworks", "Particle", "Gift", Fireworks),
        Ornament("Pack/World/Level44/Enemies/385_Level44_ParticlesLihua", "particles", null, Fireworks),
        Ornament("Pack/World/Level26/Enemies/230_Level26_Snow", "particles", null, p =>
        {
            (p.Material, p.Cell, p.Paint, p.Loops, p.Duration, p.Rate) =
                (Refer.Material("Materials/Particle"), (int)SpriteCell.SoftDisc, 0.6f, true, 1, 12);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
                (1.5f, 2.5f, 0.2f, 0.5f, 0.04f, 0.08f, 1.5f, new Vector3(0, 0, 0.8f));
        }),
    ];

    /// <summary>It plays beside the path, where it hides nothing.</summary>
    static Model Ornament(string path, string node, string? sound, Action<ParticleSystem> look) => new(path, () =>
    {
        var model = Nodes.Model(path);
        new SceneObject(node, model).AddComponent(look).Transform.LocalPosition = new Vector3(0, 0, -1.8f);
        if (sound is not null) Nodes.Sound(model, sound);
        return model;
    });

    static void Fireworks(ParticleSystem p)
    {
        (p.Material, p.Cell, p.Paint, p.Stretch, p.Loops, p.Duration, p.Burst) =
            (Refer.Material("Materials/Gold"), (int)SpriteCell.Streak, 0.4f, 0.05f, true, 0.7f, 26);
        (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Pull) = (0.5f, 0.9f, 2, 4.5f, 0.05f, 0.1f, new Vector3(0, 0, 4));
    }
}
