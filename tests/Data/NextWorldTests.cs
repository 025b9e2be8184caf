namespace Fivelane.Tests;

public class NextWorldTests
{
    [Fact]
    public void Whoever_goes_on_from_world_to_world_sees_all_of_the_map_and_comes_back() => Device.Once(static game =>
    {
        game.OpenMenu();
        int[] map = Modules.Get<LoginDataModule>().GetShowLevelNumbers(false);
        var seen = new List<int>();
        for (CurrentWorld.Num = map[0]; !seen.Contains(CurrentWorld.Num); CurrentWorld.Num = CurrentWorld.Next) seen.Add(CurrentWorld.Num);
        Assert.Equal((string.Join(' ', map), map[0]), (string.Join(' ', seen), CurrentWorld.Num));
    });

    [Fact]
    public void Each_finish_leads_to_an_open_world_as_long_as_there_is_one() => Device.Once(static game =>
    {
        game.OpenMenu();
        for (CurrentWorld.Num = 1;
            UnlockDataModule.IsOpen(CurrentWorld.Num) && !WorldProgressStore.IsCompleted();
            CurrentWorld.Num = CurrentWorld.Next)
            WorldProgressStore.SaveProgress(CurrentWorld.Index, 100, false);
        Assert.Equal([], LoginDataModule.AllWorlds.Select(static w => w.m_levelNumber)
            .Where(static w => UnlockDataModule.IsOpen(w) && !WorldProgressStore.IsCompleted(w - 1)));
        Assert.False(UnlockDataModule.IsOpen(CurrentWorld.Num)); // beyond them the road goes on, too
    });
}
