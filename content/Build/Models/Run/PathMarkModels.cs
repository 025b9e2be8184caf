namespace Fivelane.Content;

/// <summary>Walls of light across the path: at checkpoints, at the parts of a world, and on the floors of the tower.</summary>
public sealed class PathMarkModels : IModelSet
{
    const float HalfPath = 2.5f, OpenSeconds = 0.35f;

    public IEnumerable<Model> Models => [Mark("archivingGameobject", "Checkpoint"), Mark("suipian0001", "Wall"), Mark("PercentageWall", "Wall")];

    static Model Mark(string name, string sound) => new("Base/World/Explosions/" + name, () =>
    {
        var root = SceneObject.Template(name);
        Wing("line (1)", -1);
        Wing("line (2)", 1);

        var trace = new MeshBuilder();
        trace.Lathe(4, Vector2.Zero, (0.42f, 0.02f, new Marks(1, Glow: 1)), (0.42f, 0.03f, new Marks(1, Glow: 1)));
        Upright.Shape("tx_chenkpoint_after", root, trace.ToMesh("trace"), MaterialKind.Portal);

        new SceneObject("lizi", root).AddComponent<ParticleSystem>(p =>
        {
            p.Material = Refer.Material("Materials/Particle");
            (p.Burst, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (30, 1.5f, 4, 0.4f, 0.8f);
            (p.SizeLow, p.SizeHigh, p.Radius) = (0.05f, 0.12f, 1);
        });
        new SceneObject("sound", root).AddComponent<AudioSource>().Clip = Refer.Sound("Base/Sound/" + sound);
        return root;

        // Draws back to its side when the mark opens.
        void Wing(string wing, int side)
        {
            var mesh = new MeshBuilder();
            float inner = -side * HalfPath, left = MathF.Min(0, inner), right = MathF.Max(0, inner);
            mesh.Quad(new(left, 0, 0.05f), new(right, 0, 0.05f), new(right, 0, 0.3f), new(left, 0, 0.3f), new Marks(1, Glow: 1));
            var node = Upright.Shape(wing, root, mesh.ToMesh("wing"), MaterialKind.Portal);
            node.Transform.LocalPosition = new Vector3(side * HalfPath, 0, 0);
            node.AddComponent<ScaleTween>(t => (t.From, t.To, t.Duration, t.StartsByItself) = (Vector3.One, new Vector3(0.08f, 1, 1), OpenSeconds, false));
        }
    });
}
