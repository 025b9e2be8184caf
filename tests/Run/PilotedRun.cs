using Fivelane.Levels;

namespace Fivelane.Tests.Run;

/// <summary>A world of the real game in the hands of the pilot that judges the levels.</summary>
static class PilotedRun
{
    /// <summary>Plays a world from its start until the ball is over the finish line or dead; one after the other if asked again.</summary>
    /// <param name="frame">Lets a frame pass, in place of the game's plain step.</param>
    public static Flight Pilot(this TestGame game, int number, Wishes wishes, Action? frame = null)
    {
        var world = LevelWorld.Of(number);
        _ = TileRules.All.Count(); // found out with the game's own board, so before it is in use
        if (GameManager.theBall == null) game.OpenWorld(number);
        else
        {
            GameManager.EndGame(number);
            game.Step();
            game.WaitForStart();
        }
        var ball = new GameBall(frame ?? (() => game.Step()));
        ball.Start();
        var flight = new Pilot(ball, world.Rows, world, Hand.Steady, wishes).Play(world.Rows - 1);
        while (ball.Death is null && !FinishManager.GoalReached) ball.Step(GameManager.PathCentre);
        return flight;
    }
}
