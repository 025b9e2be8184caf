namespace Fivelane.Game;

/// <summary>What the program is about at the moment, the menu or a run; it is told when its time begins and ends.</summary>
public abstract class EventHandlerBase
{
    public abstract void Enter();
    public abstract void Exit();

    /// <summary>The name that it is registered by, always the same.</summary>
    public abstract string GetName();
}

/// <summary>Knows the states of the program by name (see <see cref="StateNames"/>); one of them is current.</summary>
public class EventHandlerRegistry : Registry<string, EventHandlerBase>
{
    EventHandlerBase? m_current;

    public void Register(EventHandlerBase handler) => Set(handler.GetName(), handler);
    public void Unregister(EventHandlerBase handler) => Remove(handler.GetName());

    /// <summary>
    /// The new state begins before the old one ends, so that something always shows. An unknown name changes nothing;
    /// the current one's is entered and left.
    /// </summary>
    public void SwitchTo(string name)
    {
        if (Get(name) is not { } next) return;
        next.Enter();
        m_current?.Exit();
        m_current = next;
    }

    public bool IsCurrent(string name) => Get(name) is { } handler && IsCurrent(handler);
    public bool IsCurrent(EventHandlerBase handler) => ReferenceEquals(handler, m_current);

    /// <summary>The handler, or null when there is none of that type by the name.</summary>
    public T? Get<T>(string name) where T : EventHandlerBase => Get(name) as T;
}
