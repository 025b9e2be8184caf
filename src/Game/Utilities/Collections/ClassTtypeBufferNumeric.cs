namespace Fivelane.Game;

/// <summary>A collection that knows its extremes, its sum and its mean.</summary>
public abstract class ClassTtypeBufferNumeric<T> : ResizableCollection<T>
{
    public enum Operation { Minimum, Maximum, Smallest, Largest }

    protected NumericInterface<T> Numeric { get; } = new();

    public T Minimum => Get(Operation.Minimum);
    public T Maximum => Get(Operation.Maximum);
    /// <summary>The item nearest to 0.</summary>
    public T Smallest => Get(Operation.Smallest);
    /// <summary>The item farthest from 0.</summary>
    public T Largest => Get(Operation.Largest);

    public T Sum
    {
        get
        {
            if (IsEmpty) return Numeric.ZeroValue();
            var sum = items![0];
            for (int i = 1; i < StoredCount; i++) sum = Numeric.Add(sum, items[i]);
            return sum;
        }
    }

    public float Mean => IsEmpty ? 0 : Numeric.DivideToFloat(Sum, Count);
    public int MeanInt => (int)Mean;

    /// <summary>The first of equal extremes; -1 when there is nothing.</summary>
    public T Get(Operation operation)
    {
        if (IsEmpty) return Numeric.MinusOneValue();
        var best = items![0];
        for (int i = 1; i < StoredCount; i++)
        {
            if (Beats(items[i], best, operation)) best = items[i];
        }
        return best;
    }

    public T AddThenMinimum(T value) => AddThen(value, Operation.Minimum);
    public T AddThenMaximum(T value) => AddThen(value, Operation.Maximum);
    public T AddThenSmallest(T value) => AddThen(value, Operation.Smallest);
    public T AddThenLargest(T value) => AddThen(value, Operation.Largest);

    public T AddThenSum(T value)
    {
        Add(value);
        return Sum;
    }

    public float AddThenMean(T value)
    {
        Add(value);
        return Mean;
    }

    T AddThen(T value, Operation operation)
    {
        Add(value);
        return Get(operation);
    }

    bool Beats(T item, T best, Operation operation)
    {
        switch (operation)
        {
            case Operation.Minimum: return Numeric.IsLess(item, best);
            case Operation.Maximum: return Numeric.IsGreater(item, best);
            case Operation.Smallest: return Numeric.IsSmaller(item, best);
            case Operation.Largest: return Numeric.IsLarger(item, best);
            default:
                Log.Message($"ARUT.CTBU: ERROR: Received unhandled Operation type 'goal' of {operation} "
                    + "in ClassTtypeBufferNumeric.Get()'s case statement.  Check logic");
                return false;
        }
    }
}
