namespace Fivelane.Tests.Run;

/// <summary>Gets a test into a world, and the ball rolling.</summary>
static class RunDriver
{
    /// <summary>Starts the program for a world and waits until a press would start the ball.</summary>
    public static void OpenWorld(this TestGame game, int world)
    {
        game.Open(new GameOptions { World = world });
        game.WaitForStart();
    }

    public static void WaitForStart(this TestGame game) => game.RunUntil(() => GameManager.theBall != null && !GameManager.GameStarted && GameInput.m_isListen);

    /// <summary>Presses the middle of the screen; the finger stays down.</summary>
    public static void StartRolling(this TestGame game)
    {
        game.Press(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        Assert.True(GameManager.GameStarted);
    }
}
