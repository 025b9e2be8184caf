namespace Fivelane.Game;

/// <summary>Decides what follows a run, once it is over.</summary>
public static class ResultFlow
{
    /// <summary>A ball that fell further beyond its checkpoint is rather brought back to where it fell.</summary>
    const int NearCheckpoint = 10;

    /// <summary>Runs are only counted until the player is no beginner any more.</summary>
    const int MostCounted = 16;
    const string RunsKey = "result_play_times";

    static bool InTower => ClimbingTowerDataModule.InTowerMode;

    /// <summary>For a new player.</summary>
    public static void CountRunsAnew() => PrefsGate.SetInt(RunsKey, 0);

    public static void ShowNextScreen()
    {
        FinishManager.KeepRun(); // there may be gems behind the finish line
        UserServerClient.PostDataForService(isNeedResponse: false);
        LeaderboardNetwork.PostAllData(null);
        PrefsGate.SetInt(RunsKey, Math.Min(PrefsGate.GetInt(RunsKey) + 1, MostCounted));
        if (GameHud.worldJustCompleted) FollowFinish();
        else FollowDeath();
        ADUtils.ShowInterstitial();
    }

    static void FollowFinish()
    {
        if (InTower)
        {
            Views.Open(ViewNames.ResultNormalViewModule);
            UITools.ShowYesDialog(
                LanguageManager.GetText(ClimbingTowerDataModule.HasPendingReward ? Texts.TowerRewardWaits : Texts.FloorDone),
                LanguageManager.GetText(Texts.ToTheTower), OpenClimbingTower, tall: false);
            return;
        }
        if (LevelSetDataModule.IsLevelInSet(CurrentWorld.Num)) UnlockDataModule.SetLockState(CurrentWorld.Num, LockState.UNLOCK);
        bool isFirst = FinishManager.FirstFinish is not null || !ResultDataModule.WorldPassedBefore;
        Views.Open(isFirst ? ViewNames.ResultDoubleRewardViewModule : ViewNames.ResultNormalViewModule);
    }

    static void FollowDeath()
    {
        if (!InTower && SecondChances.AllowCheckpoint
            && FinishManager.ProgressPercentage - SecondChances.Checkpoint!.m_progress * 100 < NearCheckpoint)
            Views.Open(ViewNames.ArchivePointResurrectionViewModule);
        else if (SecondChances.HasSafePlace)
            Views.Open(PropUtil.Super_Heart >= RevivePrivilegeDataModule.SuperHeartReviveCost || RevivePrivilegeDataModule.CanUsePrivilegeRevive
                ? ViewNames.InSituResurrectionViewModule : ViewNames.PurchaseSuperHeartViewModule);
        else
        {
            Views.Open(ViewNames.ResultNormalViewModule);
            if (InTower && PropUtil.health == 0) OpenClimbingTower();
        }
    }

    public static void OpenClimbingTower() => Views.Open(ViewNames.ClimbingTowerViewModule);
}
