namespace Fivelane.Game;

/// <summary>
/// Finds out what was pressed where no screen listens: while the ball rolls, all presses belong to the run, and only these buttons are asked
/// for. A button is an object with a collider, in the world or among the screens.
/// </summary>
public static class ButtonUtils
{
    /// <summary>Which of the buttons lies under the pointer, the nearest of several.</summary>
    public static bool ButtonWasHit<TKey>(SmartDict<TKey, SceneButton> buttons, out TKey? key)
    {
        bool any = ButtonWasHit([.. Enumerable.Range(0, buttons.Count).Select(i => buttons.Values![i].Transform)], out int index);
        key = any ? buttons.Keys![index] : default;
        return any;
    }

    /// <summary>Which of the objects was pressed; -1 for none.</summary>
    public static bool ButtonWasHit(IReadOnlyList<Transform?> buttons, out int index)
    {
        index = -1;
        float nearest = float.MaxValue;
        for (int i = 0; i < buttons.Count; i++)
            if (DistanceOf(buttons[i]) is { } distance && distance < nearest) (nearest, index) = (distance, i);
        return index >= 0;
    }

    public static bool ButtonWasHit(Transform? button) => DistanceOf(button) is not null;
    public static bool ButtonWasNotHit(Transform? button) => !ButtonWasHit(button);

    /// <summary>From the eye that sees the button to where the pointer meets it; null when it doesn't.</summary>
    static float? DistanceOf(Transform? button)
    {
        if (!button.Exists() || button.GetComponent<BoxCollider>() is not { IsRunning: true } box) return null;
        var eye = UiRoot.Contains(button.Object) ? UiCamera.Main.OrNull()?.Camera : Camera.Main;
        return eye.Exists() ? box.Hit(eye.ScreenRay(Input.PointerPosition)) : null;
    }
}
