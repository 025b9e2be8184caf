namespace Fivelane.Game;

/// <summary>
/// Plans two reminders at every start, counted from it, in place of those of the start before. Who plays hears nothing. What they say is settled
/// when he leaves: they call him back to where he was, in the language that he read.
/// </summary>
public sealed class LocalNotification : Component
{
    const string BodyKey = "notificationBody";

    string notificationTitle = "", notificationBody = "";

    /// <summary>Plans them, or asks first whether it may.</summary>
    public void ScheduleNotification()
    {
        if (ReminderPermission.IsGranted) DelayedScheduleNotification();
        else ReminderPermission.Request();
    }

    public void DelayedScheduleNotification() => StartTask(ScheduleNotificationCourotine());

    public IEnumerator<Wait> ScheduleNotificationCourotine()
    {
        ReminderPermission.Service.CancelAll();
        yield return Wait.Seconds(0.5f);
        (notificationTitle, notificationBody) = (App.ProductName, Localization.Get(BodyKey));
        RegisterNotification(2, notificationTitle, notificationBody);
        yield return Wait.Seconds(1);
        RegisterNotification(4, notificationTitle, notificationBody);
    }

    /// <param name="t">days from now</param>
    public void RegisterNotification(int t, string title, string body)
    {
        if (ReminderPermission.IsGranted) // it may have been taken back meanwhile
            ReminderPermission.Service.SendCustomNotification(
                new Reminder(Random.Shared.Next(), TimeSpan.FromDays(t), title, body, WorldMap.GetLastEnteredWorld()));
    }

    protected override void OnAppPause(bool paused)
    {
        if (paused) Reword();
    }

    protected override void OnAppQuit() => Reword();

    static void Reword() => ReminderPermission.Service.Reword(App.ProductName, Localization.Get(BodyKey), WorldMap.GetLastEnteredWorld());

    protected override void OnCreate() => ReminderPermission.Granted += DelayedScheduleNotification;
    protected override void OnDestroy() => ReminderPermission.Granted -= DelayedScheduleNotification;
}
