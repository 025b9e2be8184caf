namespace Fivelane.Game;

/// <summary>Shows the countdown on a screen: a dial that empties, a needle, and the time in words.</summary>
public sealed class ClockUtils : Component
{
    public Sprite? clockFace, clockNeedle;
    public Label? clockCounting;
    public ClockType Type = ClockType.Countdown;
    public int TotalMinutes = 60;
    public bool Clockwise = true;

    /// <summary>Hears every second that begins.</summary>
    public Action? Ticked;

    ClockFace? face;
    string labelTemplate = "", unitWord = "";
    int toldSecond;

    public float SecondsLeft => face?.SecondsLeft ?? 0;
    public string GetTimeLeftAsString() => face?.Text ?? "";

    public void Initialize(float seconds, Action? onFinished = null)
    {
        toldSecond = -1;
        labelTemplate = LanguageManager.GetText(Texts.NewBallsIn);
        unitWord = LanguageManager.GetText(Texts.Seconds);
        face = ClockFace.For(Type, TotalMinutes, Clockwise);
        face?.Start(seconds, onFinished);
        UpdateClock();
    }

    /// <summary>Once a frame, by whoever shows the clock.</summary>
    public void UpdateClock()
    {
        if (face is null) return;
        face.Update(unitWord);
        if (clockCounting != null) clockCounting.Text = labelTemplate.Replace("{0}", face.Text);
        if (clockNeedle != null) clockNeedle.Transform.WorldAngles = new Vector3(0, 0, 90 - face.SecondAngle);
        if (clockFace != null && Type == ClockType.CountdownSeconds) clockFace.FillAmount = face.SecondShare;
        if ((int)SecondsLeft == toldSecond) return;
        toldSecond = (int)SecondsLeft;
        Ticked?.Invoke();
    }
}
