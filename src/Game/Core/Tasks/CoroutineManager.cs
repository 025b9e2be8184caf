namespace Fivelane.Game;

/// <summary>
/// Runs tasks for screens and other plain objects. They outlive scenes. Tasks of one id share a runner,
/// whoever started them, and end together; who wants only one of a kind stops the id first.
/// </summary>
public static class CoroutineManager
{
    static readonly Dictionary<CoroutineManagerType, CoroutineScript> m_scripts = [];
    static SceneObject? m_host;

    /// <summary>Starts a task beside those that run under the id already.</summary>
    public static void CreateCoroutine(CoroutineManagerType id, IEnumerator<Wait> routine)
    {
        if (m_host == null)
        {
            m_host = new SceneObject("CoroutineManager");
            m_host.SurviveSceneLoads();
            m_scripts.Clear();
        }
        if (!m_scripts.TryGetValue(id, out var runner)) m_scripts[id] = runner = m_host.AddComponent<CoroutineScript>();
        runner.CreateCoroutine(id, routine);
    }

    /// <summary>Ends every task under the ids; ids without any are no mistake.</summary>
    public static void DestroyCoroutine(params ReadOnlySpan<CoroutineManagerType> ids)
    {
        foreach (var id in ids)
            if (m_scripts.Remove(id, out var runner)) runner.DestroyCoroutine();
    }

    public static void DestroyAllCoroutine()
    {
        foreach (var runner in m_scripts.Values) runner.DestroyCoroutine();
        m_scripts.Clear();
    }
}

/// <summary>Runs the tasks of one id.</summary>
public sealed class CoroutineScript : Component
{
    /// <summary>The id of the task started last.</summary>
    public CoroutineManagerType m_type;

    public SceneTask CreateCoroutine(CoroutineManagerType type, IEnumerator<Wait> routine)
    {
        m_type = type;
        return StartTask(routine);
    }

    /// <summary>Ends the tasks, and with them their runner.</summary>
    public void DestroyCoroutine()
    {
        StopAllTasks();
        SceneObject.Destroy(this);
    }
}
