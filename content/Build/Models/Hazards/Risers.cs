namespace Fivelane.Content;

/// <summary>
/// Blocks that shoot up. While they are down, their black, burning lid lies in the path. Most have two stages: the inner one comes first, then
/// the outer one lifts it.
/// </summary>
public sealed class Risers : IModelSet
{
    /// <summary>How far a stage rises, and how far the only one does in some worlds.</summary>
    const float Stage = 0.625f, LongStage = 1;

    /// <summary>Above the second stage, and no higher: a ball that lands in the next row passes just over it.</summary>
    const float Point = 0.09f;

    public IEnumerable<Model> Models =>
    [
        Riser("Base/World/Enemies/01_enemyRiser", Outer(4, 0.43f), Inner(4, 0.33f)),
        Riser("Base/World/Enemies/88_Level10Riser", Outer(4, 0.43f), Dome(0.32f)),
        Riser("Base/World/Enemies/130_Level14nemyRiser", Outer(8, 0.44f), Dome(0.34f)),
        Riser("Base/World/Enemies/137_Level15Riser", Outer(4, 0.42f), Inner(8, 0.28f)),
        Riser("Pack/World/Level32/Enemies/277_Level32_ColumnSlider", Outer(6, 0.46f), Inner(6, 0.36f)),
        Riser("Pack/World/Level34/Enemies/282_Level34_ColumnSlider", Column(8, 0.42f)),
    ];

    static Model Riser(string path, params Mesh[] stages) => new(path, () =>
    {
        var riser = Nodes.Model(path);
        Nodes.Ember(riser);
        var at = Nodes.Stand("anim", riser);
        for (int i = 0; i < stages.Length; i++) at = Upright.Shape("part" + i, at, stages[i], MaterialKind.Enemy);
        Nodes.CastShadow(at, 0.36f);
        Nodes.Shadow(riser, 0.43f);
        Nodes.Sound(riser, "Riser");

        // Once it stands, its light reaches further.
        _ = new SceneObject("state1", riser);
        Nodes.Ember(new SceneObject("state2", riser), 1.2f, strength: 0.5f);
        return riser;
    });

    static Mesh Outer(int sides, float wide)
    {
        var mesh = new MeshBuilder();
        mesh.Column(sides, wide, -Stage - 0.02f).Up(wide, -0.03f, Surface.Foot).Up(wide - 0.045f, 0.015f, Surface.Edge).Lid(Surface.Lid);
        return mesh.ToUprightMesh("outer");
    }

    /// <summary>Two steps and a point; all of it lies below the outer lid at first, but for the point.</summary>
    static Mesh Inner(int sides, float wide)
    {
        const float step = -0.24f;
        float narrow = wide * 0.64f;
        var mesh = new MeshBuilder();
        mesh.Column(sides, wide, -Stage - 0.02f).Up(wide, step - 0.045f, Surface.Body).Up(wide - 0.045f, step, Surface.Edge).To(narrow, Surface.Lid)
            .Up(narrow, -0.02f, Surface.Body).Up(narrow - 0.045f, 0.025f, Surface.Edge).Tip(Point, Surface.Point);
        return mesh.ToUprightMesh("inner");
    }

    static Mesh Dome(float wide)
    {
        var mesh = new MeshBuilder();
        mesh.Column(8, wide, -Stage - 0.02f).Up(wide, -0.22f, Surface.Body).Up(wide * 0.93f, -0.16f, Surface.Edge)
            .Up(wide * 0.72f, -0.03f, Surface.Body).Up(wide * 0.35f, 0.05f, Surface.Point).Tip(Point, Surface.Edge);
        return mesh.ToUprightMesh("dome");
    }

    /// <summary>A single stage, with a burning band every quarter.</summary>
    static Mesh Column(int sides, float wide)
    {
        var mesh = new MeshBuilder();
        var column = mesh.Column(sides, wide, -LongStage - 0.02f);
        for (float top = -0.75f; top < 0; top += 0.25f) column = column.Up(wide, top - 0.04f, Surface.Foot).Up(wide, top, Surface.Edge);
        column.Up(wide, -0.03f, Surface.Body).Up(wide - 0.05f, 0.015f, Surface.Edge).Tip(0.2f, Surface.Point);
        return mesh.ToUprightMesh("column");
    }
}
