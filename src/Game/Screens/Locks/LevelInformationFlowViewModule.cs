using System.Globalization;

namespace Fivelane.Game;

public sealed record LevelInformationFlowUI(SceneObject tiles, Sprite progress, CountUp labelNum, SceneObject item, SceneObject item_unlock,
    Label label_item_2_num, Label label_item_2_explain, Relief btn_get, Label label_get, VideoButton btn_try, DiamondPrice btn_unlock) : Widgets;

/// <summary>
/// Stands before a special world: pieces open it, which lie on the roads of other worlds and are given away once a day. A video lets the
/// player try it, diamonds open it at once.
/// </summary>
public sealed class LevelInformationFlowViewModule() : View<LevelInformationFlowUI>(ViewNames.LevelInformationFlowViewModule)
{
    const int Price = 180, PieceItem = 1015, FewBalls = 3;

    /// <summary>A video brings so many trials.</summary>
    public const int TrialsForVideo = 2;

    PieceTiles? tiles;

    static LevelInformationDataModule Data => Modules.Get<LevelInformationDataModule>();
    static LevelUnlimitedService Payments => Singleton<LevelUnlimitedService>.Instance;

    protected override LocalMessageType[] Events => [LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_REFRESH_TIME];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        ShowPieces();
        ShowFreePieces();
    }

    public override void OnShow()
    {
        if (Data.GetCurrentLevelInformation() is not { } world)
        {
            Close(); // nobody has said which world
            return;
        }
        ui.Root.GetComponent<WorldCard>()!.Show(world.level);
        tiles = new PieceTiles(ui.tiles, world.fragmentsNeeded);
        ui.labelNum.Format = "{0}/" + world.fragmentsNeeded;
        ui.labelNum.Changed = pieces =>
        {
            ui.progress.FillAmount = pieces / (float)world.fragmentsNeeded;
            tiles.Show(pieces);
        };
        ui.labelNum.Set(Math.Max(0, PropUtil.Level_Fragment - (LevelInformationDataModule.fragmentGainPending ? LevelInformationDataModule.fragmentsGained : 0)));
        LevelInformationDataModule.fragmentGainPending = false;
        ui.btn_unlock.Sell(Price, (paid, tooFew) => Payments.PayDiamonds(LevelInformationDataModule.ItemOf(world.level), Price, paid, tooFew), OnBuySucceeded);
        ShowPieces();
        ShowFreePieces();
    }

    void ShowPieces()
    {
        ui.labelNum.RunTo(PropUtil.Level_Fragment);
        bool hasAll = Data.GetCurrentLevelInformation() is { } world && PropUtil.Level_Fragment >= world.fragmentsNeeded;
        ui.item.SetActive(!hasAll);
        ui.item_unlock.SetActive(hasAll);
    }

    void ShowFreePieces()
    {
        int taken = LevelInformationDataModule.FreeClaims;
        int[] rewards = LevelInformationDataModule.freeFragmentRewards;
        bool isDue = LevelInformationDataModule.CanClaimFreeFragments(), hasMore = taken < rewards.Length;
        ui.label_item_2_explain.Say(Texts.PiecesForFree, taken);
        ui.label_item_2_num.Object.SetActive(hasMore);
        if (hasMore) ui.label_item_2_num.Write($"× {rewards[taken]}");
        ui.btn_get.IsSunken = !isDue;
        ui.label_get.Say(isDue || !hasMore ? Texts.Take : Texts.Tomorrow);
    }

    [Click("btn_get")]
    void OnGetClick()
    {
        if (!LevelInformationDataModule.CanClaimFreeFragments()) return;
        int taken = LevelInformationDataModule.FreeClaims;
        PrefsStore.SetValue(PrefsKey.KEY_GET_FREE_LEVEL_FRAG_NUM, (taken + 1).ToString(CultureInfo.InvariantCulture));
        PrefsStore.SetValue(PrefsKey.KEY_LAST_GET_FREE_LEVEL_FRAG_TIME, TimeUtil.Format(Time.Now));
        PropUtil.Level_Fragment += LevelInformationDataModule.freeFragmentRewards[taken];
        EventCenter.Send(LocalMessageType.CC_PROP_REFRESH, PieceItem);
    }

    /// <summary>Nobody watches a video for a trial without balls.</summary>
    [Click("btn_try")]
    void OnTryClick()
    {
        if (ui.btn_try.IsReady && PlayerProfiler.HaveNotPurchasedPremium && PropUtil.Get_Ball <= FewBalls) PropUtil.Set_Ball(FewBalls + 1);
    }

    [Reward(AD_SENCE.SCENE_LEVEL_INFORMATION_FLOW)]
    public void OnVideoRewarded()
    {
        int level = Data.currentLevel;
        Close();
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_CLOSE_REWARDVIDEO, StartTrial());

        IEnumerator<Wait> StartTrial()
        {
            yield return Wait.Seconds(0.5);
            LevelInformationDataModule.trialPlaysLeft = TrialsForVideo;
            GameTools.EnterNow(level);
        }
    }

    void OnBuySucceeded()
    {
        int level = Data.currentLevel;
        UnlockDataModule.SetLockState(level, LockState.UNLOCK);
        PropUtil.addProp(LevelInformationDataModule.ItemOf(level), 1);
        Enter(level);
    }

    [Click("btn_item_unlock")]
    void OnItemUnlockClick()
    {
        if (Data.GetCurrentLevelInformation() is not { } world || PropUtil.Level_Fragment < world.fragmentsNeeded) return;
        if (UnlockDataModule.GetUnlockRow(world.level) is not { } rule || UnlockDataModule.GetLockState(world.level) == LockState.UNLOCK) return;
        PropUtil.Level_Fragment -= world.fragmentsNeeded;
        UnlockDataModule.SetLockState(world.level, LockState.UNLOCK);
        PropUtil.addProp(rule.RewardItemId, 1);
        RedeemPresentViewModule.ShowWorld(world.level, () => Enter(world.level));
    }

    /// <summary>To the world where the player was last, to look for pieces there.</summary>
    [Click("btn_go")]
    void OnGoClick()
    {
        Close();
        if (!GameTools.IsInMenu) return;
        int last = WorldMap.GetLastEnteredWorld();
        GameTools.FocusWorldMapOnLevel(last < 1 || LevelInformationDataModule.levelInformation.ContainsKey(last) ? 1 : last);
    }

    [Click("close")]
    void OnCloseClick() => Close();

    void Enter(int level)
    {
        if (IsOpen) Close();
        GameTools.EnterNow(level);
    }
}
