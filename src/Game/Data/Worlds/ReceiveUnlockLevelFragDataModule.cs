namespace Fivelane.Game;

/// <summary>Counts the walls that a run has passed; each brings a piece for a special world.</summary>
public sealed class ReceiveUnlockLevelFragDataModule()
    : DataModule(DataModuleNames.ReceiveUnlockLevelFragDataModule, LocalMessageType.CC_PASS_LEVEL_FRAG_WALL, LocalMessageType.CC_ENTER_LEVEL)
{
    int granted;

    /// <summary>Of this run, until the player was told.</summary>
    public int passedWallCount { get; private set; }

    public override void HandleEvent(UiEvent e)
    {
        if (e.Id == LocalMessageType.CC_PASS_LEVEL_FRAG_WALL) passedWallCount++;
        else ResetCount();
    }

    /// <summary>Hands out what was found since the last time. A run that goes on after a fall may bring more.</summary>
    public void Grant()
    {
        if (passedWallCount == granted) return;
        PropUtil.Level_Fragment += passedWallCount - granted;
        granted = passedWallCount;
    }

    public void ResetCount() => passedWallCount = granted = 0;
}
