namespace Fivelane.Content;

/// <summary>A watchtower of four storeys that pulls itself up, spreads four arms on three of them, and turns its head to the ball.</summary>
public sealed class Towers : IModelSet
{
    const int Storeys = 4, Sides = 4;
    const float Rise = 0.5f;

    static readonly float[] widths = [0.4f, 0.32f, 0.25f, 0.17f];

    public IEnumerable<Model> Models => [new("Base/World/Enemies/14_enemyTower", Tower)];

    /// <summary>The game goes by the numbers: 0 to 3 are the storeys, then come four arms for each of the lower three, and 16 is the head.</summary>
    static SceneObject Tower()
    {
        var tower = SceneObject.Template("14_enemyTower");
        Nodes.Ember(tower);
        Nodes.Shadow(tower, 0.42f);
        Nodes.Socle(tower);
        var at = Nodes.Stand("stand", tower);
        var arm = Arm();
        for (int storey = 0; storey < Storeys; storey++)
        {
            at = Upright.Shape("part" + storey, at, Storey(widths[storey]), MaterialKind.Enemy);
            if (storey == Storeys - 1) break;
            for (int side = 0; side < Sides; side++) // at the corners
            {
                var hinge = new SceneObject("hinge", at);
                hinge.Transform.LocalAngles = new Vector3(0, side * 90 + 45, 0);
                var edge = new SceneObject("edge", hinge);
                edge.Transform.LocalPosition = new Vector3(widths[storey] * MathF.Sqrt(2) - 0.08f, -0.08f, 0);
                Upright.Shape("part" + (Storeys + storey * Sides + side), edge, arm, MaterialKind.Enemy);
            }
        }
        Nodes.CastShadow(Upright.Shape("part16", at, Head(), MaterialKind.Enemy), 0.34f, 0.3f);
        Nodes.Sound(tower, "Tower");
        return tower;
    }

    static Mesh Storey(float half)
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, half, -Rise - 0.03f).Up(half, -0.045f, Surface.Foot).Up(half - 0.045f, 0, Surface.Edge).Lid(Surface.Lid);
        return mesh.ToUprightMesh("storey");
    }

    /// <summary>A spike to the right; folded, it hangs down along the wall.</summary>
    static Mesh Arm()
    {
        var mesh = new MeshBuilder();
        mesh.Put(Solids.Turned(0, 90, 0), m => m.Column(4, 0.055f, -0.02f, turn: 0).Up(0.05f, 0.04f, Surface.Edge).Tip(0.2f, Surface.Point));
        return mesh.ToUprightMesh("arm");
    }

    /// <summary>Its eye looks along the path, towards the ball.</summary>
    static Mesh Head()
    {
        var mesh = new MeshBuilder();
        mesh.Column(6, 0.1f, 0).Up(0.24f, 0.1f, Surface.Below).Up(0.24f, 0.34f, Surface.Body)
            .Up(0.19f, 0.39f, Surface.Edge).Tip(0.72f, Surface.Point);
        mesh.Cell = Sheet.DangerTop;
        foreach (float x in (ReadOnlySpan<float>)[-0.07f, 0.07f]) mesh.Eye(new(x, -0.225f, 0.23f), 0.05f);
        return mesh.ToUprightMesh("head");
    }
}
