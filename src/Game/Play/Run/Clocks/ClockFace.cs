namespace Fivelane.Game;

public enum ClockType { Standard, Countdown, CountdownSeconds }

/// <summary>What a clock face shows of the shared countdown: the angles of its hands and the time as text.</summary>
sealed class ClockFace(ClockType type, int totalSeconds, int totalMinutes, bool clockwise)
{
    readonly float fullTurn = clockwise ? 360 : -360;
    Action? onFinished;
    bool finishedNotified;

    public float SecondsLeft { get; private set; }
    public float SecondAngle { get; private set; }
    public float MinuteAngle { get; private set; }
    public string Text { get; private set; } = "";
    public float SecondShare => SecondAngle / fullTurn;
    public float MinuteShare => MinuteAngle / fullTurn;

    /// <summary>Starts the countdown; the callback comes once, when it is over.</summary>
    public void Start(float seconds, Action? finished)
    {
        (onFinished, finishedNotified) = (finished, false);
        TimeManager.StartCountdown(seconds);
    }

    public void Update(string unit)
    {
        SecondsLeft = TimeManager.GetCountdown();
        Text = $"{(SecondsLeft <= 0 ? "0" : TimeManager.Round(SecondsLeft, SecondsLeft < 10 ? 1 : 0))} {unit}";
        if (type == ClockType.CountdownSeconds) SecondAngle = MathUtils.Floor(fullTurn / totalSeconds * SecondsLeft);
        else
        {
            float minutes = MathUtils.Floor(SecondsLeft / 60);
            MinuteAngle = minutes * fullTurn / totalMinutes;
            SecondAngle = MathUtils.Floor(SecondsLeft - 60 * minutes) * fullTurn / totalSeconds;
        }
        if (finishedNotified || SecondsLeft > 0) return;
        finishedNotified = true;
        onFinished?.Invoke();
    }

    /// <summary>Null, after a complaint, for a type that no clock can show.</summary>
    public static ClockFace? For(ClockType type, int totalMinutes, bool clockwise)
    {
        if (type is ClockType.Countdown or ClockType.CountdownSeconds) return new(type, (int)GameManager.SecondsPerRecharge, totalMinutes, clockwise);
        EngineLog.Error($"CLOK: ERROR: Clock created of type {type}, which has not yet been setup");
        return null;
    }
}
