namespace Fivelane.Game;

// What the offers do.
public sealed partial class ResultView
{
    const int HeartsForVideo = 2;

    [Click("btn_ShieldAd")]
    void OnClickShieldAd() => Watch(AD_SENCE.SCENCE_RESULT_SHIED);

    [Reward(AD_SENCE.SCENCE_RESULT_SHIED)]
    void OnShieldWon()
    {
        PropsShield.ShieldVideoCallback(true);
        if (IsOpen) ui.shield_won.Show(1);
    }

    [Click("btn_ReviveAd")]
    void OnClickReviveAd() => Watch(AD_SENCE.SCENCE_RESULT_FUHUO_2);

    [Reward(AD_SENCE.SCENCE_RESULT_FUHUO_2)]
    void OnHeartsWon()
    {
        heartVideos.CountOne();
        PropUtil.addProp(PropUtil.ID_FUHUO, HeartsForVideo);
        if (IsOpen) ui.hearts_won.Show(HeartsForVideo);
    }

    /// <summary>A result gives each of these once.</summary>
    void Watch(AD_SENCE place)
    {
        SetOpen(place, false);
        ADUtils.showAd(place, AD_TYPE.TYPE_AD_VIDEO);
    }

    [NoReward(AD_SENCE.SCENCE_RESULT_SHIED, AD_SENCE.SCENCE_RESULT_FUHUO_2)]
    void OnBrokenOff(AD_SENCE place)
    {
        if (IsOpen) SetOpen(place, true);
    }

    void SetOpen(AD_SENCE place, bool open)
    {
        var (button, corner) = place == AD_SENCE.SCENCE_RESULT_SHIED ? (ui.btn_ShieldAd, ui.corner_ShieldAd) : (ui.btn_ReviveAd, ui.corner_ReviveAd);
        button.IsSunken = !open;
        button.GetComponent<Button>()!.Enabled = open;
        corner.SetActive(open);
    }

    [Click("btn_Role")]
    void OnClickRole() => OpenRoles(new(RoleFragOpenSource.ResultUI, RoleKind.FootBall));

    /// <summary>The next run is played with the offered role.</summary>
    [Click("btn_RoleTry")]
    void OnClickRoleTry()
    {
        EventCenter.Send(LocalMessageType.CC_CHANGE_BALL, offeredRole);
        PlayAgain();
    }

    [Click("btn_ReceiveRoleFrag")]
    void OnClickReceiveRoleFrag()
    {
        Roles.ReceiveFragments();
        BuildOfferList();
        OpenRoles(new(RoleFragOpenSource.ResultReceiveRoleFrag));
    }

    static void OpenRoles(RoleFragOpenRequest request)
    {
        EventCenter.Send(LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE, request);
        Views.Open(ViewNames.RoleFragCollectViewModule);
    }

    [Click("btn_LevelPieces")]
    void OnClickLevelPieces()
    {
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, worldOfPieces);
        Views.Open(ViewNames.LevelInformationFlowViewModule);
    }

    [Click("btn_ClimbTower")]
    void OnClickClimbTower() => Views.Open(ViewNames.ClimbingTowerViewModule);

    [Click("btn_SaleLevels")]
    void OnClickSaleLevels() => Views.Open(ViewNames.StarcallerSaleViewModule);

    [Click("btn_Level")]
    void OnClickLevel() => WayOn.GoToLevelSet(ELevelSetOpenType.First);

    [Click("btn_NativeAd")]
    void OnClickUnfinished() => GameTools.EnterNow(unfinishedWorld);

    [Click("btn_RecommendLevel")]
    void OnClickRecommendLevel()
    {
        if (ofTheDay.IsEarned) OnClickRecommendLevelGift();
        else if (ofTheDay.World == CurrentWorld.Num) OnClickPlay();
        else GameTools.ReturnToWorldMap(ofTheDay.World);
    }

    void OnClickRecommendLevelGift()
    {
        RecommendLevelDataModule.TakeGift();
        ofTheDay = default;
        BuildOfferList();
        EventCenter.Send(LocalMessageType.CC_OPEN_LEVEL_REWARD_VIEW, new RewardEntry(RewardKind.Level));
        Views.Open(ViewNames.LevelRewardViewModule);
    }
}
