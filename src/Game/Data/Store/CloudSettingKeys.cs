namespace Fivelane.Game;

/// <summary>Settings that could be changed from afar. But for one, no source is attached, so each has the value it was built with.</summary>
public static class CloudSettingKeys
{
    public static string[] StartWelfareValues => ["3", "1", "1", "1"];

    /// <summary>"0" lets a world that opened through progress stay open; otherwise it closes six hours after its first run.</summary>
    public static string UnlockRuleSwitch => "0";

    public static string UnlockViewSwitch => "1";
    public static string RoleUnlockSwitch => "1";
    public static string PauseHandlingSwitch => "1";
    public static string ResultWelfareSwitch => "1";

    /// <summary>"model:level" with commas between; nothing here.</summary>
    public static string DeviceBlacklist => "0";
    public static string RecommendWeights => "30,10,50,10,80,20";

    /// <summary>Films about worlds, as the server lists them.</summary>
    public static string RecommendListJson { get; set; } = "";

    public static string RecommendText => "";
    public static string GetHiddenLevelIds() => "";

    /// <summary>The setting of that name (see <see cref="CloudSettingNames"/>), as text.</summary>
    public static string GetSetting(string key, string otherwise) => otherwise;
}
