namespace Fivelane.Content;

/// <summary>Brittle blocks that slide or rise into the way. A ball with the force to do so breaks them; any other dies.</summary>
public sealed class Breakables : IModelSet
{
    const float MoveSeconds = 0.7f, RiseSeconds = 0.5f, Height = 0.9f;

    public IEnumerable<Model> Models =>
    [
        Sliding("152_EnemyDestroy1Left", -1),
        Sliding("153_EnemyDestroy1Right", 1),
        Sliding("154_EnemyDestroy2Left", -2),
        Sliding("155_EnemyDestroy2Right", 2),
        Rising("160_EnemyDestroy3", 5),
        Rising("172_level20CubeDes", 4),
    ];

    /// <summary>Comes from so many lanes to the right.</summary>
    static Model Sliding(string name, int from) =>
        Breakable(name, 5, new("move", MoveSeconds, Nodes.Ease("block", ClipChannel.X, from, 0, 0, MoveSeconds)), new Vector3(from, 0, 0));

    static Model Rising(string name, int sides) =>
        Breakable(name, sides, new("up", RiseSeconds, Nodes.Ease("block", ClipChannel.Y, -Height, 0, 0, RiseSeconds)), new Vector3(0, -Height, 0));

    static Model Breakable(string name, int sides, Clip clip, Vector3 rest) => new("Base/World/Enemies/" + name, () =>
    {
        var model = SceneObject.Template(name);
        Nodes.Ember(model);
        var actor = Nodes.Actor(model, clip);
        Upright.Shape("block", actor, Block(sides), MaterialKind.Enemy).Transform.LocalPosition = rest;
        new SceneObject("Particle", actor.Transform.Parent!.Object).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Burst, p.Duration) = (Refer.Material("Materials/Ember"), (int)SpriteCell.Shard, 1, 24, 0.8f);
            (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
                (0.4f, 0.8f, 2, 5, 0.08f, 0.18f, 0.4f, new Vector3(0, 0, 9));
        });
        Nodes.Sound(model, "Fragile");
        return model;
    });

    /// <summary>Cracked through: four slanted pieces with burning joints between them.</summary>
    static Mesh Block(int sides)
    {
        const float half = 0.43f;
        var mesh = new MeshBuilder();
        mesh.Column(sides, half, 0, turn: 0.5f).Up(half, 0.26f, Surface.Foot).Up(half * 0.93f, 0.3f, Surface.Edge).Up(half, 0.34f, Surface.Edge)
            .Up(half * 0.96f, 0.58f, Surface.Body).Up(half * 0.88f, 0.62f, Surface.Edge).Up(half * 0.94f, 0.66f, Surface.Edge)
            .Up(half * 0.8f, Height - 0.06f, Surface.Body).Up(half * 0.7f, Height, Surface.Edge).Lid(Surface.Lid);
        return mesh.ToUprightMesh("block");
    }
}
