/*
 * Lists the photos and brings a player to where each group of them is taken. Gallery picks the
 * rows of All for one place and guest, calls Arrive once, and then walks those rows in table
 * order. A row without Open is opened by its id; the others run an action that has to bring the
 * screen up itself. Between rows Gallery closes what is open, except for the screens that
 * ScreensOf names for the place. What a row has stored stays for the rows after it, so moving a
 * row can change later pictures.
 */
using Fivelane.Levels;

namespace Fivelane.Journeys;

/// <summary>Which photos there are, and where in the game they are taken.</summary>
static partial class Photos
{
    /// <summary>
    /// World numbers that the rows and the ways to them share. Locked stands for a world the
    /// newcomer has not opened: its unlock photos are for that guest only, because Owner.BeGiven
    /// sets the owner's worlds to UNLOCK. OpenedByKeys goes along with the requests for the reward
    /// guide and for the unlock screen's "keys" picture. SpecialWorld is the one shown as won and
    /// the one whose pieces are shown. Another number has to fit every row that uses it.
    /// </summary>
    const int Locked = 50, OpenedByKeys = 10, SpecialWorld = 46;

    /// <summary>
    /// All screens. Those of one place are taken in this order, by the same player, so that one may stand on what the one before it has left.
    /// </summary>
    public static readonly Photo[] All =
    [
        new(Place.Launch, ViewNames.LoadingViewModule, "loading"),

        new(Place.Menu, ViewNames.LoginViewModule, "home", static _ => ShowTab(HomeTab.Home)),
        new(Place.Menu, ViewNames.LoginViewModule, "world-page", static _ => ShowWorld(1), "world"),
        new(Place.Menu, ViewNames.LevelListViewModule, "level-list", static _ => ShowTab(HomeTab.LevelList)),
        new(Place.Menu, ViewNames.LevelSetViewModule, "level-set", static _ => ShowTab(HomeTab.LevelSet)),
        new(Place.Menu, ViewNames.LevelSetViewModule, "level-set", OpenNight, "ready", Guest.Newcomer),
        new(Place.Menu, ViewNames.ShoppingViewModule, "shop", static _ => ShowTab(HomeTab.Shopping)),
        new(Place.Menu, ViewNames.SettingsViewModule, "settings", static _ => ShowTab(HomeTab.Setting)),
        new(Place.Menu, ViewNames.LoginViewModule, "four-worlds", static _ => ShowWorld(Locked), "locked"),
        new(Place.Menu, ViewNames.SelectLanguageViewModule, "language"),
        new(Place.Menu, ViewNames.RedeemViewModule, "change-name"),
        new(Place.Menu, ViewNames.PrivacyPopUp, "dialog"),
        new(Place.Menu, ViewNames.GDPRPopUp, "dialog"),
        new(Place.Menu, ViewNames.LetterViewModule, "change-name"),
        new(Place.Menu, ViewNames.ReminderViewModule, "dialog"),
        new(Place.Menu, ViewNames.MoveProgressViewModule, "dialog", Only: Guest.Owner),
        new(Place.Menu, ViewNames.ResumeProgressViewModule, "dialog", Only: Guest.Owner),
        new(Place.Menu, ViewNames.LeaderboardViewModule, "leaderboard", Only: Guest.Owner, After: 2.5),
        new(Place.Menu, ViewNames.SingleLeaderboardViewModule, "world-leaderboard", ShowWorldRanking, Only: Guest.Owner, After: 2.5),
        new(Place.Menu, ViewNames.DialogChangeNameViewModule, "change-name", ChangeName, Only: Guest.Owner),
        new(Place.Menu, ViewNames.DialogChoiceCountryViewModule, "choose-flag", Only: Guest.Owner),
        new(Place.Menu, ViewNames.DialogAllScreenTipsViewModule, "dialog", PointToRanking, Only: Guest.Owner),
        new(Place.Menu, ViewNames.LocalPlumageViewModule, "world-page"),
        new(Place.Menu, ViewNames.RecommendLevelViewModule, "recommended", static _ => Recommend()),
        new(Place.Menu, ViewNames.RewardLevelGuideViewModule, "world-page", Sending(LocalMessageType.CC_OPEN_REWARD_LEVEL_GUIDE, OpenedByKeys)),
        new(Place.Menu, ViewNames.UnlockViewModule, "unlock", Sending(LocalMessageType.CC_OPEN_UNLOCK_VIEW, Locked), Only: Guest.Newcomer),
        new(Place.Menu, ViewNames.UnlockViewModule, "unlock", WaitForWorld, "waiting", Guest.Newcomer),
        new(Place.Menu, ViewNames.UnlockViewModule, "unlock", Sending(LocalMessageType.CC_OPEN_UNLOCK_VIEW, OpenedByKeys), "keys", Guest.Newcomer),
        new(Place.Menu, ViewNames.LevelInformationFlowViewModule, "level-pieces", static _ => ShowPieces()),
        new(Place.Menu, ViewNames.AccumulateUnlockViewModule, "accumulate-unlock", Only: Guest.Newcomer),
        new(Place.Menu, ViewNames.ExperienceRuleViewModule, "dialog"),
        new(Place.Menu, ViewNames.BuyDiamondViewModule, "buy-diamond", static _ => LackDiamonds()),
        new(Place.Menu, ViewNames.BuyDiamondSuccessViewModule, "buy-diamond"),
        new(Place.Menu, ViewNames.GetRoleDialogViewModule, "dialog"),
        new(Place.Menu, ViewNames.RedeemPresentViewModule, "redeem-present", static _ => RedeemPresentViewModule.ShowRole(RoleKind.NanguaBall)),
        new(Place.Menu, ViewNames.RedeemPresentViewModule, "redeem-present", ShowWon, "world"),
        new(Place.Menu, ViewNames.DownLoadViewModule, "dialog", static _ => Download()),
        new(Place.Menu, ViewNames.ClimbingTowerViewModule, "climbing-tower"),
        new(Place.Menu, ViewNames.FillHealthViewModule, "dialog"),
        new(Place.Menu, ViewNames.LevelRewardViewModule, "level-reward", After: 3.5),
        new(Place.Menu, ViewNames.LevelRewardViewModule, "level-reward", static _ => ClimbFloor(), "tower", Guest.Newcomer, 3.5),
        new(Place.Menu, ViewNames.PlayPackageViewModule, "accumulate-unlock", Only: Guest.Owner),
        new(Place.Menu, ViewNames.SpringSaleViewModule, "role", static _ => SellPieces(), Only: Guest.Owner),
        new(Place.Menu, ViewNames.StarcallerSaleViewModule, "accumulate-unlock", static _ => ShowSale(), Only: Guest.Newcomer),
        new(Place.Menu, ViewNames.PurchaseViewModule, "dialog", static _ => PurchaseView.Offer(IAPManager.Product_ID_3_Keys), Only: Guest.Owner),
        new(Place.Menu, ViewNames.PurchaseViewModule, "dialog", Buy, "thanks", Guest.Owner),
        new(Place.Menu, ViewNames.PresentGiftViewModule, Open: static _ => GatherSnowflakes()),
        new(Place.Menu, ViewNames.ReceiveCollectionRewardViewModule),
        new(Place.Menu, ViewNames.ReceiveCollectionRewardViewModule, "", static _ => TakeSnowGift(), "high"),
        new(Place.Menu, ViewNames.FirstCollectFragUI, "dialog", static _ => ShowSnowflakes()),
        new(Place.Menu, ViewNames.VideoViewModule, "video", static _ => ADUtils.showAd(AD_SENCE.SENCE_UNLOCK, AD_TYPE.TYPE_AD_VIDEO)),
        new(Place.Menu, ViewNames.DialogViewModule, "dialog", static _ => Ask(Texts.KeysMissing)),
        new(Place.Menu, ViewNames.DialogYesViewModule, "dialog", static _ => Tell(Texts.RankingRules)),
        new(Place.Menu, ViewNames.ToastViewModule, "toast", static _ => UITools.ShowToast(LanguageManager.GetText(Texts.WordsCopied), 5), After: 0.7),
        new(Place.Menu, ViewNames.ProcessingViewModule, "", static _ => UITools.WaitFor<int>(static _ => { }, static _ => { }), After: 4),
        new(Place.Menu, ViewNames.DebugView),
        new(Place.Menu, ViewNames.TopViewModule, "top", static _ => GameTools.RequestWorldEntry(2), After: 0.3),

        new(Place.Start, ViewNames.MainViewModule, "hud-start"),
        new(Place.Start, ViewNames.PromptViewModule, "hud-start"),
        new(Place.Start, ViewNames.MainViewModule, "hud-start", static p => p.Choose("SwitchBall"), "heroes"),
        new(Place.Start, ViewNames.StartWelfareViewModule, "start-welfare", static _ => GiveShields()),
        new(Place.Start, ViewNames.RoleFragCollectViewModule, "role"),
        new(Place.Start, ViewNames.RoleFragCollectViewModule, "role", static _ => LookAtHero(), "locked", Guest.Newcomer),
        new(Place.Start, ViewNames.MainViewModule, "hud-pause", static p => p.PlayTo(5), "rolling", After: 0),
        new(Place.Start, ViewNames.MainViewModule, "hud-pause", Pause, "paused"),
        new(Place.Start, ViewNames.TutorialViewModule, "tutorial", static _ => GameHud.ShowTutorial(), After: 2.5),

        new(Place.Death, ViewNames.ArchivePointResurrectionViewModule, "checkpoint-revive"),
        new(Place.Death, ViewNames.InSituResurrectionViewModule, "revive-here"),
        new(Place.Death, ViewNames.PurchaseSuperHeartViewModule, "checkpoint-revive", static _ => LackHearts()),
        new(Place.Death, ViewNames.ArchivingPopViewModule, "dialog", Only: Guest.Owner),
        new(Place.Death, ViewNames.ResultNormalViewModule, "result", static _ => SecondChances.ShowResult(), After: 3),
        new(Place.Death, ViewNames.FragPopUpViewModule, "dialog", static _ => FindPieces()),
        new(Place.Death, ViewNames.TicketsUseUpViewModule, "dialog"),
        new(Place.Death, ViewNames.ClimbTowerViewModule, "dialog", static _ => LeaveTower()),
        new(Place.Death, ViewNames.WorldAdvertViewModule, "world-page", Only: Guest.Newcomer),
        new(Place.Death, ViewNames.PurchaseInfiniteBallViewModule, "dialog"),
        new(Place.Death, ViewNames.ResultWelfareViewModule, "start-welfare", WaitForBalls),
        new(Place.Death, ViewNames.ResultNormalViewModule, "result", static _ => LoseLastBall(), "no-balls", Guest.Newcomer, 3),
        new(Place.Death, ViewNames.ResultCountDownViewModule, "result-countdown"),
        new(Place.Death, ViewNames.ResultNormalViewModule, "result", static _ => FallInTower(), "tower", Guest.Newcomer, 3),

        new(Place.Finish, ViewNames.ResultDoubleRewardViewModule, "result-double-reward", Only: Guest.Newcomer, After: 3),
        new(Place.Finish, ViewNames.ReceiveUnlockLevelFragViewModule, "receive-level-pieces", Only: Guest.Newcomer),
        new(Place.Finish, ViewNames.ResultNormalViewModule, "result", null, "finished", After: 3),
        new(Place.Finish, ViewNames.ShareViewModule, "share", static _ => HoldPicture(), After: 0.5),
        new(Place.Finish, ViewNames.ResultLevelViewModule, "result-level", After: 2.4),
    ];

