namespace Fivelane.Content;

/// <summary>
/// Blocks that shoot up in two stages. While they are down, their black, burning lid lies in the path. The inner stage comes first, then the
/// outer one lifts it.
/// </summary>
public sealed class Risers : IModelSet
{
    /// <summary>How far each stage rises.</summary>
    const float Stage = 0.625f;

    public IEnumerable<Model> Models => [new("Base/World/Enemies/01_enemyRiser", () => Build("01_enemyRiser", Outer(), Inner()))];

    internal static SceneObject Build(string name, Mesh outer, Mesh inner)
    {
        var riser = SceneObject.Template(name);
        Nodes.Ember(riser);
        var anim = Nodes.Stand("anim", riser);
        var lower = Upright.Shape("part0", anim, outer, MaterialKind.Enemy);
        Upright.Shape("part1", lower, inner, MaterialKind.Enemy);
        Nodes.Shadow(riser, 0.43f);
        Nodes.Sound(riser, "Riser");

        // Once it stands, its light reaches further.
        _ = new SceneObject("state1", riser);
        Nodes.Ember(new SceneObject("state2", riser), 1.2f, strength: 0.5f);
        return riser;
    }

    static Mesh Outer()
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0.43f, -Stage - 0.02f).Up(0.43f, -0.03f, Surface.Foot).Up(0.385f, 0.015f, Surface.Edge).Lid(Surface.Lid);
        return mesh.ToUprightMesh("outer");
    }

    /// <summary>Two steps and a point; all of it lies below the outer lid at first, but for the point.</summary>
    static Mesh Inner()
    {
        const float low = 0.33f, high = 0.21f, step = -0.24f;
        var mesh = new MeshBuilder();
        mesh.Column(4, low, -Stage - 0.02f).Up(low, step - 0.045f, Surface.Body).Up(low - 0.045f, step, Surface.Edge).To(high, Surface.Lid)
            .Up(high, -0.02f, Surface.Body).Up(high - 0.045f, 0.025f, Surface.Edge).Tip(0.2f, Surface.Point);
        return mesh.ToUprightMesh("inner");
    }
}
