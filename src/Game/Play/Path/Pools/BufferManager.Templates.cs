using System.Globalization;

namespace Fivelane.Game;

// Where the pieces come from: the list of models, the plans of the pools, and the templates of every world and of the present one.
public sealed partial class BufferManager
{
    /// <summary>What may hang on a pooled piece at once: ground on a tile, a hazard, a neighbour that moves along.</summary>
    const int PiecesOnPiece = 4;

    const string BaseFolder = "Base/World/", PackFolder = "Pack/World/";

    static readonly PrefabType[] categories =
    [
        PrefabType.Debug, PrefabType.Root, PrefabType.Pickup, PrefabType.Arrow, PrefabType.General, PrefabType.Ground, PrefabType.Jump,
        PrefabType.LaserTrigger, PrefabType.Bean, PrefabType.BackwardQuery, PrefabType.Midground, PrefabType.Particles, PrefabType.Save,
        PrefabType.Enemy,
    ];

    static Dictionary<GeoType, string>? prefabPaths, prefabPathsNew;
    static Dictionary<PrefabType, Dictionary<GeoType, SceneObject>>? prefabs;
    static Dictionary<GeoType, PrefabType> levelPrefabs = [];

    readonly record struct PlanRow(GeoType Kind, PrefabType Category, int Count);

    /// <summary>Templates by category and kind.</summary>
    public static Dictionary<PrefabType, Dictionary<GeoType, SceneObject>> Prefabs
    {
        get
        {
            if (prefabs is null) LoadPrefabByLevel(0);
            return prefabs!;
        }
    }

    /// <summary>Loads the templates that every world uses, once, or brings in those of a world in place of the last one's.</summary>
    public static void LoadPrefabByLevel(int level)
    {
        if (level == 0)
        {
            if (prefabs is not null) return;
            prefabs = categories.ToDictionary(c => c, _ => new Dictionary<GeoType, SceneObject>());
            AddPrefabs(GetPrefabNameByLevelOnLoad(0));
            return;
        }
        foreach (var (kind, category) in levelPrefabs)
            if (Prefabs.TryGetValue(category, out var loaded) && loaded.Remove(kind)) EngineLog.Info($"bc === Remove2{category} {kind}");
        levelPrefabs = GetPrefabNameByLevelOnLoad(level);
        AddPrefabs(levelPrefabs);
    }

    /// <summary>The category of each kind in a plan.</summary>
    public static Dictionary<GeoType, PrefabType> GetPrefabNameByLevelOnLoad(int level) => ReadPlan(level).ToDictionary(r => r.Kind, r => r.Category);

    /// <summary>New, empty pools as a plan wants them: 0 for those of every world, or a world's number for its own.</summary>
    public static Dictionary<GeoType, GeoBuffer> GetLevelBufferByLevelOnLoad(int level) =>
        ReadPlan(level).ToDictionary(r => r.Kind, r => new GeoBuffer(new GeoKey(r.Category, r.Kind), r.Count));

    /// <summary>The template of a kind, or none when it has no model.</summary>
    public static SceneObject? GetRrefabByEnum(GeoType kind)
    {
        LoadPrefabPathsOnLoad();
        if (prefabPaths!.TryGetValue(kind, out string? path)) return ResourceLoader.Load<SceneObject>(BaseFolder + path);
        if (!prefabPathsNew!.TryGetValue(kind, out path))
        {
            EngineLog.Error($"bc === cannot find {kind}");
            return null;
        }
        if (!MaterialManager.m_materialManager.IsReadCmr) return ResourceLoader.Load<SceneObject>(PackFolder + path);
        var template = BundleLoader.Load(PackFolder + path);
        ApplyPrefabMaterials(template);
        return template;
    }

    /// <summary>Templates from downloads bring stand-ins for the materials that the theme paints.</summary>
    public static void ApplyPrefabMaterials(SceneObject? template)
    {
        if (template == null) return;
        foreach (var renderer in template.GetComponentsBelow<Renderer>(includeInactive: true))
            if (renderer.SharedMaterial is { } material && ThemedMaterial(material.Name) is { } kind)
                renderer.SharedMaterial = MaterialManager.Materials[kind];

        static MaterialKind? ThemedMaterial(string name) => name switch
        {
            "5_Enemy" => MaterialKind.Enemy,
            "1A_General" => MaterialKind.General,
            "15_mogu" => MaterialKind.Props,
            _ => null,
        };
    }

    /// <summary>A new piece of a kind, not in any pool yet.</summary>
    public static Transform InstantiateGeo(GeoKey key)
    {
        if (Prefabs.GetValueOrDefault(key.PrefabType)?.GetValueOrDefault(key.GeoType) is not { } template)
        {
            EngineLog.Error($"BFMN: ERROR: Prefab {key} is NOT defined in OnEnable()!");
            template = Prefabs[PrefabType.Ground][GeoType.TileO];
        }
        var piece = SceneObject.Instantiate(template);
        piece.Tag = PooledTag;
        piece.Transform.ReserveChildren(piece.Transform.ChildCount + PiecesOnPiece);
        piece.SurviveSceneLoads();
        CacheSceneRefs(piece.Transform, key);
        return piece.Transform;
    }

    /// <summary>Looks up the moving parts of pieces that have some, so that nothing is searched while the ball rolls.</summary>
    public static void CacheSceneRefs(Transform? piece, GeoKey key)
    {
        if (piece != null && key.PrefabType is not (PrefabType.Root or PrefabType.Ground or PrefabType.General or PrefabType.Particles
            or PrefabType.Midground)) SceneRefs.Of(piece);
    }

    static void AddPrefabs(Dictionary<GeoType, PrefabType> kinds)
    {
        foreach (var (kind, category) in kinds)
        {
            if (!Prefabs.TryGetValue(category, out var loaded))
            {
                EngineLog.Error($"Cannot find{kind}:{category}");
                continue;
            }
            // Weak devices show a lighter burst.
            var source = kind is not (GeoType.Particles_PickupStar or GeoType.Particles_PickupBig) ? kind
                : DeviceQualityChecker.QualityIsPour ? GeoType.Particles_PickupBigLight : GeoType.Particles_PickupBig;
            if (GetRrefabByEnum(source) is { } template) loaded.Add(kind, template);
            else EngineLog.Warning($"There is no model for {kind}; a piece of ground stands in");
        }
    }

    static void LoadPrefabPathsOnLoad()
    {
        prefabPaths ??= ReadPaths("PrefabInfo/prefabNameToPath");
        prefabPathsNew ??= ReadPaths("PrefabInfo/prefabNameToPathNew");
    }

    static Dictionary<GeoType, string> ReadPaths(string list) => ReadRows(list).ToDictionary(f => (GeoType)Number(f[0]), f => f[1]);

    static IEnumerable<PlanRow> ReadPlan(int level) =>
        ReadRows($"BufferInfo/geoBuffer{level.ToString(CultureInfo.InvariantCulture)}").Select(f =>
            new PlanRow((GeoType)Number(f[0]), (PrefabType)Number(f[1]), Number(f[2])));

    /// <summary>The fields of each line; no lines, and an error in the log, when there is no such text.</summary>
    static IEnumerable<string[]> ReadRows(string path)
    {
        if (ResourceLoader.Load<DataAsset>(path) is { } text)
            return text.Text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(','));
        EngineLog.Error($"BFMN: ERROR: There is no \"{path}\"");
        return [];
    }

    static int Number(string field) => int.Parse(field, CultureInfo.InvariantCulture);
}
