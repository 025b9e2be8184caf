namespace Fivelane.Levels;

/// <summary>The last touches on an arrangement: the right number of gems and crowns, and the shape of the road.</summary>
public sealed class Finish(Arrangement road)
{
    const int Gems = 20, Crowns = 3, ShortestRun = 4;
    const int Gem = (int)TileVal.Pickup, Ground = (int)TileVal.Ground, Pad = (int)TileVal.Jump, UpperFloor = (int)TileVal.SecondGroundTile;

    readonly LevelWorld world = road.World;
    readonly HashSet<int> refused = [];
    LevelText text = new();

    public LevelText Text()
    {
        road.Close();
        text = Join();
        StandIns.Place(text, world);
        if (road.Phrases.Count(p => GemsOf(p) >= ShortestRun) >= Gems / ShortestRun) KeepRuns();
        else Thin(rule => rule.Gem, Gems);
        Thin(rule => rule.Crown, Crowns);
        AddGems();
        Shape();
        MoveMissedGems();
        CrownSpots.Complete(text, world);
        // Before the finish line the road is whole again: nobody should fall off the last row.
        foreach (int[] row in text.Rows.TakeLast(2))
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (row[lane] == 0) row[lane] = Ground;
        return text;
    }

    /// <summary>A segment begins one row ahead of its phrase, since its first row needs a plain tile and beats often have none.</summary>
    LevelText Join()
    {
        int[][] rows =
        [
            .. Enumerable.Repeat(new[] { 1, 1, 1, 1, 1 }, LevelWorld.FirstBeatRow)
                .Concat(road.Phrases.SelectMany(p => p.Codes)).Select(r => r.ToArray())
        ];
        int[] cuts =
        [
            0,
            .. road.Phrases.Skip(1).Select(p => new[] { -1, -2, 0, 1 }.Select(off => p.Row + off).First(r => rows[r].Any(c => c is >= 0 and <= 3))),
            rows.Length
        ];
        var joined = new LevelText();
        for (int i = 1; i < cuts.Length; i++) joined.AddSegment(rows[cuts[i - 1]..cuts[i]]);
        return joined;
    }

    /// <summary>Leaves out gems or crowns, evenly over the level, until the right number remains.</summary>
    void Thin(Func<TileRule, bool> kind, int keep)
    {
        var places = TileRules.Places(text, kind).ToList();
        if (places.Count <= keep) return;
        for (int i = 0; i < places.Count; i++)
        {
            if ((i + 1) * keep / places.Count != i * keep / places.Count) continue;
            ref int code = ref text.Rows[places[i].Row][places[i].Lane];
            code = Bare(code);
        }
    }

    int GemsOf(Placed phrase) => Enumerable.Range(phrase.Row, phrase.Codes.Count).Where(r => r < text.Rows.Count).Sum(r => text.Rows[r].Count(IsGem));

    static bool IsGem(int code) => code != 0 && TileRules.Of(code).Gem;

    /// <summary>
    /// Keeps the gems of a few phrases, spread over the level, and whole: a run of gems on the beat draws a line, a single one is litter.
    /// Runs that a good player can't take whole, because they lead into the next trouble, make way for others.
    /// </summary>
    void KeepRuns()
    {
        int[][] all = [.. text.Rows.Select(r => r.ToArray())];
        var fit = road.Phrases.Where(p => GemsOf(p) == ShortestRun).ToList();
        for (int attempt = 0; attempt < 10; attempt++)
        {
            int runs = Gems / ShortestRun;
            var kept = Enumerable.Range(0, runs).Select(i => fit[(2 * i + 1) * fit.Count / (2 * runs)]).ToHashSet();
            foreach (var phrase in road.Phrases)
                for (int r = phrase.Row; r < Math.Min(phrase.End, text.Rows.Count); r++)
                    for (int lane = 0; lane < LevelText.Lanes; lane++)
                        text.Rows[r][lane] = IsGem(all[r][lane]) && !kept.Contains(phrase) ? Bare(all[r][lane]) : all[r][lane];
            var ball = new Pilot(text, world, Hand.Steady, Wishes.Everything).Play(text.Rows.Count - 1).Ball;
            var taken = ball.Pickups.Select(t => (t.Row, t.Lane)).ToHashSet();
            var missed = TileRules.Places(text, rule => rule.Gem).Where(p => !taken.Contains(p)).Select(p => p.Row).ToList();
            if (missed.Count == 0) return;
            if (fit.RemoveAll(p => kept.Contains(p) && missed.Any(r => r >= p.Row && r < p.End)) == 0 || fit.Count < runs) return;
        }
    }

    /// <summary>What is left of a gem's tile without the gem.</summary>
    static int Bare(int code) => TileRules.Of(code) switch { { IsUpstairs: true } => UpperFloor, { Jump: > 0 } => Pad, _ => Ground };

