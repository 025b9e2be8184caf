namespace Fivelane.Game;

// Finds the tiles that hang together.
public static partial class LevelConstructor
{
    /// <summary>The piece of path that a board tile is part of, beginning with the tile. It ends with the tile's segment.</summary>
    public static List<SegmentTileIndex> GetTileSection(SegmentTileIndex start)
    {
        var section = new List<SegmentTileIndex>();
        Visit(start);
        return section;

        void Visit(SegmentTileIndex index)
        {
            section.Add(index);
            var tile = TileBoard.Present.TileAt(index);
            foreach (var side in Directions.MainDirections)
            {
                var next = OffsetIndex(index, side);
                if (TileBoard.Present.HasTile(next) && !section.Contains(next) && CanConnect(tile, TileBoard.Present.TileAt(next), side)) Visit(next);
            }
        }
    }

    /// <summary>The cells with a tile beside any of the given ones.</summary>
    public static List<SegmentTileIndex> GetSectionAdjacents(Tile[] tiles)
    {
        var found = new List<SegmentTileIndex>();
        foreach (var side in Directions.MainDirections)
            foreach (var tile in tiles)
            {
                var next = OffsetIndex(tile.Index, side);
                if (TileBoard.Present.HasTile(next) && !found.Contains(next)) found.Add(next);
            }
        return found;
    }

    /// <summary>One step on the same board; it may leave the segment.</summary>
    public static SegmentTileIndex OffsetIndex(SegmentTileIndex index, Direction direction)
    {
        if (direction == Direction.Null) return index;
        var step = Directions.ToOffset(direction);
        return new(index.X, index.Y + step.Y, index.Z + step.X);
    }

    /// <summary>Searches the segment being built, which is not on the board yet.</summary>
    static List<Tile> CollectSegmentSection(Tile start)
    {
        var section = new List<Tile>();
        Visit(start);
        return section;

        void Visit(Tile tile)
        {
            section.Add(tile);
            foreach (var side in Directions.MainDirections)
            {
                var next = OffsetIndex(tile.Index, side);
                if (CellAt(next.Y, next.Z) is { } neighbour && !section.Contains(neighbour) && CanConnect(tile, neighbour, side)) Visit(neighbour);
            }
        }
    }
}
