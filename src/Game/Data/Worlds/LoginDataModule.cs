namespace Fivelane.Game;

/// <summary>Knows which worlds are complete on this device.</summary>
public sealed class LoginDataModule : IDataModule
{
    const string PerfectKey = "IsPerfectForLevel";

    public string GetName() => DataModuleNames.LoginDataModule;
    public void RegisterEvents(EventCenter events) { }
    public void HandleEvent(UiEvent e) { }

    public bool IsLevelPerfect(int level) => PrefsGate.GetInt(PerfectKey + level) != 0;
    public void SetLevelPerfect(int level, bool perfect) => PrefsGate.SetInt(PerfectKey + level, perfect ? 1 : 0);
}
