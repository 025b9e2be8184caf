namespace Fivelane.Levels;

/// <summary>What the planner values besides staying alive.</summary>
public readonly record struct Wishes(float Gem, float Crown)
{
    public static readonly Wishes None = new(0, 0), Gems = new(400, 0), Everything = new(400, 4000);
}

/// <summary>
/// Finds lines through a stretch of path. Space is cut into quarter rows and twentieths of a lane; from the far end back,
/// every place gets the cost of the best line from there on, so lines, spare width and spare time can be read off from anywhere.
/// </summary>
public sealed class Route
{
    public const int Steps = 4, PerLane = 20, Width = LevelText.Lanes * PerLane;
    const int Modes = 13;
    const float Dead = float.PositiveInfinity;

    struct Cell { public bool Floor, KillsRolling, KillsFlying; public byte Jump; public float RollPrize, FlyPrize; }

    readonly LevelWorld world;
    readonly Wishes wishes;
    readonly int first, last;
    readonly Cell[] cells;
    readonly float[] cost;
    readonly bool[] lands;
    readonly float reach;

    /// <summary>Plans from one row to another. With a viewpoint, hazards whose shape cannot be read yet from that row count as plain floor.</summary>
    public Route(PathBoard board, LevelWorld world, int fromRow, int toRow, Wishes wishes, float lanesPerSecond = 3.2f, float? viewpoint = null, float[]? buffer = null)
    {
        (this.world, this.wishes, reach) = (world, wishes, lanesPerSecond);
        first = fromRow * Steps;
        last = Math.Min(toRow, board.Rows) * Steps - 1;
        int count = last - first + 1;
        cells = new Cell[count * LevelText.Lanes];
        lands = new bool[last / Steps + 12];
        for (int row = Math.Max(0, fromRow - 8); row <= last / Steps; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (board.At(row, lane) is { } tile)
                {
                    if (tile.Rule.Jump > 0) lands[row + tile.Rule.Jump] = true;
                    for (int step = 0; step < Steps && row >= fromRow; step++) cells[(row * Steps + step - first) * LevelText.Lanes + lane] = Read(tile, step, viewpoint);
                }
        cost = buffer ?? new float[count * Modes * Width];
        Solve();
    }

    /// <summary>Room that a plan over the given number of rows needs; a caller that plans often can pass the same buffer again.</summary>
    public static float[] Buffer(int rows) => new float[rows * Steps * Modes * Width];

    Cell Read(PathTile tile, int step, float? viewpoint)
    {
        bool middle = step == Steps / 2, known = viewpoint == null || tile.Row - viewpoint <= tile.Rule.Clear;
        float prize = tile.Taken ? 0 : tile.Rule.Crown ? wishes.Crown : tile.Rule.Gem ? wishes.Gem : 0;
        return new Cell
        {
            Floor = tile.Carries(tile.Row + (float)step / Steps + 0.05f) || !known,
            Jump = (byte)tile.Rule.Jump,
            KillsRolling = known && tile.Kill is not (Kill.None or Kill.Air or Kill.Hover),
            KillsFlying = known && (tile.Kill is Kill.All or Kill.Air || step > 0 && tile.Kill is Kill.Tree or Kill.Hover),
            RollPrize = !tile.Rule.InAir && (tile.Rule.Jump > 0 || middle) ? prize : 0,
            FlyPrize = tile.Rule.InAir && middle ? prize : 0,
        };
    }

    // Mode 0 is rolling; the others are flights, told apart by their landing row.
    static int ModeOf(int landingRow) => landingRow == 0 ? 0 : 1 + landingRow % (Modes - 1);
    int Index(int k, int mode) => ((k - first) * Modes + mode) * Width;

    /// <summary>Lane widths, in twentieths, that a comfortable hand can move the ball in one quarter row.</summary>
    int Reach(int k)
    {
        float perStep = reach * PerLane / Steps / world.Speed(k / Steps);
        return (int)((k + 1) * perStep) - (int)(k * perStep);
    }

    void Solve()
    {
        Span<float> next = stackalloc float[Width];
        for (int k = last - 1; k >= first; k--)
        {
            Settle(k, 0, next);
            int row = (k + 1) / Steps;
            for (int landing = row; landing <= row + 8 && landing < lands.Length; landing++)
                if (lands[landing] && k < landing * Steps + 1) Settle(k, landing, next);
        }
    }

    void Settle(int k, int landing, Span<float> next)
    {
        Span<int> fate = stackalloc int[LevelText.Lanes];
        for (int lane = 0; lane < LevelText.Lanes; lane++) fate[lane] = EnterLane(k + 1, lane, landing, next.Slice(lane * PerLane, PerLane));
        int reachHere = Reach(k);
        Span<float> here = cost.AsSpan(Index(k, ModeOf(landing)), Width);
        next.CopyTo(here);
        for (int move = 1; move <= reachHere; move++)
        {
            float effort = move * move * 0.5f;
            for (int x = move; x < Width; x++)
            {
                here[x] = Math.Min(here[x], next[x - move] + effort);
                here[x - move] = Math.Min(here[x - move], next[x] + effort);
            }
        }
        // A line close to where none leads on, or where a pad would change everything, is allowed but disliked.
        int start = 0;
        for (int x = 0; x <= Width; x++)
        {
            bool open = x < Width && next[x] < Dead, same = x == 0 || x < Width && fate[x / PerLane] == fate[(x - 1) / PerLane];
            if (open && same) continue;
            for (int side = start; side < x; side++) here[side] += Shy(Math.Min(side - start + 1, x - side));
            start = open ? x : x + 1;
        }
    }

    static float Shy(int distance) => distance >= 24 ? 0 : distance >= 10 ? (24 - distance) * 0.05f : 0.7f + (10 - distance) * (10 - distance) * 0.5f;

    /// <summary>The costs from the places of one lane at a step on, given how the ball comes there; answers the row it flies to, or -1 for death.</summary>
    int EnterLane(int k, int lane, int landing, Span<float> costs)
    {
        ref readonly Cell cell = ref cells[(k - first) * LevelText.Lanes + lane];
        if (!Passes(cell, k, ref landing, out float prize)) { costs.Fill(Dead); return -1; }
        if (k >= last) costs.Clear();
        else cost.AsSpan(Index(k, ModeOf(landing)) + lane * PerLane, PerLane).CopyTo(costs);
        if (prize > 0) for (int x = 6; x < PerLane - 6; x++) costs[x] -= prize;
        return landing;
    }

    /// <summary>Whether the ball survives a cell; the landing row changes when it touches down or takes off.</summary>
    static bool Passes(in Cell cell, int k, ref int landing, out float prize)
    {
        bool flying = landing != 0 && k < landing * Steps + 1;
        prize = flying ? cell.FlyPrize : cell.RollPrize;
        if (flying) return !cell.KillsFlying;
        landing = cell.Jump > 0 ? k / Steps + cell.Jump : 0;
        return cell.Floor && !cell.KillsRolling;
    }

    float Enter(int k, int x, ref int landing)
    {
        if (!Passes(cells[(k - first) * LevelText.Lanes + x / PerLane], k, ref landing, out float prize)) return Dead;
        return Cost(k, x, landing) - (x % PerLane is >= 6 and < PerLane - 6 ? prize : 0);
    }

    static int Slot(float x) => Math.Clamp((int)(x * PerLane), 0, Width - 1);
    int StepOf(float y) => Math.Clamp((int)(y * Steps), first, last);
    float Cost(int k, int x, int landing) => k >= last ? 0 : cost[Index(k, ModeOf(landing)) + x];

    /// <summary>Whether a line leads on from here.</summary>
    public bool Lives(float y, float x, int landingRow) => Cost(StepOf(y), Slot(x), landingRow) < Dead;

    /// <summary>The best line from a place: for each quarter row where the ball should be and the row it flies to.</summary>
    public IEnumerable<(int Step, float X, int Landing)> Line(float y, float x, int landing)
    {
        int slot = Slot(x);
        for (int k = StepOf(y); k < last; k++)
        {
            yield return (k, (slot + 0.5f) / PerLane, landing);
            int best = -1, reachHere = Reach(k) + 1;
            float least = Dead;
            for (int to = Math.Max(0, slot - reachHere); to <= Math.Min(Width - 1, slot + reachHere); to++)
            {
                int after = landing;
                float c = Enter(k + 1, to, ref after) + (to - slot) * (to - slot) * 0.5f;
                if (c < least) (least, best) = (c, to);
            }
            if (best < 0) yield break;
            slot = best;
            Enter(k + 1, slot, ref landing);
        }
    }

    /// <summary>Seconds the player may do nothing here before no line is left, at most three.</summary>
    public float SpareTime(int k, float x, int landing)
    {
        int slot = Slot(x);
        float time = 0;
        for (; k < last && time < 3; k++)
        {
            if (Enter(k + 1, slot, ref landing) == Dead) return time;
            time += 1f / Steps / world.Speed(k / Steps);
        }
        return 3;
    }

    /// <summary>Width in lanes of the band of places around this one from which a line leads on.</summary>
    public float SpareWidth(int k, float x, int landing)
    {
        int slot = Slot(x), from = slot, to = slot;
        if (Cost(k, slot, landing) == Dead) return 0;
        while (from > 0 && Cost(k, from - 1, landing) < Dead) from--;
        while (to < Width - 1 && Cost(k, to + 1, landing) < Dead) to++;
        return (to - from + 1f) / PerLane;
    }
}
