namespace Fivelane.Game;

/// <summary>Remembers the player's day on which something happened last.</summary>
/// <param name="form">of the stored text, which begins with the date</param>
public sealed class DayMark(string key, string form = DayMark.Date, bool isSecured = false)
{
    public const string Date = "yyyy-MM-dd";

    public DayMark(PrefsKey key, string form = Date, bool isSecured = false) : this(key.ToString(), form, isSecured) { }

    string Text => isSecured ? PrefsStore.GetSecuredValue(key, "") : PrefsStore.GetValue(key, "");

    /// <summary>It never happened.</summary>
    public bool IsMissing => Text == "";

    /// <summary>
    /// It was today, or tomorrow, if the clock was some hours wrong or the player flies west. A day that lies further ahead was noted by a calendar
    /// that has been set right since: it counts as today, and no longer.
    /// </summary>
    public bool IsToday
    {
        get
        {
            string text = Text;
            if (text.Length < Date.Length || !TimeUtil.TryParse(text[..Date.Length], out var day, Date)) return false;
            if (day > SteadyClock.Local.Date.AddDays(1)) SetToday();
            return day >= SteadyClock.Local.Date;
        }
    }

    public void SetToday()
    {
        string text = TimeUtil.Format(SteadyClock.Local, form);
        if (isSecured) PrefsStore.SetSecuredValue(key, text);
        else PrefsStore.SetValue(key, text);
    }

    public void Forget() => PrefsStore.SetValue(key, "");
}
