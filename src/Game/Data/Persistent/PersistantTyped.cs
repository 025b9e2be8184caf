namespace Fivelane.Game;

/// <summary>A stored value of one type. Reading a missing one stores its default.</summary>
public abstract class PersistantTyped<T> : PersistantValue
{
    readonly T initial;
    T held;

    protected PersistantTyped(string key, string name, string owner, T initial) : base(key, name, owner) => held = this.initial = initial;

    public T Get() => Get(out _);

    /// <summary>The flag tells whether the value was read before.</summary>
    public T Get(out bool cacheHit)
    {
        cacheHit = EnsureLoaded();
        return held;
    }

    /// <summary>Writes only what differs from the stored value.</summary>
    public void Set(T value)
    {
        EnsureLoaded();
        if (Matches(held, value)) return;
        held = value;
        Store();
    }

    /// <summary>Back to the default, written in any case.</summary>
    public void Reset()
    {
        held = initial;
        Store();
    }

    public override string ToString() => ValueText.Of(Get());

    protected virtual bool Matches(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);
    protected abstract T Read();
    protected abstract void Write(T value);

    protected sealed override void WriteToStore() => Write(held);

    protected sealed override bool LoadFromStore()
    {
        if (PrefsGate.HasKey(Key))
        {
            held = Read();
            return true;
        }
        Reset();
        return false;
    }
}

/// <summary>A stored number that can be counted up and down; both answer the new value.</summary>
public abstract class PersistantNumeric<T>(string key, string name, string owner, T initial) : PersistantTyped<T>(key, name, owner, initial)
    where T : struct, INumber<T>
{
    public T Increment() => Increment(T.One);
    public T Decrement() => Decrement(T.One);

    public T Increment(T amount)
    {
        Set(Get() + amount);
        return Get();
    }

    public T Decrement(T amount)
    {
        Set(Get() - amount);
        return Get();
    }

    public float AsFloat() => float.CreateTruncating(Get());
    public string AsText(string format) => Get().ToString(format, null);
}
