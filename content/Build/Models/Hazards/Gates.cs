namespace Fivelane.Content;

/// <summary>
/// Gates over three lanes. When they open, towers and lintel come up and the ball rolls through the middle; when they close, both sink so far
/// that the lintel bars all three lanes, and can be leapt over.
/// </summary>
public sealed class Gates : IModelSet
{
    /// <summary>How far the gate sinks as a whole.</summary>
    const float Sunk = 0.6f;

    /// <summary>Lowest and highest point of the lintel while the gate is open.</summary>
    const float Clear = 1.2f, Top = 2.5f;

    public IEnumerable<Model> Models =>
    [
        Gate("Base/World/Enemies/15_enemyShinto", 4, wings: 0.3f),
        Gate("Base/World/Enemies/24_Level8Shinto", 4, wings: 0.12f),
        Gate("Base/World/Enemies/28_enemyThem14Shinto", 6, wings: 0.2f),
        Gate("Base/World/Enemies/85_Level10Shinto", 4, wings: 0),
        Gate("Base/World/Enemies/112_Level14Shinto", 8, wings: 0.1f),
        Gate("Base/World/Enemies/144_Level17Shinto", 8, wings: 0.35f),
    ];

    /// <param name="sides">of its towers</param>
    /// <param name="wings">how far the ends of the lintel reach out and up</param>
    static Model Gate(string path, int sides, float wings) => new(path, () =>
    {
        var gate = Nodes.Model(path);
        foreach (int lane in (ReadOnlySpan<int>)[-1, 1]) Nodes.Ember(gate).Transform.LocalPosition += new Vector3(lane, 0, 0);
        var anim = new SceneObject("anim", gate);
        var towers = Upright.Shape("part1", anim, Towers(sides), MaterialKind.Enemy);
        towers.Transform.LocalAngles = Upright.Angles;
        Upright.Shape("part2", towers, Lintel(wings), MaterialKind.Enemy);
        Upright.Shape("base", gate, Sill(), MaterialKind.General);
        Nodes.Sound(gate, "Gate");
        Nodes.Sound(gate, "Gate", "altSound");
        return gate;
    });

    static Mesh Towers(int sides)
    {
        const float height = Sunk + 0.9f, half = 0.4f;
        var mesh = new MeshBuilder();
        foreach (int lane in (ReadOnlySpan<int>)[-1, 1])
            mesh.Column(sides, half, -Sunk - 0.1f, new(lane, 0)).Up(half, Sunk - 0.05f, Surface.Body).Up(half, Sunk, Surface.Edge)
                .Up(half, height - 0.05f, Surface.Body).Up(half - 0.05f, height, Surface.Edge).Tip(height + 0.1f, Surface.Point);
        return mesh.ToUprightMesh("towers");
    }

    static Mesh Lintel(float wings)
    {
        const float half = 0.26f, wide = 1.45f, beam = 0.42f;
        var mesh = new MeshBuilder();
        mesh.Box(new(-wide, -half, Clear), new(wide, half, Clear + beam - 0.05f), Surface.Body, Surface.Edge, Surface.Below);
        mesh.Box(new(-wide - 0.04f, -half - 0.04f, Clear + beam - 0.05f),
            new(wide + 0.04f, half + 0.04f, Clear + beam + 0.02f), Surface.Edge, Surface.Lid, Surface.Below);
        foreach (int lane in (ReadOnlySpan<int>)[-1, 0, 1]) mesh.Column(4, 0.16f, Clear + beam, new(lane, 0)).Up(0.13f, Top - 0.36f, Surface.Body);
        mesh.Box(new(-wide, -half, Top - 0.38f), new(wide, half, Top - 0.2f), Surface.Body, Surface.Edge, Surface.Below);
        for (int side = -1; side <= 1; side += 2)
            if (wings > 0)
                mesh.Bar(new(side * (wide - 0.1f), 0, Top - 0.28f),
                    new(side * (wide + wings), 0, Top - 0.28f + wings), 0.12f, 4, Surface.Body, 0.05f, Surface.Edge);
        mesh.Column(4, 0.2f, Top - 0.21f).Up(0.2f, Top - 0.12f, Surface.Edge).Tip(Top + 0.06f, Surface.Point);
        return mesh.ToUprightMesh("lintel");
    }

    /// <summary>Shows on the path where the lintel will lie.</summary>
    static Mesh Sill()
    {
        var mesh = new MeshBuilder();
        mesh.Box(new(-1.46f, -0.3f, 0), new(1.46f, 0.3f, 0.03f), Surface.Side, Surface.Rim);
        return mesh.ToMesh("sill");
    }
}
