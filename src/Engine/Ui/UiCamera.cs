namespace Fivelane.Engine;

/// <summary>The eye that sees the screens. While its object is inactive nothing of them is drawn and nothing can be touched.</summary>
public sealed class UiCamera : Component
{
    public static UiCamera? Main { get; private set; }

    /// <summary>The plain camera on the same object, for turning places on screens into pixels and back.</summary>
    public Camera Camera { get; private set; } = null!;

    internal static bool IsOn => Main is { IsRunning: true };

    protected internal override void OnCreate()
    {
        if (!Main.Exists()) Main = this;
        Camera = GetComponent<Camera>() ?? Object.AddComponent<Camera>();
        Camera.Orthographic = true;
        Camera.OrthographicSize = UiRoot.ActiveHeight * UiRoot.Unit / 2;
        (Camera.Near, Camera.Far) = (-10, 10); // the screen in front lies at distance 0
    }
}
