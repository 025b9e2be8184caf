namespace Fivelane.Levels;

/// <summary>Counts the pooled pieces that a level shows at once: a pool that runs out takes pieces away before the player's eyes.</summary>
public static class PiecesInSight
{
    /// <summary>Rows in sight, from two behind the ball to the last one shown ahead.</summary>
    internal const int Rows = 28;

    public static void Check(LevelText level, LevelWorld world, List<LevelFault> faults)
    {
        var pieces = Pieces(level, world);
        foreach (var (kind, (count, row)) in Count(pieces))
        {
            int limit = PoolPlans.Of(world.Number, kind);
            if (limit == 0)
            {
                int at = Array.FindIndex(pieces, r => r.Exists(p => p.Kind == kind));
                faults.Add(LevelChecks.At(level, at, $"World {world.Number} has no {kind} for code {(int)pieces[at].Find(p => p.Kind == kind).Code}"));
            }
            else if (count > limit) faults.Add(LevelChecks.At(level, row, $"{count} pieces {kind} are in sight from here, the pool has {limit}"));
        }
    }

    /// <summary>For each kind the most pieces in sight at once, and the first row of that sight.</summary>
    public static SortedDictionary<GeoType, (int Count, int Row)> Count(LevelText level, LevelWorld world) => Count(Pieces(level, world));

    static SortedDictionary<GeoType, (int Count, int Row)> Count(List<(GeoType Kind, TileVal Code)>[] rows)
    {
        var most = new SortedDictionary<GeoType, (int Count, int Row)>();
        var now = new Dictionary<GeoType, int>();
        for (int row = 0; row < rows.Length; row++)
        {
            if (row >= Rows)
                foreach (var (kind, _) in rows[row - Rows]) now[kind]--;
            foreach (var (kind, _) in rows[row])
            {
                int count = now[kind] = now.GetValueOrDefault(kind) + 1;
                if (count > most.GetValueOrDefault(kind).Count) most[kind] = (count, Math.Max(0, row - Rows + 1));
            }
        }
        return most;
    }

    /// <summary>The pieces of each row and the codes that brought them.</summary>
    static List<(GeoType Kind, TileVal Code)>[] Pieces(LevelText level, LevelWorld world)
    {
        var pieces = new List<(GeoType, TileVal)>[level.Rows.Count];
        GameTiles.Lay(level, world, (start, tiles) =>
        {
            for (int row = 0; row < tiles.GetLength(0); row++)
            {
                pieces[start + row] = [];
                for (int lane = 0; lane < LevelText.Lanes; lane++)
                {
                    if (tiles[row, lane] is not { } tile) continue;
                    if (tile.PrefabID != GeoKey.Null) pieces[start + row].Add((tile.PrefabID.GeoType, tile.TypeVal));
                    if (tile.HasAddition) pieces[start + row].Add((tile.AdditionPrefabID.GeoType, tile.TypeVal));
                }
            }
        });
        return pieces;
    }
}
