namespace Fivelane.Game;

/// <summary>The parts of a role's model by name. Models differ: what one lacks is passed over.</summary>
public sealed class RoleParts(SceneObject root)
{
    readonly Dictionary<string, SceneObject> parts = UITools.BuildChildMap(root);

    public SceneObject Root => root;

    public SceneObject? Find(string name) => parts.GetValueOrDefault(name);
    public T? Get<T>(string name) where T : Component => Find(name)?.GetComponent<T>();

    public void Show(string name, bool shown) => Find(name)?.SetActive(shown);

    /// <summary>Shows an effect and plays it.</summary>
    public void Play(string effect)
    {
        Show(effect, true);
        Get<ParticleSystem>(effect)?.Play();
    }

    public void Say(string sound) => Ball.PlaySound(Get<AudioSource>(sound));
}
