using Fivelane.Levels;

namespace Fivelane.Tests;

public class WorldTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void A_careful_player_finishes_a_world_with_all_that_it_holds(int number) => Device.Once(number, static (game, number) =>
    {
        var flight = game.Pilot(number, Wishes.Everything);
        var offers = LevelInfoService.Instance;
        Assert.Null(flight.Ball.Death);
        Assert.Equal((offers.GetDiamondCount(number), offers.GetCrownCount(number)), (GameManager.GemsThisGame, GameManager.CrownsThisGame));
    });

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Who_never_steers_dies(int number) => Device.Once(number, static (game, number) =>
    {
        game.OpenWorld(number);
        game.StartRolling();
        game.RunUntil(() => GameManager.GameOver, 200);
        Assert.False(FinishManager.GoalReached);
    });

    [Fact]
    public void The_fullest_world_is_played_without_new_memory()
    {
        Device.Once(static game => game.Pilot(5, Wishes.Everything)); // what the runtime makes once and for all is there afterwards
        Device.Once(PlayWithoutNewMemory);
    }

    static void PlayWithoutNewMemory(TestGame game)
    {
        game.Pilot(1, Wishes.Gems);
        Log.Enabled = false; // its lines take some
        var made = new List<string>();
        game.Pilot(5, Wishes.Everything, () =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            FrameLoop.Step(1 / 60d);
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            if (GameManager.PlayTime > 1 && bytes > 0 && !FinishManager.GoalReached) made.Add($"{bytes} in row {Ball.RowNum}");
        });
        Assert.True(FinishManager.GoalReached);
        Assert.True(made.Count == 0, string.Join(", ", made));
    }

    [Fact]
    public void A_run_that_never_starts_is_told() =>
        Device.Once(0, static (_, _) => Assert.Contains(
            "does not start",
            Assert.Throws<InvalidOperationException>(static () => GamePilot.Play(1, Wishes.None, static () => { })).Message));
}
