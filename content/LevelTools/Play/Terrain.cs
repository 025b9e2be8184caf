namespace Fivelane.Levels;

/// <summary>
/// A stretch of road as planners see it, cut into quarter rows: what carries the ball, what kills it and what takes it along. Rides
/// go by numbers here; 0 is rolling.
/// </summary>
public sealed class Terrain
{
    public const int Steps = 4, PerLane = 20, Width = LevelText.Lanes * PerLane;

    /// <summary>Rows behind its beginning from which a ride may still be under way.</summary>
    const int LongestRide = Ride.Rocket;

    struct Cell
    {
        public bool Floor, KillsRolling, KillsFlying, IsUpstairs, KillsUpstairs, EndsPortal, Breaks;

        /// <summary>Rides that begin here for a ball that rolls, for one that flies, and for one whose upper road has ended.</summary>
        public int FromRoad, FromAir, FromUpstairs;
        public float RollPrize, FlyPrize;
    }

    /// <summary>A ride with the quarter rows that it can take, and a place of its own among those that are under way together.</summary>
    public readonly record struct Trip(Ride Ride, int First, int End, int Next, int Slot);

    readonly Dictionary<Ride, int> numbers = new() { [default] = 0 };
    readonly List<int> starts = [0];
    readonly Cell[] cells;

