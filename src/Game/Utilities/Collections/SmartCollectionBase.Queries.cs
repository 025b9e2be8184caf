namespace Fivelane.Game;

public abstract partial class SmartCollectionBase<T>
{
    /// <summary>The first index that holds the value; -1 when none does.</summary>
    public int IndexOf(T value) => items is null ? -1 : Array.IndexOf(items, value, 0, StoredCount);

    public bool Contains(T value) => IndexOf(value) >= 0;
    public bool Contains(T value, out int index) => (index = IndexOf(value)) >= 0;
    public bool Contains(T value, out int lastIndex, out int count) => (count = CountOf(value, out lastIndex)) > 0;
    public bool Lacks(T value) => !Contains(value);
    public bool Lacks(T value, out int index) => !Contains(value, out index);
    public bool Lacks(T value, out int lastIndex, out int count) => !Contains(value, out lastIndex, out count);

    public int CountOf(T value) => CountOf(value, out _);

    public int CountOf(T value, out int lastIndex)
    {
        lastIndex = -1;
        int count = 0;
        for (int i = 0; i < StoredCount; i++)
        {
            if (!Same(items![i], value)) continue;
            count++;
            lastIndex = i;
        }
        return count;
    }

    /// <summary>False for no values at all.</summary>
    public bool ContainsAll(T[]? values)
    {
        if (values is null or []) return false;
        foreach (var value in values)
        {
            if (Lacks(value)) return false;
        }
        return true;
    }

    public bool ContainsAny(T[]? values)
    {
        foreach (var value in values ?? [])
        {
            if (Contains(value)) return true;
        }
        return false;
    }

    public bool MissesAny(T[]? values) => !ContainsAll(values);
    public bool ContainsNone(T[]? values) => !ContainsAny(values);

    /// <summary>Only looks at the upper end: a negative index passes as soon as there is an array.</summary>
    public bool HasIndex(int index) => !IsNull && index < StoredCount;
    public bool LacksIndex(int index) => !HasIndex(index);

    // Two numbers that are none are the same, and so are two missing values.
    static bool Same(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);
}
