namespace Fivelane.Game;

/// <summary>Shows the loading screen before anything else is read, and keeps it until the menu has its own.</summary>
public sealed class SplashScreen : Component
{
    protected override void OnStart()
    {
        Widgets.Make<LoadingUI>(UiRoot.Create(Object).Transform).Fill(0);
        StartTask(LoadScene());
    }

    static IEnumerator<Wait> LoadScene()
    {
        yield return Wait.NextFrame; // it is on the screen now
        Scene.Load(StartScenes.Menu);
    }
}
