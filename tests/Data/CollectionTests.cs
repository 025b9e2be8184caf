/*
 * Checks the collecting event from the places on the path to the presents. CollectionLayout
 * chooses three places in a world and stores what was found, CollectObjectLoader puts the things
 * there and marks them eaten, and PresentGiftDataModule says whether the event is on. Some tests
 * call these directly; the longer ones play through the views and use Collect for a whole run. The
 * stored count steers both the choice of places and the presents.
 */
namespace Fivelane.Tests;

public class CollectionTests
{
    const int World = 35;

    /// <summary>
    /// Each draw takes one place from each set: with nothing found these are 1, 2 and one of 3, 4,
    /// 5, 9 and 10. At 200 all three come from the same set.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 1 }, new[] { 2 }, new[] { 3, 4, 5, 9, 10 })]
    [InlineData(2, new[] { 1, 2 }, new[] { 3, 4, 5, 9, 10 }, new[] { 6, 7, 8 })]
    [InlineData(120, new[] { 3, 4, 5, 9, 10 }, new[] { 3, 4, 5, 9, 10 }, new[] { 6, 7, 8 })]
    [InlineData(200, new[] { 6, 7, 8, 9, 10 }, new[] { 6, 7, 8, 9, 10 }, new[] { 6, 7, 8, 9, 10 })]
    public void Who_has_found_more_goes_further_for_the_next(int found, int[] first, int[] second, int[] third) =>
        Device.Once((found, first, second, third), static (game, of) =>
    {
        // The count has to be stored before the draws, since PickNodeIndices chooses its sets by
        // it.
        PrefsStore.SetSecuredValue(PrefsKey.KEY_COLLECTION_ACTIVITY_FRAG_COUNT.For(World), of.found.ToString());
        for (int draw = 0; draw < 20; draw++)
        {
            int[] picked = CollectionLayout.Instance.PickNodeIndices(World);
            // Sets may overlap, as the first two do at 120, so three different places are a rule
            // of their own.
            Assert.Equal(3, picked.Distinct().Count());
            Assert.True(of.first.Contains(picked[0]) && of.second.Contains(picked[1]) && of.third.Contains(picked[2]), string.Join(' ', picked));
        }
    });

