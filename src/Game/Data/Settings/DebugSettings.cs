using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Switches for whoever works on the game. In release mode those that would change saved progress or open worlds have no effect. Most hold until the
/// program ends.
/// </summary>
public static class DebugSettings
{
    const string NeituiKey = "debug_disable_neitui", MediationKey = "debug_disable_mediation";

    public static bool ReleaseMode = true;

    /// <summary>Says what the game finds odd.</summary>
    public static bool DebugLog { get => Log.Enabled; set => Log.Enabled = value; }

    /// <summary>The ball can't die.</summary>
    public static bool NotDeath { get; set; }

    /// <summary>Every world can be entered.</summary>
    public static bool LevelUnlock { get; set; }

    /// <summary>Every run counts as finished with all gems and crowns.</summary>
    public static bool DebugDeath100 { get; set; }

    /// <summary>No picture shows between two runs.</summary>
    public static bool DisableInterstitial { get; set; }

    /// <summary>Shows buttons for testers over a run.</summary>
    public static bool ChangeRole { get; set; }

    /// <summary>The publisher's picture stays off the home page. Kept for later starts.</summary>
    public static bool GetNeituiDisabled() => IsOn(NeituiKey);
    public static void SetNeituiDisabled(bool disabled) => PrefsGate.SetInt(NeituiKey, disabled ? 1 : 0);

    /// <summary>No advert is ready, of whatever kind. Kept for later starts.</summary>
    public static bool GetMediationDisabled() => IsOn(MediationKey);
    public static void SetMediationDisabled(bool disabled) => PrefsGate.SetInt(MediationKey, disabled ? 1 : 0);

    /// <summary>Gives the player an item. Nothing happens while one of the fields is empty or no number.</summary>
    public static void GrantItem(string itemId, string count)
    {
        if (IsNumber(itemId) && IsNumber(count)) NativeUtils.Instance.sendPrize($"-1|{itemId}|{count}");
    }

    static bool IsOn(string key) => PrefsGate.HasKey(key) && PrefsGate.GetInt(key) != 0;
    static bool IsNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out _);
}
