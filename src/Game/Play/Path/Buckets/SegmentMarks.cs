namespace Fivelane.Game;

/// <summary>
/// Codes of a segment file that say something about the segment and stand for an ordinary tile: where it starts, and how
/// often it comes in some worlds.
/// </summary>
public static class SegmentMarks
{
    /// <summary>The row with this code is the first row of its segment.</summary>
    public static bool StartsSegment(int code) =>
        code is >= (int)TileVal.StartEmpty and <= (int)TileVal.StartJump or (int)TileVal.StartSecondGroundTile;

    /// <summary>The mark that begins a segment and stands for a tile; null for tiles that have none.</summary>
    public static int? StartFor(int tile)
    {
        foreach (var mark in (ReadOnlySpan<TileVal>)[TileVal.StartEmpty, TileVal.StartGround, TileVal.StartFragile, TileVal.StartJump])
            if (TileOf((int)mark) == tile) return (int)mark;
        return null;
    }

    /// <summary>The code of the tile that a mark stands for; all other codes as they are.</summary>
    public static int TileOf(int code) => (TileVal)code switch
    {
        TileVal.StartEmpty or TileVal.EndEmpty => (int)TileVal.Empty,
        TileVal.StartGround or TileVal.EndGround => (int)TileVal.Ground,
        TileVal.StartFragile or TileVal.EndFragile => (int)TileVal.GroundFragile0,
        TileVal.StartJump or TileVal.EndJump => (int)TileVal.Jump,
        TileVal.StartSecondGroundTile => (int)TileVal.SecondGroundTile,
        _ => IsStamp(code) ? (int)TileVal.Empty : code,
    };

    public static bool IsStamp(int code) =>
        code is >= (int)TileVal.StampPlusEndless and <= (int)TileVal.StampPlus5 or >= (int)TileVal.StampEndless and <= (int)TileVal.StampNot5;
}

/// <summary>A segment's weight in every world, as its stamps set it.</summary>
sealed class StampedWeights
{
    const int Worlds = WorldNumbers.Last;

    /// <summary>Once a segment is kept to some worlds, another "only" stamp must leave the first one's world alone.</summary>
    bool restricted;

    public int[] Weights { get; } = [.. Enumerable.Repeat(1, Worlds)];

    public void Apply(int stamp)
    {
        if (stamp < (int)TileVal.StampEndless) Raise(WorldOf(stamp - (int)TileVal.StampPlusEndless));
        else if (stamp < (int)TileVal.StampNotEndless) KeepTo(WorldOf(stamp - (int)TileVal.StampEndless));
        else Leave(WorldOf(stamp - (int)TileVal.StampNotEndless));
    }

    // Six stamps of a kind: for the last world, which the files call endless, and for worlds 1 to 5.
    static int WorldOf(int place) => (place + Worlds - 1) % Worlds;

    void Raise(int world)
    {
        if (Weights[world] != 0) Weights[world]++;
    }

    void KeepTo(int world)
    {
        for (int other = 0; other < Worlds; other++)
            if (other != world && (!restricted || Weights[other] == 1)) Weights[other] = 0;
        Weights[world] = Math.Max(Weights[world], 1) + 1;
        restricted = true;
    }

    void Leave(int world)
    {
        Weights[world] = 0;
        restricted = true;
    }
}
