namespace Fivelane.Game;

public sealed record LevelInformationFlowUI(Label name, Label label_sub_title, SceneObject tiles, Sprite progress, CountUp labelNum,
    SceneObject item, SceneObject item_unlock, Label label_item_2_num, Label label_item_2_explain, Relief btn_get, Label label_get,
    VideoButton btn_try, SceneObject btn_on, SceneObject btn_play, Label trials, DiamondPrice btn_unlock) : Widgets;

/// <summary>
/// Stands before a special world: pieces open it, which lie on the roads of other worlds and are given away once a day. A video lets the
/// player try it, diamonds open it at once.
/// </summary>
public sealed class LevelInformationFlowViewModule() : View<LevelInformationFlowUI>(ViewNames.LevelInformationFlowViewModule)
{
    /// <summary>Seconds for which pieces that a run has brought stay once they were counted.</summary>
    const float ToLookAt = 1.5f;

    static readonly DayMark lastCount = new("WORLD_PIECES_COUNTED");

    /// <summary>The level that was offered in this start because all its pieces are there.</summary>
    static int offered;

    PieceTiles? tiles;

    /// <summary>Seconds until the player is led on; null while the screen is his.</summary>
    float? left;

    static LevelInformationDataModule Data => Modules.Get<LevelInformationDataModule>();

    protected override LocalMessageType[] Events => [LocalMessageType.CC_PROP_REFRESH, LocalMessageType.CC_REFRESH_TIME];

    public override void HandleEvent(UiEvent e)
    {
        if (!IsOpen) return;
        ShowPieces();
        ShowFreePieces();
    }

    /// <summary>
    /// For pieces that a run has found. They are counted up before the player's eyes once a day, and a level that they suffice for is offered once in
    /// a start: at all other times a row of the result leads here.
    /// </summary>
    public static void CountUpIfDue(int found)
    {
        if (LevelInformationDataModule.NextToOpen is not { } world || (world.HasAllFragments ? offered == world.level : lastCount.IsToday)) return;
        if (world.HasAllFragments) offered = world.level;
        else lastCount.SetToday();
        (LevelInformationDataModule.fragmentGainPending, LevelInformationDataModule.fragmentsGained) = (true, found);
        Views.Open(ViewNames.LevelInformationFlowViewModule);
    }

    public override void OnShow()
    {
        if (Data.GetCurrentLevelInformation() is not { } world)
        {
            Close(); // nobody has said which world
            return;
        }
        ui.Root.GetComponent<WorldCard>()!.Show(world.level);
        ui.name.Color = world.titleColor;
        ui.label_sub_title.Color = world.subtitleColor;
        ui.label_sub_title.Write(world.subtitle);
        tiles = new PieceTiles(ui.tiles, world.fragmentsNeeded);
        ui.labelNum.Format = "{0}/" + world.fragmentsNeeded;
        ui.labelNum.Changed = pieces =>
        {
            ui.progress.FillAmount = pieces / (float)world.fragmentsNeeded;
            tiles.Show(pieces);
        };
        ui.labelNum.Set(Math.Max(0, PropUtil.Level_Fragment - (LevelInformationDataModule.fragmentGainPending
            ? LevelInformationDataModule.fragmentsGained : 0)));
        left = LevelInformationDataModule.fragmentGainPending ? ui.labelNum.Seconds + ToLookAt : null;
        LevelInformationDataModule.fragmentGainPending = false;
        ui.btn_on.SetActive(left is not null);
        UpdateDelegate.Get(ui.Root).m_onUpdate = LeadOn;
        ui.btn_unlock.SellWorld(world.level, OnBuySucceeded);
        ShowTrials();
        ShowPieces();
        ShowFreePieces();
    }

    void ShowPieces()
    {
        ui.labelNum.RunTo(PropUtil.Level_Fragment);
        bool hasAll = Data.GetCurrentLevelInformation() is { HasAllFragments: true };
        ui.item.SetActive(!hasAll);
        ui.item_unlock.SetActive(hasAll);
    }

    /// <summary>Nobody has to close what only tells a number. Pieces that suffice wait for the player, and so does what he touches.</summary>
    void LeadOn()
    {
        bool isTouched = Input.IsUsed && left < ui.labelNum.Seconds + ToLookAt; // the press that has led here doesn't count
        if (isTouched || ui.item_unlock.ActiveSelf) left = null;
        else if ((left -= Time.UnscaledDelta) <= 0) Close();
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
        LevelInformationDataModule.ClaimFreeFragments();
        EventCenter.Send(LocalMessageType.CC_PROP_REFRESH, PropUtil.ID_LEVEL_FRAG);
    }

    /// <summary>A trial that an earlier video brought comes before another video.</summary>
    void ShowTrials()
    {
        int left = LevelInformationDataModule.trialPlaysLeft;
        ui.btn_try.Object.SetActive(left < 1);
        ui.btn_play.SetActive(left > 0);
        ui.trials.Write("× " + left);
    }

    /// <summary>Plays one of the trials that are left.</summary>
    [Click("btn_play")]
    void OnPlayClick() => Enter(Data.currentLevel);

    [Click("btn_try")]
    void OnTryClick()
    {
        if (ui.btn_try.IsReady) LevelInformationDataModule.GiveBallsForTrial();
    }

    [Reward(AD_SENCE.SCENE_LEVEL_INFORMATION_FLOW)]
    public void OnVideoRewarded()
    {
        LevelInformationDataModule.trialPlaysLeft = LevelInformationDataModule.TrialsForVideo;
        Close();
        GameTools.EnterAfterVideo(Data.currentLevel);
    }

    void OnBuySucceeded()
    {
        int level = Data.currentLevel, item = LevelInformationDataModule.ItemOf(level);
        if (!PropUtil.Has(item)) PropUtil.addProp(item, 1);
        Enter(level);
    }

    [Click("btn_item_unlock")]
    void OnItemUnlockClick()
    {
        if (Data.GetCurrentLevelInformation() is not { HasAllFragments: true } world) return;
        if (UnlockDataModule.IsOwned(world.level))
        {
            Enter(world.level); // it has come in another way
            return;
        }
        PropUtil.Level_Fragment -= world.fragmentsNeeded;
        UnlockDataModule.SetLockState(world.level, LockState.UNLOCK);
        PropUtil.addProp(LevelInformationDataModule.ItemOf(world.level), 1);
        RedeemPresentViewModule.ShowWorld(world.level, () => Enter(world.level));
    }

    /// <summary>To look for pieces: in the world where the player was last, or the next one on the road that has some and is open.</summary>
    [Click("btn_go")]
    void OnGoClick()
    {
        Close();
        if (!GameTools.IsInMenu) return;
        int last = Math.Max(1, WorldMap.GetLastEnteredWorld());
        GameTools.FocusWorldMapOnLevel(CurrentWorld.After(last).Prepend(last)
            .FirstOrDefault(static w => LevelInformationDataModule.HasFragments(w) && UnfinishedWorlds.CanGoOnTo(w), 1));
    }

    [Click("close", "btn_on")]
    void OnCloseClick() => Close();

    void Enter(int level)
    {
        if (IsOpen) Close();
        GameTools.EnterNow(level);
    }
}
