namespace Fivelane.Game;

/// <summary>Shows what steers the ball (style "steer-hint"): the player's finger, or his mouse and keys.</summary>
public sealed class SteerHint : Component
{
    /// <summary>Glides from the beginning, with what the player has in his hand now.</summary>
    public void Play()
    {
        bool byFinger = NativeUtils.Device.IsPlayedByFinger;
        Object.Child("touch")!.SetActive(byFinger);
        Object.Child("mouse")!.SetActive(!byFinger);
        foreach (var tween in Object.GetComponentsBelow<PositionTween>())
        {
            tween.ResetToStart();
            tween.PlayForward();
        }
    }

    public void Stop()
    {
        foreach (var tween in Object.GetComponentsBelow<PositionTween>()) tween.Enabled = false;
    }

    protected override void OnEnable() => Play();
}
