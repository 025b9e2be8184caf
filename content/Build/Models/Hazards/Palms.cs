namespace Fivelane.Content;

/// <summary>Palms whose trunk grows out of ten pieces; then the fronds, which stood together like a bud, drop open.</summary>
public sealed class Palms : IModelSet
{
    const int Pieces = 10, Fronds = 6;
    const float Piece = 0.2f;

    public IEnumerable<Model> Models =>
    [
        Palm("Base/World/Enemies/12_enemyTreePalm"),
        Palm("Base/World/Enemies/12a_enemyTreePalmAlt"),
    ];

    static Model Palm(string path) => new(path, () =>
    {
        var palm = Nodes.Model(path);
        Nodes.Ember(palm);
        Nodes.Shadow(palm, 0.3f);
        Nodes.Socle(palm);
        var at = Nodes.Stand("anim", palm);
        Mesh even = Trunk(0.115f), odd = Trunk(0.1f);
        for (int i = 0; i < Pieces; i++) at = Upright.Shape("part" + i, at, i % 2 == 0 ? even : odd, MaterialKind.Enemy);
        Nodes.CastShadow(Upright.Shape("top", at, Top(), MaterialKind.Enemy), 0.25f);
        var frond = Frond();
        for (int i = 0; i < Fronds; i++)
        {
            var hinge = new SceneObject("hinge", at);
            hinge.Transform.LocalAngles = new Vector3(0, 360f * i / Fronds, 0);
            hinge.Transform.LocalPosition = new Vector3(0, 0.08f, 0);
            Upright.Shape("part" + (Pieces + i), hinge, frond, MaterialKind.Enemy);
        }
        Nodes.Sound(palm, "Tree");
        return palm;
    });

    static Mesh Trunk(float radius)
    {
        var mesh = new MeshBuilder();
        mesh.Column(6, radius * 0.75f, -Piece - 0.02f).Up(radius, -0.025f, Surface.Body).Up(radius * 0.85f, 0.01f, Surface.Edge).Lid(Surface.Lid);
        return mesh.ToUprightMesh("trunk");
    }

    static Mesh Top()
    {
        var mesh = new MeshBuilder();
        mesh.Column(6, 0.12f, 0).Up(0.17f, 0.12f, Surface.Body).Up(0.13f, 0.17f, Surface.Edge).Tip(0.52f, Surface.Point);
        return mesh.ToUprightMesh("top");
    }

    /// <summary>
    /// Points up while it is folded, and bends outwards when it has turned down to the left, as far as its own lane. Both of its faces are seen.
    /// </summary>
    static Mesh Frond()
    {
        ReadOnlySpan<(float Out, float Up, float Half)> ribs =
        [
            (0.02f, 0.02f, 0.03f),
            (0.06f, 0.22f, 0.13f),
            (0.02f, 0.43f, 0.12f),
            (-0.12f, 0.6f, 0)
        ];
        var mesh = new MeshBuilder { Cell = Sheet.DangerTop };
        for (int i = 0; i + 1 < ribs.Length; i++)
            for (int side = -1; side <= 1; side += 2)
            {
                var (low, high) = (ribs[i], ribs[i + 1]);
                Vector3 a = new(low.Out, 0, low.Up),
                    b = new(low.Out + 0.05f, side * low.Half, low.Up - 0.03f),
                    c = new(high.Out + 0.05f, side * high.Half, high.Up - 0.03f),
                    d = new(high.Out, 0, high.Up);
                Marks ridge = new(1.1f), border = new(1, Glow: 1), below = new(0.55f);
                var (dark, bright) =
                (
                    new MeshCorner[] { new(a, below, default), new(b, border, default), new(c, border, default), new(d, below, default) },
                    new MeshCorner[] { new(a, ridge, default), new(b, border, default), new(c, border, default), new(d, ridge, default) }
                );
                var (front, back) = side > 0 ? (dark, bright) : (bright, dark);
                mesh.Quad(front[0], front[1], front[2], front[3]);
                mesh.Quad(back[3], back[2], back[1], back[0]);
            }
        return mesh.ToUprightMesh("frond");
    }
}
