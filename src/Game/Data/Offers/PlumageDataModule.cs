namespace Fivelane.Game;

/// <summary>Remembers for this launch that the page about other games was put away, so that nobody asks for it again.</summary>
public sealed class PlumageDataModule() : DataModule(DataModuleNames.PlumageDataModule)
{
    bool isActivityHidden;

    public void SetActivityHidden(bool hidden) => isActivityHidden = hidden;
    public bool IsActivityHidden() => isActivityHidden;
}
