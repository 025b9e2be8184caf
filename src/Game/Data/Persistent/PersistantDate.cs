namespace Fivelane.Game;

/// <summary>
/// A stored moment in universal time, to the second. One that was never stored, or can't be read, is the first of all moments.
/// </summary>
public sealed class PersistantDate(string key, string name = "", string owner = "", DateTime initial = default) : PersistantValue(key, name, owner)
{
    DateTime held = initial;

    public DateTime Get()
    {
        EnsureLoaded();
        return held;
    }

    public void Set(DateTime moment)
    {
        if (Get() == moment) return;
        held = moment;
        Store();
    }

    public void SetToNow() => Set(Time.UtcNow);

    /// <summary>How long after the stored moment another one is.</summary>
    public TimeSpan TimeSince(DateTime moment) => moment - Get();
    public TimeSpan TimeSinceNow() => TimeSince(Time.UtcNow);
    public float SecondsSinceNow() => (float)TimeSinceNow().TotalSeconds;

    /// <summary>The same in units of any length, such as hours, with their parts or only the whole ones.</summary>
    public float TimeSince(DateTime moment, TimeSpan unit) => (float)(TimeSince(moment) / unit);
    public float TimeSinceNow(TimeSpan unit) => TimeSince(Time.UtcNow, unit);
    public int WholeTimeSince(DateTime moment, TimeSpan unit) => (int)Math.Clamp(TimeSince(moment) / unit, int.MinValue, int.MaxValue);
    public int WholeTimeSinceNow(TimeSpan unit) => WholeTimeSince(Time.UtcNow, unit);

    protected override void WriteToStore() => PrefsGate.SetString(Key, TimeUtil.Format(held));

    protected override bool LoadFromStore()
    {
        if (!PrefsGate.HasKey(Key)) return false;
        if (TimeUtil.TryParse(PrefsGate.GetString(Key), out var stored))
        {
            held = stored;
            return true;
        }
        Log.Warning($"{DisplayName}: \"{PrefsGate.GetString(Key)}\" is no time");
        return false;
    }
}
