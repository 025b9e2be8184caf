namespace Fivelane.Content;

/// <summary>Ground that is not part of the path but looks like it.</summary>
static class Slabs
{
    /// <summary>A tile with open sides all around.</summary>
    public static Mesh Tile() => Island().ToMesh("slab");

    /// <summary>The same for a node that stands upright.</summary>
    public static Mesh UprightTile() => Island().ToUprightMesh("slab");

    public static MeshBuilder Island() => new GroundMesh(Direction.Top, Direction.Right, Direction.Bottom, Direction.Left).Build();

    public static SceneObject Place(string name, SceneObject parent, Mesh mesh, Vector3 at = default)
    {
        var slab = Upright.Shape(name, parent, mesh, MaterialKind.General);
        slab.Transform.LocalPosition = at;
        return slab;
    }
}
