using Fivelane.Engine;

namespace Fivelane.Levels;

/// <summary>Lays tile codes with the game's own constructor, so that levels are judged by the rules that they are played by.</summary>
static class GameTiles
{
    /// <summary>The game builds one segment at a time; so do these tools, whoever asks.</summary>
    static readonly Lock building = new();

    static readonly List<Tile> records = [];
    static int used;

    /// <summary>Rows by which the path is built ahead of the ball.</summary>
    public const int BuiltAhead = 25;

    /// <summary>
    /// Lays a level as the world builds it, from a row of the world on, and shows the tiles of one segment after the other. They
    /// are gone afterwards.
    /// </summary>
    /// <param name="ballRow">Where the ball is when a segment is built, counted from the segment's start: models follow the ball's theme.</param>
    public static void Lay(LevelText level, LevelWorld world, Action<int, Tile?[,]> read, int fromRow = 0, int ballRow = -BuiltAhead)
    {
        lock (building)
        {
            GameManager.SetWorldNum(world.Number, false);
            LevelDesigner.Reset();
            RandomUtils.SetSeed(RandomUtils.DefaultSeed);
            var pools = LevelConstructor.TileNodes;
            LevelConstructor.TileNodes = NextNode;
            try
            {
                for (int start = 0, end; start < level.Rows.Count; start = end)
                {
                    end = level.SegmentOf.LastIndexOf(level.SegmentOf[start]) + 1;
                    LevelDesigner.TryChangeGeneratingTheme(fromRow + start);
                    LevelDesigner.ShouldRecolorWorld(fromRow + start + ballRow);
                    used = 0;
                    var tiles = LevelConstructor.LayTiles(Map(level, start, end), level.SegmentOf[start], start, flipped: false);
                    MarkNeighbours(tiles);
                    read(start, tiles);
                    for (int i = 0; i < used; i++) records[i].ResetTile();
                }
            }
            finally
            {
                LevelConstructor.TileNodes = pools;
            }
        }
    }

    /// <summary>The game's maps have the far end on top.</summary>
    static int[,] Map(LevelText level, int start, int end)
    {
        var map = new int[end - start, LevelText.Lanes];
        for (int row = start; row < end; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++) map[end - 1 - row, lane] = level.Rows[row][lane];
        return map;
    }

    /// <summary>Props endanger more than their own tile as soon as they are shown.</summary>
    static void MarkNeighbours(Tile?[,] tiles)
    {
        foreach (var tile in tiles)
        {
            if (tile is null) continue;
            foreach (var mark in DangerMarks.Of(tile.animType, tile.direction))
            {
                int row = tile.RowIndex + mark.Rows, lane = tile.TileIndex + mark.Columns;
                if (row >= 0 && row < tiles.GetLength(0) && lane >= 0 && lane < tiles.GetLength(1)) tiles[row, lane]?.SetAsDangerous(null, null, mark.Danger);
            }
        }
    }

    static Transform NextNode()
    {
        if (used == records.Count) records.Add(new SceneObject("Tile").AddComponent<Tile>());
        return records[used++].Transform;
    }
}
