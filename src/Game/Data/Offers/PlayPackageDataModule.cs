namespace Fivelane.Game;

/// <summary>The stored purchase of the play package.</summary>
public sealed class PlayPackageRecord
{
    public bool isActive;
    public string buyTime = "";
}

/// <summary>Knows whether the play package runs: a day of unlimited balls and revives from its purchase on.</summary>
public sealed class PlayPackageDataModule() : DataModule(DataModuleNames.PlayPackageDataModule, LocalMessageType.CC_CHANGE_TIME_FORWARD)
{
    const int Hours = 24;

    /// <summary>Turning the clock back ends the package.</summary>
    public override void HandleEvent(UiEvent e)
    {
        if (e.Id != LocalMessageType.CC_CHANGE_TIME_FORWARD || ReadActive() is not { } record) return;
        End(record);
        PropUtil.Unlimited_Ball_24h = 0;
        PropUtil.Unlimited_Revive_24h = 0;
    }

    /// <summary>Also ends the package when its day is over.</summary>
    public bool IsActive()
    {
        if (ReadActive() is not { } record) return false;
        if (TimeUtil.TryParse(record.buyTime, out var bought) && TimeUtil.IsWithinHours(bought, Time.Now, Hours)) return true;
        End(record);
        return false;
    }

    /// <summary>The package was bought: its day begins now.</summary>
    public static void Begin()
    {
        PrefsStore.SetValue(PrefsKey.KEY_PLAY_PACKAGE_LOCAL_DATA, JsonRecords.Write(new PlayPackageRecord { isActive = true, buyTime = TimeUtil.Format(Time.Now) }));
        PropUtil.Unlimited_Revive = 0;
    }

    /// <summary>The package was given back.</summary>
    public static void End()
    {
        if (ReadActive() is { } record) End(record);
    }

    /// <summary>When the running package began.</summary>
    public DateTime? BoughtAt => IsActive() && TimeUtil.TryParse(ReadActive()!.buyTime, out var bought) ? bought : null;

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

    static void End(PlayPackageRecord record)
    {
        record.isActive = false;
        PrefsStore.SetValue(PrefsKey.KEY_PLAY_PACKAGE_LOCAL_DATA, JsonRecords.Write(record));
    }
}
