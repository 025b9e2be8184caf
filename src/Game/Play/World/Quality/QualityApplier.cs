namespace Fivelane.Game;

/// <summary>Settings of the frame rate.</summary>
public static class QualityApplier
{
    public static float dropFrameCloudValue { get; private set; }
    public static float dropFrameValue { get; private set; }

    /// <summary>Poor devices don't wait for their screen.</summary>
    public static void ApplyVSyncByQuality() => Screen.VerticalSync = DeviceQualityChecker.QualityIsPour ? 0 : 1;

    /// <summary>No device drops frames on purpose.</summary>
    public static void ResetDropFrameValues() => dropFrameValue = dropFrameCloudValue = 0;
}
