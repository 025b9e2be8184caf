namespace Fivelane.Tests;

public class SecondChanceTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    [Theory]
    [InlineData(1, 4)]
    [InlineData(5, 2)]
    public void Super_hearts_are_cheaper_while_the_offer_says_so(int daysSinceInstalled, int hearts) =>
        Device.Once((daysSinceInstalled, hearts), static (game, t) =>
    {
        game.OpenPath();
        PrefsStore.SetTime(PrefsKey.KEY_NEW_VERSION_INSTALL_TIME, Time.Now.AddDays(-t.daysSinceInstalled));
        int before = PropUtil.Super_Heart;
        Views.Open(ViewNames.PurchaseSuperHeartViewModule);
        bool isOffer = RunDriver.Part(ViewNames.PurchaseSuperHeartViewModule, "explain_3").Active;
        AdRewards.Grant(AD_SENCE.SCENE_ADD_SUPERHEART, watched: true);
        Assert.Equal((t.hearts > 2, t.hearts), (isOffer, PropUtil.Super_Heart - before));
    });

    [Fact]
    public void A_heart_brings_the_ball_back_to_its_checkpoint_with_all_it_had_found() => Device.Once(static game =>
    {
        game.FallBehindCheckpoint();
        PropUtil.Set_Fuhuo(2);
        game.RunUntil(() => Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule), 2);
        int gems = WorldProgressStore.GetLastGems(), balls = LivesManager.LivesLeft;
        game.Press(ViewNames.ArchivePointResurrectionViewModule, "play");
        game.Press(ViewNames.ArchivePointResurrectionViewModule, "play"); // too fast to be paid twice
        game.WaitForStart();
        Assert.Equal((1, SecondChances.Checkpoint!.m_rowNumber, gems, balls),
            (PropUtil.Get_Fuhuo, Ball.RowNum, GameManager.GemsThisGame, LivesManager.LivesLeft));
    });

    [Fact]
    public void A_video_brings_hearts_of_which_one_is_used_at_once() => Device.Once(static game =>
    {
        game.FallBehindCheckpoint();
        PropUtil.Set_Fuhuo(0);
        game.RunUntil(() => Views.IsOpen(ViewNames.ArchivePointResurrectionViewModule), 2);
        AdRewards.Grant(AD_SENCE.SCENCE_RESULT_FUHUO, watched: true);
        game.WaitForStart();
        Assert.Equal((2, SecondChances.Checkpoint!.m_rowNumber), (PropUtil.Get_Fuhuo, Ball.RowNum));
    });

    [Theory]
    [InlineData(ViewNames.PurchaseSuperHeartViewModule)]
    [InlineData(ViewNames.FillHealthViewModule)]
    [InlineData(ViewNames.BuyDiamondViewModule)]
    public void What_a_video_brings_shows_once_there_is_one(string screen) => Device.Once(screen, static (game, screen) =>
    {
        game.OpenPath();
        WorldMoments.AreReady = false;
        Views.Open(screen);
        var thing = RunDriver.Part(screen, "thing");
        game.Run(0.5);
        Assert.False(thing.Active); // the time until then has its place
        WorldMoments.AreReady = true;
        game.Run(12);
        Assert.True(thing.Active);
    });

    /// <summary>What has brought it back was paid for, and a run that was left can't be taken up again.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void The_first_key_back_only_halts_a_ball_that_waits_where_it_was_revived(bool atCheckpoint, bool leaves) =>
        Device.Once((atCheckpoint, leaves), static (game, t) =>
    {
        if (t.atCheckpoint) game.FallBehindCheckpoint();
        else
        {
            game.OpenWorld(1);
            PropUtil.Super_Heart = 1;
            game.FallAt(20);
        }
        var (offer, button) = t.atCheckpoint
            ? (ViewNames.ArchivePointResurrectionViewModule, "play") : (ViewNames.InSituResurrectionViewModule, "btn");
        game.RunUntil(() => Views.IsOpen(offer), 2);
        game.Press(offer, button);
        game.WaitForStart();
        float place = Ball.Position.Y;
        var key = t.leaves ? Key.Backspace : Key.Escape;
        game.Run(1);
        game.Tap(key);
        game.Run(4);
        Assert.Equal((place, true), (Ball.Position.Y, RunDriver.GoOn.Active));

        game.Tap(key);
        if (t.leaves) game.RunUntil(static () => RunDriver.IsMenuUp, 3);
        else game.RunUntil(() => Ball.Position.Y > place + 5, 5);
    });

    /// <summary>A ball that fell a tenth of the world beyond its checkpoint is rather brought back to where it fell.</summary>
    [Fact]
    public void Each_revive_on_the_spot_costs_twice_as_much_as_the_one_before() => Device.Once(static game =>
    {
        game.OpenWorld(1);
        PropUtil.Super_Heart = 100;
        var costs = new List<int>();
        foreach (int percent in (int[])[11, 17, 34, 40])
        {
            game.FallAt(percent);
            game.RunUntil(() => Views.IsOpen(ViewNames.InSituResurrectionViewModule), 2);
            int owned = PropUtil.Super_Heart;
            game.Press(ViewNames.InSituResurrectionViewModule, "btn");
            game.WaitForStart();
            costs.Add(owned - PropUtil.Super_Heart);
        }
        Assert.Equal([1, 2, 4, 8], costs);
        GameManager.SetEndGame(true);
        game.Run(1);
        Assert.Equal(1, RevivePrivilegeDataModule.SuperHeartReviveCost);
    });

    /// <summary>The ball lies a tenth of the world beyond its checkpoint, so that both revives are offered.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void One_place_and_one_key_decline_all_offers_and_lead_to_the_next_run(Key? key) => Device.Once((int?)key ?? -1, static (game, key) =>
    {
        game.OpenWorld(1);
        game.FallAt(34);
        var (hearts, super) = (PropUtil.Get_Fuhuo, PropUtil.Super_Heart);
        game.RunUntil(static () => Views.IsOpen(ViewNames.InSituResurrectionViewModule), 2);
        if (key < 0)
        {
            game.Run(0.4);
            var place = TestGame.PlaceOf(RunDriver.Part(ViewNames.InSituResurrectionViewModule, "close"));
            game.Press(place.X, place.Y);
            game.RunUntil(static () => GameManager.GameStarted && !GameManager.GameOver, 2); // it rolls as long as the press lasts
        }
        else
            for (int offer = 0; offer < 3; offer++)
            {
                game.Run(0.4);
                game.Tap((Key)key);
            }
        game.Run(0.3);
        Assert.Equal((false, false, hearts, super), (GameTools.IsInMenu, GameManager.GameOver, PropUtil.Get_Fuhuo, PropUtil.Super_Heart));
        Assert.InRange(Ball.RowNum, 1, 4);
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Super_hearts_of_a_video_bring_the_ball_back_only_while_it_waits_for_them(bool waits) => Device.Once(waits, static (game, waits) =>
    {
        game.OpenWorld(1);
        PropUtil.Super_Heart = 0;
        game.FallAt(12);
        game.RunUntil(() => Views.IsOpen(ViewNames.PurchaseSuperHeartViewModule), 2);
        if (!waits) game.Press(ViewNames.PurchaseSuperHeartViewModule, "close");
        AdRewards.Grant(AD_SENCE.SCENE_ADD_SUPERHEART, watched: true);
        game.Run(2);
        Assert.Equal((waits ? 3 : 4, waits, !waits),
            (PropUtil.Super_Heart, Views.IsOpen(ViewNames.MainViewModule), Views.IsOpen(ViewNames.ResultNormalViewModule)));
    });

    [Fact]
    public void Two_weeks_of_free_revives_end_to_the_second() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        PropUtil.addProp(PropUtil.ID_REVIVE_PRIVILEGE_FOR_14_DAYS, 1);
        game.Clock.Advance(RevivePrivilegeDataModule.Privilege.Left.TotalSeconds);
        Assert.True(RevivePrivilegeDataModule.IsPrivilegeActive());
        game.Clock.Advance(1);
        Assert.False(RevivePrivilegeDataModule.IsPrivilegeActive());
    });

    /// <summary>The battery of the machine's clock is empty: it starts in 1970, until the network sets it right.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(56 * 365)]
    public void What_was_paid_for_a_time_outlives_a_wrong_calendar(int daysBack)
    {
        using var device = new Device();
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            foreach (string product in (string[])
            [
                IAPManager.Product_ID_PALY_PACKAGE,
                IAPManager.Product_ID_Revive_Privilege_14_Days,
                IAPManager.Product_ID_Infinite_Revive_Two_Hours,
            ])
                IAPManager.PaySuccessData(product);
        });
        device.Wait(TimeSpan.FromDays(-daysBack));
        device.Start(daysBack, static (game, daysBack) =>
        {
            game.OpenReadyMenu();
            game.Run(31);
            Check();
            game.Clock.Jump(TimeSpan.FromDays(daysBack));
            game.Run(31);
            Check();
        });
        device.Start(static game =>
        {
            game.OpenReadyMenu();
            Check();
        });

        static void Check() => Assert.Equal((true, true, true),
            (Modules.Get<PlayPackageDataModule>().IsActive(), RevivePrivilegeDataModule.IsPrivilegeActive(), ShopDataModule.HasUnlimitedRevives));
    }

    [Fact]
    public void What_was_found_is_safe_at_the_moment_of_the_fall()
    {
        using var device = new Device();
        device.StartAndCrash(static game =>
        {
            game.OpenPath((8, "1,1,81,1,1"), (12, "0,0,0,0,0"));
            game.StartRolling();
            game.RunUntil(() => GameManager.GameOver);
            Assert.Equal(1, GameManager.GemsThisGame);
            game.Run(1);
        });
        device.Start(static game => Assert.Equal(1, WorldProgressStore.GetBestGems(0)));
    }
}
