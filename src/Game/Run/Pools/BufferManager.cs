namespace Fivelane.Game;

/// <summary>Hands out pooled geometry and shows the rows ahead of the ball with it.</summary>
public sealed partial class BufferManager : Component
{
    /// <summary>Rows shown ahead of the ball.</summary>
    public const int RowsToBufferAhead = 25;

    /// <summary>Objects of a kind in the order in which they are handed out.</summary>
    sealed class Pool
    {
        public readonly List<Transform> Items = [];
        public int Next;
    }

    static readonly Dictionary<GeoKey, Pool> pools = [];

    /// <summary>The templates by category and kind, ahead of those of the package.</summary>
    public static Dictionary<PrefabType, Dictionary<GeoType, SceneObject>> Prefabs { get; } = [];

    static SceneObject? holder;

    static Transform Holder
    {
        get
        {
            if (holder == null)
            {
                holder = new SceneObject("_Buffered");
                holder.Transform.Position = new Vector3(-1000, -1000, 0);
                holder.SurviveSceneLoads();
            }
            return holder!.Transform;
        }
    }

    public static Transform? GetGeo(PrefabType category, GeoType kind) => GetGeo(new GeoKey(category, kind));

    /// <summary>An object of the kind, or null with a warning when there is no template for it.</summary>
    public static Transform? GetGeo(GeoKey key)
    {
        if (!pools.TryGetValue(key, out var pool)) pools[key] = pool = new Pool();
        if (pool.Items.Count > 0)
        {
            var oldest = pool.Items[pool.Next % pool.Items.Count];
            if (ReferenceEquals(oldest.Parent, Holder) || oldest.Position.Y < GameManager.BallRowNum - 9 && oldest.GetComponent<Tile>() is not { IsInUse: true })
            {
                pool.Next = (pool.Next + 1) % pool.Items.Count;
                for (int i = oldest.ChildCount - 1; i >= 0; i--)
                    if (oldest.GetChild(i).Object.Tag == "Buffered") HoldGeo(oldest.GetChild(i), false);
                oldest.SetParent(null);
                return oldest;
            }
        }
        if ((Prefabs.GetValueOrDefault(key.PrefabType)?.GetValueOrDefault(key.GeoType) ?? GetRrefabByEnum(key.GeoType)) is not { } template)
        {
            Log.Warning($"BFMN: WARNING: Unable to find a geoBuffer for '{key.GeoType}' type geometry - please define one to allow buffering of this type of geo)");
            return null;
        }
        var made = SceneObject.Instantiate(template).Transform;
        made.Object.Tag = "Buffered";
        made.Object.SurviveSceneLoads();
        pool.Items.Insert(pool.Next, made);
        pool.Next++;
        return made;
    }

    /// <summary>What the objects of a kind are copies of.</summary>
    public static SceneObject? GetRrefabByEnum(GeoType kind) => ResourceLoader.Load<SceneObject>($"Base/World/{kind}");

    /// <summary>A run is over: frees all tiles and puts everything away.</summary>
    public static void Reclaim(bool clearWorld)
    {
        foreach (var pool in pools.Values)
            foreach (var instance in pool.Items)
            {
                if (!clearWorld) instance.GetComponent<Tile>()?.ResetTile();
                HoldGeo(instance, clearWorld);
            }
    }

    /// <summary>Takes an object back.</summary>
    public static void GiveGeo(Transform geo, GeoKey key, bool atZero = false) => HoldGeo(geo, atZero);

    /// <summary>Puts an object where nobody sees it, until it is needed again.</summary>
    public static void HoldGeo(Transform? instance, bool atZero)
    {
        if (instance == null)
        {
            Log.Message("BFMN: ERROR: Attempted to parent Null geo to Buffer Parent Group");
            return;
        }
        instance!.SetParent(Holder);
        if (atZero) TransformUtils.Freeze(instance);
        foreach (var emitter in instance.Object.GetComponentsBelow<ParticleEmitter>()) emitter.Emit = false;
    }

    /// <summary>The ball entered a new row: one more comes into view.</summary>
    public static void DisplayRow() => DisplayRowAt(GameManager.BallRowNum + RowsToBufferAhead);

    public static void DisplayStartingRows(int startRow)
    {
        for (int row = startRow; row <= GameManager.BallRowNum + RowsToBufferAhead; row++) DisplayRowAt(row);
    }

    static void DisplayRowAt(int row)
    {
        var board = GameManager.TileBoard;
        if (board.IsPastEnd(row)) return;
        if (board.IsRowOffBoard(row))
        {
            LevelDesigner.TryChangeGeneratingTheme(row);
            board.AppendSegment();
            if (board.IsPastEnd(row)) return;
        }
        if (board.IsRowOnBoard(row)) ShowRow(row);
        else Log.Warning($"BFMN: WARNING: WTF - tried to affect a row that didn't exist, specifically {row}");
    }

    static void ShowRow(int row)
    {
        var board = GameManager.TileBoard;
        for (int column = 0; column < TileBoard.ColumnCount; column++)
        {
            if (board.TileAt(row, column) is not { IsGeoNotDisplayed: true } tile) continue;
            try
            {
                tile.Display();
            }
            catch (InvalidOperationException) { } // already in the log; the row goes on without this tile
        }
        // A tilting tile hands its ground to its neighbour, so all of them must be there.
        for (int column = 0; column < TileBoard.ColumnCount; column++) board.TileAt(row, column)?.ApplyRotationParent();
    }
}
