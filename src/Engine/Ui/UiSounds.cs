namespace Fivelane.Engine;

/// <summary>
/// What screens let hear, by name. A button, a screen that opens and one that closes answer the same touch, so the last of them is heard alone;
/// everything else sounds beside the rest.
/// </summary>
public static class UiSounds
{
    public const string Button = "Button", Open = "Open", Close = "Close";

    static readonly Dictionary<string, AudioSource> sources = [];

    /// <summary>Finds the sound of a name; none while nothing should be heard.</summary>
    public static Func<string, AudioClip?> ClipOf { get; set; } = static _ => null;

    public static void Play(string name)
    {
        if (name.Length == 0 || ClipOf(name) is not { } clip) return;
        string answer = name is Open or Close ? Button : name;
        if (!sources.TryGetValue(answer, out var source) || source == null)
        {
            var host = new SceneObject("sound of screens: " + answer);
            host.SurviveSceneLoads();
            sources[answer] = source = host.AddComponent<AudioSource>();
        }
        source!.Clip = clip;
        source.Play();
    }
}
