namespace Fivelane.Content;

/// <summary>
/// Helps with nodes that the game stands upright: there x is right, y is up and z lies along the path, while all else has the world's
/// axes, with up at -z.
/// </summary>
static class Upright
{
    /// <summary>Turns a node upright, so that what hangs below it may be placed by its height.</summary>
    public static readonly Vector3 Angles = new(270, 0, 0);

    /// <summary>The mesh for a node that stands upright.</summary>
    public static Mesh ToUprightMesh(this MeshBuilder mesh, string name)
    {
        mesh.Move(0, Matrix4x4.CreateRotationX(-MathF.PI / 2));
        return mesh.ToMesh(name);
    }

    /// <summary>A new node with a mesh.</summary>
    public static SceneObject Shape(string name, SceneObject parent, Mesh mesh, MaterialKind material) =>
        Shape(name, parent, mesh, material.ToString());

    public static SceneObject Shape(string name, SceneObject parent, Mesh mesh, string material)
    {
        var node = new SceneObject(name, parent);
        node.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (mesh, Refer.Material("Materials/" + material)));
        return node;
    }
}
