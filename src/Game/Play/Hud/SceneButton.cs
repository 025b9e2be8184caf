namespace Fivelane.Game;

/// <summary>The way that a button slides off the screen.</summary>
public enum OffscreenAxis { X, Y, Z }

/// <summary>
/// A button that <see cref="ButtonUtils"/> looks for. Its looks are the children "state0", "state1" …:
/// the first one at rest, the last one pressed. Without an object it does nothing.
/// </summary>
public sealed class SceneButton(ButtonId id, Transform? transform)
{
    readonly FrameAnim.PrefixSequence stateFrames = new(transform);
    readonly List<Text3D> texts = transform.Exists() ? transform.Object.GetComponentsBelow<Text3D>(includeInactive: true) : [];

    OffscreenAxis offscreenCoord;
    FloatRange? offscreenRange;

    public ButtonId Id { get; } = id;
    public Transform? Transform { get; } = transform;

    public void Show() => Transform.OrNull()?.Object.SetActive(true);
    public void Hide() => Transform.OrNull()?.Object.SetActive(false);

    public void ShowAndReset()
    {
        Show();
        ShowFirstFrame();
    }

    public void ShowFirstFrame() => stateFrames.ShowFirst();
    public void ShowLastFrame() => stateFrames.ShowLast();

    public bool IsReleased => !stateFrames.IsLast;
    public void SetPressed(bool pressed)
    {
        if (pressed) ShowLastFrame();
        else ShowFirstFrame();
    }

    /// <summary>Moves a button that was laid out for one shape of screen to where it belongs on this one.</summary>
    public void PlaceRelativeToCorner(float designedAspect) => TransformUtils.SetRelativeToCorner(Transform, designedAspect);

    public void SetTexts(string first, string second)
    {
        if (texts.Count > 0) texts[0].Text = first;
        if (texts.Count > 1) texts[1].Text = second;
    }

    public void SetTextColour(Color colour)
    {
        foreach (var text in texts) text.Color = colour;
    }

    // How far from its present place the button is off the screen.
    public void SetOffscreenX(float distance, bool applyNow) => SetOffscreen(OffscreenAxis.X, distance, applyNow);
    public void SetOffscreenY(float distance, bool applyNow) => SetOffscreen(OffscreenAxis.Y, distance, applyNow);
    public void SetOffscreenZ(float distance, bool applyNow) => SetOffscreen(OffscreenAxis.Z, distance, applyNow);

    /// <summary>Moves the button: 0 is on the screen, 1 off it.</summary>
    public void SetOnOffscreen(float share)
    {
        if (offscreenRange is not { } range)
        {
            EngineLog.Error($"BTUT: ERROR: Attempt to move button {Id} on/off screen before any offscreenRange was set.  "
                + "Please first call SetOffscreenX, SetOffscreenY or SetOffscreenZ to set an offscreenRange");
            return;
        }
        if (Transform == null) return;
        var place = Transform.LocalPosition;
        place[(int)offscreenCoord] = range.Lerp(share);
        Transform.LocalPosition = place;
    }

    void SetOffscreen(OffscreenAxis axis, float distance, bool applyNow)
    {
        if (Transform == null) return;
        float here = Transform.LocalPosition[(int)axis];
        (offscreenCoord, offscreenRange) = (axis, new FloatRange(here, here + distance));
        if (applyNow) SetOnOffscreen(1);
    }
}
