using System.Globalization;

namespace Fivelane.Game;

public sealed record RunHudUI(
    SceneObject progress, Label label_progress, Transform PauseButton, Sprite state0, InGameAchieve InGameAchieve,
    Label CrownsNum, Label BallsNum, Label ShieldsNum, IconMover[] MoveIcons) : Widgets;

/// <summary>What the player sees while the ball rolls: the share of the world behind it, the button that halts it, and what it just found.</summary>
sealed class RunHud
{
    const string None = "0";

    // A run shows a new number every few frames; none of them is worth new memory.
    static readonly string[] percentages = [.. Enumerable.Range(0, 101).Select(p => p.ToString(CultureInfo.InvariantCulture) + "%")];

    static RunHud? instance;

    readonly RunHudUI ui = Widgets.Make<RunHudUI>(Views.GetUiRoot().Transform);

    RunHud()
    {
        ui.label_progress.Prepare(percentages);
        Pause = new SceneButton(ButtonId.Pause, ui.PauseButton);
        Buttons.Add(Pause.Id, Pause);
    }

    /// <summary>The one HUD below the present root of all screens; null while there is none.</summary>
    public static RunHud? Instance => instance is { } made && made.ui.Root != null ? made : instance = UiRoot.Instance == null ? null : new RunHud();

    public SceneButton Pause { get; }
    public SmartDict<ButtonId, SceneButton> Buttons { get; } = new(allowDuplicateKeys: false);

    /// <summary>The finds of a run on their way to their counts.</summary>
    public IconMover[] Flights => ui.MoveIcons;

    Label[] Counts => [ui.CrownsNum, ui.BallsNum, ui.ShieldsNum];

    public void Show()
    {
        WorldColours.Tint(ui.state0, MaterialManager.PaletteOf(CurrentWorld.Num).GuiDarkColor);
        Pause.ShowAndReset();
        ui.progress.SetActive(true);
    }

    public void Hide()
    {
        ui.progress.SetActive(false);
        Pause.Hide();
        ui.InGameAchieve.Object.SetActive(false);
        foreach (var flight in Flights) flight.Object.SetActive(false);
    }

    public void ShowProgress(int percentage) => ui.label_progress.Text = percentages[Math.Clamp(percentage, 0, 100)];

    /// <summary>Lets the newest find fly from the ball to its count, which then shows the number of all.</summary>
    public void ShowFind(int kind, int count)
    {
        ui.InGameAchieve.Object.SetActive(true);
        ui.InGameAchieve.Restart();
        var number = Counts[kind];
        if (Ball.Present.OrNull() is not { } ball || Camera.Main is not { } eye || UiCamera.Main.OrNull()?.Camera is not { } screens) return;
        var from = screens.ScreenToWorld(eye.WorldToScreen(ball.Transform.Position) with { Z = 0 });
        Flights[kind].Fly(from, number.Transform.Parent, () => number.Write(count));
    }

    /// <summary>A run begins without any finds.</summary>
    public void ForgetFinds()
    {
        foreach (var number in Counts) number.Write(None);
    }
}
