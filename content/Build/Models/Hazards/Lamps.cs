namespace Fivelane.Content;

/// <summary>Stage lamps that swing their light from side to side, and are in the way.</summary>
public sealed class Lamps : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Lamp("Base/World/Enemies/49_enemySpotlight", 0),
        Lamp("Base/World/Enemies/50_enemyFloodLight", -0.17f, 0.17f),
    ];

    /// <summary>One or more heads side by side on a fork. Their second look is the lit one.</summary>
    static Model Lamp(string path, params float[] heads) => new(path, () =>
    {
        const float pivot = 0.42f;
        var lamp = Nodes.Model(path);
        Nodes.Ember(lamp, upright: true);
        Nodes.Shadow(lamp, 0.32f, upright: true);
        Upright.Shape("foot", lamp, Foot(), MaterialKind.Enemy);
        var height = new SceneObject("height", lamp);
        height.Transform.LocalPosition = new Vector3(0, pivot, 0);
        var anim = Upright.Shape("anim", height, Heads(heads), MaterialKind.Enemy);
        _ = new SceneObject("state1", anim);
        var lit = new SceneObject("state2", anim);
        foreach (float x in heads)
        {
            Nodes.Sprite("cone", lit, "Ember", SpriteCell.Curtain, new Vector2(0.34f, 1.1f), SpriteFacing.Along, 0.7f, 0.3f, new Vector3(x, 1.3f, 0));
            Nodes.Sprite("glow", lit, "Ember", SpriteCell.SoftDisc, new Vector2(0.55f),
                SpriteFacing.Eye, 0.8f, 0.2f, new Vector3(x, 0.3f, 0), pull: 0.03f);
        }
        return lamp;
    });

    static Mesh Foot()
    {
        var mesh = new MeshBuilder();
        mesh.Block(0.34f, 0, 0.12f, sides: 8);
        foreach (float side in (ReadOnlySpan<float>)[-0.33f, 0.33f])
            mesh.Box(new(side - 0.04f, -0.07f, 0.1f), new(side + 0.04f, 0.07f, 0.5f), Surface.Body, Surface.Edge);
        return mesh.ToUprightMesh("foot");
    }

    static Mesh Heads(float[] places)
    {
        float radius = places.Length > 1 ? 0.16f : 0.25f;
        var mesh = new MeshBuilder();
        foreach (float x in places)
            mesh.Column(8, 0, -0.24f, new(x, 0)).Up(radius * 0.6f, -0.22f, Surface.Below).Up(radius * 0.85f, -0.05f, Surface.Body)
                .Up(radius, 0.22f, Surface.Body).Up(radius * 0.82f, 0.27f, Surface.Edge).Up(radius * 0.6f, 0.2f, Surface.Edge).Lid(Surface.Edge);
        return mesh.ToUprightMesh("heads");
    }
}
