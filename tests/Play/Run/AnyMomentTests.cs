/*
 * Plays whole runs on a simulated device and disturbs them with keys, presses and leaving the
 * window, to show that the game does not get stuck. The first test does this at random, the others
 * at one chosen moment: on the way out of the world, and just as a result comes up. Each then goes
 * on as a player would and needs the next run to become ready.
 */
namespace Fivelane.Tests;

public class AnyMomentTests
{
    /// <summary>World 1 begins with a hint, world 7 behind a portal. A gap ends the run after forty rows.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(7, 2)]
    public void Whatever_the_player_does_when_the_next_run_can_be_played(int world, int seed) => Device.Once((world, seed), static (game, given) =>
    {
        game.OpenPathIn(given.world, (40, "0,0,0,0,0"));
        // The seed fixes the order of deeds and waits, so a failing case can be played again.
        var random = new Random(given.seed);
        bool isDown = false;
        for (int deed = 0; deed < 300; deed++)
        {
            switch (random.Next(8))
            {
                case 0: game.Tap(Key.Escape); break;
                case 1: game.Leave(); break;
                case 2: game.Return(); break;
                case 3 when Singleton<ViewManager>.Instance.IsOpen(ViewNames.MainViewModule)
                    && RunDriver.GoOn is { Active: true } goOn: game.Tap(goOn); isDown = false; break;
                // Cases 4 to 7 land here, and case 3 too while its button is not there to tap, so
                // at least half the draws press or release in turn.
                default:
                    if (isDown) game.Release(270, 320);
                    else game.Press(270, 320);
                    isDown = !isDown;
                    break;
            }
            // One wait in four may last up to 4 seconds, the others up to 0.4, so deeds fall both
            // within and after transitions.
            game.Run(random.NextDouble() * (random.Next(4) == 0 ? 4 : 0.4));
            if (RunDriver.IsMenuUp) GameTools.RequestWorldEntry(given.world); // a press there may lead anywhere
        }
        // Whatever state the deeds left is first brought to a known one: window back, finger up,
        // time for a run to end, pause lifted.
        game.Return();
        game.Release(270, 320);
        game.Run(8);
        if (GameManager.GamePaused) game.Tap(Key.Escape);
        game.Run(1);
        game.WaitForStart();
        game.StartRolling();
        float y = Ball.Position.Y;
        game.Run(2);
        // More than ten rows in two seconds shows that the ball really rolls.
        Assert.True(Ball.Position.Y > y + 10);
        Assert.InRange(GameManager.theBall!.m_ballBase!.GetGeometry()!.Transform.Position.X, 2, 3);
    });

    [Fact]
    public void A_run_halted_on_its_way_out_of_the_world_still_ends_it() => Device.Once(static game =>
    {
        game.OpenPathIn(7);
        // The number is read before the run ends, to compare with WorldNum once the result is
        // left.
        int next = GameManager.GetNextWorldNum();
        game.StartRolling();
        game.RunUntil(() => GameManager.theBall!.state == BallState.Ending, 200);
        game.Run(0.5);
        game.Release(270, 320);
        game.Leave();
        game.Return();
        float y = Ball.Position.Y;
        game.Run(1);
        // After the return the ball must stand still for a second without the run being over; the
        // tap on GoOn then sets it going.
        Assert.Equal((y, false), (Ball.Position.Y, GameManager.GameOver));
        game.Tap(RunDriver.GoOn);
        game.LeaveResult();
        game.RunUntil(() => GameManager.WorldNum == next);
        game.WaitForStart();
        game.StartRolling();
        game.Run(2);
        Assert.False(GameManager.GameOver);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_press_in_the_moment_of_the_result_does_not_keep_the_next_run_away(bool isKey) => Device.Once(isKey, static (game, isKey) =>
    {
        game.OpenPath((12, "0,0,0,0,0"));
        game.StartRolling();
        game.Release(270, 320);
        // The counter is noted first because its rise marks the step in which the result comes,
        // and the press must follow at once.
        int results = GameManager.EnterLevelNum;
        game.RunUntil(() => GameManager.EnterLevelNum > results);
        if (isKey) game.Tap(Key.Escape);
        else game.Press(270, 320);
        // Nothing is asserted here: the test rests on WaitForStart finding a run that is ready.
        game.WaitForStart();
    });
}
