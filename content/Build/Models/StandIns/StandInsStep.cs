namespace Fivelane.Content;

/// <summary>
/// Gives every kind of geometry that nobody has modelled yet a plain body with the nodes the game moves: slabs for the path, cubes
/// for all else. So a world can be played, and its hazards seen to move, before its models are done.
/// </summary>
public sealed class StandInsStep : IBuildStep
{
    static readonly string[] flatNodes = ["shadow", "shadowAlt", "base"];

    public string[] Code => ["content/Build/Models/**/*.cs", "content/Build/Pools/Catalogue.cs", "src/Engine/Assets/Templates/*.cs", "src/Engine/Assets/MeshFile.cs"];

    public IEnumerable<Job> Plan(Sources sources)
    {
        var catalogue = sources.File(Catalogue.File);
        var parts = sources.File(ModelParts.File);
        var (looks, props) = (sources.File(PropsStep.Looks), sources.File(PropsStep.Props));
        yield return new Job("stand-ins", [catalogue, parts, looks, props], output =>
        {
            var contract = new ModelParts(parts);
            var done = ModelsStep.Sets().SelectMany(s => s.Models).Concat(PropsStep.Models(looks, props, catalogue)).Select(m => m.Path).ToHashSet();
            // Of the kinds that share a model, the one that needs most of it says how it is built.
            foreach (var row in Catalogue.Read(catalogue).OrderByDescending(r => contract.TreeOf(r.Kind, r.Category == PrefabType.Ground).Length))
                if (done.Add($"{row.Folder}/{row.Path}")) output.Write($"{row.Folder}/{row.Path}", Build(row, contract));
        });
    }

    static SceneObject Build(CatalogueRow row, ModelParts parts)
    {
        var model = SceneObject.Template(row.Path[(row.Path.LastIndexOf('/') + 1)..]);
        bool isGround = row.Category == PrefabType.Ground, isPlate = isGround || row.Category is PrefabType.Jump or PrefabType.Arrow or PrefabType.LaserTrigger;
        parts.Grow(model, row.Kind, isGround, node =>
        {
            var renderer = node.AddComponent<Renderer>(); // some are asked for even where nothing is to be seen
            if (flatNodes.Contains(node.Name) || row.Category == PrefabType.Jump && node == model) return;
            renderer.Mesh = isPlate ? Plate(isGround ? 0 : 0.04f) : Cube();
            renderer.SharedMaterial = Refer.Material("Materials/" + MaterialOf(row.Category));
        });
        return model;
    }

    static MaterialKind MaterialOf(PrefabType category) => category switch
    {
        PrefabType.Ground => MaterialKind.General,
        PrefabType.Jump => MaterialKind.Pickup,
        PrefabType.Arrow => MaterialKind.MoverAuto,
        PrefabType.LaserTrigger => MaterialKind.Laser,
        PrefabType.Midground => MaterialKind.Midground,
        PrefabType.Pickup => MaterialKind.Pickup,
        PrefabType.Bean or PrefabType.BackwardQuery => MaterialKind.Props,
        _ => MaterialKind.Enemy,
    };

    /// <summary>A tile's slab, or a thin plate that lies on one.</summary>
    static Mesh Plate(float lift)
    {
        var mesh = new MeshBuilder();
        float edge = lift == 0 ? 0.48f : 0.4f, foot = lift == 0 ? -0.95f : 0;
        mesh.Lathe(4, Vector2.Zero, (edge, foot, new Marks(0.5f)), (edge, lift - 0.03f, new Marks(1)), (edge - 0.05f, lift, new Marks(1, Rim: 1)));
        mesh.Lathe(4, Vector2.Zero, (edge - 0.05f, lift, new Marks(1, Sheen: 1)), (edge - 0.05f, lift, new Marks(1, Sheen: 1)));
        return mesh.ToMesh("plate");
    }

    /// <summary>The same from all sides, since some nodes stand upright and some lie.</summary>
    static Mesh Cube()
    {
        const float half = 0.35f;
        var mesh = new MeshBuilder();
        mesh.Lathe(4, Vector2.Zero, (half, -half, new Marks(0.6f)), (half, half, new Marks(1)));
        int low = mesh.Count;
        mesh.Lathe(4, Vector2.Zero, (half, half, new Marks(0.6f)), (half, half, new Marks(0.6f)));
        mesh.Move(low, Matrix4x4.CreateRotationX(MathF.PI));
        return mesh.ToMesh("cube");
    }
}
