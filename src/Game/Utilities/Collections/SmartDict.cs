using System.Text;

namespace Fivelane.Game;

/// <summary>
/// A small map of tens of entries in the order in which they were added. Keys are searched from the front, so where several
/// are equal the first one counts. A key or index that is not there is logged and reads as the default value.
/// </summary>
public sealed class SmartDict<TKey, TValue>(SmartList<TKey> keys, SmartList<TValue> values, bool allowDuplicateKeys)
{
    enum Operation { Get, Set, Add }

    public SmartDict(bool allowDuplicateKeys) : this(new(), new(), allowDuplicateKeys) { }

    public int Count => keys.Count;
    public int LastIndex => keys.LastIndex;
    public TValue Last => values[LastIndex];

    /// <summary>The live arrays, side by side; only the first <see cref="Count"/> entries mean anything. Null while empty.</summary>
    public TKey[]? Keys => keys.Items;
    public TValue[]? Values => values.Items;

    public TValue this[TKey key] => Get(key);

    public TValue Get(TKey key)
    {
        if (ContainsKey(key, out int index)) return values[index];
        Log.Warning(KeyError(key, Operation.Get, default));
        return default!;
    }

    /// <summary>Changes a key that is there; it adds none.</summary>
    public void Set(TKey key, TValue value)
    {
        if (ContainsKey(key, out int index)) values[index] = value;
        else Log.Warning(KeyError(key, Operation.Set, value));
    }

    /// <summary>Answers the index of the entry. A known key keeps its old value, with a warning, unless duplicates are allowed.</summary>
    public int Add(TKey key, TValue value)
    {
        if (!allowDuplicateKeys && ContainsKey(key, out int index))
        {
            Log.Warning(KeyError(key, Operation.Add, value));
            return index;
        }
        keys.Add(key);
        values.Add(value);
        return LastIndex;
    }

    /// <summary>Adds a new key without a warning about known ones, and never a duplicate.</summary>
    public int AddUnique(TKey key, TValue value) => ContainsKey(key, out int index) ? index : Add(key, value);

    public void Remove(TKey key) => RemoveAt(IndexOfKey(key));

    public void RemoveAt(int index)
    {
        keys.RemoveAt(index);
        values.RemoveAt(index);
    }

    public void Clear()
    {
        keys.Clear();
        values.Clear();
    }

    public int IndexOfKey(TKey key) => keys.IndexOf(key);
    public bool ContainsKey(TKey key) => keys.Contains(key);
    public bool ContainsKey(TKey key, out int index) => keys.Contains(key, out index);
    public bool LacksKey(TKey key) => keys.Lacks(key);
    public bool LacksKey(TKey key, out int index) => keys.Lacks(key, out index);

    public int IndexOfValue(TValue value) => values.IndexOf(value);
    public bool ContainsValue(TValue value) => values.Contains(value);
    public bool ContainsValue(TValue value, out int index) => values.Contains(value, out index);
    public bool LacksValue(TValue value) => values.Lacks(value);
    public bool LacksValue(TValue value, out int index) => values.Lacks(value, out index);

    public bool HasIndex(int index) => keys.HasIndex(index);
    public bool LacksIndex(int index) => keys.LacksIndex(index);

    public bool TryGetKeyAt(int index, out TKey key) => TryGetAt(keys, index, out key);
    public bool TryGetValueAt(int index, out TValue value) => TryGetAt(values, index, out value);
    public bool TrySetKeyAt(int index, TKey key) => TrySetAt(keys, index, key, default);
    public bool TrySetValueAt(int index, TValue value) => TrySetAt(values, index, value, value);

    public TKey GetKeyAt(int index) => GetKeyAt(index, out _);
    public TValue GetValueAt(int index) => GetValueAt(index, out _);
    public void SetKeyAt(int index, TKey key) => TrySetKeyAt(index, key);
    public void SetValueAt(int index, TValue value) => TrySetValueAt(index, value);
    public void SetKeyAt(int index, TKey key, out bool ok) => ok = TrySetKeyAt(index, key);
    public void SetValueAt(int index, TValue value, out bool ok) => ok = TrySetValueAt(index, value);

    public TKey GetKeyAt(int index, out bool ok)
    {
        ok = TryGetKeyAt(index, out var key);
        return key;
    }

    public TValue GetValueAt(int index, out bool ok)
    {
        ok = TryGetValueAt(index, out var value);
        return value;
    }

    /// <summary>All entries in one line; "Null" when there are none.</summary>
    public string ToString(string? pairSeparator, string? keyValueSeparator)
    {
        if (Count == 0) return "Null";
        var text = new StringBuilder();
        for (int i = 0; i < Count; i++)
        {
            text.Append(i > 0 ? pairSeparator : "").Append(ValueText.Of(keys[i])).Append(keyValueSeparator).Append(ValueText.Of(values[i]));
        }
        return text.ToString();
    }

    bool TryGetAt<T>(SmartList<T> list, int index, out T item)
    {
        bool valid = MathUtils.IsValidIndex(index, list.Count);
        item = valid ? list[index] : default!;
        if (!valid) Log.Message(IndexError(index, Operation.Get, default));
        return valid;
    }

    bool TrySetAt<T>(SmartList<T> list, int index, T item, TValue? named)
    {
        bool valid = MathUtils.IsValidIndex(index, list.Count);
        if (valid) list[index] = item;
        else Log.Message(IndexError(index, Operation.Set, named));
        return valid;
    }

    static string KeyError(TKey key, Operation operation, TValue? value) => Error($"key: '{ValueText.Of(key)}'", operation, value);

    string IndexError(int index, Operation operation, TValue? value) =>
        Error($"index: {index} (outside of current index range of 0 to {LastIndex})", operation, value);

    static string Error(string place, Operation operation, TValue? value)
    {
        string named = ValueText.Of(value);
        return operation switch
        {
            Operation.Get => $"SMDT: attempt to get value from a SmartDict using the invalid {place}",
            Operation.Set =>
                $"SMDT: attempt to set value of '{named}' for a SmartDict using the invalid {place}.  "
                + $"Returning {ErrorStrings.TypeName<TValue>()} value of {ValueText.Of<TValue?>(default)}",
            _ => $"SMDT: attempt to add a new value of '{named}' to a SmartDict using the duplicate {place}",
        };
    }
}
