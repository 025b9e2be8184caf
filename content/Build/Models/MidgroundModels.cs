namespace Fivelane.Content;

/// <summary>Blocks that stand in the mist far below the path. Their tops lie at the node, so that rising moves the top.</summary>
public sealed class MidgroundModels : IModelSet
{
    public IEnumerable<Model> Models => [new("Base/World/Midground/midground1a", () => Block("midground1a", width: 2, depth: 14))];

    static SceneObject Block(string name, float width, float depth)
    {
        var mesh = new MeshBuilder();
        mesh.Lathe(4, Vector2.Zero, (width / 2, -depth, new Marks(0.4f)), (width / 2, -0.1f, new Marks(1)), (width / 2 - 0.1f, 0, new Marks(1, Rim: 1)));

        var block = SceneObject.Template(name);
        var renderer = block.AddComponent<Renderer>();
        renderer.Mesh = mesh.ToMesh(name);
        renderer.SharedMaterial = Refer.Material("Materials/Midground");
        return block;
    }
}
