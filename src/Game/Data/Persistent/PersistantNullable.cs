namespace Fivelane.Game;

/// <summary>A value or nothing. Unlike the language's own it answers when it is asked too early, and says so in the log.</summary>
public struct PersistantNullable<T>
{
    T? value;

    public PersistantNullable(T value) => Value = value;

    public bool HasValue { get; private set; }

    public T? Value
    {
        readonly get
        {
            if (!HasValue)
                Log.Message($"PSNL: Attempt to get Nullable<{typeof(T).Name}>'s value before any value was defined!  Returning {default(T)} instead");
            return value;
        }
        set => (this.value, HasValue) = (value, true);
    }

    public override readonly string ToString() => HasValue ? ValueText.Of(value) : "Null";
}
