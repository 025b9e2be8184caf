using System.Globalization;

namespace Fivelane.Game;

public sealed record RunHudUI(SceneObject progress, SceneObject prompt, Label label_progress) : Widgets;

/// <summary>The flat part of the HUD: the share of the world behind the ball, and the hint for a new player.</summary>
sealed class RunHud
{
    // A run shows a new number every few frames; none of them is worth new memory.
    static readonly string[] percentages = [.. Enumerable.Range(0, 101).Select(p => p.ToString(CultureInfo.InvariantCulture) + "%")];

    static RunHud? instance;

    readonly RunHudUI ui = Widgets.Make<RunHudUI>(UiRoot.Instance!.Transform);

    RunHud() => ui.label_progress.Prepare(percentages);

    /// <summary>The one HUD below the present root of all screens; null while there is none.</summary>
    public static RunHud? Instance => instance is { } made && made.ui.Root != null ? made : instance = UiRoot.Instance == null ? null : new RunHud();

    public void ShowProgress(int percentage)
    {
        ui.label_progress.Text = percentages[Math.Clamp(percentage, 0, 100)];
        ui.prompt.SetActive(false);
        ui.progress.SetActive(true);
    }

    public void ShowPrompt() => ui.prompt.SetActive(true);

    public void Hide()
    {
        ui.progress.SetActive(false);
        ui.prompt.SetActive(false);
    }
}
