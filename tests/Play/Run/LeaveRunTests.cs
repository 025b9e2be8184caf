/*
 * Checks that what a run brings is stored whichever way it ends, and that leaving it gives its
 * pools back. The first test goes from menu to run and back twice within one game. The others use
 * one Device for several starts: each Start is a game of its own, so what a later one reads must
 * have been saved by an earlier one.
 */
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
        // Worlds are numbered from 1 but stored from 0, so world 1 is found at index 0.
        Assert.Equal((true, reached), (reached > 0, WorldProgressStore.GetBestProgress(0)));
        Play(game, 2);
        // A run in world 2 holds 68 buffers and the menu 59; a count that stayed higher in Leave
        // would mean that pools of the run were kept.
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
            // The world is set before the scene is switched, so that the run is built for it.
            GameManager.SetWorldNum(world, fadeIn: false);
            Scene.Find("SceneSwitcher")!.GetComponent<SceneSwitcher>()!.SwitchToSceneMain();
            game.RunUntil(() => Scene.Find(StartScenes.RunRoot) != null);
            game.Step();
            game.WaitForStart();
            game.StartRolling();
        }
    });

    /// <summary>Each story ends with the window closed, and another start finds what there is.</summary>
    [Theory]
    [InlineData("rolling", 1)]
    [InlineData("paused", 1)]
    [InlineData("fallen", 1)]
    [InlineData("left", 1)]
    [InlineData("tried and begun again", 46)]
    public void What_a_run_has_brought_is_kept_however_it_ends(string end, int world)
    {
        using var device = new Device();
        int reached = device.Start((end, world), static (game, run) =>
        {
            game.OpenPathIn(run.world);
            game.StartRolling();
            game.RollTo(15);
            // One big pickup, one crown and one fragment are brought in; they are the "1 1 1"
            // expected from the second start.
            GameManager.ApplyScoreFor(PickupType.Big, 0);
            GameManager.ApplyScoreFor(PickupType.AirCrown, 0);
            EventCenter.Send(LocalMessageType.CC_PASS_LEVEL_FRAG_WALL);
            if (run.end == "paused") GameManager.TryPauseGame();
            else if (run.end == "fallen") GameManager.KillBall(TileAdditionType.Riser, false);
            else if (run.end == "left") EventCenter.Send(LocalMessageType.CC_GAME_ESC);
            else if (run.end == "tried and begun again")
            {
                // Here the first try is played to its result and another begun, so progress is not
                // read from the running game: the literal 30 is what the store must hold.
                game.RunUntil(static () => Singleton<ViewManager>.Instance.IsOpen(ViewNames.ResultNormalViewModule), 120);
                GameManager.EndGame(nextWorld: false);
                return 30;
            }
            game.Run(1);
            return FinishManager.ProgressPercentage;
        });
        // Neither a run that got nowhere nor a finished one would prove that a partial result is
        // kept.
        Assert.InRange(reached, 1, 99);
        Assert.Equal($"{reached} % 1 1 1", device.Start(world - 1, static (_, i) => string.Join(' ',
            WorldProgressStore.GetBestProgress(i), "%",
            WorldProgressStore.GetBestGems(i), WorldProgressStore.GetBestCrowns(i), PropUtil.Level_Fragment)));
    }

    /// <summary>The window closes right after the end of each run; the same run once more, with its result, brings nothing new.</summary>
    [Theory]
    [InlineData(false, 45, 5, "4 pieces, 0 keys, floor 1 Play")]
    [InlineData(false, 100, 5, "20 pieces, 1 keys, floor 1 Play")]
    [InlineData(true, 60, 5, "0 pieces, 0 keys, floor 1 Reward_50")]
    [InlineData(true, 60, 1, "0 pieces, 0 keys, floor 1 Play")] // without a heart the climb is over
    [InlineData(true, 100, 1, "0 pieces, 0 keys, floor 1 Reward_Double")]
    public void What_a_run_has_earned_does_not_wait_for_its_result(bool inTower, int percent, int hearts, string earned)
    {
        // Both passes share the device, and the same text is expected after each, so a reward
        // given once more with the result would show up.
        using var device = new Device();
        foreach (bool hasResult in (bool[])[false, true])
        {
            device.Start((inTower, percent, hearts, hasResult), static (game, run) =>
            {
                ClimbingTowerDataModule.InTowerMode = run.inTower;
                game.OpenPath();
                PropUtil.health = run.hearts;
                game.StartRolling();
                // And binds before or: at 100 percent only the goal ends the wait, below that also
                // the percentage reached, as with 45.
                game.RunUntil(() => FinishManager.GoalReached || run.percent < 100 && FinishManager.ProgressPercentage >= run.percent, 120);
                if (!FinishManager.GoalReached) GameManager.KillBall(TileAdditionType.Riser, false);
                // Returning here ends the game at once, before any result has come up.
                if (!run.hasResult) return;
                game.RunUntil(static () => GameManager.EnterLevelNum > 0);
                game.Run(1);
            });
            // A fresh start reads the values from the menu, so they come from what was saved and
            // not from memory.
            Assert.Equal(earned, device.Start(static game =>
            {
                game.OpenMenu();
                return $"{Modules.Get<RoleFragCollectDataModule>().PendingFragments} pieces, {PropUtil.Get_YaoShi} keys, "
                    + $"floor {ClimbingTowerDataModule.CurrentFloor} {ClimbingTowerDataModule.CurrentState}";
            }));
        }
    }
}
