namespace Fivelane.Content;

/// <summary>
/// Trees that shoot up like a telescope: whorl after whorl lifts all that is above it, and the crown comes last. While they are folded, their
/// points show what will come. Tall ones stop a leap, too. Worlds without woods have pagodas, masts and pillars in their place.
/// </summary>
public sealed class Trees : IModelSet
{
    /// <summary>How far a whorl lifts the next, and the last one the crown; on round bushes the crown rises first and by itself.</summary>
    const float Whorl = 0.3f, CrownLift = 0.4f, BushLift = 0.85f;
    const int Tall = 5, Small = 2;

    public IEnumerable<Model> Models =>
    [
        Tree("Base/World/Enemies/09_enemyTreeTall", WhorlShape.Fir, Tall, 6, 0.42f, FirTip(0.24f, 0.68f)),
        Tree("Base/World/Enemies/10_enemyTreeSmall1", WhorlShape.Fir, Small, 6, 0.4f, FirTip(0.25f, 0.48f)),
        Bush("Base/World/Enemies/11_enemyTreeSmall2", SpikyCrown(7)),

        Tree("Base/World/Enemies/21_Level8TreeTall", WhorlShape.Roof, Tall, 4, 0.44f, Spire(4, 0.2f, 0.66f)),
        Tree("Base/World/Enemies/22_Level8TreeSmall1", WhorlShape.Roof, Small, 4, 0.42f, Spire(4, 0.2f, 0.46f)),
        Bush("Base/World/Enemies/23_Level8TreeSmall2", Lantern(4)),

        Tree("Base/World/Enemies/25_enemyThem14TreeTall", WhorlShape.Saucer, Tall, 8, 0.42f, Spire(8, 0.2f, 0.66f)),
        Tree("Base/World/Enemies/26_enemyThem14TreeSmall1", WhorlShape.Saucer, Small, 8, 0.4f, Spire(8, 0.2f, 0.46f)),
        Bush("Base/World/Enemies/27_enemyThem14TreeSmall2", Lantern(8)),

        Tree("Base/World/Enemies/104_Level11TreeSmall", WhorlShape.Fir, Small, 3, 0.42f, Claw(0.44f)),
        Tree("Base/World/Enemies/105_Level11TreeTall", WhorlShape.Fir, Tall, 3, 0.44f, Claw(0.66f)),
        Tree("Base/World/Enemies/132_Level14Them14TreeTall", WhorlShape.Block, Tall, 8, 0.42f, Spire(8, 0.24f, 0.7f)),
        Tree("Base/World/Enemies/138_Level15Talltree", WhorlShape.Fir, Tall, 8, 0.44f, Star()),
        Tree("Pack/World/Level32/Enemies/278_Level32_LongColumnSlider", WhorlShape.Block, Tall, 6, 0.44f, Spire(6, 0.26f, 0.6f)),
        Tree("Pack/World/Level34/Enemies/283_Level34_Tree2", WhorlShape.Fir, Tall, 5, 0.44f, Star()),
    ];

    static Model Tree(string path, WhorlShape shape, int whorls, int sides, float widest, Mesh crown) => new(path, () =>
    {
        var folded = Enumerable.Range(0, whorls).Select(i => Whorls.Whorl(shape, sides, widest * (1 - 0.42f * i / whorls), 0.07f, Whorl, i * 0.5f));
        return Build(path, folded, crown);
    });

    static Model Bush(string path, Mesh crown) => new(path, () =>
    {
        var collars = Enumerable.Range(0, 2).Select(i => Whorls.Whorl(WhorlShape.Collar, 6, 0.3f - 0.09f * i, 0.06f, 0.1f, i * 0.5f));
        return Build(path, collars, crown);
    });

    /// <summary>The whorls from the lowest up; each hangs below the one before.</summary>
    static SceneObject Build(string path, IEnumerable<Mesh> whorls, Mesh crown)
    {
        var tree = Nodes.Model(path);
        Nodes.Ember(tree);
        Nodes.Shadow(tree, 0.36f);
        Nodes.Socle(tree);
        var at = Nodes.Stand("stand", tree);
        int count = 0;
        foreach (var whorl in whorls) at = Upright.Shape($"part{++count}", at, whorl, MaterialKind.Enemy);
        Nodes.CastShadow(Upright.Shape("anim", at, crown, MaterialKind.Enemy), 0.32f, 0.2f);
        Nodes.Sound(tree, "Tree");
        return tree;
    }

    static Mesh Crown(float lift, Action<MeshBuilder> build)
    {
        var mesh = new MeshBuilder();
        mesh.Column(6, 0.06f, -lift - 0.1f).Up(0.05f, 0.02f, Surface.Body);
        build(mesh);
        return mesh.ToUprightMesh("crown");
    }

    static Mesh FirTip(float wide, float height) => Crown(CrownLift, m => m.Column(6, 0.05f, 0.04f)
        .Up(wide, -0.02f, Surface.Hem).Up(wide * 0.85f, 0.04f, Surface.Edge).Tip(height, Surface.Point));

    static Mesh Spire(int sides, float wide, float height) => Crown(CrownLift, m => m.Column(sides, wide, -0.2f)
        .Up(wide, 0.1f, Surface.Body).Up(wide * 1.2f, 0.12f, Surface.Hem).Up(wide * 1.1f, 0.17f, Surface.Edge)
        .Up(wide * 0.35f, height * 0.6f, Surface.Point).Tip(height, Surface.Edge));

    /// <summary>Bare twigs that reach for the ball.</summary>
    static Mesh Claw(float height) => Crown(CrownLift, m => m.Around(5, c =>
    {
        Vector3 joint = new(0.2f, 0, height * 0.5f);
        c.Bar(new(0.02f, 0, 0), joint, 0.05f, 4, Surface.Body, 0.045f);
        c.Bar(joint, new(0.1f, 0.06f, height), 0.045f, 4, Surface.Edge, 0.01f);
    }));

    static Mesh Star() => Crown(CrownLift, m =>
    {
        m.Column(8, 0.05f, 0.04f).Up(0.22f, -0.02f, Surface.Hem).Up(0.19f, 0.04f, Surface.Edge).Tip(0.4f, Surface.Point);
        for (int i = 0; i < 5; i++)
            m.Put(Solids.Turned(0, 72 * i, 0) * Solids.At(0, 0, 0.52f), s => s.Column(4, 0.06f, 0.02f, turn: 0).Tip(0.17f, Surface.Edge));
    });

    /// <summary>Folded, only its upper part looks out of the ground.</summary>
    static Mesh SpikyCrown(int spikes) => Crown(BushLift, m =>
    {
        Vector3 middle = new(0, 0, -0.12f);
        m.Boulder(middle, 0.36f, spikes);
        m.Around(spikes, s => s.Put(Solids.Turned(0, 62, 0) * Solids.At(middle), t => t.Spike(0.08f, 0.29f, 0.49f)));
    });

    static Mesh Lantern(int sides) => Crown(BushLift, m => m.Column(sides, 0.1f, -0.42f)
        .Up(0.32f, -0.34f, Surface.Hem).Up(0.34f, -0.28f, Surface.Edge).Up(0.34f, 0.02f, Surface.Body)
        .Up(0.4f, 0.03f, Surface.Hem).Up(0.38f, 0.08f, Surface.Edge).Tip(0.26f, Surface.Point));
}
