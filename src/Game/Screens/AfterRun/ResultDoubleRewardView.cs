namespace Fivelane.Game;

public sealed record ResultDoubleRewardUI(SceneObject light, SceneObject confetti, ItemCount won_num, Sprite won_icon, ItemCount key_num,
    Sprite ball, CrownRow crown, Label world, ResultProgressBarMono progress, Label label_percent_num, Label label_diamond, Label label_diamond_max,
    Sprite sprite_unknown, Label label_unknown_count, Label label_key_count, IconMover sprite_fly_won, IconMover sprite_fly_key,
    Button btn_double_prize, Button btn_quit, Button btn_get) : Widgets;

/// <summary>The first finish of a world: everything that was reached, and a reward that a video doubles.</summary>
public sealed partial class ResultDoubleRewardView() : View<ResultDoubleRewardUI>(ViewNames.ResultDoubleRewardViewModule), IBackKeyScreen, IRunPage
{
    /// <summary>When the last crown has landed.</summary>
    const float CelebrateAfter = 1.3f;

    static ResultDataModule Data => Modules.Get<ResultDataModule>();
    static RoleFragCollectDataModule Roles => Modules.Get<RoleFragCollectDataModule>();

    public override void OnShow()
    {
        Data.showCount++;
        Data.offerListShown = false;
        Data.ShowBackground();
        Roles.AwardLevelMilestones(CurrentWorld.Num, WorldProgressStore.GetLastProgress());
        EventCenter.Send(LocalMessageType.CC_LAST_MAX_ROLE_FRAG);
        RecommendLevelDataModule.CountRecommendedPlay();
        ShowRun();
        ShowReward();
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_A_SECOND, Celebrate());
        FirstCollectFragView.OpenIfDue();
    }

    public override void OnHide()
    {
        CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_A_SECOND);
        Data.HideBackground();
        base.OnHide();
    }

    void ShowRun()
    {
        int gems = WorldProgressStore.GetLastGems(), most = LevelInfoService.Instance.GetDiamondCount(CurrentWorld.Num);
        ui.ball.SpriteName = Roles.roleRecords[BallDataModule.RunRole].spriteName;
        ui.world.Say(LoginDataModule.NameOf(CurrentWorld.Num));
        ui.crown.Object.SetActive(Data.HasCrowns);
        if (Data.HasCrowns) ui.crown.Show(WorldProgressStore.GetLastCrowns());
        ui.progress.Show(WorldProgressStore.GetLastProgress(), Data.previousBest, ui.label_percent_num, "%");
        ui.label_diamond.Write(gems);
        ui.label_diamond_max.Write("/" + most);
    }

    IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(CelebrateAfter);
        if (!IsOpen) yield break;
        ui.light.SetActive(true);
        ui.confetti.SetActive(true);
    }
}
