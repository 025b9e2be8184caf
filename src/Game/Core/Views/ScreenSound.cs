namespace Fivelane.Game;

/// <summary>What a screen lets hear when it opens and when it closes; belongs on its root or below.</summary>
public sealed class ScreenSound : Component
{
    public string Opening = "", Closing = "";

    public static void Play(SceneObject screen, bool opens)
    {
        if (screen.GetComponentBelow<ScreenSound>() is { } sound) UiSounds.Play(opens ? sound.Opening : sound.Closing);
    }
}
