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

        // Stays where the ball went through.
        var trace = new SceneObject("tx_chenkpoint_after", root);
        Nodes.Sprite("ring", trace, "Glow", SpriteCell.Ring, new Vector2(0.5f), SpriteFacing.Floor, 0.9f, 0.7f, new Vector3(0, 0, -0.045f));
        Nodes.Sprite("disc", trace, "Glow", SpriteCell.SoftDisc, new Vector2(0.6f), SpriteFacing.Floor, 0.6f, 0.5f, new Vector3(0, 0, -0.044f));

        new SceneObject("lizi", root).AddComponent<ParticleSystem>(p =>
        {
            (p.Material, p.Cell, p.Paint, p.Stretch) = (Refer.Material("Materials/Glow"), (int)SpriteCell.Streak, 0.6f, 0.05f);
            (p.Burst, p.SpeedLow, p.SpeedHigh, p.LifeLow, p.LifeHigh) = (30, 1.5f, 4, 0.4f, 0.8f);
            (p.SizeLow, p.SizeHigh, p.Radius) = (0.05f, 0.12f, 1);
        });
        new SceneObject("sound", root).AddComponent<AudioSource>().Clip = Refer.Sound("Base/Sound/" + sound);
        return root;

        // Half of a band on the path with a fence of light on it; draws back to its side when the mark opens. Nothing stays there, since the path
        // may be narrower.
        void Wing(string wing, int side)
        {
            const int posts = 5;
            var mesh = new MeshBuilder();
            float inner = -side * HalfPath;
            mesh.Box(new(MathF.Min(0, inner), -0.07f, 0.02f), new(MathF.Max(0, inner), 0.07f, 0.06f), Surface.Rim, Surface.Sign);
            var node = Upright.Shape(wing, root, mesh.ToMesh("wing"), MaterialKind.Mover);
            node.Transform.LocalPosition = new Vector3(side * HalfPath, 0, 0);
            node.AddComponent<ScaleTween>(
                t => (t.From, t.To, t.Duration, t.StartsByItself) = (Vector3.One, new Vector3(0, 1, 1), OpenSeconds, false));
            for (int i = 0; i < posts; i++)
                Nodes.Sprite("light", node, "Glow", SpriteCell.Curtain, new Vector2(HalfPath / posts / 1.6f, 0.3f),
                    SpriteFacing.Upright, 0.8f, 0.3f, new Vector3(inner * (i + 0.5f) / posts, 0, -0.35f));
        }
    });
}
