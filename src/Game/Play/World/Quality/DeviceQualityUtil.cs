using System.Globalization;

namespace Fivelane.Game;

/// <summary>Keeps the quality that the player chose, and knows devices whose quality was settled beforehand.</summary>
public static class DeviceQualityUtil
{
    public const string GAME_RENDERING_QUALITY = "game_rendering_quality";

    /// <summary>Which way the next step goes: to and fro between the lowest and the highest.</summary>
    static int qualityDirection = -1;
    static string? deviceModel;
    static Dictionary<string, DeviceQuality>? blackList;

    public static bool IfUserHaveSet => PrefsGate.HasKey(GAME_RENDERING_QUALITY);

    public static DeviceQuality DefaultQuality =>
        IfUserHaveSet ? (DeviceQuality)PrefsGate.GetInt(GAME_RENDERING_QUALITY) : DeviceQualityChecker.GetDeviceQuality();

    public static void SetDefaultQuality(DeviceQuality quality) => SetDefaultQuality((int)quality);
    public static void SetDefaultQuality(int quality) => PrefsGate.SetInt(GAME_RENDERING_QUALITY, quality);

    /// <summary>The quality one step on. It stores nothing.</summary>
    public static DeviceQuality NextQuality
    {
        get
        {
            var quality = DefaultQuality;
            if (quality == DeviceQuality.High) qualityDirection = -1;
            else if (quality == DeviceQuality.Pour) qualityDirection = 1;
            return quality + qualityDirection;
        }
    }

    /// <summary>Whether this model is listed; only then the quality is changed.</summary>
    public static bool IfInBlackList(ref DeviceQuality? quality)
    {
        deviceModel ??= NativeUtils.DeviceName;
        blackList ??= ReadBlackList(CloudSettingKeys.DeviceBlacklist);
        if (!blackList.TryGetValue(deviceModel, out var listed)) return false;
        quality = listed;
        EngineLog.Info($"In BlackList{deviceModel}:{listed}");
        return true;
    }

    /// <summary>Reads "model:quality" with commas between. What has another form is left out.</summary>
    internal static Dictionary<string, DeviceQuality> ReadBlackList(string text)
    {
        var list = new Dictionary<string, DeviceQuality>();
        foreach (string item in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (item.Split(':') is not [var model, var number]) continue;
            if (!int.TryParse(number, CultureInfo.InvariantCulture, out int quality)) EngineLog.Error("BlackList Parse Error");
            else if (model.Length > 0 && !list.TryAdd(model, (DeviceQuality)quality)) EngineLog.Error("BlackList Contains RepeatItem!");
        }
        return list;
    }
}
