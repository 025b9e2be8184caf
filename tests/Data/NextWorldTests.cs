/*
 * Checks in which order worlds follow one another on the map and which world is offered to the
 * player next. Each test opens the menu, stores progress or moves CurrentWorld.Num, and then asks
 * CurrentWorld, UnfinishedWorlds or RecommendLevelDataModule where to go. World numbers start at
 * 1, but WorldProgressStore takes an index from 0, hence the "world - 1" in the calls that save.
 */
namespace Fivelane.Tests;

public class NextWorldTests
{
    [Fact]
    public void Whoever_goes_on_from_world_to_world_sees_all_of_the_map_and_comes_back() => Device.Once(static game =>
    {
        game.OpenMenu();
        int[] map = Modules.Get<LoginDataModule>().GetShowLevelNumbers(false);
        var seen = new List<int>();
        // Stops at the first number met twice, so the walk ends even if the way loops back into
        // its middle. Comparing that number with map[0] then shows that the loop closes at its
        // start.
        for (CurrentWorld.Num = map[0]; !seen.Contains(CurrentWorld.Num); CurrentWorld.Num = CurrentWorld.Next) seen.Add(CurrentWorld.Num);
        Assert.Equal((string.Join(' ', map), map[0]), (string.Join(' ', seen), CurrentWorld.Num));
    });

    [Fact]
    public void Each_finish_leads_to_an_open_world_as_long_as_there_is_one() => Device.Once(static game =>
    {
        game.OpenMenu();
        // The walk ends at a world that is closed or already completed; the two checks after it
        // tell which worlds may be left behind.
        for (CurrentWorld.Num = 1;
            UnlockDataModule.IsOpen(CurrentWorld.Num) && !WorldProgressStore.IsCompleted();
            CurrentWorld.Num = CurrentWorld.Next)
            WorldProgressStore.SaveProgress(CurrentWorld.Index, 100, false);
        // An empty result means that the walk passed over no world that was open and unfinished.
        Assert.Equal([], LoginDataModule.AllWorlds.Select(static w => w.m_levelNumber)
            .Where(static w => UnlockDataModule.IsOpen(w) && !WorldProgressStore.IsCompleted(w - 1)));
        Assert.False(UnlockDataModule.IsOpen(CurrentWorld.Num)); // beyond them the road goes on, too
    });

    /// <summary>Pieces open 46 alone: what follows it on the map is closed, while others wait for their finish.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(WorldNumbers.Last, 47)]
    public void Beside_a_closed_world_the_way_leads_on_to_one_that_waits(int finished, int next) => Device.Once((finished, next), static (game, t) =>
    {
        game.OpenMenu();
        CurrentWorld.Num = 46;
        UnlockDataModule.SetLockState(CurrentWorld.Num, LockState.UNLOCK);
        // With 0 finished the range is empty and 46 alone is saved, so 1 waits; with 1 finished it
        // is 2. In the last case 47 is left out, which makes it the one unfinished world.
        foreach (int world in Enumerable.Range(1, t.finished).Append(CurrentWorld.Num).Where(static w => w != 47))
            WorldProgressStore.SaveProgress(world - 1, 100, trackContinuity: false);
        Assert.Equal(t.next, UnfinishedWorlds.Next);
    });

    /// <summary>Its gift wants ten runs, and a locked world can be entered once.</summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(100, false)]
    public void The_world_of_the_day_is_open_unless_all_of_those_are_finished(int percent, bool isOpen) =>
        Device.Once((percent, isOpen), static (game, t) =>
    {
        game.OpenMenu();
        // Taken before anything is saved, because finishing worlds can open others. At 10 percent
        // the choice must come from this list, at 100 percent from outside it.
        int[] open = [.. LoginDataModule.AllWorlds.Select(static w => w.m_levelNumber).Where(UnlockDataModule.IsOpen)];
        foreach (int world in open) WorldProgressStore.SaveProgress(world - 1, t.percent, trackContinuity: false);
        Assert.True(RecommendLevelDataModule.ChooseRecommendedLevel());
        Assert.Equal(t.isOpen, open.Contains(RecommendLevelDataModule.CurrentLevel));
    });

    /// <summary>While a video runs, worlds pass by.</summary>
    [Fact]
    public void Whoever_has_all_of_a_world_is_not_told_that_something_is_missing() => Device.Once(static game =>
    {
        game.OpenMenu();
        for (int world = 0; world < WorldNumbers.Last; world++) WorldProgressStore.SaveProgress(world, 100, trackContinuity: false);
        for (int world = 0; world < WorldNumbers.Last; world++)
            if (world != 6) WorldProgressStore.SaveGemsAndCrowns(world, LevelInfoService.Instance.GetDiamondCount(world + 1), 3);
        // Index 6 is world 7, the one left without gems and crowns. No world has the number 0, so
        // nothing is excepted.
        Assert.Equal(7, UnfinishedWorlds.ToSee(except: 0));
        WorldProgressStore.SaveGemsAndCrowns(6, LevelInfoService.Instance.GetDiamondCount(7), 3);
        // With nothing missing ToSee still names a world, and its state must read as complete.
        Assert.Equal("100%", UnfinishedWorlds.StateOf(UnfinishedWorlds.ToSee(except: 0)));
    });
}
