namespace Fivelane.Game;

/// <summary>How the end of the collecting event is told: in a word or two on the home page, or at length above its presents.</summary>
public enum EGiftTimerType { login, activityui }

/// <summary>
/// Writes on its label how long the collecting event still lasts. Until the player's week begins, the label says what the layout does.
/// </summary>
public sealed class PresentGiftMono : Component
{
    const int DaysInHours = 3;

    public EGiftTimerType type = EGiftTimerType.activityui;

    DateTime? end;
    int shownSeconds;

    protected override void OnEnable()
    {
        var week = PresentGiftDataModule.Activity;
        (end, shownSeconds) = (week.Start + week.Length, -1);
    }

    /// <summary>An event that was called off is over, too, whatever was left of the week.</summary>
    protected override void OnUpdate()
    {
        if (end is null) return;
        var left = PresentGiftDataModule.IsCalledOut && end > SteadyClock.Now ? end.Value - SteadyClock.Now : TimeSpan.Zero;
        if ((int)left.TotalSeconds == shownSeconds) return;
        shownSeconds = (int)left.TotalSeconds;
        var label = GetComponent<Label>()!;
        bool isShort = type == EGiftTimerType.login;
        string hours = $"{(int)left.TotalHours}:{left.Minutes:00}:{left.Seconds:00}";
        if (left == TimeSpan.Zero) label.Say(Texts.Over);
        else if (left.TotalDays > DaysInHours) label.Say(isShort ? Texts.DaysLeftShort : Texts.DaysLeft, (int)Math.Ceiling(left.TotalDays));
        else if (isShort) label.Write(hours);
        else label.Say(Texts.EndsIn, hours);
    }
}
