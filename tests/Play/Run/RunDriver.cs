using Fivelane.Tests.Level;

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

    /// <summary>Starts the program and waits until its data is there.</summary>
    public static void OpenMenu(this TestGame game)
    {
        game.Open();
        game.RunUntil(() => Scene.Find(StartScenes.MenuRoot) != null);
        game.Step();
    }

    /// <summary>Opens the first world with a path of plain ground with some rows changed.</summary>
    public static void OpenPath(this TestGame game, params (int Row, string Tiles)[] changes) => game.OpenPathIn(1, changes);

    /// <summary>The same in a world that has the tiles.</summary>
    public static void OpenPathIn(this TestGame game, int world, params (int Row, string Tiles)[] changes)
    {
        TestLevel.Write(world, TestLevel.Plain(60, changes));
        game.OpenWorld(world);
    }

    /// <summary>Waits until a press would start the ball; a result on the way is left by its main button, the menu for the last world.</summary>
    public static void WaitForStart(this TestGame game)
    {
        game.RunUntil(() => CanStart || IsResultUp || IsMenuUp);
        if (IsResultUp) game.LeaveResult();
        if (IsMenuUp) GameTools.RequestWorldEntry(GameManager.WorldNum);
        game.RunUntil(() => CanStart);
    }

    /// <summary>Waits for the result of a run and goes on: to the next world where it offers that, else to the same again.</summary>
    public static void LeaveResult(this TestGame game)
    {
        game.RunUntil(() => IsResultUp);
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        var parts = UITools.BuildChildMap(Singleton<ViewManager>.Instance.GetViewRoot(ViewNames.ResultNormalViewModule)!);
        game.Tap(parts["btn_next"] is { Active: true } next ? next : parts["btn_play"]);
    }

    static bool CanStart => GameManager.theBall != null && !GameManager.GameStarted && !GameManager.PausedStart && GameInput.m_isListen;
    static bool IsMenuUp => MenuController.Current is { gameType: GameType.Ready };
    static bool IsResultUp => Singleton<ViewManager>.Instance.IsOpen(ViewNames.ResultNormalViewModule);

    /// <summary>Presses the middle of the screen; the finger stays down.</summary>
    public static void StartRolling(this TestGame game)
    {
        game.Press(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        Assert.True(GameManager.GameStarted);
    }

    /// <summary>Steps until the ball has come so far along the path.</summary>
    public static void RollTo(this TestGame game, float y) => game.RunUntil(() => Ball.Position.Y >= y, 120);
}
