namespace Fivelane.Levels;

/// <summary>Rows of a level that leave the same lanes open, and how they can be made wider, narrower, or moved by a lane.</summary>
/// <param name="Open">The lanes that lead through.</param>
sealed record Gate(int From, int To, int[] Open)
{
    const int Longest = 4, Ground = (int)TileVal.Ground;

    /// <summary>All of a level, in the order of play; none where the ball may fly or a toy holds it.</summary>
    /// <param name="mayStand">Tells rows of a longer stretch in which another gate could stand.</param>
    public static List<Gate> Find(PathBoard board, Func<int, bool> mayStand)
    {
        var gates = new List<Gate>();
        int free = LevelWorld.FirstBeatRow;
        for (int row = free, end; row < board.Rows; row = end)
        {
            int[] open = board.OpenLanes(row);
            for (end = row + 1; end < board.Rows && board.OpenLanes(end).SequenceEqual(open); end++) { }
            if (open.Length == 0 || board.HasToy(row)) free = end + Swing.RideRows;
            else if (row < free || open.Length == LevelText.Lanes) continue;
            else if (end - row <= Longest) gates.Add(new Gate(row, end - 1, open));
            else gates.AddRange(from at in Enumerable.Range(row + 1, end - row - 2) where mayStand(at) select new Gate(at, at, open));
        }
        return gates;
    }

    /// <summary>Every way to open one lane more beside those that are.</summary>
    public IEnumerable<Action<LevelText>> Wider(LevelText level) =>
        from lane in Closed where Open.Contains(lane - 1) || Open.Contains(lane + 1) where IsSimple(level, lane) select Put(lane, _ => Ground);

    /// <summary>Every way to leave less room, or less time, or to lead elsewhere.</summary>
    public IEnumerable<Action<LevelText>> Harder(LevelText level) =>
        [.. Open.SelectMany(lane => Without(lane, level)), .. Walled(level), .. Longer(level), .. Moved(level)];

    /// <summary>The way to have blocks stand where holes are: a ball can roll along the edge of a hole, but not along a block.</summary>
    IEnumerable<Action<LevelText>> Walled(LevelText level)
    {
        int[] holes = [.. Closed.Where(lane => (Open.Contains(lane - 1) || Open.Contains(lane + 1)) && Rows.All(row => level.Rows[row][lane] == 0))];
        if (holes.Length > 0 && CommonBlock(level) is { } block)
            yield return holes.Select(lane => Put(lane, _ => block)).Aggregate((all, next) => all + next);
    }

    /// <summary>What a level blocks lanes with most.</summary>
    static int? CommonBlock(LevelText level) =>
        level.Rows.SelectMany(static row => row).Where(static code => code is not (0 or Ground) && IsSimple(code)).GroupBy(static code => code)
            .MaxBy(static same => same.Count())?.Key;

    /// <summary>Every way to close a lane with what closes another one, as long as one stays open.</summary>
    IEnumerable<Action<LevelText>> Without(int lane, LevelText level) =>
        Open.Length < 2 || !Open.Contains(lane) || !IsPlain(level, lane) ? [] :
        from like in Closed where IsSimple(level, like) orderby Math.Abs(like - lane) select Put(lane, codes => codes[like]);

    /// <summary>The way to keep its lanes closed for a row more, if there is one: that leaves less time to get to the next gate.</summary>
    IEnumerable<Action<LevelText>> Longer(LevelText level)
    {
        int next = To + 1;
        if (next >= level.Rows.Count || To - From + 2 > Longest || !Open.Any(lane => level.Rows[next][lane] == Ground)) yield break;
        int[] lanes = [.. Closed.Where(lane => level.Rows[next][lane] == Ground && IsSimple(level, lane))];
        if (lanes.Length == 0) yield break;
        yield return text =>
        {
            foreach (int lane in lanes) text.Rows[next][lane] = text.Rows[To][lane];
        };
    }

    /// <summary>Every way to change places of an open lane and a closed one beside it.</summary>
    public IEnumerable<Action<LevelText>> Moved(LevelText level) =>
        from lane in Open where IsPlain(level, lane)
        from beside in Closed where Math.Abs(beside - lane) == 1 && IsSimple(level, beside)
        select Put(lane, codes => codes[beside]) + Put(beside, _ => Ground);

    IEnumerable<int> Closed => Enumerable.Range(0, LevelText.Lanes).Except(Open);
    IEnumerable<int> Rows => Enumerable.Range(From, To - From + 1);

    Action<LevelText> Put(int lane, Func<int[], int> code) => level =>
    {
        foreach (int row in Rows) level.Rows[row][lane] = code(level.Rows[row]);
    };

    bool IsPlain(LevelText level, int lane) => Rows.All(row => level.Rows[row][lane] == Ground);

    /// <summary>Closed by holes or by pieces that reach no further than their own tile.</summary>
    bool IsSimple(LevelText level, int lane) =>
        Rows.All(row => level.Rows[row][lane] is 0 or Ground || IsSimple(level.Rows[row][lane])) && Rows.Any(row => level.Rows[row][lane] != Ground);

    static bool IsSimple(int code) => TileRules.Find(code) is
    {
        Floor: true, Toy: Toy.None, Jump: 0, Gem: false, Crown: false, IsUpstairs: false, Mover: Sides.None, Kill: Kill.Roll or Kill.All or Kill.Tree,
        Beside.Length: 0,
    };
}
