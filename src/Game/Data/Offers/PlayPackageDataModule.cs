namespace Fivelane.Game;

/// <summary>The stored purchase of the play package.</summary>
public sealed class PlayPackageRecord
{
    public bool isActive;
    public string buyTime = "";
}

/// <summary>Knows whether the play package runs: a day of unlimited balls and revives from its purchase on.</summary>
public sealed class PlayPackageDataModule() : DataModule(DataModuleNames.PlayPackageDataModule)
{
    public static readonly TimeSpan Length = TimeSpan.FromDays(1);

    /// <summary>Also ends the package when its day is over.</summary>
    public bool IsActive()
    {
        if (ReadActive() is not { } record) return false;
        if (TimeUtil.ReadMoment(record.buyTime) is { } bought && SteadyClock.Now - bought < Length)
        {
            if (bought > SteadyClock.Now) Store(isActive: true); // by a calendar that has been set right since
            return true;
        }
        Store(isActive: false);
        return false;
    }

    /// <summary>The package was bought: its day begins now.</summary>
    public static void Begin()
    {
        Store(isActive: true);
        PropUtil.Unlimited_Revive = 0;
    }

    /// <summary>It had begun earlier, in another place.</summary>
    public static void Begin(DateTime bought) => Store(isActive: true, bought);

    /// <summary>The package was given back.</summary>
    public static void End()
    {
        if (ReadActive() is not null) Store(isActive: false);
    }

    /// <summary>When the running package began.</summary>
    public DateTime? BoughtAt => IsActive() ? TimeUtil.ReadMoment(ReadActive()!.buyTime) : null;

    static PlayPackageRecord? ReadActive()
    {
        string text = PrefsStore.GetValue(PrefsKey.KEY_PLAY_PACKAGE_LOCAL_DATA, "");
        if (text == "") return null;
        try { return JsonRecords.Read<PlayPackageRecord>(text) is { isActive: true } record ? record : null; }
        catch (FormatException e)
        {
            Log.Warning($"The stored play package can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>As bought or as ended, now if nothing else is said.</summary>
    static void Store(bool isActive, DateTime? since = null) =>
        PrefsStore.SetValue(PrefsKey.KEY_PLAY_PACKAGE_LOCAL_DATA,
            JsonRecords.Write(new PlayPackageRecord { isActive = isActive, buyTime = TimeUtil.ToText(since ?? SteadyClock.Now) }));
}
