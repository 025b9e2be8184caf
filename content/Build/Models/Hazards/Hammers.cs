namespace Fivelane.Content;

/// <summary>
/// A club that falls over from the right to the left and back. It gets thicker outwards, because the game holds its axis 17 degrees above the
/// two lanes beside it when it is down.
/// </summary>
public sealed class Hammers : IModelSet
{
    const float Slope = 17, Axis = 0.14f;

    public IEnumerable<Model> Models => [new("Base/World/Enemies/04_enemyHammer", Hammer)];

    static SceneObject Hammer()
    {
        var hammer = SceneObject.Template("04_enemyHammer");
        Nodes.Ember(hammer, upright: true);
        Nodes.Shadow(hammer, 0.26f, upright: true);
        Upright.Shape("post", hammer, Post(), MaterialKind.Enemy);
        var pivot = new SceneObject("pivot", hammer);
        pivot.Transform.LocalPosition = new Vector3(0, Axis, 0);
        Upright.Shape("anim", pivot, Club(), MaterialKind.Enemy);
        Nodes.Sound(hammer, "Hammer");
        return hammer;
    }

    static Mesh Club()
    {
        const int sides = 6;
        var mesh = new MeshBuilder();
        mesh.Column(sides, 0.08f, 0.1f).Up(0.08f, 0.6f, Surface.Body).Up(0.22f, 0.66f, Surface.Edge)
            .Up(0.33f, 1.24f, Surface.Body).Up(0.37f, 1.3f, Surface.Edge).Up(0.4f, 1.38f, Surface.Edge)
            .Up(0.53f, 2.05f, Surface.Body).Up(0.55f, 2.12f, Surface.Edge).Up(0.46f, 2.2f, Surface.Edge).Tip(2.36f, Surface.Point);
        // From standing up to lying to the right, then up by the slope.
        mesh.Move(0, Solids.Turned(0, 90 - Slope, 0));
        return mesh.ToUprightMesh("club");
    }

    static Mesh Post()
    {
        var mesh = new MeshBuilder();
        mesh.Block(0.26f, 0, 0.1f, sides: 6);
        mesh.Put(Solids.Turned(90, 0, 0) * Solids.At(0, 0.3f, Axis),
            m => m.Column(8, 0.16f, 0).Up(0.16f, 0.58f, Surface.Body).Up(0.12f, 0.6f, Surface.Edge).Lid(Surface.Lid));
        return mesh.ToUprightMesh("post");
    }
}
