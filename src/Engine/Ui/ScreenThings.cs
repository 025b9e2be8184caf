namespace Fivelane.Engine;

/// <summary>
/// Things of the world that stand in one panel of a screen: models, particles. Those with a low render queue
/// lie behind the panel's widgets, the others before them, and none of them hides anything of another panel.
/// A camera in the tree sees what lies below its own object, before the widgets too.
/// </summary>
sealed class ScreenThings(Panel? panel, Camera? eye, int order)
{
    static readonly DrawQueue queue = new();

    public List<Drawable> Members { get; } = [];
    public Panel? Panel => panel;
    public Camera? Eye => eye;
    public int Order => order;

    public void Draw(IGraphicsDevice device, bool beforeWidgets)
    {
        if (eye is null) Draw(device, new Eye(UiCamera.Main!.Camera), beforeWidgets);
        else if (beforeWidgets && IsOnCanvas(eye.Transform)) Draw(device, new Eye(eye), null);
    }

    void Draw(IGraphicsDevice device, in Eye view, bool? beforeWidgets)
    {
        bool any = false;
        foreach (var thing in Members)
        {
            if (!thing.IsRunning || !thing.IsDrawn || beforeWidgets is { } before && before != thing.RenderQueue >= Panel.WidgetQueue) continue;
            thing.GetBounds(out var centre, out float radius);
            if (!view.Sees(centre, radius)) continue;
            thing.VisibleInFrame = Time.Frame;
            thing.AddTo(queue, view, view.Distance(centre));
            any = true;
        }
        if (!any) return;
        device.ClearDepth();
        queue.Flush(device, view);
    }

    /// <summary>Closed screens are parked far to the side, with their cameras.</summary>
    static bool IsOnCanvas(Transform t)
    {
        var at = UiRoot.ToCanvas(t.Position);
        return MathF.Abs(at.X) < UiRoot.ActiveWidth && MathF.Abs(at.Y) < UiRoot.ActiveHeight;
    }
}
