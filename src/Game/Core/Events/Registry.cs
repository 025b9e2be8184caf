namespace Fivelane.Game;

/// <summary>Things kept by a key.</summary>
public class Registry<TKey, TValue> where TKey : notnull
{
    readonly Dictionary<TKey, TValue> values = [];

    public IReadOnlyCollection<TKey> Keys => values.Keys;

    public void Set(TKey key, TValue value) => values[key] = value;

    /// <summary>The value, or the type's default for an unknown key.</summary>
    public TValue? Get(TKey key) => values.GetValueOrDefault(key);

    public void Remove(TKey key) => values.Remove(key);
}
