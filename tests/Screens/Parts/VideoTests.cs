namespace Fivelane.Tests;

public class VideoTests
{
    [Theory]
    [InlineData(6, true)]
    [InlineData(2, false)]
    public void Only_a_video_seen_to_its_end_is_rewarded(double seconds, bool rewarded) => Device.Once((seconds, rewarded), static (game, v) =>
    {
        game.OpenPath();
        string told = "";
        AdRewards.Set(AD_SENCE.SCENE_ADD_KEYS, place => told += place, place => told += "no " + place);
        ADUtils.showAd(AD_SENCE.SCENE_ADD_KEYS, AD_TYPE.TYPE_AD_VIDEO);
        game.Run(v.seconds);
        if (!v.rewarded) game.Tap(RunDriver.Part(ViewNames.VideoViewModule, "btn_close"));
        Assert.Equal((v.rewarded ? "" : "no ") + "SCENE_ADD_KEYS", told);
        Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.VideoViewModule));
    });

    [Fact]
    public void Without_a_video_the_player_is_told_so() => Device.Once(static game =>
    {
        game.OpenPath();
        WorldMoments.AreReady = false;
        ADUtils.showAd(AD_SENCE.SCENE_ADD_KEYS, AD_TYPE.TYPE_AD_VIDEO);
        Assert.True(Singleton<ViewManager>.Instance.IsOpen(ViewNames.DialogYesViewModule));
    });

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 0)]
    public void A_button_counts_down_to_a_video_that_may_come_and_shows_its_gift_once_there_is_one(bool isOnline, int secondsLeft) =>
        Device.Once((isOnline, secondsLeft), static (game, v) =>
        {
            game.OpenReadyMenu();
            (WorldMoments.AreReady, App.IsNetworkReachable) = (false, v.isOnline);
            Singleton<ViewManager>.Instance.Open(ViewNames.ShoppingViewModule);
            game.Run(3.5);
            var caption = RunDriver.Part(ViewNames.ShoppingViewModule, "btn_keys").GetComponentBelow<Label>()!;
            Assert.Equal(v.secondsLeft > 0 ? string.Format(LanguageManager.GetText(Texts.ReadyIn), v.secondsLeft)
                : LanguageManager.GetText(Texts.Soon), caption.Text);
            game.Run(8);
            (WorldMoments.AreReady, App.IsNetworkReachable) = (true, true);
            game.Run(5.1);
            Assert.Equal("+2", caption.Text);
        });

    [Theory]
    [InlineData("btn_close", "", true)]
    [InlineData("btn_play", "", false)]
    [InlineData("", "before", true)]
    [InlineData("", "with the result", true)]
    public void A_world_that_waits_shows_between_runs_only_on_the_way_out_and_never_to_who_has_paid(string button, string paid, bool toMenu) =>
        Device.Once((button, paid, toMenu), static (game, v) =>
        {
            game.OpenPath();
            bool hasPaid = v.paid != "";
            if (v.paid == "before") PlayerProfiler.OnPremiumModePurchase();
            game.Clock.Advance(601);
            for (int run = 0; run < 2; run++)
            {
                ADUtils.ShowInterstitial();
                game.Run(1);
                Assert.False(Singleton<ViewManager>.Instance.IsOpen(ViewNames.WorldAdvertViewModule)); // the next try isn't held up
            }
            if (v.paid == "with the result") PlayerProfiler.OnPremiumModePurchase();
            bool left = false;
            ADUtils.LeaveResult(() => left = true);
            Assert.Equal(!hasPaid, Singleton<ViewManager>.Instance.IsOpen(ViewNames.WorldAdvertViewModule));
            if (!hasPaid) game.Tap(RunDriver.Part(ViewNames.WorldAdvertViewModule, v.button));
            Assert.Equal((v.toMenu, false), (left, Singleton<ViewManager>.Instance.IsOpen(ViewNames.WorldAdvertViewModule)));
            left = false;
            ADUtils.LeaveResult(() => left = true); // one picture each time
            Assert.True(left);
        });

    [Fact]
    public void No_picture_asks_about_the_world_that_the_player_is_on_the_way_to() => Device.Once(static game =>
    {
        game.OpenPath();
        foreach (int ahead in (int[])[2, 3])
        {
            game.Clock.Advance(601);
            for (int run = 0; run < 2; run++) ADUtils.ShowInterstitial();
            ADUtils.LeaveResult(static () => { }, ahead);
            Assert.Equal(
                LanguageManager.GetText(LoginDataModule.NameOf(ahead == 2 ? 3 : 2)),
                RunDriver.Part(ViewNames.WorldAdvertViewModule, "name").GetComponent<Label>()!.Text);
            game.Tap(RunDriver.Part(ViewNames.WorldAdvertViewModule, "btn_close"));
        }
    });

    [Fact]
    public void The_world_that_waits_was_begun_or_is_the_next_on_the_road_or_hides_something_still() => Device.Once(static game =>
    {
        game.OpenPath();
        Assert.Equal((2, 3), (UnfinishedWorlds.ToPlay(except: 0), UnfinishedWorlds.ToPlay(except: 2)));
        WorldProgressStore.SaveProgress(4, 20, true);
        Assert.Equal(5, UnfinishedWorlds.ToPlay(except: 0));

        foreach (int world in Enumerable.Range(0, WorldNumbers.Last))
        {
            WorldProgressStore.SaveProgress(world, 100, true);
            WorldProgressStore.SaveGemsAndCrowns(world, world == 8 ? 13 : 20, world == 6 ? 1 : 3);
        }
        Assert.Equal((7, 9), (UnfinishedWorlds.ToPlay(except: 0), UnfinishedWorlds.ToPlay(except: 7)));
        Assert.Equal(("Two crowns are missing here.", "Gems still to find: 7"), (UnfinishedWorlds.StateOf(7), UnfinishedWorlds.StateOf(9)));
    });
}
