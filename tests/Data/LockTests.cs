/*
 * Checks the lock state that UnlockDataModule gives a world from its rule, the player's progress
 * and items, time won by a video, and leave to enter once. Each test opens the game to the menu,
 * changes the stored facts and asks for the state again, with no refresh in between. Whether a
 * world may be entered and whether it is owned are separate questions, and the last test keeps
 * them apart.
 */
namespace Fivelane.Tests;

/// <summary>Which worlds may be entered, and how.</summary>
public class LockTests
{
    const int AfterProgress = 10, ForKeys = 50, Special = 46;

    static void Open(TestGame game)
    {
        game.Open();
        game.RunUntil(() => Scene.Find(StartScenes.MenuRoot) != null, 8);
    }

    static LockState StateOf(int level) => UnlockDataModule.GetLockState(level);

    [Fact]
    public void Rules_and_progress_decide_until_a_world_was_earned() => Device.Once(static game =>
    {
        Open(game);
        Assert.Equal(
            [
                LockState.UNLOCK, LockState.UNFIFISH_lEVEL_LOCK, LockState.VIDEO_TOKENS, LockState.TICKETS,
                LockState.ACCUMULATE_BUY, LockState.LOCK, LockState.UNLOCK,
            ],
            ((int[])[1, AfterProgress, 11, Special, 49, ForKeys, 53]).Select(StateOf));

        // Index 8 is world 9, the one before AfterProgress; it takes 30 percent there to open
        // world 10, and 29 is too little.
        WorldProgressStore.SaveProgress(8, 29, false);
        Assert.Equal(LockState.UNFIFISH_lEVEL_LOCK, StateOf(AfterProgress));
        WorldProgressStore.SaveProgress(8, 30, false);
        Assert.Equal(LockState.UNLOCK, StateOf(AfterProgress));

        PropUtil.addProp(15, 1); // the item that stands for the world
        PropUtil.addProp(2004, 1);
        // The two items open one world each, while 47, for which none was given, still asks for
        // tickets.
        Assert.Equal((LockState.UNLOCK, LockState.UNLOCK, LockState.TICKETS), (StateOf(Special), StateOf(ForKeys), StateOf(47)));
    });

    [Fact]
    public void A_video_opens_a_world_for_ten_minutes_and_the_clock_going_back_does_not_close_it() => Device.Once(static game =>
    {
        Open(game);
        UnlockDataModule.OpenForVideo(ForKeys);
        // The hour back must neither close the world nor lengthen its time: of 600 seconds 598
        // leave it open and 3 more close it.
        game.Clock.Jump(TimeSpan.FromHours(-1));
        Assert.Equal(LockState.VIDEO_TEMPORARY_UNLOCK, StateOf(ForKeys));
        game.Clock.Advance(598);
        Assert.Equal(LockState.VIDEO_TEMPORARY_UNLOCK, StateOf(ForKeys));
        game.Clock.Advance(3);
        // The state is locked again and also stored so, as the 1 under its key shows.
        Assert.Equal((LockState.LOCK, 1), (StateOf(ForKeys), Prefs.GetInt("LOCK_STATE_50")));
    });

    [Fact]
    public void What_was_finished_while_it_was_open_for_a_time_stays_open() => Device.Once(static game =>
    {
        Open(game);
        UnlockDataModule.OpenForVideo(ForKeys);
        WorldProgressStore.SaveProgress(8, 30, false);
        UnlockDataModule.RewardTime(AfterProgress).Begin();
        // Both worlds are finished while their time still runs; the day that follows outlasts it,
        // and they must have become open for good.
        foreach (int world in (int[])[ForKeys, AfterProgress]) WorldProgressStore.SaveProgress(world - 1, 100, false);
        game.Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Assert.Equal((LockState.UNLOCK, LockState.UNLOCK), (StateOf(ForKeys), StateOf(AfterProgress)));
    });

    /// <summary>The world of the day, and in a game that downloads worlds one that was asked for, may be entered for once.</summary>
    [Fact]
    public void What_may_be_entered_for_once_is_still_sold_and_what_was_bought_stays_so() => Device.Once(static game =>
    {
        const int night = 52;
        Open(game);
        foreach (int world in (int[])[Special, night])
        {
            RecommendLevelDataModule.SetCurrentRecommendedLevel(world);
            // World 46 may be entered as the world of the day; the night also needs its own mark
            // for one free entry.
            if (world == night) PrefsStore.SetValue(PrefsKey.KEY_LEVEL_SET_FREE_ENTER_.For(world), "1");
            // Leave to enter once is no ownership, so the world can still be sold.
            Assert.Equal((LockState.FREE_PLAY_ONCE, false), (StateOf(world), UnlockDataModule.IsOwned(world)));
            UnlockDataModule.SetLockState(world, LockState.UNLOCK);
            // The purchase holds although the world is still recommended and its free entry was
            // not used.
            Assert.True(UnlockDataModule.IsOwned(world));
        }
        // An owned world has no end of trial, so null is expected.
        Assert.Null(LevelInformationDataModule.TrialEnd(Special));
        // Only 52 is one of the nights; buying 46 adds nothing to their count.
        Assert.Equal(1, LevelSetDataModule.GetUnlockedCount());
    });
}
