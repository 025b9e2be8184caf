namespace Fivelane.Engine;

/// <summary>Draws a frame: the world as the main camera sees it, the screens above it, and what components add by hand.</summary>
public static class Graphics
{
    /// <summary>The window puts its own in place of the one that shows nothing.</summary>
    public static IGraphicsDevice Device { get; set; } = new NullDevice();

    internal static void DrawFrame()
    {
        Device.Begin(Camera.Main?.ClearColor ?? Color.Black);
        UiPainter.Draw(Device);
        Lifecycle.RunGui();
    }

    internal static void Present() => Device.Present();
}
