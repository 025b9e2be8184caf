namespace Fivelane.Content;

/// <summary>
/// Stacks of cubes that rise out of the ground, four at most. The game stacks twelve; since those below never come up, only the first ones and
/// the last one, which closes a safe stack above its gap, have a body.
/// </summary>
public sealed class Pillars : IModelSet
{
    const int Cubes = 12, Seen = 5;

    public IEnumerable<Model> Models =>
    [
        Pillar("Base/World/Enemies/18_enemyPillar", 4),
        Pillar("Base/World/Enemies/48_Lv8Switcher", 4, groove: 0.12f),
        Pillar("Base/World/Enemies/56_Lv9Switcher", 8),
        Hot("Base/World/Enemies/41_enemyPillarLaser", 4),
        Hot("Base/World/Enemies/42_Level9PillarLaser", 8),
        Hot("Base/World/Enemies/74_Level10_Switcher", 4, groove: 0.06f),
        Hot("Base/World/Enemies/108_Level11EnemyPillarLaser", 6),
    ];

    static Model Pillar(string path, int sides, float groove = 0) => new(path, () => Build(path, Cube(sides, groove)));

    /// <summary>Some heat their column when they fire.</summary>
    static Model Hot(string path, int sides, float groove = 0) => new(path, () =>
    {
        const int rows = 8;
        var pillar = Build(path, Cube(sides, groove));
        Nodes.Sound(pillar, "Laser", "altSound");
        _ = new SceneObject("state1", pillar);
        Beams.Heat(new SceneObject("state2", pillar), rows);
        return pillar;
    });

    static SceneObject Build(string path, Mesh cube)
    {
        var pillar = Nodes.Model(path);
        Nodes.Ember(pillar, 1.05f);
        var anim = new SceneObject("anim", new SceneObject("nani", pillar));
        anim.Transform.LocalAngles = Upright.Angles;
        for (int i = 0; i < Cubes; i++)
        {
            bool isSeen = i < Seen || i == Cubes - 1;
            var part = isSeen ? Upright.Shape("part" + i, anim, cube, MaterialKind.Enemy) : new SceneObject("part" + i, anim);
            part.Transform.LocalPosition = new Vector3(0, -i, -0.02f); // switchers are not stacked by the game
        }
        Nodes.CastShadow(anim, 0.42f);
        Nodes.Sound(pillar, "Pillar");
        return pillar;
    }

    /// <summary>Its top lies at its node. Closed below, since it may hang over a gap.</summary>
    static Mesh Cube(int sides, float groove)
    {
        const float bevel = 0.05f, low = -0.985f, high = 0.015f;
        float half = sides == 4 ? 0.44f : 0.47f;
        var mesh = new MeshBuilder();
        var cube = mesh.Column(sides, 0, low).To(half - bevel, Surface.Below).Up(half, low + bevel, Surface.Edge);
        if (groove > 0)
            cube = cube.Up(half, -0.62f, Surface.Body).Up(half - groove, -0.57f, Surface.Edge)
                .Up(half - groove, -0.4f, Surface.Body).Up(half, -0.35f, Surface.Below);
        cube.Up(half, high - bevel, Surface.Body).Up(half - bevel, high, Surface.Edge)
            .To(0.24f, Surface.Lid).Up(0.21f, -0.03f, Surface.Edge).Lid(Surface.Lid.Shaded(0.7f));
        return mesh.ToUprightMesh("cube");
    }
}
