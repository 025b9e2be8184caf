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

    /// <summary>Waits until a press would start the ball; a result or the tutorial on the way is left by its main button, the menu for the last world.</summary>
    public static void WaitForStart(this TestGame game)
    {
        game.RunUntil(() => CanStart || IsResultUp || IsMenuUp);
        if (IsResultUp) game.LeaveResult();
        game.RunUntil(() => CanStart || IsMenuUp || IsExplained);
        if (IsMenuUp) GameTools.RequestWorldEntry(GameManager.WorldNum);
        game.RunUntil(() => CanStart || IsExplained);
        if (!IsExplained) return;
        game.Run(0.5); // the button pops up
        game.Tap(Part(ViewNames.TutorialViewModule, "btn_yes"));
        game.RunUntil(() => CanStart);
    }

    /// <summary>Waits for the result of a run and goes on: to the next world where it offers that, else to the same again.</summary>
    public static void LeaveResult(this TestGame game)
    {
        game.RunUntil(() => IsResultUp);
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        string button = ((string[])["btn_next", "btn_play"]).First(b => Part(ViewNames.ResultNormalViewModule, b).Active);
        game.Tap(Part(ViewNames.ResultNormalViewModule, button));
    }

    /// <summary>Something on an open screen by its name.</summary>
    public static SceneObject Part(string view, string name) => UITools.BuildChildMap(Singleton<ViewManager>.Instance.GetViewRoot(view)!)[name];

    /// <summary>The button that ends a pause.</summary>
    public static SceneObject GoOn => Part(ViewNames.MainViewModule, "ContinueButton");

    static bool CanStart => GameManager.theBall != null && !GameManager.GameStarted && !GameManager.PausedStart && GameInput.m_isListen;
    static bool IsMenuUp => MenuController.Current is { gameType: GameType.Ready };
    static bool IsExplained => Singleton<ViewManager>.Instance.IsOpen(ViewNames.TutorialViewModule) && Part(ViewNames.TutorialViewModule, "btn_yes").Active;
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
