namespace Fivelane.Game;

/// <summary>Leaves a result: for the menu, or for the world that follows.</summary>
static class WayOn
{
    /// <summary>To the page of the world that was played.</summary>
    public static void ToMenu() => ADUtils.LeaveResult(static () =>
    {
        Views.CloseAll();
        EventCenter.Send(LocalMessageType.CC_GAME_ESC);
    });

    /// <summary>To the sets of worlds.</summary>
    public static void GoToLevelSet(ELevelSetOpenType type)
    {
        CurrentWorld.Origin = new(WayIn.Nights, type);
        ToMenu();
    }

    /// <summary>Goes on to the next world, or to its page in the menu while it is closed. Who came from the sets of worlds goes back there.</summary>
    /// <param name="isReward">The player sees it uncovered first: he has earned it just now.</param>
    public static void ToNextWorld(bool isReward)
    {
        int next = UnfinishedWorlds.Next;
        ADUtils.LeaveResult(() =>
        {
            if (CurrentWorld.Origin.IsNight) GoToLevelSet(ELevelSetOpenType.Next);
            else if (!UnlockDataModule.IsOpen(next)) GameTools.ReturnToWorldMap(next);
            else
                GameTools.StartLevelIfReady(next, () =>
                {
                    if (isReward) Views.Open(ViewNames.ResultLevelViewModule);
                    else
                    {
                        Views.Close(ViewNames.ResultNormalViewModule);
                        GameTools.LoadLevel(next);
                    }
                });
        }, worldAhead: next);
    }
}
