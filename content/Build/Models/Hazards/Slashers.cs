namespace Fivelane.Content;

/// <summary>Blades that turn about a post, in half turns. At rest they point to the left; the mini one reaches one lane, the other two.</summary>
public sealed class Slashers : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Slasher("Base/World/Enemies/06_enemySlasher", 2.4f, 0.24f),
        Slasher("Base/World/Enemies/07_enemyBinaryMini", 1.42f, 0.2f),
        Slasher("Base/World/Enemies/136_Level15Slasher", 2.4f, 0.36f),
    ];

    static Model Slasher(string path, float reach, float halfWidth) => new(path, () =>
    {
        var slasher = Nodes.Model(path);
        Nodes.Ember(slasher, upright: true);
        Nodes.Shadow(slasher, 0.22f, upright: true);
        var anim = Upright.Shape("anim", slasher, Post(), MaterialKind.Enemy);
        Nodes.CastShadow(anim, 0.13f, 0.6f);

        // The game turns the blade upside down on those that go the other way round, about an axis at the blade's own height.
        var pivot = new SceneObject("height", anim);
        pivot.Transform.LocalPosition = new Vector3(0, 0.4f, 0);
        Upright.Shape("altAnim", pivot, Blade(reach, halfWidth), MaterialKind.Enemy);
        Nodes.Sound(slasher, "Slasher");
        return slasher;
    });

    static Mesh Blade(float reach, float halfWidth)
    {
        var mesh = new MeshBuilder();
        mesh.Blade(0.1f, reach, halfWidth, 0, 0.07f);
        mesh.Move(0, Solids.Turned(0, 0, 180));
        return mesh.ToUprightMesh("blade");
    }

    static Mesh Post()
    {
        var mesh = new MeshBuilder();
        mesh.Column(6, 0.21f, 0).Up(0.2f, 0.06f, Surface.Edge).Up(0.15f, 0.24f, Surface.Foot)
            .Up(0.15f, 0.58f, Surface.Body).Up(0.12f, 0.62f, Surface.Edge).Tip(0.78f, Surface.Point);
        return mesh.ToUprightMesh("post");
    }
}