    /// <param name="viewpoint">Row of the eye: hazards whose shape can't be read yet from there count as plain floor.</param>
    /// <param name="now">The ride that the ball is on.</param>
    public Terrain(PathBoard board, int fromRow, int toRow, Wishes wishes, float? viewpoint = null, Ride now = default)
    {
        First = fromRow * Steps;
        Last = Math.Min(toRow, board.Rows) * Steps - 1;
        if (now.Way != Way.Roll) Number(now, First);
        cells = new Cell[(Last - First + 1) * LevelText.Lanes];
        for (int row = Math.Max(0, fromRow - LongestRide); row <= Last / Steps; row++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
            {
                if (board.At(row, lane) is not { } tile) continue;
                int fromRoad = Number(board.RideFrom(tile, flying: false), row * Steps),
                    fromAir = Number(board.RideFrom(tile, flying: true), row * Steps);
                for (int step = 0; step < Steps && row >= fromRow; step++)
                    At(row * Steps + step, lane) = Read(tile, step, wishes, viewpoint) with { FromRoad = fromRoad, FromAir = fromAir };
            }
        if (numbers.ContainsKey(new Ride(Way.Upstairs))) LetSink();
        for (int row = fromRow; row <= Last / Steps; row++)
            if (board.IsTwinned(row)) Fold(row);
        Trips = Arrange();
    }

    public int First { get; }
    public int Last { get; }

    /// <summary>All rides by their numbers.</summary>
    public Trip[] Trips { get; }

    /// <summary>Most rides under way together, rolling included.</summary>
    public int Slots { get; private set; } = 1;

    public int Find(Ride ride) => numbers.GetValueOrDefault(ride);

    /// <summary>Near enough to the middle of a lane for what lies there.</summary>
    public static bool Takes(int place) => place % PerLane is >= 6 and < PerLane - 6;

    /// <summary>
    /// Lets the ball come to a place; false where it dies. The ride changes where one ends or begins, and a pipe's end changes the place.
    /// </summary>
    /// <param name="prize">What lies there for a ball in the middle of the lane.</param>
    public bool Enter(int step, ref int place, ref int ride, out float prize)
    {
        prize = 0;
        if (ride != 0)
        {
            ref readonly var trip = ref Trips[ride];
            if (step >= trip.End && trip.Ride.Way == Way.Pipe) place = trip.Ride.Place * PerLane + PerLane / 2;
            ref readonly Cell there = ref At(step, place / PerLane);
            if (step < trip.End) return GoOn(there, step, trip.Ride, ref ride, out prize);
            ride = trip.Next;
            if (ride != 0) return trip.Ride.Way != Way.Chain || there.Floor && !there.KillsRolling;
        }
        ref readonly Cell cell = ref At(step, place / PerLane);
        (ride, prize) = (cell.FromRoad, cell.RollPrize);
        return cell.Floor && !cell.KillsRolling;
    }

    /// <summary>The same for a ride that is not over yet.</summary>
    static bool GoOn(in Cell cell, int step, Ride now, ref int ride, out float prize)
    {
        prize = 0;
        switch (now.Way)
        {
            case Way.Fly or Way.Chain:
                prize = cell.FlyPrize;
                if (cell.FromAir != 0) ride = cell.FromAir;
                return !cell.KillsFlying;
            case Way.Charge:
                prize = cell.RollPrize;
                return cell.Floor && (!cell.KillsRolling || cell.Breaks);
            case Way.Portal: return cell.Floor && (cell.EndsPortal || step / Steps < now.Until);
            case Way.Upstairs:
                if (!cell.IsUpstairs) ride = cell.FromUpstairs;
                else prize = cell.RollPrize;
                return !cell.IsUpstairs || !cell.KillsUpstairs;
            default: return true;
        }
    }

    ref Cell At(int step, int lane) => ref cells[(step - First) * LevelText.Lanes + lane];

    /// <summary>The number of a ride that can begin at a quarter row; what follows it gets one too.</summary>
    int Number(Ride ride, int start)
    {
        if (ride.Way == Way.Roll) return 0;
        if (!numbers.TryGetValue(ride, out int number))
        {
            numbers[ride] = number = starts.Count;
            starts.Add(start);
            Number(ride.Next(), ride.EndStep);
        }
        starts[number] = Math.Min(starts[number], start);
        return number;
    }

    static Cell Read(PathTile tile, int step, Wishes wishes, float? viewpoint)
    {
        var rule = tile.Rule;
        bool middle = step == Steps / 2, known = viewpoint is null || tile.Row - viewpoint <= rule.Clear;
        float prize = tile.Taken ? 0 : rule.Crown ? wishes.Crown : rule.Gem ? wishes.Gem : 0;
        return new Cell
        {
            Floor = tile.Carries(tile.Row + (float)step / Steps + 0.05f) || !known,
            KillsRolling = known && (tile.IsShunned || tile.Kill is not (Kill.None or Kill.Air or Kill.Hover or Kill.Upstairs)),
            KillsFlying = known && (tile.Kill is Kill.All or Kill.Air || step > 0 && tile.Kill is Kill.Tree or Kill.Hover),
            IsUpstairs = rule.IsUpstairs,
            KillsUpstairs = known && tile.Kill == Kill.Upstairs,
            Breaks = rule.Breaks,
            EndsPortal = rule.Toy == Toy.PortalEnd,
            RollPrize = !rule.InAir && (rule.Jump > 0 || middle) ? prize : 0,
            FlyPrize = rule.InAir && middle ? prize : 0,
        };
    }

    /// <summary>Wherever the upper road ends, the ball comes down some rows on.</summary>
    void LetSink()
    {
        bool HasUpstairs(int step) => step >= First && Enumerable.Range(0, LevelText.Lanes).Any(lane => At(step, lane).IsUpstairs);
        for (int step = First; step <= Last; step++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (!At(step, lane).IsUpstairs && (HasUpstairs(step) || HasUpstairs(step - Steps)))
                    At(step, lane).FromUpstairs = Number(new Ride(Way.Sink, step / Steps + Ride.FromUpstairs), step);
    }

    /// <summary>Where a twin rolls along, each place holds the dangers and prizes of its mirror image too.</summary>
    void Fold(int row)
    {
        for (int step = Math.Max(First, row * Steps); step < Math.Min(Last + 1, (row + 1) * Steps); step++)
            for (int lane = 0; lane < LevelText.Lanes / 2; lane++)
            {
                ref Cell left = ref At(step, lane), right = ref At(step, LevelText.Lanes - 1 - lane);
                left = right = new Cell
                {
                    Floor = left.Floor && right.Floor,
                    KillsRolling = left.KillsRolling || right.KillsRolling,
                    KillsFlying = left.KillsFlying || right.KillsFlying,
                    FromRoad = Math.Max(left.FromRoad, right.FromRoad),
                    FromAir = Math.Max(left.FromAir, right.FromAir),
                    RollPrize = left.RollPrize + right.RollPrize,
                    FlyPrize = left.FlyPrize + right.FlyPrize,
                };
            }
    }

    /// <summary>Gives each ride a slot that is free while it lasts.</summary>
    Trip[] Arrange()
    {
        var trips = new Trip[starts.Count];
        var free = new List<int> { int.MaxValue };
        foreach (var (ride, number) in numbers.OrderBy(n => starts[n.Value]))
        {
            if (number == 0) continue;
            int slot = free.FindIndex(1, end => end <= starts[number]);
            if (slot < 0)
            {
                slot = free.Count;
                free.Add(0);
            }
            free[slot] = ride.EndStep;
            trips[number] = new Trip(ride, starts[number], ride.EndStep, Find(ride.Next()), slot);
        }
        Slots = free.Count;
        return trips;
    }
}
