namespace Fivelane.Game;

/// <summary>
/// Rules of the revive where the ball fell: it costs super hearts, each time in a run twice as many, or nothing twice a run while the
/// privilege of two weeks lasts.
/// </summary>
public sealed class RevivePrivilegeDataModule()
    : DataModule(DataModuleNames.InSituResurrectionDataModule, LocalMessageType.CC_ENTER_LEVEL, LocalMessageType.CC_PROP_REFRESH)
{
    const int FreeInARun = 2, MostDoublings = 3;

    public static readonly Period Privilege = new(PrefsKey.KEY_REVIVE_PRIVILEGE_PURCHASE_TIME, TimeSpan.FromDays(14));

    /// <summary>A new version of the game begins with a sale.</summary>
    public static readonly Period NewVersion = new(PrefsKey.KEY_NEW_VERSION_INSTALL_TIME, TimeSpan.FromDays(3));

    public static bool IsNewVersionWindow => NewVersion.IsRunning;

    /// <summary>Revives of this run that were paid for.</summary>
    public static int superHeartReviveCount { get; private set; }
    public static int privilegeRevivesLeft { get; private set; } = FreeInARun;

    /// <summary>The offer is open and may be declined.</summary>
    public static bool reviveBackKeyEnabled = true;

    /// <summary>Super hearts that the next one costs.</summary>
    public static int SuperHeartReviveCost => 1 << superHeartReviveCount;

    public static bool CanUsePrivilegeRevive => privilegeRevivesLeft > 0 && IsPrivilegeActive();

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_ENTER_LEVEL) BeginRun();
        else if (e.Payload is PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS)
        {
            BeginRun();
            Privilege.Begin();
        }
    }

    /// <summary>A privilege that has run out is taken away.</summary>
    public static bool IsPrivilegeActive()
    {
        if (PropUtil.getPropCount(PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS) < 1 || Privilege.Start is null) return false;
        if (Privilege.IsRunning) return true;
        PropUtil.Revive_Privilege = 0;
        return false;
    }

    public static void CountPaid() => superHeartReviveCount = Math.Min(superHeartReviveCount + 1, MostDoublings);
    public static void CountFree() => privilegeRevivesLeft--;

    static void BeginRun() => (superHeartReviveCount, privilegeRevivesLeft) = (0, FreeInARun);
}
