namespace Fivelane.Game;

/// <summary>Lends the frames of an object to something that is none, such as a screen; ends with the object.</summary>
public sealed class UpdateDelegate : Component
{
    /// <summary>Called every frame, the second after all updates.</summary>
    public Action? m_onUpdate, m_onLateUpdate;

    public static UpdateDelegate Get(SceneObject o) => o.GetComponent<UpdateDelegate>() ?? o.AddComponent<UpdateDelegate>();

    protected override void OnUpdate() => m_onUpdate?.Invoke();
    protected override void OnLateUpdate() => m_onLateUpdate?.Invoke();
}
