namespace Fivelane.Content;

/// <summary>Five blocks of a small city that rise side by side, each to a height of its own.</summary>
public sealed class Buildings : IModelSet
{
    /// <summary>Place, half width and final height of each block.</summary>
    static readonly (Vector2 Place, float Half, float Height)[] blocks =
    [
        (new(-0.25f, -0.25f), 0.19f, 0.685f),
        (new(0.25f, -0.22f), 0.2f, 0.88f),
        (new(-0.02f, -0.34f), 0.11f, 0.505f),
        (new(0.1f, 0.2f), 0.2f, 1.559f),
        (new(-0.28f, 0.22f), 0.18f, 0.723f)
    ];

    public IEnumerable<Model> Models => [new("Base/World/Enemies/16_enemyBuilding", Building)];

    static SceneObject Building()
    {
        var building = SceneObject.Template("16_enemyBuilding");
        Nodes.Ember(building);
        Nodes.Shadow(building, 0.45f);
        var stand = Nodes.Stand("stand", building);
        for (int i = 0; i < blocks.Length; i++) Nodes.CastShadow(Upright.Shape("part" + i, stand, Block(i), MaterialKind.Enemy), blocks[i].Half);
        Upright.Shape("lid", stand, Lid(), MaterialKind.Enemy);
        Nodes.Socle(building);
        Nodes.Sound(building, "Tower");
        return building;
    }

    static Mesh Block(int i)
    {
        var (place, half, height) = blocks[i];
        var mesh = new MeshBuilder();
        var block = mesh.Column(4, half, -height - 0.02f, place).Up(half, -0.035f, Surface.Foot).Up(half - 0.03f, 0, Surface.Edge);
        if (i == 3) block.To(0.07f, Surface.Lid).Up(0.05f, 0.45f, Surface.Body).Tip(0.95f, Surface.Edge);
        else block.Tip(0.06f, Surface.Point);
        return mesh.ToUprightMesh("block");
    }

    /// <summary>The plate that they come through.</summary>
    static Mesh Lid()
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0.47f, -0.02f).Up(0.45f, 0.015f, Surface.Edge).Lid(Surface.Lid);
        return mesh.ToUprightMesh("lid");
    }
}
