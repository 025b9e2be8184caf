namespace Fivelane.Game;

/// <summary>Keeps how often the publisher's picture was shown and clicked.</summary>
public sealed class HomePageDataModule() : DataModule(DataModuleNames.HomePageDataModule)
{
    public static string CurrentId { get => PrefsGate.GetString("CurrentHomePageID"); set => PrefsGate.SetString("CurrentHomePageID", value); }
    public static int ClickCount { get => PrefsGate.GetInt("ClickHomePageIconCount"); set => PrefsGate.SetInt("ClickHomePageIconCount", value); }
    public static int ShowCount { get => PrefsGate.GetInt("ShowHomePageIconCount"); set => PrefsGate.SetInt("ShowHomePageIconCount", value); }
}
