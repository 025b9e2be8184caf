namespace Fivelane.Levels;

// Where toys take the ball along, and where it has a twin.
public sealed partial class PathBoard
{
    readonly bool[] twinned;

    /// <summary>The ride on which a tile takes a ball that rolls or flies to it.</summary>
    public Ride RideFrom(PathTile tile, bool flying) => (tile.Rule.Toy, flying) switch
    {
        (Toy.Rocket, _) => new(Way.Fly, tile.Row + Ride.Rocket),
        (Toy.PortalStart, _) => new(Way.Portal, tile.Row + BallRules.TeleportRows),
        (Toy.Lift, true) => new(Way.Rise, tile.Row + BallRules.RiseRows),
        (Toy.Force, false) => new(Way.Charge, tile.Row + BallRules.ForceRows),
        (Toy.Chain, false) => Ride.ChainFrom(tile.Row),
        (Toy.PipeStart, false) => PipeEnd(tile) is { } end ? new(Way.Pipe, end.Row, end.Lane) : default,
        (_, false) when tile.Rule.Jump > 0 => new(Way.Fly, tile.Row + tile.Rule.Jump),
        _ => default,
    };

    /// <summary>Whether a twin rolls along in a row, if the ball took the gate before it.</summary>
    public bool IsTwinned(int row) => twinned[row];

    /// <summary>Where a pipe comes out: the first end from its own row on, lanes from the left; null where it leads nowhere.</summary>
    PathTile? PipeEnd(PathTile entry)
    {
        for (int rows = 0; rows < BallRules.QueryRows; rows++)
            for (int lane = 0; lane < LevelText.Lanes; lane++)
                if (InSegment(entry, rows, lane - entry.Lane) is { Rule.Toy: Toy.PipeEnd } end) return end;
        return null;
    }

    bool[] FindTwinnedRows()
    {
        var found = new bool[Rows];
        bool isOn = false;
        for (int row = 0; row < Rows; row++)
        {
            bool Has(Toy toy) => Across(row).Any(tile => tile?.Rule.Toy == toy);
            isOn &= !Has(Toy.Join);
            found[row] = isOn;
            isOn |= Has(Toy.Twin);
        }
        return found;
    }
}
