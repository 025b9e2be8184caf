namespace Fivelane.Game;

/// <summary>Counts the walls that a run has passed; each brings a piece for a special world.</summary>
public sealed class ReceiveUnlockLevelFragDataModule()
    : DataModule(DataModuleNames.ReceiveUnlockLevelFragDataModule, LocalMessageType.CC_PASS_LEVEL_FRAG_WALL, LocalMessageType.CC_ENTER_LEVEL)
{
    public int passedWallCount { get; private set; }

    public override void HandleEvent(UiEvent e) => passedWallCount = e.Id == LocalMessageType.CC_PASS_LEVEL_FRAG_WALL ? passedWallCount + 1 : 0;

    public void ResetCount() => passedWallCount = 0;
}
