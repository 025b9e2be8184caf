/*
 * Listens for the given ids from construction until Dispose and keeps each event as text in order
 * of arrival, for a test to compare as one string.
 */
namespace Fivelane.Tests;

/// <summary>Notes the events that pass, as "NAME payload" with commas between.</summary>
sealed class EventNotes : IEventHandler, IDisposable
{
    readonly LocalMessageType[] ids;
    readonly List<string> events = [];

    public EventNotes(params LocalMessageType[] ids)
    {
        this.ids = ids;
        foreach (var id in ids) Singleton<EventCenter>.Instance.AddListener(id, this);
    }

    public void HandleEvent(UiEvent e) => events.Add($"{e.Id} {e.Payload}");

    public void Dispose()
    {
        // The EventCenter is shared and would go on calling this object.
        foreach (var id in ids) Singleton<EventCenter>.Instance.RemoveListener(id, this);
    }

    public override string ToString() => string.Join(", ", events);
}
