namespace Fivelane.Game;

/// <summary>How much the device can show.</summary>
public static class DeviceQualityChecker
{
    public static bool QualityIsHigh => true;
}
