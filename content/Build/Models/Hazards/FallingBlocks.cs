namespace Fivelane.Content;

/// <summary>Bricks that hang over their cells, then slam down; and single blocks that are suddenly there.</summary>
public sealed class FallingBlocks : IModelSet
{
    const float Hanging = 4, ComeSeconds = 0.6f, SlamSeconds = 0.35f;

    public IEnumerable<Model> Models =>
    [
        // Cubes of each, as lanes to the right and heights; four of them cover the cell to the right, too.
        Bricks("29_enemyBrickDownOneLine01", (0, 0), (0, 1), (0, 2), (1, 0)),
        Bricks("30_enemyBrickDownOneLine02", (0, 0), (1, 0), (0, 1), (1, 1)),
        Bricks("31_enemyBrickDownOneLine03", (0, 0), (0, 1), (0, 2)),
        Bricks("32_enemyBrickDownOneLine04", (0, 0), (1, 0), (0, 1), (-1, 1)),
        Bricks("33_enemyBrickDownOneLine05", (0, 0), (0, 1), (0, 2)),
        Bricks("34_enemyBrickDownOneLine06", (0, 0), (0, 1), (1, 1), (1, 2)),
        Bricks("35_enemyBrickDownOneLine07", (0, 0), (0, 1), (-1, 1), (-1, 2)),
        Bricks("36_enemyBrickDownOneLine08", (0, 0), (1, 0), (0, 1), (0, 2)),
        Sudden("42_Lv8InvisibieInToOffD", isDeadly: true),
        Sudden("38_enemyOneBlockInToOff", isDeadly: false),
        Sudden("39_enemyOneBlockOffToInD", isDeadly: true),
    ];

    static Model Bricks(string name, params (int Lane, int Height)[] cubes) => new("Base/World/Enemies/" + name, () =>
    {
        var bricks = SceneObject.Template(name);
        foreach (int lane in cubes.Where(c => c.Height == 0).Select(c => c.Lane))
            Nodes.Ember(bricks).Transform.LocalPosition += new Vector3(lane, 0, 0);
        var actor = Nodes.Actor(bricks,
            new("DownPartOne", ComeSeconds, Nodes.Ease("bricks", ClipChannel.Y, Hanging + 6, Hanging, 0, ComeSeconds)),
            new("DownPartTwo", SlamSeconds, Nodes.Fall("bricks", ClipChannel.Y, Hanging, 0, 0, SlamSeconds)));
        var mesh = new MeshBuilder();
        foreach (var (lane, height) in cubes) Cube(mesh, lane, height);
        Upright.Shape("bricks", actor, mesh.ToUprightMesh("bricks"), MaterialKind.Enemy).Transform.LocalPosition = new Vector3(0, Hanging + 6, 0);
        Dust(bricks);
        Nodes.Sound(bricks, "Gate");
        Nodes.Sound(bricks, "Crusher", "altSound");
        return bricks;
    });

    /// <summary>
    /// The game shows the node fifty rows behind its place; so the block hangs as far ahead of it. The harmless one does not: it is heard, but never
    /// in the way.
    /// </summary>
    static Model Sudden(string name, bool isDeadly) => new("Base/World/Enemies/" + name, () =>
    {
        var model = SceneObject.Template(name);
        Nodes.Ember(model, strength: isDeadly ? 0.4f : 0);
        var mesh = new MeshBuilder();
        Cube(mesh, 0, 0);
        var block = Upright.Shape("block", Nodes.Actor(model), mesh.ToUprightMesh("block"), MaterialKind.Enemy);
        block.Transform.LocalPosition = new Vector3(0, 0, isDeadly ? 50 : 0);
        Dust(model);
        Nodes.Sound(model, "Pillar");
        return model;
    });

    static void Cube(MeshBuilder mesh, int lane, int height)
    {
        const float half = 0.46f, bevel = 0.05f;
        mesh.Column(4, 0, height, new(lane, 0)).To(half - bevel, Surface.Below).Up(half, height + bevel, Surface.Edge)
            .Up(half, height + 0.94f - bevel, Surface.Body).Up(half - bevel, height + 0.94f, Surface.Edge).Lid(Surface.Lid);
    }

    static void Dust(SceneObject model) => new SceneObject("Particle", model.Transform.Find("nani")!.Object).AddComponent<ParticleSystem>(p =>
    {
        (p.Material, p.Cell, p.Paint, p.Burst, p.Duration) = (Refer.Material("Materials/Ember"), (int)SpriteCell.Shard, 1, 12, 0.5f);
        (p.LifeLow, p.LifeHigh, p.SpeedLow, p.SpeedHigh, p.SizeLow, p.SizeHigh, p.Radius, p.Pull) =
            (0.3f, 0.6f, 1.5f, 3, 0.05f, 0.12f, 0.4f, new Vector3(0, 0, 8));
    });
}
