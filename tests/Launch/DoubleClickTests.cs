namespace Fivelane.Tests;

/// <summary>Somebody who clicks everything twice.</summary>
public class DoubleClickTests
{
    /// <summary>The longest there is. Waiting takes most of the time here.</summary>
    const double SlowFrame = GameManager.maxDeltaTime;

    static readonly double[] pauses = [0, 0.12, 0.2, 0.3];

    static ViewManager Views => Singleton<ViewManager>.Instance;

    /// <summary>
    /// The second click may only repeat the first: the same button, which says the same, on the same screens, and nothing is paid or won by it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_half_of_a_double_click_meets_nothing_new(bool inRun) => Device.Once(inRun, static (game, inRun) =>
    {
        if (inRun) game.OpenPath();
        else game.OpenReadyMenu();
        var (faults, clicks) = ("", 0);
        foreach (string screen in Views.Keys.Where(s => inRun || !NeedsRun(s)).ToArray())
            for (int button = 0; Show(game, screen) is var buttons && button / pauses.Length < buttons.Length; button++)
            {
                var (chosen, pause) = (buttons[button / pauses.Length], pauses[button % pauses.Length]);
                clicks++;
                if (ClickTwice(game, chosen, pause) is { } fault) faults += $"\n{screen}, {chosen.Name}, {pause} s: {fault}";
                if (GameTools.IsInMenu == inRun || GameManager.GameStarted || Views.IsOpen(ViewNames.TopViewModule)) GoBack(game, inRun);
            }
        Assert.True(faults == "", faults);
        Assert.InRange(clicks, 400, 10000);
    });

    /// <summary>It leads on in a run, and never lies over the menu.</summary>
    static bool NeedsRun(string screen) =>
        Views.Get(screen) is IRunPage || screen is ViewNames.ArchivePointResurrectionViewModule or ViewNames.InSituResurrectionViewModule;

    /// <summary>The click led out of the menu, or away from the start of the run.</summary>
    static void GoBack(TestGame game, bool inRun)
    {
        game.Run(2, SlowFrame); // what has begun comes to its end
        if (!GameTools.IsInMenu) EventCenter.Send(LocalMessageType.CC_GAME_ESC);
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready });
        if (inRun)
        {
            GameTools.RequestWorldEntry(1);
            game.RunUntil(static () => !GameTools.IsInMenu);
            game.WaitForStart();
        }
        else game.Run(0.5);
    }

    /// <summary>Opens a screen over the home page, for a player who can pay for everything; answers with what can be pressed there.</summary>
    static SceneObject[] Show(TestGame game, string id)
    {
        foreach (string other in Views.Keys.ToArray())
            if (other is not (ViewNames.LoginViewModule or ViewNames.MainViewModule) && Views.IsOpen(other)) Views.Close(other);
        PropUtil.Set_Diamond(5000);
        PrefsStore.SetNumber(PrefsKey.KEY_CURRENT_RECOMMEND_LEVEL, 12); // these three have to know a world
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46);
        EventCenter.Send(LocalMessageType.CC_OPEN_UNLOCK_VIEW, 30);
        if (!Views.IsOpen(id)) Views.Open(id);
        game.Run(1.5, SlowFrame);
        return Views.IsOpen(id) ? [.. Buttons(Views.GetViewRoot(id)!).Where(b => UiHits.Topmost(TestGame.PlaceOf(b)) == b)] : [];
    }

    static IEnumerable<SceneObject> Buttons(SceneObject tree) =>
        tree.GetComponentsBelow<Button>().Where(static b => b.IsRunning).Select(static b => b.Object);

    static string? ClickTwice(TestGame game, SceneObject button, double pause)
    {
        var place = TestGame.PlaceOf(button);
        string before = State(button);
        game.Press(place.X, place.Y);
        game.Release(place.X, place.Y);
        if (pause == 0) game.Press(place.X, place.Y);
        game.Step();
        game.Step();
        string after = State(button), answered = "";
        foreach (var other in Buttons(UiRoot.Instance!.Object)) other.GetComponent<Button>()!.AddClick(() => answered = other.Name);
        if (pause > 0)
        {
            game.Run(pause - 2 / 60d);
            game.Press(place.X, place.Y);
        }
        game.Release(place.X, place.Y);
        game.Step();
        game.Step();
        game.Step();
        if (answered == "") return null;
        return before != after ? $"presses {answered}" : State(button) != after ? $"leads on from {after} to {State(button)}" : null;
    }

    /// <summary>What is open, what the player has, and what the button says.</summary>
    static string State(SceneObject button) =>
        $"{string.Join(' ', Views.Keys.Where(Views.IsOpen))}; {string.Join(' ', Enumerable.Range(1, 12).Select(PropUtil.getPropCount))}; "
        + (button.Exists() ? string.Join(' ', button.GetComponentsBelow<Label>().Select(static l => l.Text)) : "gone");
}
