namespace Fivelane.Game;

/// <summary>Shows the frame rate in builds that are meant for testing.</summary>
public sealed class FpsMonitorSetup
{
    public void AttachFpsMonitor(SceneObject? host)
    {
        if (host.Exists() && IsDebugBuildConfig() && host.GetComponent<FPSManager>() is null) host.AddComponent<FPSManager>();
    }

    public bool IsDebugBuildConfig() => NativeUtils.Device.IsForTesters;
}
