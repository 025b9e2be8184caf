namespace Fivelane.Game;

/// <summary>Keeps what a collection holds, each item under the key and its number.</summary>
sealed class SmartMirror<T>(string key)
{
    readonly PrefsValue<T> value = new(key);

    /// <summary>What is stored, or the given items when there is nothing.</summary>
    public T[] Load(T[] initial)
    {
        int count = 0;
        while (value.Exists(count)) count++;
        return count == 0 ? initial : value.ReadInto(new T[count], null);
    }

    /// <summary>What is stored for each place, and the given items where there is nothing.</summary>
    public T[] LoadPlaces(T[] initial) => value.ReadInto(new T[initial.Length], initial);

    public void Store(T[]? items, int count)
    {
        for (int i = 0; i < count; i++) value.Write(items![i], i);
        for (int i = count; value.Exists(i); i++) value.Remove(i);
    }
}

/// <summary>An array that is still there after a restart.</summary>
public sealed class PersistantSmartArray<T> : SmartArray<T>
{
    readonly SmartMirror<T> mirror;

    public PersistantSmartArray(string key, int size) : this(key, new T[size]) { }

    public PersistantSmartArray(string key, T[] initial)
    {
        mirror = new(key);
        Initialise(mirror.LoadPlaces(initial), true, "PTAR", "Persistant Array");
    }

    protected override void OnSet(int index, T value) => mirror.Store(items, StoredCount);
    protected override void OnAdded(int index, bool appended) => mirror.Store(items, StoredCount);
    protected override void OnRemoved(int index, int count) => mirror.Store(items, StoredCount);
    protected override void OnClearing(bool hard) { if (hard) mirror.Store(null, 0); }
}

/// <summary>A list that is still there after a restart.</summary>
public sealed class PersistantSmartList<T> : SmartList<T>
{
    readonly SmartMirror<T> mirror;

    public PersistantSmartList(string key, params T[] initial)
    {
        mirror = new(key);
        Initialise(mirror.Load(initial), false, "PTLT", "Persistant List");
    }

    protected override void OnSet(int index, T value) => mirror.Store(items, StoredCount);
    protected override void OnAdded(int index, bool appended) => mirror.Store(items, StoredCount);
    protected override void OnRemoved(int index, int count) => mirror.Store(items, StoredCount);
    protected override void OnClearing(bool hard) { if (hard) mirror.Store(null, 0); }
}

/// <summary>The last values, still there after a restart.</summary>
public sealed class PersistantSmartBuffer<T> : SmartBuffer<T>
{
    readonly SmartMirror<T> mirror;

    public PersistantSmartBuffer(string key, int size)
    {
        mirror = new(key);
        Initialise(size, mirror.Load([]), false, "PTBF", "Persistant Buffer");
    }

    protected override void OnSet(int index, T value) => mirror.Store(items, StoredCount);
    protected override void OnAdded(int index, bool appended) => mirror.Store(items, StoredCount);
    protected override void OnRemoved(int index, int count) => mirror.Store(items, StoredCount);
    protected override void OnClearing(bool hard) { if (hard) mirror.Store(null, 0); }
}
