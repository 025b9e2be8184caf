namespace Fivelane.Game;

// The way on after a result.
public sealed partial class ResultView
{
    void RefreshBottomButtons()
    {
        bool canPlay = InTower || !LivesManager.OutOfLives;
        bool canGoOn = canPlay && !InTower && GameHud.worldJustCompleted;
        SetHeight(ui.container_bottom_btn, canPlay ? -525 : -370);
        ui.btn_restart.SetActive(canGoOn);
        ui.btn_next.SetActive(canGoOn);
        ui.btn_play.SetActive(canPlay && !canGoOn);
        ui.btn_share.SetActive(canPlay && Views.Get(ViewNames.ShareViewModule) is not null);
        ui.btn_video_free.SetActive(!canPlay);
        ui.label_for_video_free.Say(Texts.BallsForAVideo, GameManager.LivesPerVideo);
        ui.btn_more.SetActive(!canPlay);
    }

    /// <summary>The key that has declined all offers says yes to the next run.</summary>
    public void OnBackKey()
    {
        if (ui.btn_play.ActiveSelf || ui.btn_restart.ActiveSelf) OnClickPlay();
        else WayOn.ToMenu();
    }

    [Click("btn_play", "btn_restart")]
    void OnClickPlay() => PlayAgain();

    /// <summary>A world that may only be tried takes a trial for it. After a free visit there may be none.</summary>
    void PlayAgain()
    {
        if (LevelInformationDataModule.IsOnLockedSpecialLevel() && !LevelInformationDataModule.HasTrialPlays())
        {
            OpenTickets(TicketResult.USEUP);
            return;
        }
        CheckTrialRoleExpired();
        Close();
        GameManager.SetEndGame(true);
    }

    [Click("btn_next")]
    void OnClickNext() => WayOn.ToNextWorld(isReward: false);

    [Click("btn_share")]
    void OnClickShare() => Views.Open(ViewNames.ShareViewModule);

    [Click("sprite_menu")]
    void OnClickMenu() => WayOn.ToMenu();

    [Reward(AD_SENCE.SENCE_RESLUT_BEFORE)]
    void OnBallsWon() => GameHud.RewardForVideo();

    /// <summary>Waits for new balls instead of watching a video.</summary>
    [Click("arrowTP")]
    void OnClickCharge()
    {
        Views.Open(ViewNames.ResultCountDownViewModule);
        EventCenter.Send(LocalMessageType.CC_ON_RESULT_CHARGE);
        Data.canPopWelfare = false;
        ui.SlideOut(ScreenSlide.Up, () =>
        {
            Data.canPopWelfare = true;
            Close();
        });
    }

    /// <summary>The balls that were waited for are here.</summary>
    void ComeBackWithBalls()
    {
        if (!Views.IsOpen(ViewNames.ResultCountDownViewModule)) return;
        if (Views.IsOpen(ViewNames.ResultWelfareViewModule)) Views.Close(ViewNames.ResultWelfareViewModule);
        Views.Open(ViewNames.ResultNormalViewModule);
        ui.SlideIn(ScreenSlide.Up);
    }

    void OpenWhatFollows()
    {
        CheckTrialRoleExpired();
        if (ReceiveUnlockLevelFragViewModule.OpenIfDue()) ui.crown.Silence();
        // After a finish the question that follows leads there.
        if (InTower && ClimbingTowerDataModule.HasPendingReward && !GameHud.worldJustCompleted) Views.Open(ViewNames.ClimbingTowerViewModule);
        CheckTicketResult();
        AfterResult.Show();
    }

    /// <summary>Who has no trials left for the role of this run, and has picked no other since, finds all roles before the next one.</summary>
    void CheckTrialRoleExpired()
    {
        var role = BallDataModule.RunRole;
        if (BallDataModule.WornRole != wornAtEnd)
        {
            Roles.openSource = RoleFragOpenSource.None;
            return;
        }
        if (BallDataModule.GetOwnership(role) is not (RoleOwnership.NOT_TEST or RoleOwnership.NOT_TEST_MERGE) || !Roles.IsPastNewUserGrace) return;
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, new RoleFragOpenRequest(RoleFragOpenSource.OutOfTest, role));
    }

    static RoleFragCollectDataModule Roles => Modules.Get<RoleFragCollectDataModule>();
}
