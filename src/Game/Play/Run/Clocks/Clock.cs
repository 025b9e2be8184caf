/*
 * Turns the hands, dial and text of a world clock to match the shared countdown. Initialize picks
 * a ClockFace for the type and starts it; each UpdateClock refreshes that face, then copies its
 * angles, shares and text to the parts present. Starting any other clock replaces the countdown
 * shown here.
 */
namespace Fivelane.Game;

/// <summary>Shows the countdown on a clock that stands in the world.</summary>
public sealed class Clock : Component
{
    public Renderer? clockFace;
    public Transform? hoursHand, minutesHand, secondsHand;
    public Text3D? timeLeft;
    public Text3D[] numbers = [];
    public ClockType Type = ClockType.Countdown;
    public int TotalMinutes = 60;
    public bool Clockwise = true;

    ClockFace? face;

    public float SecondsLeft => face?.SecondsLeft ?? 0;
    public string GetTimeLeftAsString() => face?.Text ?? "";

    public void Initialize(float seconds, Action? onFinished = null)
    {
        face = ClockFace.For(Type, TotalMinutes, Clockwise);
        // A Standard clock gets no face, so no countdown starts and onFinished is never called.
        if (face is null) return;
        if (Type == ClockType.CountdownSeconds)
        {
            TransformUtils.Hide(minutesHand);
            TransformUtils.Hide(hoursHand);
        }
        face.Start(seconds, onFinished);
        for (int i = 0; i < numbers.Length; i++) numbers[i].Text = (i * ((int)GameManager.SecondsPerRecharge / numbers.Length)).ToString();
        // Draws the first state at once; with zero seconds onFinished already runs inside this
        // call.
        UpdateClock();
    }

    /// <summary>Once a frame, by whoever shows the clock.</summary>
    public void UpdateClock()
    {
        if (face is null) return;
        face.Update(Localizer.GetTermCapitalized(LanguageManager.GetText(Texts.Seconds)) ?? "");
        if (Type != ClockType.CountdownSeconds)
        {
            Turn(hoursHand, 0);
            // Whole minutes only: 125 seconds left on a clockwise 60-minute face give 2 * 360 / 60
            // = 12 degrees.
            Turn(minutesHand, face.MinuteAngle);
        }
        Turn(secondsHand, face.SecondAngle);
        if (timeLeft != null) timeLeft.Text = face.Text;
        if (clockFace.OrNull()?.Material is not { } dial) return;
        dial.SetFloat("_Ammount", Type == ClockType.CountdownSeconds ? face.SecondShare : face.MinuteShare);
        if (Type != ClockType.CountdownSeconds) dial.SetFloat("_AmmountAlt", face.SecondShare);
    }

    static void Turn(Transform? hand, float angle)
    {
        if (hand != null) hand.LocalAngles = new Vector3(0, 0, angle);
    }
}
