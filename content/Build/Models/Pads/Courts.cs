namespace Fivelane.Content;

/// <summary>Baskets, goals and nets that the ball is shot at, and a ring to leap through.</summary>
public sealed class Courts : IModelSet
{
    const string Pack = "Pack/World/";

    /// <summary>A basket's rim.</summary>
    const float Hoop = 1.7f, HoopRadius = 0.5f;

    public IEnumerable<Model> Models =>
    [
        Basket("Level28/Enemies/234_Level28_BasketballStandsLeft", -1),
        Basket("Level28/Enemies/235_Level28_BasketballStandsRight", 1),
        Basket("Level28/Enemies/236_Level28_BasketballStandsCenter", 0),
        new(Pack + "Level28/Enemies/237_Level28_Net", SpringNet),
        new(Pack + "Level44/Enemies/364_Level44_Net", Goal),
        new(Pack + "Level42/Enemies/363_Level42_Circle", Ring),
    ];

    /// <summary>Hangs over its own tile; its post bars the lane beside it.</summary>
    static Model Basket(string path, int post) => new(Pack + path, () =>
    {
        var basket = Nodes.Model(path);
        var actor = Nodes.Actor(basket);
        Upright.Shape("hoop", actor, Draw(m =>
        {
            m.Put(Solids.At(0, 0, Hoop), r => r.Column(10, HoopRadius, 0).Up(HoopRadius + 0.05f, 0.04f, Surface.Rim)
                .To(HoopRadius - 0.03f, Surface.Rim).Up(HoopRadius - 0.03f, -0.02f, Surface.Side));
            for (int i = 0; i < 10; i++)
                m.Put(Solids.Turned(0, 0, 36 * i),
                    n => n.Bar(new(HoopRadius - 0.02f, 0, Hoop), new(HoopRadius * 0.55f, 0.12f, Hoop - 0.45f), 0.012f, 3, Surface.Rim));
            m.Box(new(-0.55f, 0.56f, Hoop - 0.1f), new(0.55f, 0.62f, Hoop + 0.75f), Surface.Plate, Surface.Rim);
            m.Front(new(0, 0.55f, Hoop + 0.2f), f => f.Fill(Surface.Sign, new(-0.2f, 0), new(0.2f, 0), new(0.2f, 0.28f), new(-0.2f, 0.28f)));
        }), MaterialKind.Mover);
        if (post != 0)
        {
            Nodes.Ember(basket).Transform.LocalPosition += new Vector3(post, 0, 0);
            Upright.Shape("post", actor, Draw(m =>
            {
                m.Column(6, 0.4f, 0, new(post, 0)).Up(0.38f, 0.12f, Surface.Edge).Up(0.13f, 0.24f, Surface.Lid)
                    .Up(0.1f, 2.3f, Surface.Body).Up(0.13f, 2.36f, Surface.Edge).Lid(Surface.Lid);
                m.Bar(new(post, 0, 2.2f), new(post * 0.4f, 0.6f, 2.2f), 0.06f, 4, Surface.Body);
            }), MaterialKind.Enemy);
        }
        var miss = Plates.Sparks("tx_Miss", actor);
        miss.Transform.LocalPosition = new Vector3(0, Hoop, 0);
        return basket;
    });

    /// <summary>Throws a ball back that comes in a high leap. Three lanes wide; the tiles beside it act as it does.</summary>
    static SceneObject SpringNet()
    {
        const float high = 2.4f, half = 1.46f;
        var net = SceneObject.Template("237_Level28_Net");
        Upright.Shape("net", Nodes.Stand("stand", net, new Vector3(90, 180, 0)), Draw(m =>
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                m.Column(6, 0.09f, 0, new(side * half, 0)).Up(0.08f, high, Surface.Side).Lid(Surface.Rim);
            foreach (float height in (ReadOnlySpan<float>)[0.06f, high - 0.08f])
                m.Box(new(-half, -0.05f, height), new(half, 0.05f, height + 0.08f), Surface.Rim, Surface.Rim);
            Mesh(m, half, 0.1f, high - 0.08f, 0.32f);
        }), MaterialKind.Mover);
        return net;
    }

    /// <summary>The ball rolls in between the posts.</summary>
    static SceneObject Goal()
    {
        const float high = 2, half = 1.45f, deep = 0.8f;
        var goal = SceneObject.Template("364_Level44_Net");
        var actor = Nodes.Actor(goal);
        Upright.Shape("qiumen002", actor, Draw(m =>
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                m.Column(6, 0.08f, 0, new(side * half, 0)).Up(0.08f, high, Surface.Rim).Lid(Surface.Rim);
                m.Bar(new(side * half, 0, high), new(side * half, deep, 0), 0.025f, 4, Surface.Rim);
            }
            m.Box(new(-half - 0.08f, -0.08f, high - 0.08f), new(half + 0.08f, 0.08f, high + 0.08f), Surface.Rim, Surface.Rim, Surface.Side);
            m.Put(Solids.Turned(MathF.Atan2(deep, high) * 180 / MathF.PI, 0, 0) * Solids.At(0, deep, 0), n =>
                Mesh(n, half, high * 0.6f, high * 1.06f, 0.3f)); // its lower part lets the ball through
        }), MaterialKind.Mover);
        var cheer = Plates.Sparks("lizi", actor.Transform.Parent!.Object, 40);
        cheer.Transform.LocalPosition = new Vector3(0, high, 0);
        return goal;
    }

    /// <summary>Hangs so high that only a leaping ball gets through.</summary>
    static SceneObject Ring()
    {
        const float radius = 0.56f, middle = 1.9f;
        var ring = SceneObject.Template("363_Level42_Circle");
        Upright.Shape("anim", ring, Draw(m => m.Front(new(0, 0.05f, middle), r =>
            r.Column(12, radius, 0).Up(radius + 0.05f, 0.05f, Surface.Rim).Up(radius, 0.1f, Surface.Rim).To(radius - 0.05f, Surface.Sign)
                .Up(radius - 0.05f, 0, Surface.Side))), MaterialKind.Mover).Transform.LocalAngles = Upright.Angles;
        Nodes.Sprite("halo", ring, "Glow", SpriteCell.Halo, new Vector2(1.1f), SpriteFacing.Eye, 0.6f, 0.5f, new Vector3(0, 0.1f, -middle));
        return ring;
    }

    static void Mesh(MeshBuilder mesh, float half, float low, float high, float gap)
    {
        int across = (int)(2 * half / gap), up = (int)((high - low) / gap);
        for (int i = 1; i < across; i++)
            mesh.Put(Solids.At(2 * half * i / across - half, 0, 0),
                m => m.Box(new(-0.012f, -0.012f, low), new(0.012f, 0.012f, high), Surface.Rim, Surface.Rim));
        for (int i = 0; i <= up; i++)
            mesh.Put(Solids.At(0, 0, low + (high - low) * i / Math.Max(1, up)), m =>
                m.Box(new(-half, -0.012f, -0.012f), new(half, 0.012f, 0.012f), Surface.Rim, Surface.Rim));
    }

    static Mesh Draw(Action<MeshBuilder> build)
    {
        var mesh = new MeshBuilder();
        build(mesh);
        return mesh.ToUprightMesh("court");
    }
}
