namespace Fivelane.Game;

/// <summary>A tile at the moment in which it moves, for its animator, and what animators ask of it again and again.</summary>
readonly struct AnimatedTile(Tile tile, AnimatedRow row, int place)
{
    public Tile Tile => tile;

    /// <summary>Rows that the ball still has to go; negative behind it.</summary>
    public float Distance => row.DistanceToBall;

    public float RowCentre => row.RowCentre;

    /// <summary>What the tile remembers from frame to frame.</summary>
    public ref TileAnimKey Key => ref row.KeyAt(place);

    public void Deconstruct(out Tile theTile, out float distance) => (theTile, distance) = (tile, Distance);

    /// <summary>First stage: true the first time only.</summary>
    public bool TryTrigger()
    {
        ref var key = ref Key;
        bool first = key.flag is null;
        key.flag = true;
        return first;
    }

    /// <summary>Triggers the tile, but at most one of its row in a frame.</summary>
    public bool TryFire() => !row.triggeredThisFrame && (row.triggeredThisFrame = TryTrigger());

    /// <summary>Second stage: true once, and only after the first.</summary>
    public bool TakeFlag()
    {
        ref var key = ref Key;
        bool was = key.flag ?? false;
        key.flag = false;
        return was;
    }

    /// <summary>True when the flag held the other value before.</summary>
    public bool SetFlag(bool value)
    {
        ref var key = ref Key;
        bool changed = key.flag is { } old && old != value;
        key.flag = value;
        return changed;
    }

    /// <summary>The tile has moved for the last time.</summary>
    public void Finish() => row.Finish(place);
}
