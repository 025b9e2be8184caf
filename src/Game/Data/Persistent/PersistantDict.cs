namespace Fivelane.Game;

/// <summary>Stored pairs of numbers: two lists in step, under the key followed by "Keys" and by "Values".</summary>
public abstract class PersistantDict<TKey, TValue>(string key, string name, string owner, PersistantList<TKey> keys, PersistantList<TValue> values,
    bool autoSorted, TValue otherwise)
    : PersistantValue(key, name, owner)
    where TKey : struct, INumber<TKey> where TValue : struct, INumber<TValue>
{
    public int Count => Keys?.Length ?? 0;
    public bool IsEmpty => Count == 0;
    public bool HasItems => !IsEmpty;

    /// <summary>The live arrays, not copies.</summary>
    public TKey[]? Keys => keys.GetAll();
    public TValue[]? Values => values.GetAll();

    public TValue this[TKey key] { get => Get(key); set => Set(key, value); }

    /// <summary>The value, or the default for an unknown key.</summary>
    public TValue Get(TKey key) => Get(key, out _);

    public TValue Get(TKey key, out bool found) => (found = ContainsKey(key, out int i)) ? values[i] : otherwise;

    /// <summary>Changes a pair or adds it.</summary>
    public void Set(TKey key, TValue value)
    {
        if (ContainsKey(key, out int i)) values[i] = value;
        else AddPair(key, value);
    }

    /// <summary>Only for a new key; a known one costs a line.</summary>
    public void Add(TKey key, TValue value)
    {
        if (!TryAdd(key, value))
            EngineLog.Error($"PSID: ERROR: Attempted to add duplicate key of {key} to Persistant.IntDict {DisplayName}\nCurrent values are: {this}");
    }

    public bool TryAdd(TKey key, TValue value)
    {
        if (ContainsKey(key)) return false;
        AddPair(key, value);
        return true;
    }

    /// <summary>Adds to a value and answers the new one; an unknown key begins with the amount.</summary>
    public TValue Increment(TKey key) => Increment(key, TValue.One);

    public TValue Increment(TKey key, TValue amount)
    {
        if (ContainsKey(key, out int i)) return values.Increment(i, amount);
        AddPair(key, amount);
        return amount;
    }

    public bool ContainsKey(TKey key) => ContainsKey(key, out _);
    public bool ContainsKey(TKey key, out int index) => keys.IndexOf(key, out index);
    public bool ContainsValue(TValue value) => ContainsValue(value, out _);
    public bool ContainsValue(TValue value, out int index) => values.IndexOf(value, out index);

    public TKey KeyAt(int index) => keys[index];
    public TValue ValueAt(int index) => values[index];

    /// <summary>By key. Both lists are written, or the next start would pair the old order of one with the new one of the other.</summary>
    public void Sort(bool ascending = true)
    {
        if (Count < 2 || Values is not { } paired || paired.Length != Count) return;
        var (k, v) = ((TKey[])Keys!.Clone(), (TValue[])paired.Clone());
        Array.Sort(k, v);
        if (!ascending)
        {
            Array.Reverse(k);
            Array.Reverse(v);
        }
        keys.SetAll(k);
        values.SetAll(v);
    }

    public void Clear()
    {
        keys.Clear();
        values.Clear();
    }

    public override string ToString() =>
        IsEmpty ? "Empty" : string.Join(", ", Enumerable.Range(0, Count).Select(i => $"{KeyAt(i)}:{ValueAt(i)}"));

    // The two lists load and store themselves.
    protected sealed override void WriteToStore() { }
    protected sealed override bool LoadFromStore() => false;

    void AddPair(TKey key, TValue value)
    {
        keys.Add(key);
        values.Add(value);
        if (autoSorted) Sort();
    }
}

/// <summary>0 for an unknown key unless told otherwise.</summary>
public sealed class IntDict(string key, string name = "", string owner = "", bool autoSorted = false, int otherwise = 0)
    : PersistantDict<int, int>(key, name, owner, new IntList(key + "Keys"), new IntList(key + "Values"), autoSorted, otherwise);
