namespace Fivelane.Game;

/// <summary>Takes the entries of a list in turn, in either direction, and begins again past the end.</summary>
public class IndexCycler : IntRange
{
    public IndexCycler(int count, int start = 0) : this(0, count - 1, start) { }
    public IndexCycler(IReadOnlyCollection<SceneObject> list, int start = 0) : this(list.Count, start) { }

    public IndexCycler(int minimum, int maximum, int start) : base(minimum, maximum, true)
    {
        StartIndex = start;
        CanCycle = maximum >= 1 && minimum >= 0 && maximum >= minimum;
        SetCurrent(start);
    }

    public int StartIndex { get; }
    public int Current { get; private set; }

    /// <summary>Never so over a single entry, unless it is set.</summary>
    public bool CanCycle { get; private set; }
    public void SetCanCycle(bool value) => CanCycle = value;

    /// <summary>Answers whether it moved, not where to.</summary>
    public bool MoveForward() => Move(1);

    /// <inheritdoc cref="MoveForward"/>
    public bool MoveBack() => Move(-1);

    /// <summary>Moves on and answers the new index; -1 when it can't move.</summary>
    public int Next() => Move(1) ? Current : -1;

    /// <summary>Moves back and answers the new index; -1 when it can't move.</summary>
    public int Previous() => Move(-1) ? Current : -1;

    /// <summary>Answers whether the value was inside; otherwise it is wrapped.</summary>
    public bool SetCurrent(int value)
    {
        bool inside = IsWithin(value);
        Current = inside ? value : Wrap(value);
        return inside;
    }

    public bool SetCurrent(int? value) => SetCurrent(value!.Value);
    public bool CopyFrom(IndexCycler other) => SetCurrent(other.Current);
    public void Reset() => SetCurrent(StartIndex);
    public bool Rewrap() => Move(0);

    public override string ToString() => Current.ToString();

    bool Move(int step)
    {
        if (CanCycle) Current = Wrap(Current + step);
        return CanCycle;
    }
}