    [Fact]
    public void What_the_ball_rolls_over_is_gone_after_a_restart_too()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            game.OpenWorld(World);
            var things = CollectionLayout.Instance.SelectForLevel(World);
            var loader = CollectObjectLoader.Instance;
            loader.Place(things);
            // The reach ends between 0.79 and 0.81 above a thing; beyond it FindNear returns -1,
            // within it the index that Eat takes.
            Assert.Equal(-1, loader.FindNear(things[1].m_position + new Vector3(0, 0.81f, 0)));
            loader.Eat(loader.FindNear(things[1].m_position + new Vector3(0, 0.79f, 0)));
            Assert.Equal([false, true, false], things.Select(t => t.mIsEat));
            // Saving belongs to the first start: the second one has nothing but the stored count
            // and flags to go by.
            CollectionLayout.Instance.Save(World, found: 1);
        });
        device.Start(static game =>
        {
            game.OpenMenu();
            // The flags keep the order of the things, so the eaten second one is found at index 1.
            Assert.Equal((1, 1), (CollectionLayout.Instance.StoredCount(World), CollectionLayout.Instance.LoadEatenFlags(World).IndexOf(true)));
            Assert.True(CollectionLayout.Instance.SelectForLevel(World)[1].mIsEat);
        });
    }

    [Fact]
    public void Nothing_lies_on_the_path_while_the_event_is_off() => Device.Once(static game =>
    {
        game.OpenWorld(World);
        Assert.Null(Scene.Find("ParentCollectObject"));
    });

    /// <summary>The first thing found begins the player's week, and enough of them open the first box.</summary>
    [Fact]
    public void An_event_that_the_server_calls_out_leads_from_the_path_to_the_presents() => Device.Once(static game =>
    {
        // The server's setting is read before the menu opens, so that the event is on from the
        // first run.
        ServerConfigs.ParseConfigText("settings\n\"CollectingEvent\" \"1\"");
        game.OpenReadyMenu();
        GameTools.EnterGame(53);
        game.WaitForStart();
        Collect(game, places: 1);
        // One thing found in world 53 is enough to open the introduction and start the player's
        // own period.
        Assert.True(Singleton<ViewManager>.Instance.IsOpen(ViewNames.FirstCollectFragUI));
        Assert.True(PresentGiftDataModule.Activity.IsRunning);
        game.Press(ViewNames.FirstCollectFragUI, "close");
        // The next run is in World, where three things found are enough for the first box.
        GameManager.EndGame(World);
        game.WaitForStart();
        Collect(game, places: 3);
        game.Press(ViewNames.PresentGiftViewModule, "gift_1");
        Assert.True(PresentGift.All[0].IsReceived);
        game.Press(ViewNames.ReceiveCollectionRewardViewModule, "btn_get");
        game.Press(ViewNames.PresentGiftViewModule, "btn_free"); // there is more to find in this very world
        Assert.Equal((World, true), (CurrentWorld.Num, Singleton<ViewManager>.Instance.IsInFront(ViewNames.ResultNormalViewModule)));
        GameManager.EndGame(1);
        game.WaitForStart();
        Collect(game, places: 0); // nothing lies there
        Assert.Equal(0, Modules.Get<PresentGiftDataModule>().collectedThisRun);
        // Eight days, in seconds, take the clock past the end of the player's week.
        game.Clock.Advance(8 * 86400);
        Assert.False(Modules.Get<PresentGiftDataModule>().IsActivityOn);
    });

    [Fact]
    public void What_was_collected_is_paid_after_the_event_too_and_then_nothing_leads_there_any_more() => Device.Once(static game =>
    {
        PresentGiftDataModule.IsCalledOut = true;
        game.OpenReadyMenu();
        // Three things earn the first present, but the event runs out before it is fetched.
        PrefsStore.SetSecuredNumber(PrefsKey.KEY_COLLECTION_ACTIVITY_FRAG_COUNT.For(World), 3);
        Modules.Get<PresentGiftDataModule>().StartActivity();
        game.Clock.Advance(8 * 86400);
        game.Run(1);
        game.Press(ViewNames.LoginViewModule, "btn_gifts");
        var parts = UITools.BuildChildMap(Singleton<ViewManager>.Instance.GetViewRoot(ViewNames.PresentGiftViewModule)!);
        // The view still opens after the end, with its way back to the path hidden and its
        // subtitle saying that it is over.
        Assert.False(parts["btn_free"].Active);
        Assert.Equal(LanguageManager.GetText(Texts.Over), parts["label_subtitle"].GetComponent<Label>()!.Text);
        game.Press(ViewNames.PresentGiftViewModule, "gift_1");
        game.Press(ViewNames.ReceiveCollectionRewardViewModule, "btn_get");
        game.Press(ViewNames.PresentGiftViewModule, "close");
        // Once the last earned present is fetched, the menu gets a second to take its button away.
        game.Run(1);
        Assert.Equal(
            (true, false),
            (PresentGift.All[0].IsReceived,
                UITools.BuildChildMap(Singleton<ViewManager>.Instance.GetViewRoot(ViewNames.LoginViewModule)!)["btn_gifts"].Active));
    });

    /// <summary>The last present asks for more things than a world has places.</summary>
    [Fact]
    public void Whoever_has_found_everything_in_a_world_goes_on_finding() => Device.Once(static game =>
    {
        game.OpenMenu();
        int found = 0, runs = 0;
        // Three things a run make five runs the least for 15. The limit of 20 ends the loop if
        // nothing more is ever offered.
        for (; found < 15 && runs < 20; runs++)
        {
            var things = CollectionLayout.Instance.SelectForLevel(World).FindAll(static t => !t.mIsEat);
            // Save is told how many are new, but which ones they are it can learn only from their
            // marks, so these come first.
            foreach (var thing in things) thing.mIsEat = true;
            CollectionLayout.Instance.Save(World, things.Count);
            found += things.Count;
        }
        // More than five runs are allowed for, because a choice may include things already eaten,
        // which the filter above leaves out.
        Assert.InRange(runs, 5, 12);
    });

    /// <summary>
    /// Plays one run to its result view. Things are eaten by index instead of being rolled over,
    /// with the ball protected meanwhile; places must not exceed the number of things laid out, and
    /// 0 suits a world without any.
    /// </summary>
    static void Collect(TestGame game, int places)
    {
        GameManager.Not_Death = true;
        game.StartRolling();
        for (int i = 0; i < places; i++) CollectObjectLoader.Instance.Eat(i);
        game.Run(1);
        game.Release(270, 320);
        // The protection has to end before KillBall, which is meant to finish the run.
        GameManager.Not_Death = false;
        GameManager.KillBall(TileAdditionType.Riser, false);
        game.RunUntil(static () => Singleton<ViewManager>.Instance.IsOpen(ViewNames.ResultNormalViewModule));
        game.Run(0.5);
    }
}
