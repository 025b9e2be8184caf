namespace Fivelane.Levels;

/// <summary>Lets the pilot play in the running game, one world after the other.</summary>
public static class GamePilot
{
    /// <summary>
    /// Plays a world from its start until the ball is over the finish line or dead. The program must have been started; the run that
    /// it is in makes way.
    /// </summary>
    /// <param name="frame">Lets a sixtieth of a second pass.</param>
    public static Flight Play(int number, Wishes wishes, Action frame)
    {
        if (GameManager.theBall == null)
        {
            _ = TileRules.All.Count(); // found out with the game's own board, so before that is in use
            GameManager.SetWorldNum(number, fadeIn: false);
        }
        else GameManager.EndGame(number);
        do frame(); while (GameManager.theBall == null || GameManager.GameStarted || !GameInput.m_isListen);

        var world = LevelWorld.Of(number);
        var ball = new GameBall(frame);
        ball.Start();
        var flight = new Pilot(ball, world.Rows, world, Hand.Steady, wishes).Play(world.Rows - 1);
        while (ball.Death is null && !FinishManager.GoalReached) ball.Step(GameManager.PathCentre);
        return flight;
    }
}
