namespace Fivelane.Game;

/// <summary>
/// Answers how much the device can show. Whoever depends on it asks when it decides, so that a choice of the player counts at once.
/// </summary>
public static class DeviceQualityChecker
{
    const float PadMinimumWidthInches = 3;

    /// <summary>A device is good when it has more megabytes than this. The server may change it.</summary>
    public static int androidHighQualityMemoryMinimum = 1024;

    /// <summary>Spares weak devices the videos; the server may wish it.</summary>
    public static bool DontShowVideosPoorQualityDevice;

    /// <summary>Shows the game as on another device. It counts only when it is set before anybody asks for the quality.</summary>
    public static DeviceQuality? DebugQuality;

    /// <summary>What the device was judged to be. It stays so until the program ends.</summary>
    static DeviceQuality? cachedQuality;
    static bool? cachedIsPad;

    public static DeviceQuality GetDeviceQuality()
    {
        bool chosen = DeviceQualityUtil.IfUserHaveSet;
        if (cachedQuality is { } known && !chosen) return known;
        if (DebugQuality is { } forced) return (cachedQuality = forced).Value;
        if (chosen) return DeviceQualityUtil.DefaultQuality;
        return (cachedQuality = App.MemoryMegabytes > androidHighQualityMemoryMinimum ? DeviceQuality.High : DeviceQuality.Pour).Value;
    }

    public static int GetDeviceQualityAsInt() => (int)GetDeviceQuality();

    public static bool QualityIsHigh => GetDeviceQuality() == DeviceQuality.High;
    public static bool QualityIsLow => GetDeviceQuality() == DeviceQuality.Low;
    public static bool QualityIsPour => GetDeviceQuality() == DeviceQuality.Pour;
    public static bool QualityIsNotPour => !QualityIsPour;

    /// <summary>Whether the screen is as wide as a tablet's. The first answer holds, whatever is asked later.</summary>
    public static bool IsPad(bool useScreenWidth = true)
    {
        if (cachedIsPad is { } known) return known;
        Log.Warning("DEVICE QUALITY: This class is not yet setup to detect Android tablets/pads - so returning false for IsPad");
        bool isPad = useScreenWidth && CanGetPhysicalScreenWidth(out float inches) && inches > PadMinimumWidthInches;
        cachedIsPad = isPad;
        return isPad;
    }

    /// <summary>The shorter side of the screen in pixels, and in inches where the device tells its density; -1 otherwise.</summary>
    public static bool CanGetPhysicalScreenWidth(out float widthInches, out float shortSidePixels)
    {
        shortSidePixels = Math.Min(Screen.Width, Screen.Height);
        bool known = !Motion.Approximately(Screen.Density, 0);
        widthInches = known ? shortSidePixels / Screen.Density : -1;
        return known;
    }

    public static bool CanGetPhysicalScreenWidth(out float widthInches) => CanGetPhysicalScreenWidth(out widthInches, out _);

    public static bool CanShowVideoAdsOnDevice() => !DontShowVideosPoorQualityDevice || QualityIsNotPour;
}
