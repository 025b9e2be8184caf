namespace Fivelane.Levels;

public sealed partial class Route
{
    static int ModeOf(int landingRow) => landingRow == 0 ? 0 : 1 + landingRow % (Modes - 1);
    static int Slot(float x) => Math.Clamp((int)(x * PerLane), 0, Width - 1);
    int Index(int k, int mode) => ((k - first) * Modes + mode) * Width;
    int StepOf(float y) => Math.Clamp((int)(y * Steps), first, last);
    float Cost(int k, int x, int landing) => k >= last ? 0 : cost[Index(k, ModeOf(landing)) + x];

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

    /// <summary>Works out the costs of one quarter row from those of the next.</summary>
    void Settle(int k, int landing, Span<float> next)
    {
        Span<int> fate = stackalloc int[LevelText.Lanes];
        for (int lane = 0; lane < LevelText.Lanes; lane++) fate[lane] = EnterLane(k + 1, lane, landing, next.Slice(lane * PerLane, PerLane));
        int reachHere = Reach(k);
        var here = cost.AsSpan(Index(k, ModeOf(landing)), Width);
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
        if (!Passes(cell, k, ref landing, out float prize))
        {
            costs.Fill(Dead);
            return -1;
        }
        if (k >= last) costs.Clear();
        else cost.AsSpan(Index(k, ModeOf(landing)) + lane * PerLane, PerLane).CopyTo(costs);
        if (prize > 0)
            for (int x = 0; x < PerLane; x++)
                if (Takes(x)) costs[x] -= prize;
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
        return Cost(k, x, landing) - (Takes(x % PerLane) ? prize : 0);
    }

    /// <summary>Near enough to the middle of a lane for what lies there.</summary>
    static bool Takes(int placeInLane) => placeInLane is >= 6 and < PerLane - 6;
}
