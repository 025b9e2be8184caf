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
}
