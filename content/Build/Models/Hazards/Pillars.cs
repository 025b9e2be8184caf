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
        new("Base/World/Enemies/18_enemyPillar", () => Build("18_enemyPillar", Cube())),
        new("Base/World/Enemies/41_enemyPillarLaser", () => BuildLaser("41_enemyPillarLaser", Cube())),
    ];

    internal static SceneObject Build(string name, Mesh cube)
    {
        var pillar = SceneObject.Template(name);
        Nodes.Ember(pillar, 1.05f);
        // A switcher looks for the tile three nodes above "anim", which the game turns upright itself.
        var anim = new SceneObject("anim", new SceneObject("nani", pillar));
        anim.Transform.LocalAngles = Upright.Angles;
        for (int i = 0; i < Cubes; i++)
            if (i < Seen || i == Cubes - 1) Upright.Shape("part" + i, anim, cube, MaterialKind.Enemy);
            else _ = new SceneObject("part" + i, anim);
        Nodes.Sound(pillar, "Pillar");
        return pillar;
    }

    /// <summary>Heats its column when it fires.</summary>
    internal static SceneObject BuildLaser(string name, Mesh cube)
    {
        const int rows = 8;
        var pillar = Build(name, cube);
        Nodes.Sound(pillar, "LaserCharge", "altSound");
        _ = new SceneObject("state1", pillar);
        Beams.Heat(new SceneObject("state2", pillar), rows);
        return pillar;
    }

    /// <summary>Its top lies at its node. Closed below, since it may hang over a gap.</summary>
    static Mesh Cube()
    {
        const float half = 0.44f, bevel = 0.05f;
        var mesh = new MeshBuilder();
        mesh.Column(4, 0, -0.985f).To(half - bevel, Surface.Below).Up(half, -0.985f + bevel, Surface.Edge).Up(half, 0.015f - bevel, Surface.Body).Up(half - bevel, 0.015f, Surface.Edge)
            .To(0.24f, Surface.Lid).Up(0.21f, -0.03f, Surface.Edge).Lid(Surface.Lid.Shaded(0.7f));
        return mesh.ToUprightMesh("cube");
    }
}
