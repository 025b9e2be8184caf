namespace Fivelane.Journeys;

/// <summary>The player who has everything: all worlds finished with all that lies there, every hero, a full purse, a name.</summary>
static class Owner
{
    const int Plenty = 99;

    public static void BeGiven()
    {
        for (int world = 0; world < WorldNumbers.Last; world++)
        {
            WorldProgressStore.SaveProgress(world, 100, true);
            WorldProgressStore.SaveGemsAndCrowns(world, LevelInfoService.Instance.GetDiamondCount(world + 1), GameManager.CrownsPerWorld);
            UnlockDataModule.SetLockState(world + 1, LockState.UNLOCK);
            ResultDataModule.SetFinishRewarded(world + 1, true);
        }
        foreach (var role in Singleton<TableRegistry>.Instance.GetBallTable().GetAll()) PropUtil.AddBall(role.ItemId);
        foreach (int thing in (ReadOnlySpan<int>)[PropUtil.ID_BALL, PropUtil.ID_SHIELD, PropUtil.ID_KEY, PropUtil.ID_FUHUO, PropUtil.ID_SUPER_HEART])
            PropUtil.addProp(thing, Plenty);
        PropUtil.Set_Diamond(98765);
        PropUtil.Role_Fragment = PropUtil.Level_Fragment = Plenty;
        PropUtil.addProp(PropUtil.ID_GHOST_NIGHTS, 1);
        ClimbingTowerDataModule.CurrentFloor = ClimbingTowerDataModule.Floors.Count + 1;
        PlayerName.Change("Wilhelmina", "DE");
        PrefsStore.SetValue("RANKING_TIP", "1"); // has been told long ago, as the next
        PrefsStore.SetValue(PrefsKey.KEY_SINGLE_LEADERBOARD_SHOW_DIALOG, "1");
        Advertisements.SetUserConsent(true);
    }
}
