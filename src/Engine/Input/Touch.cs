namespace Fivelane.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger or the mouse with its button down; the position is in pixels from the lower left corner.</summary>
public readonly record struct Touch(Vector2 Position, TouchPhase Phase)
{
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
