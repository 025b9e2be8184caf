namespace Fivelane.Game;

/// <summary>Shows the maker's sign for a moment, then the menu.</summary>
public sealed class SplashScreen : Component
{
    const double Seconds = 3;

    protected override void OnStart() => StartTask(LoadScene());

    static IEnumerator<Wait> LoadScene()
    {
        yield return Wait.Seconds(Seconds);
        Scene.Load(StartScenes.Menu);
    }
}
