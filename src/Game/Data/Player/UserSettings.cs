namespace Fivelane.Game;

/// <summary>What the player switched on or off; everything is on at first.</summary>
public static class UserSettings
{
    static readonly PersistantBool
        music = Switch("Music"), sound = Switch("Sound Effects"), alerts = Switch("Alerts"), autoPause = Switch("Auto-Pause"),
            recording = Switch("Recording");

    public static bool IsMusicOn => music.Get();
    public static bool IsMusicOff => !IsMusicOn;
    public static void SetMusicTo(bool on) => music.Set(on);
    public static void ToggleMusic() => music.Set(IsMusicOff);

    public static bool IsSoundOn => sound.Get();
    public static bool IsSoundOff => !IsSoundOn;
    public static void SetSoundTo(bool on) => sound.Set(on);
    public static void ToggleSound() => sound.Set(IsSoundOff);

    public static bool AreAlertsOn => alerts.Get();
    public static bool AreAlertsOff => !AreAlertsOn;
    public static void SetAlertsTo(bool on) => alerts.Set(on);
    public static void ToggleAlerts() => alerts.Set(AreAlertsOff);

    public static bool IsAutoPauseOn => autoPause.Get();
    public static bool IsAutoPauseOff => !IsAutoPauseOn;
    public static void SetAutoPauseTo(bool on) => autoPause.Set(on);
    public static void ToggleAutoPause() => autoPause.Set(IsAutoPauseOff);

    public static bool IsRecordingOn => recording.Get();
    public static bool IsRecordingOff => !IsRecordingOn;
    public static void SetRecordingTo(bool on) => recording.Set(on);
    public static void ToggleRecording() => recording.Set(IsRecordingOff);

    static PersistantBool Switch(string key) => new(key, $"Settings: {key} On/Off", initial: true);
}
