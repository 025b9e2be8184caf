namespace Fivelane.Engine;

/// <summary>Draws a frame: the world as the main camera sees it, the screens above it, and what components add by hand.</summary>
public static class Graphics
{
    /// <summary>The window puts its own in place of the one that shows nothing.</summary>
    internal static IGraphicsDevice Device { get; set; } = new NullDevice();

    /// <summary>The graphics card's name; empty without one.</summary>
    public static string Card => Device.Card;

    /// <summary>
    /// The screen as it is drawn so far, without what lies beside it in a wide window.
    /// </summary>
    public static Texture Capture() => Device.Capture();

    /// <summary>
    /// Has the device make what any surface may need, where a pause is not felt. Otherwise each kind costs one when it is first seen.
    /// </summary>
    public static void PrepareSurfaces() => Device.PrepareSurfaces();

    /// <summary>Gives the device a texture or a mesh ahead of its first use, which then costs nothing.</summary>
    public static void Prepare(Texture texture) => Device.Prepare(texture);
    public static void Prepare(Mesh mesh) => Device.Prepare(mesh);

    /// <summary>Gives the device's memory for a texture back. Drawn again, it takes it again.</summary>
    public static void Release(Texture texture) => Device.Release(texture);

    internal static void DrawFrame()
    {
        var camera = Camera.Main;
        Device.Begin(camera?.ClearColor ?? Color.Black);
        try
        {
            if (camera is not null) WorldPainter.Draw(Device, camera);
        }
        catch (Exception e) { Guard.Report(e, camera); }
        Device.EndWorld();
        try { UiPainter.Draw(Device); }
        catch (Exception e) { Guard.Report(e, UiRoot.Instance.OrNull()); }
        Lifecycle.RunGui();
    }

    internal static void Present() => Device.Present();
}
