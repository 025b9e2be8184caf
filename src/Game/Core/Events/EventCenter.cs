namespace Fivelane.Game;

/// <summary>Tells everybody who asked for it that something happened; sender and listeners agree on what is sent along.</summary>
public readonly record struct UiEvent(LocalMessageType Id, object? Payload = null);

public interface IEventHandler
{
    void HandleEvent(UiEvent e);
}

/// <summary>A handler that is known by a name and says itself which events it wants.</summary>
public interface INamedHandler : IEventHandler
{
    string GetName();
    void RegisterEvents(EventCenter events);
}

/// <summary>Keeps the data behind screens.</summary>
public interface IDataModule : INamedHandler;

/// <summary>Passes events on, to one listener after the other, before the sender goes on.</summary>
public sealed class EventCenter : Registry<LocalMessageType, List<IEventHandler?>>
{
    int running;

    /// <summary>A handler added twice is called twice.</summary>
    public void AddListener(LocalMessageType id, IEventHandler handler)
    {
        if (Get(id) is not { } listeners) Set(id, listeners = []);
        CloseGaps(listeners);
        listeners.Add(handler);
    }

    /// <summary>Leaves a gap: if the others moved up while an event is being told, one of them would miss it.</summary>
    public void RemoveListener(LocalMessageType id, IEventHandler handler)
    {
        if (Get(id) is { } listeners && listeners.IndexOf(handler) is >= 0 and var at) listeners[at] = null;
    }

    /// <summary>Listeners may come and go meanwhile: who is added at the end still hears this event.</summary>
    public void Dispatch(UiEvent e)
    {
        if (Get(e.Id) is not { } listeners) return;
        CloseGaps(listeners);
        running++;
        for (int i = 0; i < listeners.Count; i++) Tell(listeners[i], e);
        running--;
    }

    public void Dispatch(LocalMessageType id, object? payload = null) => Dispatch(new UiEvent(id, payload));

    /// <summary>Tells everybody in the game.</summary>
    public static void Send(LocalMessageType id, object? payload = null) => Singleton<EventCenter>.Instance.Dispatch(id, payload);

    /// <summary>What one of them gets wrong costs neither the others the event nor the sender what he is about, such as keeping a run.</summary>
    static void Tell(IEventHandler? listener, UiEvent e)
    {
        try { listener?.HandleEvent(e); }
        catch (Exception mistake) { Guard.Report(mistake, listener as EngineObject); }
    }

    void CloseGaps(List<IEventHandler?> listeners)
    {
        if (running == 0) listeners.RemoveAll(static l => l is null);
    }
}