    /// <summary>What is open while nothing is opened over it.</summary>
    public static string[] ScreensOf(Place place) => place switch
    {
        Place.Menu => [ViewNames.LoginViewModule],
        Place.Start => [ViewNames.MainViewModule, ViewNames.PromptViewModule],
        _ => [],
    };

    /// <summary>Brings the player to where the photos of a place are taken.</summary>
    public static void Arrive(Player p, Place place)
    {
        // The loading screen is what the game shows before anybody does anything, so nothing may
        // be played or waited for here. ComeHome would lead away from the very screen this place
        // is for.
        if (place == Place.Launch) return;
        // Every other place is reached from home, the runs as well, so this comes before the
        // question of which place it is.
        p.ComeHome();
        // The rows of the menu start from home. Arrive is not called again between them; Gallery
        // calls GoHome after each one instead, whether its photo succeeded or not.
        if (place == Place.Menu) return;
        // Death is met in world 2, Start and Finish in world 1. The distance played to below
        // belongs to world 2, so the two have to be changed together.
        p.Enter(place == Place.Death ? 2 : 1);
        p.Wait(2);
        // Start takes neither branch: it is left two seconds after entering, with nothing played
        // yet. Its rows move the run on themselves, first to 5 for "rolling" and then to 8 for
        // "paused", so the pictures of the untouched start have to stand before them in the table.
        if (place == Place.Death)
        {
            // The checkpoint has to be behind the player before the death, since the first photo
            // of this place is of the revival at one. If the checkpoints of this world move, the
            // number has to be chosen anew.
            p.PlayTo(22); // just behind a checkpoint
            // All rows of this place share this one death; none of them starts another run.
            // Whatever opens by itself now is closed before the first photo unless it is the
            // screen wanted, because ScreensOf keeps nothing open for Death.
            p.LetItDie();
            // Gives the game time to answer the death before Gallery starts to close and open
            // screens over it.
            p.Wait(2);
        }
        else if (place == Place.Finish)
        {
            // Plays without a distance to stop at, unlike the run to the checkpoint, as the
            // pictures of this place are of what follows a run. The result screens show what was
            // gathered on the way, so what is wished for here shapes them.
            p.Play(Wishes.Everything);
            // As after a death, the end of the run has to settle before the first row opens its
            // screen. The wait in a row's After comes on top and counts from the moment that
            // screen is opened.
            p.Wait(2);
        }
    }
}
