using System.Globalization;

namespace Fivelane.Game;

public enum TimeFormat
{
    /// <summary>"25:00:00"; a day has no place of its own.</summary>
    HOUR_MINUTE_SECOND,

    /// <summary>A text of the game with minutes, seconds and a number.</summary>
    LANGUAGE_MINUTE_SECOND,
}

/// <summary>Writes on its object's label how long something still lasts, and tells when it is over. Without a label it only tells.</summary>
public sealed class TweenTime : Component
{
    /// <summary>On <see cref="SteadyClock"/>.</summary>
    public DateTime m_startTime, m_endTime;
    public TimeFormat format;

    /// <summary>The text and its last number, for a text of the game.</summary>
    public int languageID, index;

    /// <summary>Called once: at the end, or at once where now lies outside the time.</summary>
    public Action? onFinished;

    Label? timeLabel;
    int shown = -1;

    /// <summary>Counts down on an object, in place of what ran there before.</summary>
    public static TweenTime Run(SceneObject on, DateTime start, TimeSpan length, Action onFinished)
    {
        var timer = on.GetComponent<TweenTime>() ?? on.AddComponent<TweenTime>();
        (timer.m_startTime, timer.m_endTime, timer.onFinished, timer.shown, timer.Enabled) = (start, start + length, onFinished, -1, true);
        return timer;
    }

    /// <summary>Counts down what is left of a stored time.</summary>
    public static TweenTime Run(SceneObject on, Period time, Action onFinished) => Run(on, time.Start ?? DateTime.MinValue, time.Length, onFinished);

    /// <summary>From now on.</summary>
    public static TweenTime Run(SceneObject on, TimeSpan length, Action onFinished) => Run(on, SteadyClock.Now, length, onFinished);

    protected override void OnStart() => timeLabel = GetComponent<Label>();

    protected override void OnUpdate()
    {
        var now = SteadyClock.Now;
        var left = m_endTime - now;
        if (now < m_startTime || left <= TimeSpan.Zero)
        {
            Enabled = false;
            onFinished?.Invoke();
        }
        else if (timeLabel is { } label && (int)left.TotalSeconds is var seconds && seconds != shown) // a text a second, not a frame
        {
            shown = seconds;
            label.Write(Text(left));
        }
    }

    string Text(TimeSpan left) => format == TimeFormat.LANGUAGE_MINUTE_SECOND
        ? string.Format(
            CultureInfo.InvariantCulture, LanguageManager.GetText(languageID), $"{(int)left.TotalMinutes:00}", $"{left.Seconds:00}", index)
        : $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
}
