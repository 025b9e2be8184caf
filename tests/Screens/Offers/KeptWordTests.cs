namespace Fivelane.Tests.Screens;

/// <summary>An offer ends, or a day, while the player reads it. What its button says still counts, and once.</summary>
public class KeptWordTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    static void FallAndWaitFor(TestGame game, string screen)
    {
        game.FallAt(12);
        game.RunUntil(() => Views.IsOpen(screen), 3);
        game.Run(0.5);
    }

    [Fact]
    public void A_free_revive_costs_no_super_heart_though_the_two_weeks_are_over() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        PropUtil.Super_Heart = 5;
        PropUtil.addProp(PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS, 1);
        FallAndWaitFor(game, ViewNames.InSituResurrectionViewModule);
        game.Clock.Advance(RevivePrivilegeDataModule.Privilege.Left.TotalSeconds + 1);
        game.TapAtOnce(RunDriver.Part(ViewNames.InSituResurrectionViewModule, "btn"));
        game.Run(1);
        Assert.Equal((5, false, false), (PropUtil.Super_Heart, RevivePrivilegeDataModule.IsPrivilegeActive(), GameManager.GameOver));
    });

    [Fact]
    public void Free_revives_that_were_paid_earlier_are_used_before_super_hearts() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        PropUtil.Super_Heart = 5;
        FallAndWaitFor(game, ViewNames.InSituResurrectionViewModule);
        IAPManager.PaySuccessData(IAPManager.Product_ID_Revive_Privilege_14_Days);
        game.Press(ViewNames.InSituResurrectionViewModule, "btn");
        game.Run(1);
        Assert.Equal((5, false), (PropUtil.Super_Heart, GameManager.GameOver));
    });

    /// <summary>The shop answers late, while he still reads that it is silent or stands before the offer again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Free_revives_whose_payment_was_given_up_bring_the_ball_back_as_soon_as_they_come(bool reads) => Device.Once(reads, static (game, reads) =>
    {
        game.OpenWorld(1);
        var shop = new ShopOnPaper(more: IAPManager.Product_ID_Revive_Privilege_14_Days) { Lost = int.MaxValue };
        PropUtil.Super_Heart = 0;
        FallAndWaitFor(game, ViewNames.PurchaseSuperHeartViewModule);
        game.Press(ViewNames.PurchaseSuperHeartViewModule, "btn_item");
        game.Press(ViewNames.PurchaseViewModule, "btn_buy");
        game.Run(3);
        game.Press(ViewNames.PurchaseViewModule, "btn_leave");
        if (!reads) game.Press(ViewNames.PurchaseViewModule, "btn_done");
        QelPPurchaseUtils.remedyTransaction();
        if (reads) game.Press(ViewNames.PurchaseViewModule, "btn_done");
        game.Press(ViewNames.InSituResurrectionViewModule, "btn");
        game.Run(1);
        Assert.Equal((1, true, false), (shop.Paid.Count, Views.IsOpen(ViewNames.MainViewModule), GameManager.GameOver));
    });

    [Fact]
    public void Hearts_that_were_paid_earlier_need_no_video() => Device.Once(static game =>
    {
        game.FallBehindCheckpoint();
        PropUtil.Set_Fuhuo(0);
        game.RunUntil(static () => Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule), 2);
        game.Run(0.5);
        IAPManager.PaySuccessData(IAPManager.Product_ID_8_FuHuo);
        game.Press(ViewNames.ArchivePointResurrectionViewModule, "play");
        game.Run(1);
        Assert.Equal((true, false), (Views.IsOpen(ViewNames.MainViewModule), GameManager.GameOver));
    });

    /// <summary>Else one can come back to a checkpoint six times in a run.</summary>
    [Fact]
    public void Checkpoints_that_were_bought_for_good_bring_the_ball_back_after_each_fall() => Device.Once(static game =>
    {
        game.FallBehindCheckpoint();
        Modules.Get<UserStatsDataModule>().SetBuyOff(1, true);
        PropUtil.Super_Heart = 1; // it would be asked for instead
        for (int revive = 1; revive <= 7; revive++)
        {
            game.RunUntil(static () => Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule), 9, $"revive {revive}");
            game.Press(ViewNames.ArchivePointResurrectionViewModule, "play");
            game.WaitForStart();
            game.StartRolling();
            game.Release(270, 320); // it rolls into what comes next
        }
    });

    [Fact]
    public void Four_super_hearts_are_four_though_the_sale_ends_during_their_video() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        PropUtil.Super_Heart = 0;
        FallAndWaitFor(game, ViewNames.PurchaseSuperHeartViewModule);
        Assert.Equal("+4", RunDriver.Part(ViewNames.PurchaseSuperHeartViewModule, "num_1").GetComponent<Label>()!.Text);
        game.Press(ViewNames.PurchaseSuperHeartViewModule, "btn_1");
        game.Run(1);
        game.Clock.Advance(RevivePrivilegeDataModule.NewVersion.Left.TotalSeconds + 1);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TIME);
        game.RunUntil(static () => PropUtil.Super_Heart > 0, 10);
        Assert.Equal(4, PropUtil.Super_Heart);
    });

    [Fact]
    public void The_gift_of_the_day_is_there_after_midnight_and_leaves_that_of_the_new_day() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        PrefsStore.SetNumber(PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI, 1);
        RecommendLevelDataModule.SetCurrentRecommendedLevel(1);
        PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL_NUM, RecommendLevelDataModule.RunsForGift);
        Views.Open(ViewNames.ResultNormalViewModule);
        game.Run(0.5);
        int hearts = PropUtil.Get_Fuhuo;
        game.Clock.Advance(86400);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TIME);
        EventCenter.Send(LocalMessageType.CC_CLOSE_VIEW, ViewNames.StarcallerSaleViewModule); // the list is built anew
        var take = RunDriver.Part(ViewNames.ResultNormalViewModule, "btn_RecommendLevel");
        game.TapAtOnce(take);
        game.Run(0.5);
        Assert.Equal((true, hearts + 4, false), (Views.IsOpen(ViewNames.LevelRewardViewModule), PropUtil.Get_Fuhuo, take.Active));
        PrefsStore.SetNumber(PrefsKey.KEY_SHOWED_RECOMMEND_LEVEL_UI, 1);
        Assert.True(RecommendLevelDataModule.IsGiftPending);
    });

    [Fact]
    public void Keys_stay_when_the_towers_hearts_have_come_back_meanwhile() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.health = 0;
        Views.Open(ViewNames.ClimbingTowerViewModule);
        game.Press(ViewNames.ClimbingTowerViewModule, "btn_fill");
        game.Press(ViewNames.FillHealthViewModule, "btn_video");
        game.Run(1);
        game.Clock.Advance(3600);
        game.RunUntil(static () => PropUtil.Get_YaoShi > 0 && !Views.IsOpen(ViewNames.FillHealthViewModule), 10);
        Assert.Equal((ClimbingTowerDataModule.FullHealth, 2), (PropUtil.health, PropUtil.Get_YaoShi));
    });
}
