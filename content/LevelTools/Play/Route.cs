namespace Fivelane.Levels;

/// <summary>A place on a line: the quarter row, where across the path, and the row it flies to (0 while it rolls).</summary>
public readonly record struct LinePoint(int Step, float X, int Landing)
{
    public int Row => Step / Route.Steps;
}

/// <summary>
/// Finds lines through a stretch of path. Space is cut into quarter rows and twentieths of a lane; from the far end back, every
/// place gets the cost of the best line from there on, so lines, spare width and spare time can be read off from anywhere.
/// </summary>
public sealed partial class Route
{
    public const int Steps = 4, PerLane = 20, Width = LevelText.Lanes * PerLane;

    /// <summary>Rolling, and flights told apart by their landing row.</summary>
    const int Modes = 13;
    const float Dead = float.PositiveInfinity;

    struct Cell
    {
        public bool Floor, KillsRolling, KillsFlying;
        public byte Jump;
        public float RollPrize, FlyPrize;
    }

    readonly LevelWorld world;
    readonly Wishes wishes;
    readonly int first, last;
    readonly Cell[] cells;
    readonly float[] cost;
    readonly bool[] lands;
    readonly float reach;

    /// <param name="lanesPerSecond">How fast the hand moves the ball across.</param>
    /// <param name="viewpoint">Row of the eye: hazards whose shape can't be read yet from there count as plain floor.</param>
    /// <param name="buffer">Room from an earlier plan, for a caller that plans often.</param>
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
            {
                if (board.At(row, lane) is not { } tile) continue;
                if (tile.Rule.Jump > 0) lands[row + tile.Rule.Jump] = true;
                for (int step = 0; step < Steps && row >= fromRow; step++)
                    cells[(row * Steps + step - first) * LevelText.Lanes + lane] = Read(tile, step, viewpoint);
            }
        cost = buffer ?? new float[count * Modes * Width];
        Solve();
    }

    /// <summary>Room that a plan over the given number of rows needs.</summary>
    public static float[] Buffer(int rows) => new float[rows * Steps * Modes * Width];

    /// <summary>Whether a line leads on from here.</summary>
    public bool Lives(float y, float x, int landingRow) => Cost(StepOf(y), Slot(x), landingRow) < Dead;

    /// <summary>The best line from a place.</summary>
    public IEnumerable<LinePoint> Line(float y, float x, int landing)
    {
        int slot = Slot(x);
        for (int k = StepOf(y); k < last; k++)
        {
            yield return new LinePoint(k, (slot + 0.5f) / PerLane, landing);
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
    public float SpareTime(LinePoint at)
    {
        int slot = Slot(at.X), landing = at.Landing;
        float time = 0;
        for (int k = at.Step; k < last && time < 3; k++)
        {
            if (Enter(k + 1, slot, ref landing) == Dead) return time;
            time += 1f / Steps / world.Speed(k / Steps);
        }
        return 3;
    }

    /// <summary>Width in lanes of the band of places around this one from which a line leads on.</summary>
    public float SpareWidth(LinePoint at)
    {
        int slot = Slot(at.X), from = slot, to = slot;
        if (Cost(at.Step, slot, at.Landing) == Dead) return 0;
        while (from > 0 && Cost(at.Step, from - 1, at.Landing) < Dead) from--;
        while (to < Width - 1 && Cost(at.Step, to + 1, at.Landing) < Dead) to++;
        return (to - from + 1f) / PerLane;
    }

    Cell Read(PathTile tile, int step, float? viewpoint)
    {
        var rule = tile.Rule;
        bool middle = step == Steps / 2, known = viewpoint is null || tile.Row - viewpoint <= rule.Clear;
        float prize = tile.Taken ? 0 : rule.Crown ? wishes.Crown : rule.Gem ? wishes.Gem : 0;
        return new Cell
        {
            Floor = tile.Carries(tile.Row + (float)step / Steps + 0.05f) || !known,
            Jump = (byte)rule.Jump,
            KillsRolling = known && tile.Kill is not (Kill.None or Kill.Air or Kill.Hover),
            KillsFlying = known && (tile.Kill is Kill.All or Kill.Air || step > 0 && tile.Kill is Kill.Tree or Kill.Hover),
            RollPrize = !rule.InAir && (rule.Jump > 0 || middle) ? prize : 0,
            FlyPrize = rule.InAir && middle ? prize : 0,
        };
    }
}
