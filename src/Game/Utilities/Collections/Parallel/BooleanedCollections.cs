namespace Fivelane.Game;

/// <summary>A fixed number of items, each with a flag.</summary>
public sealed class BooleanedArray<T> : ParallelCollection<T, bool>
{
    public BooleanedArray(int size) => Initialise(size, true, "BLAR", "Booleaned Array");
    public BooleanedArray(T[] source) => Initialise(source, true, "BLAR", "Booleaned Array");
}

/// <summary>A list whose items have a flag each.</summary>
public sealed class BooleanedList<T> : ParallelList<T, bool>
{
    public BooleanedList(int size = DefaultSize) => Initialise(size, false, "BLLI", "Booleaned List");
    public BooleanedList(T[] source) => Initialise(source, false, "BLLI", "Booleaned List");

    public void Add(T value, bool flag) => AddWithParallel(value, flag);
}

public static class BooleanedCollections
{
    public static void SetTrue<T>(this ParallelCollection<T, bool> c, int index) => c.SetParallel(index, true);
    /// <summary>Mind the order: the value comes first.</summary>
    public static void SetValue<T>(this ParallelCollection<T, bool> c, bool value, int index) => c.SetParallel(index, value);
    public static bool IsTrue<T>(this ParallelCollection<T, bool> c, int index) => c.GetParallel(index);
    public static bool IsFalse<T>(this ParallelCollection<T, bool> c, int index) => !c.GetParallel(index);
}