    /// <summary>Where the best line crosses each row.</summary>
    float[] Line(Wishes wishes)
    {
        var places = new float[text.Rows.Count];
        Array.Fill(places, 2.5f);
        foreach (var point in new Route(PathBoard.Forecast(text), world, 0, text.Rows.Count, wishes).Line(0, 2.5f)) places[point.Row] = point.X;
        return places;
    }

    /// <summary>
    /// Puts the gems that are still missing on half beats where the gaps between gems are longest, beside the line rather than on
    /// it, left and right in turn, so that they make the player swing.
    /// </summary>
    void AddGems()
    {
        float[] line = Line(Wishes.Gems), daring = Line(Wishes.Everything);
        var rows = TileRules.Places(text, rule => rule.Gem).Select(p => p.Row).ToList();
        var free = Enumerable.Range(12, text.Rows.Count - 20)
            .Where(r => (r - LevelWorld.FirstBeatRow) % world.Beat == 3 && !refused.Contains(r) && Math.Abs(line[r] - daring[r]) < 0.3f).ToList();
        while (rows.Count < Gems && free.Count > 0)
        {
            int row = free.MaxBy(r => rows.Select(g => Math.Abs(g - r)).DefaultIfEmpty(99).Min());
            free.Remove(row);
            int lane = (int)line[row], side = rows.Count % 2 == 0 ? 1 : -1;
            int place = new[] { lane + side, lane - side, lane }.Append(-1)
                .First(l => l < 0 || l < LevelText.Lanes && Enumerable.Range(row - 3, 7).All(r => text.Rows[r][l] == Ground));
            if (place < 0) continue;
            text.Rows[row][place] = Gem;
            rows.Add(row);
        }
    }

    /// <summary>Gems that a careful player misses on the way to the crowns go somewhere else.</summary>
    void MoveMissedGems()
    {
        for (int attempt = 0; attempt < 8; attempt++)
        {
            var ball = new Pilot(text, world, Hand.Steady, Wishes.Everything).Play(text.Rows.Count - 1).Ball;
            var taken = ball.Pickups.Select(t => (t.Row, t.Lane)).ToHashSet();
            var missed = TileRules.Places(text, rule => rule.Id == Gem).Where(p => p.Row < ball.Y && !taken.Contains(p)).ToList();
            if (missed.Count == 0) return;
            foreach (var (row, lane) in missed)
            {
                text.Rows[row][lane] = Ground;
                refused.Add(row);
            }
            AddGems();
        }
    }

    /// <summary>
    /// Cuts plain floor that no line worth taking comes near, in blocks of half a beat, so that the road bends with the player.
    /// Where nothing else happens the road winds by itself.
    /// </summary>
    void Shape()
    {
        float[][] lines = [Line(Wishes.Gems), Line(Wishes.Everything)];
        int[][] whole = [.. text.Rows.Select(r => r.ToArray())];
        int block = 0;
        foreach (var phrase in road.Phrases)
            for (int start = phrase.Row; start < phrase.End; start += world.Beat)
            {
                CutBeside(phrase, start, start + 3, lines, ref block);
                CutBeside(phrase, start + 3, start + world.Beat, lines, ref block);
            }
        // Every pad keeps the tile that leads to it and the two it lands on.
        foreach (var (row, lane) in TileRules.Places(text, rule => rule.Jump > 0).ToList())
            foreach (int kept in (ReadOnlySpan<int>)
                [row - 1, row + TileRules.Of(text.Rows[row][lane]).Jump, row + TileRules.Of(text.Rows[row][lane]).Jump + 1])
                if (kept > 0 && kept < whole.Length && whole[kept][lane] == Ground && text.Rows[kept][lane] == 0) text.Rows[kept][lane] = Ground;
    }

    void CutBeside(Placed phrase, int from, int to, float[][] lines, ref int block)
    {
        var near = Enumerable.Range(from - 3, to - from + 6).SelectMany(r => lines.Select(l => l[Math.Clamp(r, 0, l.Length - 1)])).ToList();
        float winding = Enumerable.Range(from - 5, to - from + 12).All(IsQuiet) ? 0.9f * MathF.Sin(block++ * MathF.PI / 4) : 0;
        int left = (int)MathF.Floor(near.Min() - phrase.Hug - winding), right = (int)MathF.Floor(near.Max() + phrase.Hug - winding);
        for (int row = from; row < Math.Min(to, phrase.End); row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if ((lane < left || lane > right) && text.Rows[row][lane] == Ground) text.Rows[row][lane] = 0;
    }

    bool IsQuiet(int row) => text.Rows[Math.Clamp(row, 0, text.Rows.Count - 1)].All(c => c is 0 or Ground or Gem);
}
