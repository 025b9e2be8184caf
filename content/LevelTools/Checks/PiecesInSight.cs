namespace Fivelane.Levels;

/// <summary>Counts the pooled pieces that a level shows at once: a pool that runs out takes pieces away before the player's eyes.</summary>
public static class PiecesInSight
{
    /// <summary>Rows in sight, from two behind the ball to the last one shown ahead.</summary>
    const int Rows = 28;

    /// <summary>Pools that every world has.</summary>
    static readonly Dictionary<string, int> common = new()
    {
        ["TileX"] = 100, ["TileX1"] = 20, ["TileX2a"] = 15, ["TileX2b"] = 12, ["TileX3"] = 5, ["TileX4"] = 10, ["TileT"] = 80, ["TileT1a"] = 15,
        ["TileT1b"] = 10, ["TileT2"] = 15, ["TileL"] = 45, ["TileL1"] = 30, ["TileI"] = 90, ["TileD"] = 70, ["TileO"] = 120, ["pad"] = 60,
        ["gem"] = 10, ["crown"] = 10, ["laser"] = 10, ["mover"] = 40,
    };

    /// <summary>The first world's own pools; the others are only known by their largest.</summary>
    static readonly Dictionary<string, int> first = new()
    {
        ["riser"] = 41, ["crusher"] = 18, ["roller"] = 6, ["hammer"] = 5, ["mini"] = 13, ["floater"] = 10, ["tree"] = 35, ["small tree"] = 30, ["spotlight"] = 10,
    };

    public static void Check(LevelText level, LevelWorld world, List<LevelFault> faults)
    {
        int own = 0;
        foreach (var (pool, (count, row)) in Count(level, world))
        {
            int limit = common.TryGetValue(pool, out int size) || world.Number == 1 && first.TryGetValue(pool, out size) ? size : world.LargestPool;
            if (count > limit) faults.Add(LevelChecks.At(level, row, $"{count} pieces \"{pool}\" are in sight from here, the pool has {limit}"));
            if (!common.ContainsKey(pool)) own += count;
        }
        if (own > world.PoolPieces) faults.Add(LevelChecks.At(level, 0, $"The world's own pools hold {world.PoolPieces} pieces, the level shows up to {own}"));
    }

    /// <summary>For each pool the most pieces in sight at once, and the first row of that sight.</summary>
    public static SortedDictionary<string, (int Count, int Row)> Count(LevelText level, LevelWorld world)
    {
        var most = new SortedDictionary<string, (int Count, int Row)>(StringComparer.Ordinal);
        var now = new Dictionary<string, int>();
        var rows = PoolsByRow(level, world);
        for (int row = 0; row < rows.Length; row++)
        {
            if (row >= Rows)
                foreach (string pool in rows[row - Rows]) now[pool]--;
            foreach (string pool in rows[row])
            {
                int count = now[pool] = now.GetValueOrDefault(pool) + 1;
                if (count > most.GetValueOrDefault(pool).Count) most[pool] = (count, Math.Max(0, row - Rows + 1));
            }
        }
        return most;
    }

    static List<string>[] PoolsByRow(LevelText level, LevelWorld world)
    {
        var board = new PathBoard(level);
        var pools = new List<string>[level.Rows.Count];
        for (int row = 0; row < pools.Length; row++)
        {
            var features = world.FeaturesAt(level.SegmentOf.IndexOf(level.SegmentOf[row]));
            pools[row] = [];
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (level.Rows[row][lane] != 0 && board.At(row, lane) is { } tile) AddPools(tile, features, board, pools[row]);
        }
        return pools;
    }

    static void AddPools(PathTile tile, ThemeFeatures features, PathBoard board, List<string> pools)
    {
        var rule = tile.Rule;
        if (rule.Floor && rule.Jump == 0) pools.Add((features & ThemeFeatures.AltGround) != 0 && rule.Crumble == "" ? "TileOD" : GroundShape(board, tile));
        if (rule.Pool == "riser" && (features & ThemeFeatures.Trees) != 0) pools.Add("small tree");
        else if (rule.Pool != "") pools.Add(rule.Pool);
        else if (rule.Mover != Sides.None) pools.Add("mover");
        else if (rule.Kill != Kill.None || rule.Clear < 19) pools.Add($"code {rule.Id}");
    }

    /// <summary>The shape of a ground piece follows from the neighbours that it joins.</summary>
    static string GroundShape(PathBoard board, PathTile tile)
    {
        bool Joins(int row, int lane, Sides side) => board.InSegment(tile, row, lane) is { } other && board.Joined(tile, other, side);
        bool[] sides = [Joins(1, 0, Sides.Far), Joins(0, 1, Sides.Right), Joins(-1, 0, Sides.Near), Joins(0, -1, Sides.Left)];
        bool[] corners = [Joins(1, 1, Sides.None), Joins(-1, 1, Sides.None), Joins(-1, -1, Sides.None), Joins(1, -1, Sides.None)];
        int open = sides.Count(s => !s);
        // A corner matters only where both of its sides are joined.
        int[] notches = [.. Enumerable.Range(0, 4).Where(c => !corners[c] && (open == 0 || sides[c] && sides[(c + 1) % 4]))];
        return open switch
        {
            0 => notches.Length switch { 0 => "TileX", 1 => "TileX1", 2 => (notches[1] - notches[0]) % 2 == 1 ? "TileX2a" : "TileX2b", 3 => "TileX3", _ => "TileX4" },
            1 => notches.Length switch { 0 => "TileT", 1 => notches[0] == (Array.IndexOf(sides, false) + 2) % 4 ? "TileT1b" : "TileT1a", _ => "TileT2" },
            2 => sides[0] == sides[2] ? "TileI" : notches.Length == 0 ? "TileL" : "TileL1",
            3 => "TileD",
            _ => "TileO",
        };
    }
}
