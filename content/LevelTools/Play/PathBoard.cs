namespace Fivelane.Levels;

/// <summary>The tiles of a level, with everything that changes them: movers, crumbling floors, lasers, neighbours made deadly.</summary>
public sealed class PathBoard
{
    /// <summary>Rows before a laser at which the ball sets it off; it burns all of them.</summary>
    const int LaserReach = 5;

    /// <summary>Rows the ball rolls until floor that it set in motion is gone.</summary>
    const float RowsToFall = 1;

    /// <summary>Rows the ball rolls until a mover has set off its neighbours.</summary>
    const float RowsToTrigger = 0.7f;

    static readonly Sides[] around = [Sides.Top, Sides.Right, Sides.Bottom, Sides.Left];

    readonly PathTile?[,] tiles;
    readonly LevelText level;

    public PathBoard(LevelText level)
    {
        this.level = level;
        tiles = new PathTile?[Rows, LevelText.Lanes];
        for (int row = 0; row < Rows; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (level.Rows[row][lane] is not 0 and var code && TileRules.Find(code) is { } rule) tiles[row, lane] = new PathTile(rule, row, lane);
        foreach (var tile in tiles.Cast<PathTile?>().ToArray())
            if (tile is not null) SpreadDanger(tile);
    }

    public int Rows => level.Rows.Count;

    /// <summary>
    /// A board on which every mover has moved as if the ball had rolled onto the first row of each: what a player expects to
    /// happen.
    /// </summary>
    public static PathBoard Forecast(LevelText level)
    {
        var board = new PathBoard(level);
        for (int row = 0; row < board.Rows; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (board.tiles[row, lane] is { Rule: { Mover: not Sides.None, Auto: false } } tile) board.Move(tile, row + 0.05f);
        return board;
    }

    public PathTile? At(int row, int lane) => row >= 0 && row < Rows && lane is >= 0 and < LevelText.Lanes ? tiles[row, lane] : null;

    /// <summary>A neighbour by rows and lanes, if it was built together with the tile.</summary>
    public PathTile? InSegment(PathTile tile, int rows, int lanes) =>
        At(tile.Row + rows, tile.Lane + lanes) is { } other && level.Rows[other.Row][other.Lane] != 0 && level.SegmentOf[other.Row] == level.SegmentOf[tile.Row] ? other : null;

    /// <summary>Whether two neighbouring tiles form one piece that moves, crumbles and is drawn together.</summary>
    public bool Joined(PathTile a, PathTile b, Sides side)
    {
        TileRule p = a.Rule, q = b.Rule;
        if (p.Alone || q.Alone || !p.Floor || !q.Floor || p.Jump > 0 || q.Jump > 0 || a.Moved || b.Moved) return false;
        if (p.Crumbles || q.Crumbles)
        {
            bool Either(TileSurface surface) => p.Surface == surface || q.Surface == surface;
            if (!p.Crumbles || !q.Crumbles || Either(TileSurface.FragileChecker)) return false;
            if (Either(TileSurface.FragileRow)) return a.Row == b.Row;
            if (Either(TileSurface.FragileColumn)) return a.Lane == b.Lane;
            return p.Surface == q.Surface;
        }
        if (p.Slide != q.Slide && p.Kill != Kill.Roller && q.Kill != Kill.Roller) return false;
        return (p.Edge & side) == 0 && (q.Edge & Opposite(side)) == 0;
    }

    /// <summary>The ball at distance y touches a crumbling tile: its section falls one row of travel later.</summary>
    public void Crumble(PathTile tile, float y)
    {
        float start = Math.Max(y, tile.Row + 0.51f);
        foreach (var part in Section(tile))
        {
            part.Used = true;
            part.Until = Math.Min(part.Until, start + RowsToFall);
        }
    }

    /// <summary>The ball touches a mover: its section shifts by one tile and sets off the automatic movers beside its new place.</summary>
    public void Move(PathTile tile, float y)
    {
        if (tile.Used || tile.Moved) return;
        tile.Used = true;
        var section = tile.Rule.Alone ? [tile] : Section(tile);
        var arrivals = new List<(PathTile To, Kill Kill)>();
        var triggered = new List<PathTile>();
        foreach (var part in section)
        {
            if (!Step(part, tile.Rule.Mover, out int row, out int lane)) continue;
            if (tiles[row, lane] is { } there) arrivals.Add((there, part.Kill));
            else there = tiles[row, lane] = new PathTile(part.Rule, row, lane) { From = y, Kill = part.Kill, Used = true };
            there.Moved = there.Replaced = true;
            foreach (var side in around)
                if (Beside(there, side) is { Rule.Auto: true, Used: false, Moved: false } next && !section.Contains(next) && !triggered.Contains(next)) triggered.Add(next);
        }
        tile.Moved = true;
        foreach (var (to, kill) in arrivals) to.Kill = kill;
        foreach (var next in triggered) Move(next, y + RowsToTrigger);
        foreach (var part in section)
            if (!part.Replaced) part.Until = Math.Min(part.Until, y + RowsToFall);
    }

    void SpreadDanger(PathTile tile)
    {
        foreach (var (kill, rows, lanes) in tile.Rule.Beside)
            if (InSegment(tile, rows, lanes) is { Rule.Kill: Kill.None } near && near.Rule.Model != GeoType.Crusher) near.Kill = kill;
        if (tile.Rule.Kill != Kill.Laser) return;
        // It burns its column, holes included.
        for (int row = tile.Row; row >= tile.Row - LaserReach && row >= 0 && level.SegmentOf[row] == level.SegmentOf[tile.Row]; row--)
            (tiles[row, tile.Lane] ??= new PathTile(TileRules.Of((int)TileVal.Ground), row, tile.Lane) { From = tile.Row - LaserReach }).Kill = Kill.Roll;
    }

    List<PathTile> Section(PathTile start)
    {
        List<PathTile> found = [start];
        for (int i = 0; i < found.Count; i++)
            foreach (var side in around)
                if (Beside(found[i], side) is { } next && !found.Contains(next) && Joined(found[i], next, side)) found.Add(next);
        return found;
    }

    /// <summary>The tile one step to a side within the same segment.</summary>
    PathTile? Beside(PathTile tile, Sides side) => Step(tile, side, out int row, out int lane) ? tiles[row, lane] : null;

    bool Step(PathTile tile, Sides side, out int row, out int lane)
    {
        row = tile.Row + (side == Sides.Top ? 1 : side == Sides.Bottom ? -1 : 0);
        lane = tile.Lane + (side == Sides.Right ? 1 : side == Sides.Left ? -1 : 0);
        return row >= 0 && row < Rows && lane is >= 0 and < LevelText.Lanes && level.SegmentOf[row] == level.SegmentOf[tile.Row];
    }

    static Sides Opposite(Sides side) => side switch
    {
        Sides.Top => Sides.Bottom, Sides.Bottom => Sides.Top, Sides.Left => Sides.Right, Sides.Right => Sides.Left, _ => side,
    };
}
