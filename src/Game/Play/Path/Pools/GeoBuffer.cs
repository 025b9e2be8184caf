namespace Fivelane.Game;

/// <summary>
/// A ring of ready-made pieces of one kind. They are handed out in turn, so that nothing is made or destroyed while the ball rolls;
/// a ring that is too small takes back the piece that was handed out longest ago. What is given back keeps its place in the ring.
/// </summary>
public sealed class GeoBuffer
{
    /// <summary>Rows behind the ball from which on a piece is out of sight and free.</summary>
    const int RowsBehind = 9;

    const int WorldCount = WorldNumbers.Last;

    readonly Transform?[] storedGeo;
    readonly IndexCycler returnCursor;

    /// <param name="worlds">Worlds that the pool is filled for; all of them without a list, and all but one with a single negative number.</param>
    public GeoBuffer(GeoKey key, int size, int[]? worlds = null)
    {
        (Key, Size, Name) = (key, size, key.ToString());
        storedGeo = new Transform?[size];
        (TakeIndex, returnCursor) = (new IndexCycler(size), new IndexCycler(size));
        IsTileRoot = key is { PrefabType: PrefabType.Root, GeoType: GeoType.Root };
        Worlds = worlds is [< 0 and var but] ? [.. Enumerable.Range(0, WorldCount + 1).Where(w => w != -but)] : worlds;
    }

    public GeoKey Key { get; }
    public int Size { get; }
    public string Name { get; }
    public int[]? Worlds { get; }

    /// <summary>The pieces are the nodes of the path's tiles.</summary>
    public bool IsTileRoot { get; }

    /// <summary>The piece that comes next.</summary>
    public IndexCycler TakeIndex { get; }
    public bool IsFilled { get; private set; }

    // For diagnostics only: a pool that is used up hands out its pieces all the same.
    public int InUse { get; private set; }
    public int TotalAvailable { get; private set; }
    public int MinAvailable { get; private set; }

    /// <summary>Whether a run in the present world wants the pool filled.</summary>
    public bool IsWantedInWorld() =>
        BufferManager.onDemandWorld != CurrentWorld.Num && (Worlds is null || Array.IndexOf(Worlds, CurrentWorld.Num) >= 0);

    public void Fill()
    {
        if (IsFilled)
        {
            EngineLog.Error($"BFMN: ERROR: Attempt to reundantly fill already filled buffer: {Key}");
            return;
        }
        for (int i = 0; i < Size; i++) CreateGeo();
        foreach (var surface in storedGeo[0]!.Object.GetComponentsBelow<Renderer>(includeInactive: true)) // all pieces share their meshes
            if (surface.Mesh is { } mesh) Graphics.Prepare(mesh);
        IsFilled = true;
        MinAvailable = TotalAvailable;
    }

    public void CreateGeo()
    {
        int step = 0, available = TotalAvailable;
        try
        {
            var piece = BufferManager.InstantiateGeo(Key);
            step = 2;
            BufferManager.HoldGeo(piece, resetLocal: true);
            step = 3;
            storedGeo[TotalAvailable] = piece;
            TotalAvailable++;
        }
        catch (Exception e)
        {
            throw new InvalidOperationException(
                $"===>GeoBuffer.CreateGeo==>{step}==>PrefabName:{Key.GeoType}==>TotalAvailable:{available}"
                + $"==>storedGeoLength{storedGeo.Length}==>worldNum:{CurrentWorld.Num}==>{e.Message}", e);
        }
    }

    /// <summary>Hands out the next piece of the ring, free of everything that its last user hung on it.</summary>
    public Transform TakeGeo()
    {
        var piece = storedGeo[TakeIndex.Current]!;
        TakeIndex.MoveForward();
        BufferManager.SetParticleEmission(piece, true);
        InUse++;
        MinAvailable = Math.Min(MinAvailable, --TotalAvailable);
        DetachPooled(piece);
        if (piece.Position.Y > Ball.TilePosition.Y - RowsBehind)
        {
            if (BufferManager.LogGeoReuse) Log.Warning($"BFMN: Geo Buffer not large enough - reusing active geo for {Name}");
            BufferManager.HoldGeo(piece, resetLocal: true);
        }
        return piece;
    }

    /// <summary>Takes a piece back; always answers false.</summary>
    public bool AddGeo(Transform? piece, bool resetLocal)
    {
        if (piece == null)
        {
            Log.Warning($"BFMN: Geo Buffer Warning: Attempt to add null geometry to geoBuffer: {Describe()}");
            return false;
        }
        BufferManager.HoldGeo(piece, resetLocal);
        InUse--;
        TotalAvailable++;
        returnCursor.MoveForward();
        if (IsTileRoot && piece.GetComponent<Tile>() is { IsInUse: true } tile)
        {
            Log.Warning($"BFMN: Geo Buffer recevied non-reset Tile.  Resetting now: ({piece.Name})");
            tile.ResetTile();
        }
        return false;
    }

    /// <summary>Frees the tiles of all pieces.</summary>
    public void ReclaimRoot()
    {
        for (int i = 0; i < Size; i++)
        {
            var piece = storedGeo[i];
            var tile = piece.OrNull()?.GetComponent<Tile>();
            try { tile!.ResetTile(); }
            catch (Exception e)
            {
                throw new InvalidOperationException(
                    $"===>ReclaimRoot==>Name:{Key.GeoType}==>cycleIndex:{i}==>ifStoredGeoNull:{piece is null}"
                    + $"==>ifGameObjNull:{piece == null}==>ifTileNull:{tile is null}==>worldNum:{CurrentWorld.Num}==>{e.Message}", e);
            }
        }
    }

    /// <summary>Puts all pieces away and begins the ring anew.</summary>
    public void HoldAll(bool resetLocal)
    {
        if (!IsFilled) return;
        foreach (var piece in storedGeo) BufferManager.HoldGeo(piece, resetLocal);
        TakeIndex.Reset();
    }

    /// <summary>Destroys all pieces; the pool is of no use afterwards.</summary>
    public void Empty()
    {
        if (IsFilled) TakeIndex.Reset();
        IsFilled = false;
        foreach (var piece in storedGeo)
        {
            if (piece == null) continue;
            SceneRefs.Forget(piece);
            SceneObject.Destroy(piece.Object);
        }
    }

    public string Describe(bool withName = true, bool withCursors = false)
    {
        string name = withName ? $"{Name,-20}: " : "";
        string text = IsFilled ? $"{name}{MinAvailable,3}, {Size,3}" : $"{name}{Size,3}";
        return withCursors ? $"{text}\n{TakeIndex.Current,3}, {returnCursor.Current,3}" : text;
    }

    /// <summary>Puts away the pooled pieces below this one.</summary>
    static void DetachPooled(Transform piece)
    {
        for (int i = piece.ChildCount - 1; i >= 0; i--)
        {
            var child = piece.GetChild(i);
            DetachPooled(child);
            if (child.Object.Tag == BufferManager.PooledTag) BufferManager.HoldGeo(child, resetLocal: false);
        }
    }
}
