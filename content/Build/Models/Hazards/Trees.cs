namespace Fivelane.Content;

/// <summary>
/// Trees that shoot up like a telescope: whorl after whorl lifts all that is above it, and the crown comes last. While they are folded, their
/// points show what will come. Tall ones stop a leap, too.
/// </summary>
public sealed class Trees : IModelSet
{
    /// <summary>How far a whorl lifts the next, and the last one the crown.</summary>
    internal const float Whorl = 0.3f, CrownLift = 0.4f;

    public IEnumerable<Model> Models =>
    [
        new("Base/World/Enemies/09_enemyTreeTall", () => Build("09_enemyTreeTall", Fir(5, 0.42f, 6), FirTip(0.24f, 0.68f, 6))),
        new("Base/World/Enemies/10_enemyTreeSmall1", () => Build("10_enemyTreeSmall1", Fir(2, 0.4f, 6), FirTip(0.25f, 0.48f, 6))),
        new("Base/World/Enemies/11_enemyTreeSmall2", () => Build("11_enemyTreeSmall2", Collars(2), Bush())),
    ];

    /// <summary>The whorls from the lowest up; each hangs below the one before.</summary>
    internal static SceneObject Build(string name, IReadOnlyList<Mesh> whorls, Mesh crown, string sound = "Tree")
    {
        var tree = SceneObject.Template(name);
        Nodes.Ember(tree);
        Nodes.Shadow(tree, 0.36f);
        Socle(tree);
        var at = Nodes.Stand("stand", tree);
        for (int i = 0; i < whorls.Count; i++) at = Upright.Shape($"part{i + 1}", at, whorls[i], MaterialKind.Enemy);
        Upright.Shape("anim", at, crown, MaterialKind.Enemy);
        Nodes.Sound(tree, sound);
        return tree;
    }

    /// <summary>A kerb in the path's own colour around the hole.</summary>
    internal static void Socle(SceneObject model, bool upright = false)
    {
        const float wide = 0.27f, height = 0.05f;
        var mesh = new MeshBuilder();
        mesh.Column(8, wide, 0).Up(wide - 0.02f, height, Surface.Side).To(wide - 0.09f, Surface.Rim).Up(wide - 0.11f, 0, Surface.Side.Shaded(0.7f));
        Upright.Shape("base", model, upright ? mesh.ToUprightMesh("socle") : mesh.ToMesh("socle"), MaterialKind.General);
    }

    /// <summary>Whorls that get narrower upwards. Folded, they fit into each other.</summary>
    static Mesh[] Fir(int count, float widest, int sides) => [.. Enumerable.Range(0, count).Select(i =>
    {
        float wide = widest * (1 - 0.42f * i / count);
        var mesh = new MeshBuilder();
        mesh.Column(sides, 0.07f, -Whorl - 0.12f).Up(0.07f, 0.02f, Surface.Body);
        mesh.Column(sides, 0.05f, 0.04f, turn: i * 0.5f).Up(wide, -0.02f, Surface.Hem).Up(wide * 0.88f, 0.045f, Surface.Edge).Tip(0.1f + wide * 0.85f, Surface.Point);
        return mesh.ToUprightMesh("whorl");
    })];

    static Mesh FirTip(float wide, float height, int sides)
    {
        var mesh = new MeshBuilder();
        mesh.Column(sides, 0.06f, -CrownLift - 0.1f).Up(0.06f, 0.02f, Surface.Body);
        mesh.Column(sides, 0.05f, 0.04f).Up(wide, -0.02f, Surface.Hem).Up(wide * 0.85f, 0.04f, Surface.Edge).Tip(height, Surface.Point);
        return mesh.ToUprightMesh("tip");
    }

    /// <summary>Rings of leaves around the foot, for a tree whose crown comes first.</summary>
    static Mesh[] Collars(int count) => [.. Enumerable.Range(0, count).Select(i =>
    {
        float wide = 0.3f - 0.09f * i;
        var mesh = new MeshBuilder();
        mesh.Column(6, wide, -0.14f, turn: i * 0.5f).Up(wide, 0, Surface.Foot).Up(wide * 0.9f, 0.04f, Surface.Edge).Tip(0.12f, Surface.Point);
        return mesh.ToUprightMesh("collar");
    })];

    /// <summary>A round crown on a long stem; folded, only its upper part looks out of the ground.</summary>
    static Mesh Bush()
    {
        const float radius = 0.36f, middle = -0.12f;
        var mesh = new MeshBuilder();
        mesh.Column(6, 0.06f, -0.85f).Up(0.05f, middle - 0.2f, Surface.Body);
        mesh.Boulder(new(0, 0, middle), radius, 7);
        mesh.Around(7, m => m.Put(Solids.Turned(0, 62, 0) * Solids.At(0, 0, middle), s => s.Spike(0.08f, radius * 0.8f, radius + 0.13f)));
        return mesh.ToUprightMesh("bush");
    }
}
