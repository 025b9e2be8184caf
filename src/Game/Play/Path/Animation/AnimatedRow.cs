using System.Runtime.InteropServices;

namespace Fivelane.Game;

/// <summary>A tile that animates while the ball is near.</summary>
public struct TileAnimKey
{
    public SegmentTileIndex index;
    public TileAnimType animType;
    /// <summary>Its first flag marks the alternate form.</summary>
    public Tri animVariant;
    public Direction direction;

    /// <summary>Counts the stages of animators that have more than two.</summary>
    public int step;

    /// <summary>Unset until something fired, then true until its second stage took it.</summary>
    public bool? flag;
    public float? value;

    public override readonly string ToString() => $"Tile: {index.Z} = {animType}{(animVariant.Value ? "-alternate" : "")}";
}

/// <summary>
/// All animated tiles of one row of the path. What they share is worked out once a frame: how far the ball is,
/// and whether one of them has fired in this frame, so that the others wait for the next.
/// </summary>
public sealed class AnimatedRow
{
    readonly List<TileAnimKey> keys = new(5);
    readonly List<int> finished = new(5);
    float? cachedDistance;

    public int board { get; private set; }
    public int row { get; private set; }
    public float rowPosition { get; private set; }
    public float RowCentre => rowPosition + 0.5f;
    public bool triggeredThisFrame { get; set; }

    public int KeyCount => keys.Count;
    public bool HasKeys => keys.Count > 0;
    public bool IsEmpty => keys.Count == 0;

    /// <summary>Rows that the ball still has to go; negative behind it.</summary>
    public float DistanceToBall => cachedDistance ??= rowPosition - TileAnimator.BallPos.Y;

    public ref TileAnimKey KeyAt(int i) => ref CollectionsMarshal.AsSpan(keys)[i];

    public bool IsRowOf(SegmentTileIndex index) => HasKeys && board == index.X && row == index.Y;

    /// <summary>Makes an empty record stand for another row.</summary>
    public void Rekey(SegmentTileIndex index)
    {
        (board, row) = (index.X, index.Y);
        rowPosition = row + SegmentTracker.GetSegmentOffset(board);
        cachedDistance = null;
    }

    public void AddKey(SegmentTileIndex index, TileAnimType animType, Tri animVariant, Direction direction, float? value) =>
        keys.Add(new() { index = index, animType = animType, animVariant = animVariant, direction = direction, value = value });

    public void RemoveKeyAt(int i) => keys.RemoveAt(i);

    public void Clear()
    {
        keys.Clear();
        finished.Clear();
    }

    /// <summary>Tiles that are done, by their places; they leave once the row's others have moved.</summary>
    public IReadOnlyList<int> Finished => finished;

    public void Finish(int i)
    {
        if (!finished.Contains(i)) finished.Add(i);
    }

    public void EndUpdate()
    {
        cachedDistance = null;
        triggeredThisFrame = false;
        finished.Clear();
    }

    public override string ToString() => $"{(IsEmpty ? "EMPTY - " : "")}Row: {board}, {row} @ {rowPosition} - {string.Join(", ", keys)}";
}
