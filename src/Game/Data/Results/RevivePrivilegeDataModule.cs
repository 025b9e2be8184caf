namespace Fivelane.Game;

/// <summary>
/// Rules of the revive where the ball fell: it costs super hearts, each time in a run twice as many, or nothing twice a run while the
/// privilege of two weeks lasts.
/// </summary>
public sealed class RevivePrivilegeDataModule()
    : DataModule(DataModuleNames.InSituResurrectionDataModule,
        LocalMessageType.CC_ENTER_LEVEL, LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_CHANGE_TIME_FORWARD)
{
    const int FreeInARun = 2, MostDoublings = 3, SaleDays = 3;

    public static readonly TimeSpan PrivilegeLength = TimeSpan.FromDays(14);

    /// <summary>Revives of this run that were paid for.</summary>
    public static int superHeartReviveCount { get; private set; }
    public static int privilegeRevivesLeft { get; private set; } = FreeInARun;

    /// <summary>The offer is open and may be declined.</summary>
    public static bool reviveBackKeyEnabled = true;

    /// <summary>Super hearts that the next one costs.</summary>
    public static int SuperHeartReviveCost => 1 << superHeartReviveCount;

    /// <summary>When the present privilege was granted.</summary>
    public static DateTime? PrivilegeStart => TimeUtil.TryParse(PrefsStore.GetValue(PrefsKey.KEY_REVIVE_PRIVILEGE_PURCHASE_TIME, ""), out var start) ? start : null;

    /// <summary>When this version of the game was first started.</summary>
    public static DateTime? VersionStart => TimeUtil.TryParse(PrefsStore.GetValue(PrefsKey.KEY_NEW_VERSION_INSTALL_TIME, ""), out var start) ? start : null;

    /// <summary>A new version begins with a sale.</summary>
    public static bool IsNewVersionWindow => VersionStart is { } start && TimeUtil.IsNowWithin(Time.Now, start, start.AddDays(SaleDays));

    public static bool CanUsePrivilegeRevive => privilegeRevivesLeft > 0 && IsPrivilegeActive();

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_ENTER_LEVEL) BeginRun();
        else if (e.Id == LocalMessageType.CC_CHANGE_TIME_FORWARD) PropUtil.Revive_Privilege = 0;
        else if (e.Payload is PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS)
        {
            BeginRun();
            PrefsStore.SetValue(PrefsKey.KEY_REVIVE_PRIVILEGE_PURCHASE_TIME, TimeUtil.Format(Time.Now));
        }
    }

    /// <summary>A privilege that has run out is taken away.</summary>
    public static bool IsPrivilegeActive()
    {
        if (PropUtil.getPropCount(PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS) < 1 || PrivilegeStart is not { } start) return false;
        if (TimeUtil.IsNowWithin(Time.Now, start, start + PrivilegeLength)) return true;
        PropUtil.Revive_Privilege = 0;
        return false;
    }

    public static void CountPaid() => superHeartReviveCount = Math.Min(superHeartReviveCount + 1, MostDoublings);
    public static void CountFree() => privilegeRevivesLeft--;

    static void BeginRun() => (superHeartReviveCount, privilegeRevivesLeft) = (0, FreeInARun);
}
