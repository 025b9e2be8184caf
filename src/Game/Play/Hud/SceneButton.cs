namespace Fivelane.Game;

/// <summary>Buttons that <see cref="ButtonUtils"/> looks for.</summary>
public enum ButtonId { Null = 0, Pause = 6 }

/// <summary>A button whose looks are the children "state0", "state1" …: the first one at rest, the last one pressed.</summary>
public sealed class SceneButton(ButtonId id, Transform? transform)
{
    readonly FrameAnim.PrefixSequence stateFrames = new(transform);

    public ButtonId Id { get; } = id;
    public Transform? Transform { get; } = transform;

    public bool IsReleased => !stateFrames.IsLast;
    public void SetPressed(bool pressed)
    {
        if (pressed) stateFrames.ShowLast();
        else stateFrames.ShowFirst();
    }
}
