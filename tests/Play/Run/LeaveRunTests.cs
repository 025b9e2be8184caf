namespace Fivelane.Tests;

public class LeaveRunTests
{
    [Fact]
    public void The_back_key_leaves_a_paused_run_which_counts_and_the_next_world_finds_its_pools() => Device.Once(static game =>
    {
        game.OpenMenu();
        Play(game, 1);
        game.Run(1);
        int reached = FinishManager.ProgressPercentage;
        Leave(game);
        Assert.Equal((true, reached), (reached > 0, WorldProgressStore.GetBestProgress(0)));
        Play(game, 2);
        Assert.Equal(68, BufferManager.GeoBuffers.Count);
        game.Run(1);
        Assert.InRange(Ball.Position.Y, 7, 9);
        Leave(game);

        static void Leave(TestGame game)
        {
            GameManager.PauseGame();
            game.Tap(Key.Backspace);
            game.RunUntil(() => Scene.Find(StartScenes.RunRoot) == null, 2);
            Assert.NotNull(Scene.Find(StartScenes.MenuRoot));
            Assert.Equal(59, BufferManager.GeoBuffers.Count);
            game.Release(0, 0);
        }

        static void Play(TestGame game, int world)
        {
            GameManager.SetWorldNum(world, fadeIn: false);
            Scene.Find("SceneSwitcher")!.GetComponent<SceneSwitcher>()!.SwitchToSceneMain();
            game.RunUntil(() => Scene.Find(StartScenes.RunRoot) != null);
            game.Step();
            game.WaitForStart();
            game.StartRolling();
        }
    });
}
