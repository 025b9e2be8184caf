namespace Fivelane.Game;

/// <summary>
/// Notifications by number, for systems that know them so. The others, and all desktops, are served by <see cref="LocalNotification"/>.
/// </summary>
public sealed class NotificationScript : Component
{
    /// <summary>The first; it outlives all scenes, and any other removes itself.</summary>
    public static NotificationScript? m_builder { get => field.OrNull(); private set; }

    public void CancelledNotification(int id) { }
    public void ShowNotification(int id) { }
    public void ApplicationDidEnterBackgroundCallBack() { }

    protected override void OnEnable()
    {
        if (m_builder is { } first && !ReferenceEquals(first, this))
        {
            SceneObject.Destroy(Object);
            return;
        }
        m_builder = this;
        Object.SurviveSceneLoads();
    }
}
