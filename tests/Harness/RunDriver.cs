namespace Fivelane.Tests;

/// <summary>Gets a test into a world, and the ball rolling.</summary>
static class RunDriver
{
    /// <summary>Starts the program for a world and waits until a press would start the ball.</summary>
    public static void OpenWorld(this TestGame game, int world, string server = "")
    {
        game.Open(new GameOptions { World = world, Server = server });
        game.WaitForStart();
    }

    /// <summary>Starts the program and waits until its data is there.</summary>
    public static void OpenMenu(this TestGame game)
    {
        game.Open();
        game.RunUntil(() => Scene.Find(StartScenes.MenuRoot) != null);
        game.Step();
    }

    /// <summary>Opens the first world with a path of plain ground with some rows changed, such as (20, "1,1,2,1,1").</summary>
    public static void OpenPath(this TestGame game, params (int Row, string Tiles)[] changes) => game.OpenPathIn(1, changes);

    /// <summary>The same in a world that has the tiles.</summary>
    public static void OpenPathIn(this TestGame game, int world, params (int Row, string Tiles)[] changes)
    {
        TestLevel.Write(world, TestLevel.Plain(60, changes));
        game.OpenWorld(world);
    }

    /// <summary>The shortest way on, from every screen that a run may lead to; the first one that is open and shows its button counts.</summary>
    static readonly (string View, string Button)[] waysOn =
    [
        (ViewNames.StartWelfareViewModule, "label_continue"),
        (ViewNames.DialogViewModule, "noButton"),
        (ViewNames.TutorialViewModule, "btn_yes"),
        (ViewNames.ReceiveUnlockLevelFragViewModule, "btn_continue"),
        (ViewNames.LevelInformationFlowViewModule, "close"),
        (ViewNames.ArchivePointResurrectionViewModule, "return"),
        (ViewNames.InSituResurrectionViewModule, "close"),
        (ViewNames.PurchaseSuperHeartViewModule, "close"),
        (ViewNames.ResultDoubleRewardViewModule, "btn_quit"),
        (ViewNames.ResultNormalViewModule, "btn_next"),
        (ViewNames.ResultNormalViewModule, "btn_play"),
    ];

    /// <summary>Starts the game and waits until the home page stands.</summary>
    public static void OpenReadyMenu(this TestGame game, string server = "")
    {
        game.Open(new GameOptions { Server = server });
        game.RunUntil(static () => IsMenuUp, 8);
        game.Run(0.5);
    }

    /// <summary>
    /// Waits until a press would start the ball. Offers on the way are declined; results lead to the next run, the menu to the last world.
    /// </summary>
    public static void WaitForStart(this TestGame game)
    {
        for (int screens = 0; !CanStart; screens++)
        {
            Assert.InRange(screens, 0, 8);
            game.RunUntil(() => CanStart || IsMenuUp || WayOn is not null);
            if (IsMenuUp) GameTools.RequestWorldEntry(GameManager.WorldNum);
            else if (!CanStart) game.PressWayOn();
            game.Run(0.1);
        }
    }

    /// <summary>Waits for the result of a run and goes on: to the next world where it offers that, else to the same again.</summary>
    public static void LeaveResult(this TestGame game)
    {
        game.RunUntil(() => WayOn is not null);
        game.WaitForStart();
    }

    static void PressWayOn(this TestGame game)
    {
        game.Release(Screen.Width / 2f, Screen.Height / 3f);
        game.Run(0.5); // it pops up
        if (WayOn is { } button) game.Tap(button);
    }

    static SceneObject? WayOn => waysOn.Where(w => Singleton<ViewManager>.Instance.IsOpen(w.View)).Select(w => Part(w.View, w.Button))
        .FirstOrDefault(b => b.Active && b.GetComponent<Button>() is { Enabled: true });

    /// <summary>Something on an open screen by its name.</summary>
    public static SceneObject Part(string view, string name) => UITools.BuildChildMap(Singleton<ViewManager>.Instance.GetViewRoot(view)!)[name];

    /// <summary>The button that ends a pause.</summary>
    public static SceneObject GoOn => Part(ViewNames.MainViewModule, "ContinueButton");

    static bool CanStart =>
        !GameTools.IsInMenu && GameManager.theBall != null && !GameManager.GameStarted && !GameManager.PausedStart && GameInput.m_isListen
        && !Singleton<ViewManager>.Instance.IsOpen(ViewNames.StartWelfareViewModule);
    public static bool IsMenuUp => MenuController.Current is { gameType: GameType.Ready };

    static IEnumerable<string> OpenScreens => typeof(ViewNames).GetFields().Select(f => f.Name).Where(Singleton<ViewManager>.Instance.IsOpen);

    /// <summary>Presses the middle of the screen; the finger stays down.</summary>
    public static void StartRolling(this TestGame game)
    {
        game.Press(Screen.Width / 2f, Screen.Height / 3f);
        game.Step();
        if (!GameManager.GameStarted)
            Assert.Fail($"The press doesn't start the ball. Open: {string.Join(", ", OpenScreens)}; under the finger: {UiInput.Hovered?.Name}");
    }

    /// <summary>Brings a fallen ball back and waits until a press would start it.</summary>
    public static void Revive(this TestGame game, EArchivingType where)
    {
        GameManager.archivingType = where;
        GameManager.ArchivingEndGame();
        game.WaitForStart();
    }

    /// <summary>Steps until the ball has come so far along the path.</summary>
    public static void RollTo(this TestGame game, float y) => game.RunUntil(() => Ball.Position.Y >= y, 120);
}
