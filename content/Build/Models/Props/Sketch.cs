namespace Fivelane.Content;

/// <summary>
/// A part of a piece that moves by itself about an axis: it turns so many times a second for as long as it is seen, or comes to rest from an angle
/// together with the piece.
/// </summary>
sealed record Joint(Mesh Mesh, Vector3 At, ClipChannel About, float Speed, float From);

/// <summary>One of the ways to draw a prop.</summary>
abstract class PropShape
{
    /// <summary>Draws what stands on all the cells at once. The others draw the same for each cell.</summary>
    public virtual bool IsWhole(Look look) => false;

    /// <summary>It stands in the middle of its cell and looks towards the player.</summary>
    public abstract void Draw(Sketch sketch, Look look);
}

/// <summary>A piece of a prop while it is being drawn.</summary>
sealed class Sketch(Room room, IReadOnlyList<Spot> spots)
{
    public MeshBuilder Mesh { get; set; } = new();
    public Room Room => room;

    /// <summary>What it covers, for those that are drawn as a whole; the prop's own cell is at 0, 0.</summary>
    public IReadOnlyList<Spot> Spots => spots;

    public MaterialKind Material { get; set; } = MaterialKind.Enemy;

    /// <summary>Where the piece turns when it falls or swings.</summary>
    public Vector3 Pivot { get; set; }

    /// <summary>Where it comes from, as its movement says: -1 or 1 for left and right, and for near and far.</summary>
    public Vector2 Side { get; init; }

    public List<Joint> Joints { get; } = [];

    /// <summary>A mesh for a part that moves by itself, around its own axis.</summary>
    public static Mesh Draw(Action<MeshBuilder> draw)
    {
        var mesh = new MeshBuilder();
        draw(mesh);
        return mesh.ToUprightMesh("joint");
    }
}
