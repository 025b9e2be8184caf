using static Fivelane.Game.Direction;

namespace Fivelane.Content;

/// <summary>The pieces of the path. Each says on which sides and corners it borders on open air; the game turns them by quarters.</summary>
public sealed class GroundModels : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        Piece("01_X"),
        Piece("02_X1", TopRight),
        Piece("03_X2a", TopRight, BottomRight),
        Piece("04_X2b", TopRight, BottomLeft),
        Piece("05_X3", BottomRight, BottomLeft, TopLeft),
        Piece("06_X4", TopRight, BottomRight, BottomLeft, TopLeft),
        Piece("07_T", Top),
        Piece("08_T1a", Top, BottomRight),
        Piece("09_T1b", Top, BottomLeft),
        Piece("10_T2", Top, BottomRight, BottomLeft),
        Piece("11_L", Top, Right),
        Piece("12_L1", Top, Right, BottomLeft),
        Piece("13_I", Top, Bottom),
        Piece("14_D", Right, Bottom, Left),
        Piece("15_O", Top, Right, Bottom, Left),
        new("Base/World/Ground/16_OD", () => Slab("16_OD", SteppingStone())),
        new("Base/World/Ground/17_R", () => Slab("17_R", Plank())),
    ];

    static Model Piece(string name, params Direction[] open) =>
        new("Base/World/Ground/" + name, () => Slab(name, new GroundMesh(open).Build().ToMesh(name)));

    /// <summary>The surface sits on the model itself: the game changes its material there.</summary>
    static SceneObject Slab(string name, Mesh mesh)
    {
        var slab = SceneObject.Template(name);
        slab.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (mesh, Refer.Material("Materials/General")));
        return slab;
    }

    /// <summary>A stone that stands by itself whatever lies around it, with cut corners; the same from all four sides.</summary>
    static Mesh SteppingStone()
    {
        const float half = 0.485f, cut = 0.1f, lip = 0.025f;
        Vector2[] outline =
        [
            new(half, -half + cut), new(half, half - cut), new(half - cut, half), new(-half + cut, half),
            new(-half, half - cut), new(-half, -half + cut), new(-half + cut, -half), new(half - cut, -half)
        ];
        var mesh = new MeshBuilder();
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            Band(a, b, 1, -0.95f, 1, -0.14f, new Marks(0.5f), new Marks(0.9f), Sheet.Wall, 1, 0.3f);
            Band(a, b, 1, -0.14f, 1, lip, new Marks(0.9f), new Marks(1.1f), Sheet.Wall, 0.3f, 0);
            Band(a, b, 1, lip, 0.92f, lip, new Marks(1, Rim: 1), new Marks(1, Rim: 1), Sheet.Top, 1, 0);
            Band(a, b, 0.92f, lip, 0.88f, 0, new Marks(1, Rim: 1), new Marks(0.93f, Rim: 1), Sheet.Top, 1, 0);
            mesh.Cell = Sheet.Top;
            MeshCorner At(Vector2 p, Marks marks) => new(new(p, 0), marks, new(p.X + 0.5f, 0.5f - p.Y));
            mesh.Quad(At(a * 0.88f, new(0.95f, Sheen: 1)), At(b * 0.88f, new(0.95f, Sheen: 1)),
                At(b * 0.4f, new(1, Sheen: 1)), At(a * 0.4f, new(1, Sheen: 1)));
            mesh.Quad(At(a * 0.4f, new(1, Sheen: 1)), At(b * 0.4f, new(1, Sheen: 1)), At(default, new(1, Sheen: 1)), At(default, new(1, Sheen: 1)));
        }
        return mesh.ToMesh("stone");

        void Band(
            Vector2 a, Vector2 b, float lowShare, float low, float highShare, float high,
            Marks dark, Marks light, Vector4 cell, float lowOnCell, float highOnCell)
        {
            mesh.Cell = cell;
            mesh.Quad(
                new(new(a * lowShare, low), dark, new(0, lowOnCell)),
                new(new(b * lowShare, low), dark, new(1, lowOnCell)),
                new(new(b * highShare, high), light, new(1, highOnCell)),
                new(new(a * highShare, high), light, new(0, highOnCell)));
        }
    }

    /// <summary>Thin enough to tilt, and closed below, because one sees it from there.</summary>
    static Mesh Plank()
    {
        var mesh = new MeshBuilder();
        mesh.Column(4, 0, -0.16f).To(0.46f, Surface.Side.Shaded(0.6f)).Up(0.49f, -0.1f, Surface.Rim)
            .Up(0.49f, 0.02f, Surface.Side).Up(0.45f, 0.035f, Surface.Rim).Up(0.42f, 0, Surface.Rim).Lid(Surface.Plate);
        return mesh.ToMesh("plank");
    }
}
