namespace Fivelane.Game;

/// <summary>
/// Keeps values of one type in the preferences, under a key of their own or under that key with a suffix or a number behind
/// it. What is not stored reads as the default.
/// </summary>
public class PrefsValue<T>(string key, T defaultValue) : NumericInterface<T>
{
    public PrefsValue(string key) : this(key, default!) { }

    public T Default { get; } = defaultValue;

    public bool Exists() => HasStoredKey(key);
    public bool Exists(string suffix) => HasStoredKey(KeyWithSuffix(key, suffix));
    public bool Exists(int index) => HasStoredKey(KeyWithIndex(key, index));

    public T Read() => ReadStored(key, out _);
    public T Read(string suffix) => ReadStored(KeyWithSuffix(key, suffix), out _);
    public T Read(int index) => ReadStored(KeyWithIndex(key, index), out _);

    public bool TryRead(out T value) => TryReadStored(key, out value);
    public bool TryRead(string suffix, out T value) => TryReadStored(KeyWithSuffix(key, suffix), out value);
    public bool TryRead(int index, out T value) => TryReadStored(KeyWithIndex(key, index), out value);

    public void Write(T value) => WriteStored(key, value);
    public void Write(T value, string suffix) => WriteStored(KeyWithSuffix(key, suffix), value);
    public void Write(T value, int index) => WriteStored(KeyWithIndex(key, index), value);

    /// <summary>From the first index on to the end of the array.</summary>
    public void Write(T[] values, int firstIndex)
    {
        for (int i = firstIndex; i < values.Length; i++) Write(values[i], i);
    }

    /// <summary>Spares the store a value that the array already holds at the index.</summary>
    public void WriteIfChanged(T value, T[] values, int index)
    {
        if (!EqualityComparer<T>.Default.Equals(values[index], value)) Write(value, index);
    }

    public void Remove() => DeleteStoredKey(key);
    public void Remove(string suffix) => DeleteStoredKey(KeyWithSuffix(key, suffix));
    public void Remove(int index) => DeleteStoredKey(KeyWithIndex(key, index));

    public void RemoveAll(T[] values) => RemoveLast(values.Length, values.Length);
    public void RemoveAll(int count) => RemoveLast(count, count);
    public void RemoveFirst(int count) => RemoveLast(count, count);

    /// <summary>So many before the end.</summary>
    public void RemoveLast(int count, int end)
    {
        for (int i = end - count; i < end; i++) Remove(i);
    }

    /// <summary>Fills the array: what is stored comes before what was given, and that before the default.</summary>
    public T[] ReadInto(T[] values, T[]? defaults)
    {
        for (int i = 0; i < values.Length; i++)
        {
            if (!TryRead(i, out values[i]) && i < defaults?.Length) values[i] = defaults[i];
        }
        return values;
    }

    public static string KeyWithSuffix(string key, string suffix) => key + suffix;
    public static string KeyWithIndex(string key, int index) => $"{key}{index:D2}";

    bool TryReadStored(string k, out T value)
    {
        value = ReadStored(k, out bool found);
        return found;
    }

    bool HasStoredKey(string k) => Kind == NumericKind.IntegerPair ? Prefs.Has(k + ".x") && Prefs.Has(k + ".y") : Prefs.Has(k);

    T ReadStored(string k, out bool found)
    {
        found = HasStoredKey(k);
        if (!found) return Default;
        switch (Kind)
        {
            case NumericKind.Integer: return From(Prefs.GetInt(k));
            case NumericKind.IntegerPair: return From(new TileCoord(Prefs.GetInt(k + ".x"), Prefs.GetInt(k + ".y")));
            case NumericKind.Float: return From(Prefs.GetFloat(k));
            case NumericKind.String: return From(Prefs.GetText(k));
            case NumericKind.Bool: return From(Prefs.GetInt(k) == 1);
            default:
                ReportUnconfigured("read from");
                return default!;
        }
        static T From<TStored>(TStored stored) => TypeUtils.Cast<TStored, T>(stored);
    }

    void WriteStored(string k, T value)
    {
        switch (value)
        {
            case int i:
                Prefs.SetInt(k, i);
                break;
            case TileCoord pair:
                Prefs.SetInt(k + ".x", pair.X);
                Prefs.SetInt(k + ".y", pair.Y);
                break;
            case float f:
                Prefs.SetFloat(k, f);
                break;
            case bool b:
                Prefs.SetInt(k, b ? 1 : 0);
                break;
            default:
                if (Kind == NumericKind.String) Prefs.SetText(k, value as string);
                else ReportUnconfigured("write to");
                break;
        }
    }

    void DeleteStoredKey(string k)
    {
        if (!HasStoredKey(k)) return;
        string[] stored = Kind == NumericKind.IntegerPair ? [k + ".x", k + ".y"] : [k];
        foreach (string one in stored) Prefs.Delete(one);
    }

    protected override void ReportUnconfigured(string operation) => Log.Message(
        $"PCPM: ERROR: Attempt to {operation} a QuillstoreInterface of type '{ErrorStrings.TypeName<T>()}' "
        + $"for Persistant variable with a Quillstore key of '{key}'.   "
        + "However, this specific type of QuillstoreInterface which has not yet been configured");
}
