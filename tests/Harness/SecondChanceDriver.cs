namespace Fivelane.Tests;

/// <summary>Falls where a test wants it.</summary>
static class SecondChanceDriver
{
    /// <summary>Rolls through whatever stands in the way, and dies at a share of the world.</summary>
    public static void FallAt(this TestGame game, int percent)
    {
        GameManager.Not_Death = true;
        game.StartRolling();
        game.RunUntil(() => FinishManager.ProgressPercentage >= percent, 200);
        game.Release(270, 320);
        GameManager.Not_Death = false;
        GameManager.KillBall(TileAdditionType.Riser, false);
        Assert.True(GameManager.GameOver);
    }

    public static void FallBehindCheckpoint(this TestGame game, string server = "")
    {
        game.OpenWorld(1, server);
        GameManager.Not_Death = true;
        game.StartRolling();
        game.RunUntil(() => SecondChances.Checkpoint is not null, 200);
        game.Run(1);
        game.Release(270, 320);
        GameManager.Not_Death = false;
        GameManager.KillBall(TileAdditionType.Riser, false);
    }

    /// <summary>Presses a button of an open screen once it has popped up.</summary>
    public static void Press(this TestGame game, string view, string button)
    {
        game.Run(0.3);
        if (Singleton<ViewManager>.Instance.IsOpen(view)) game.Tap(RunDriver.Part(view, button));
    }
}
