namespace Fivelane.Content;

/// <summary>
/// A disc that takes off from its tile, turns over in the air and opens its four flaps over the ball's head, out of reach for a rolling ball.
/// </summary>
public sealed class Floaters : IModelSet
{
    public IEnumerable<Model> Models =>
        [Floater("Base/World/Enemies/02_enemyFloater", 0.24f), Floater("Base/World/Enemies/69_enemyStar", 0.28f, isStar: true)];

    static Model Floater(string path, float reach, bool isStar = false) => new(path, () =>
    {
        var floater = Nodes.Model(path);
        Nodes.Shadow(floater, 0.32f, strength: 0.4f);
        Nodes.Shadow(floater, 0.5f, strength: 0.3f, name: "shadowAlt");
        var anim = Nodes.Stand("anim", floater);
        Nodes.CastShadow(Upright.Shape("body", anim, Body(), MaterialKind.Enemy), 0.36f, isFloating: true);
        var flap = Flap(reach, isStar ? 0.13f : 0.2f);
        for (int side = 0; side < 4; side++)
        {
            var hinge = new SceneObject("hinge", anim);
            hinge.Transform.LocalAngles = new Vector3(0, side * 90, 0);
            var edge = new SceneObject("edge", hinge);
            edge.Transform.LocalPosition = new Vector3(0, 0.1f, 0.22f);
            Upright.Shape("part" + side, edge, flap, MaterialKind.Enemy);
        }
        Nodes.Sound(floater, "Floater");
        _ = new SceneObject("state1", floater);
        Nodes.Ember(new SceneObject("state2", floater), 0.6f);
        return floater;
    });

    /// <summary>Seen from both sides: a burning eye below, spikes above.</summary>
    static Mesh Body()
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0, 0).To(0.12f, Surface.Edge).Up(0.2f, 0.03f, Surface.Below).Up(0.25f, 0.1f, Surface.Edge)
            .Up(0.2f, 0.17f, Surface.Body).To(0.12f, Surface.Lid).Tip(0.34f, Surface.Point);
        return mesh.ToUprightMesh("body");
    }

    /// <summary>Hinged at its near end, pointed at the far one, closed all around.</summary>
    static Mesh Flap(float length, float half)
    {
        const float thick = 0.03f;
        Vector2[] outline = [new(-half, 0), new(half, 0), new(half * 0.9f, length * 0.55f), new(0, length), new(-half * 0.9f, length * 0.55f)];
        var mesh = new MeshBuilder();
        for (int side = 0; side < 2; side++)
            mesh.Put(side == 0 ? Matrix4x4.Identity
                : Matrix4x4.CreateScale(1, 1, -1), m => m.Plate(outline, 0, thick, Surface.Edge, Surface.Edge, Surface.Lid, 0.22f));
        return mesh.ToUprightMesh("flap");
    }
}
