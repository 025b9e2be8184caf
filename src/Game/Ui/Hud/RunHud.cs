using System.Globalization;

namespace Fivelane.Game;

/// <summary>The flat part of the HUD: the share of the world behind the ball, and the hint for a new player.</summary>
sealed class RunHud
{
    const int SteerText = 27, FollowText = 286;

    // A run shows a new number every few frames; none of them is worth new memory.
    static readonly string[] percentages = [.. Enumerable.Range(0, 101).Select(p => p.ToString(CultureInfo.InvariantCulture) + "%")];

    static RunHud? instance;

    readonly SceneObject tree, progress, prompt;
    readonly Label progressLabel;

    RunHud(SceneObject tree)
    {
        this.tree = tree;
        progress = tree.Child("progress")!;
        prompt = tree.Child("prompt")!;
        progressLabel = progress.Child("label_progress")!.GetComponent<Label>()!;
        progressLabel.Prepare(percentages);
    }

    /// <summary>The one HUD below the present root of all screens; null while there is none.</summary>
    public static RunHud? Instance
    {
        get
        {
            if (instance is { } made && made.tree != null) return made;
            if (UiRoot.Instance == null || Assets.Load<SceneObject>("Prefab/UI/RunHudUI") is not { } template) return null;
            return instance = new RunHud(SceneObject.Instantiate(template, UiRoot.Instance!.Transform));
        }
    }

    public void ShowProgress(int percentage)
    {
        progressLabel.Text = percentages[Math.Clamp(percentage, 0, 100)];
        prompt.SetActive(false);
        progress.SetActive(true);
    }

    public void ShowPrompt()
    {
        prompt.Child("label_steer")!.GetComponent<Label>()!.Text = LanguageManager.GetText(SteerText);
        prompt.Child("label_follow")!.GetComponent<Label>()!.Text = LanguageManager.GetText(FollowText);
        prompt.SetActive(true);
    }

    public void Hide()
    {
        progress.SetActive(false);
        prompt.SetActive(false);
    }
}
