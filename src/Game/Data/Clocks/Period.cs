namespace Fivelane.Game;

/// <summary>
/// A time that begins at some moment and lasts for a fixed length: "until then" while it runs, "again after so long" once it is over. It is
/// stored, and goes on while the game is closed.
/// </summary>
/// <param name="Key">keeps the beginning</param>
/// <param name="KeepsEnd">keeps the end instead</param>
public readonly record struct Period(string Key, TimeSpan Length, bool KeepsEnd = false)
{
    public Period(PrefsKey key, TimeSpan length, bool keepsEnd = false) : this(key.ToString(), length, keepsEnd) { }

    /// <summary>
    /// On <see cref="SteadyClock"/>; null when it never began. A beginning that lies ahead can't be true: the time begins anew, now.
    /// </summary>
    public DateTime? Start
    {
        get
        {
            if (PrefsStore.GetTime(Key) is not { } stored) return null;
            var start = KeepsEnd ? stored - Length : stored;
            if (start <= SteadyClock.Now) return start;
            Begin();
            return SteadyClock.Now;
        }
    }

    /// <summary>Also in its very last moment.</summary>
    public bool IsRunning => Start is { } start && SteadyClock.Now - start <= Length;

    /// <summary>Nothing once it is over, or before it began.</summary>
    public TimeSpan Left => Start is { } start && start + Length - SteadyClock.Now is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public void Begin() => Begin(SteadyClock.Now);
    public void Begin(DateTime start) => PrefsStore.SetTime(Key, KeepsEnd ? start + Length : start);
}
