namespace Fivelane.Game;

/// <summary>
/// Keeps a pool for every kind of geometry that a run may show, and is the only way to get a piece and to give it back.
/// All state belongs to the process; the component in the scene only brings it up.
/// </summary>
public sealed partial class BufferManager : Component
{
    /// <summary>Marks pieces of the pools.</summary>
    public const string PooledTag = "Buffered";

    /// <summary>Where pieces wait, far from the path.</summary>
    public static readonly Vector3 HolderPosition = new(-1000, -1000, 0);

    /// <summary>Tells whenever a pool is too small and takes back a piece in sight.</summary>
    public static bool LogGeoReuse;

    /// <summary>Tells how much was made before a run.</summary>
    public static bool LogPrebufferSummary;

    /// <summary>A world whose pools are filled piece by piece on demand.</summary>
    public static int? onDemandWorld;

    static Dictionary<GeoType, GeoBuffer>? geoBuffers;
    static SceneObject? holder;

    public static BufferManager? m_bufferManager { get; private set; }

    /// <summary>The pools of the run by kind: those of every world and, during a run, those of its own.</summary>
    public static Dictionary<GeoType, GeoBuffer> GeoBuffers => geoBuffers ??= GetLevelBufferByLevelOnLoad(0);

    public static Transform? GetGeo(PrefabType category, GeoType kind) => GetGeo(new GeoKey(category, kind));

    /// <summary>The next piece of the kind, to be placed by the caller; none, with a warning, when the kind is filed elsewhere.</summary>
    public static Transform? GetGeo(GeoKey key)
    {
        int step = 0;
        try
        {
            if (!GeoBuffers.TryGetValue(key.GeoType, out var pool))
                throw new KeyNotFoundException("This world has none: they are counted in content/pools/plans.txt");
            if (pool.Key != key)
            {
                WarnOfMissingPool(key);
                return null;
            }
            step = 1;
            if (!pool.IsFilled)
            {
                EngineLog.Error($"BFMN: ERROR: Attempt to get geo {key} from Buffer before that buffer was filled with geo,  Filling buffer now.");
                pool.Fill();
            }
            step = 2;
            return pool.TakeGeo();
        }
        catch (Exception e)
        {
            Log.Message($"BC not get{key.GeoType}");
            throw new InvalidOperationException(
                $"==>GetGeoFromBuffer==>{step}==>prefabName:{key.GeoType}==>!geoFound:==>worldNum:{CurrentWorld.Num}==>{e.Message}", e);
        }
    }

    /// <summary>Takes a piece back. It stays in sight where it stands unless its place is reset.</summary>
    public static void GiveGeo(Transform? piece, GeoKey key, bool resetLocal = false)
    {
        var pool = GeoBuffers[key.GeoType];
        if (pool.Key == key)
        {
            pool.AddGeo(piece, resetLocal);
            return;
        }
        WarnOfMissingPool(key);
        DiscardGeo(piece);
    }

    public static bool IfGeoBuffersContain(GeoType kind) => GeoBuffers.ContainsKey(kind);

    /// <summary>Lets a piece wait in the pools' corner with its emitters off; it keeps its place in the world unless that is reset.</summary>
    public static void HoldGeo(Transform? piece, bool resetLocal)
    {
        if (holder == null)
        {
            holder = new SceneObject("_Buffered");
            holder.Transform.Position = HolderPosition;
            holder.SurviveSceneLoads();
        }
        if (piece == null)
        {
            EngineLog.Error("BFMN: ERROR: Attempted to parent Null geo to Buffer Parent Group");
            return;
        }
        piece.SetParent(holder.Transform);
        if (resetLocal)
        {
            piece.LocalPosition = Vector3.Zero;
            piece.LocalRotation = Quaternion.Identity;
        }
        SetParticleEmission(piece, false);
    }

    /// <summary>Switches every emitter on the piece and below it.</summary>
    public static void SetParticleEmission(Transform? piece, bool on)
    {
        if (piece == null) return;
        if (piece.GetComponent<ParticleEmitter>() is { } emitter) emitter.Emit = on;
        for (int i = 0; i < piece.ChildCount; i++) SetParticleEmission(piece.GetChild(i), on);
    }

    /// <summary>Notes a piece that no pool wants; it stays where it is.</summary>
    public static void DiscardGeo(Transform? piece)
    {
        if (piece == null) Log.Message("BFMN: Attempt to destroy null gameObject");
        else Log.Warning($"BFMN: Removing unneeded: {piece.Name}");
    }

    /// <summary>Fills every pool that is not filled yet, so that the run itself makes nothing.</summary>
    public static void Initialize()
    {
        int pieces = 0, kinds = 0;
        foreach (var (kind, pool) in GeoBuffers)
        {
            if (!pool.IsWantedInWorld()) continue;
            pieces += FillBuffer(kind);
            kinds++;
        }
        if (pieces > 0 && LogPrebufferSummary) Log.Message($"BFMN: DEBUG: PrefBuffered {pieces} geos of {kinds} types");
    }

    /// <summary>Fills one pool, so that <see cref="Initialize"/> has less left to do at once.</summary>
    public static void FillNext()
    {
        foreach (var (kind, pool) in GeoBuffers)
        {
            if (pool.IsFilled || !pool.IsWantedInWorld()) continue;
            FillBuffer(kind);
            return;
        }
    }

    /// <summary>Answers how many pieces had to be made.</summary>
    public static int FillBuffer(GeoType kind)
    {
        int step = 0;
        try
        {
            var pool = GeoBuffers[kind];
            if (pool.IsFilled) return 0;
            step = 1;
            pool.Fill();
            return pool.Size;
        }
        catch (Exception e)
        {
            throw new InvalidOperationException(
                $"===>FillBuffer==>{step}==>name:{kind}==>worldNum:{CurrentWorld.Num}:{FinishManager.ProgressPercent}==>{e.Message}", e);
        }
    }

    protected override void OnEnable()
    {
        if (m_bufferManager != null && !ReferenceEquals(m_bufferManager, this))
        {
            SceneObject.Destroy(Object);
            return;
        }
        m_bufferManager = this;
        Object.SurviveSceneLoads();
        LoadPrefabByLevel(0);
    }

    static void WarnOfMissingPool(GeoKey key) =>
        Log.Warning(
                $"BFMN: WARNING: Unable to find a geoBuffer for '{key}' type geometry - please define one to allow buffering of this type of geo)");
}
