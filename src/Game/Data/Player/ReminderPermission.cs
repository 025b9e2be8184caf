namespace Fivelane.Game;

/// <summary>Whether the game may remind the player while it is closed. Nothing is planned before he has said yes.</summary>
public static class ReminderPermission
{
    const string RequestsKey = "NotificationManager.PermissionRequests", GrantedKey = "NotificationManager.PermissionGranted";
    const int MostRequests = 2;

    /// <summary>Who starts for the first time can't know yet whether he wants to come back.</summary>
    const int FirstStartToAsk = 2;

    /// <summary>Given by the program.</summary>
    public static IReminders Service { get; set; } = new ReminderList();

    /// <summary>The player has just agreed.</summary>
    public static event Action? Granted;

    public static bool IsGranted => Service.CanWake && PrefsGate.GetInt(GrantedKey) > 0;

    /// <summary>Asks at the next quiet moment, in all at most twice.</summary>
    public static void Request()
    {
        if (Service.CanWake && Requests < MostRequests && Modules.Get<UserStatsDataModule>().GetLoginTimes() >= FirstStartToAsk)
            QuietMoments.Tell(Ask);
    }

    public static void Set(bool isGranted)
    {
        if (isGranted == IsGranted) return;
        PrefsGate.SetInt(GrantedKey, isGranted ? 1 : 0);
        if (isGranted) Granted?.Invoke();
        else Service.CancelAll();
    }

    static int Requests => PrefsGate.GetInt(RequestsKey);

    static void Ask()
    {
        if (IsGranted) return; // by the settings, meanwhile
        PrefsGate.SetInt(RequestsKey, Requests + 1);
        Views.Open(ViewNames.ReminderViewModule);
    }
}
