/*
 * Checks how EventCenter passes events to its listeners, and how DataModuleRegistry looks up
 * modules. Listener serves both: it writes its name and the payload into a list and can then run
 * an action, which lets a test change the registrations or throw in the middle of a dispatch.
 */
namespace Fivelane.Tests;

public class EventCenterTests
{
    sealed class Listener(string name, List<string> heard, Action<Listener>? act = null) : IDataModule
    {
        public string GetName() => name;
        public void RegisterEvents(EventCenter events) => events.AddListener(LocalMessageType.CC_PROP_REFRESH, this);

        public void HandleEvent(UiEvent e)
        {
            heard.Add(name + e.Payload);
            act?.Invoke(this);
        }
    }

    [Fact]
    public void Listeners_hear_in_turn_and_may_come_and_go_meanwhile()
    {
        var events = new EventCenter();
        var heard = new List<string>();
        var late = new Listener("late ", heard);
        new Listener("first ", heard, me =>
        {
            // Leaving while the event is still being passed on must not make the next listener
            // miss its turn.
            events.RemoveListener(LocalMessageType.CC_PROP_REFRESH, me);
            late.RegisterEvents(events);
        }).RegisterEvents(events);
        new Listener("next ", heard).RegisterEvents(events);
        events.Dispatch(LocalMessageType.CC_PROP_REFRESH, 1);
        events.Dispatch(LocalMessageType.CC_GAME_ESC, 2);
        events.Dispatch(LocalMessageType.CC_PROP_REFRESH, 3);
        // "late" was added during event 1 and still hears it. Event 2 is of a type that nobody
        // listens to and leaves no trace.
        Assert.Equal(["first 1", "next 1", "late 1", "next 3", "late 3"], heard);
    }

    /// <summary>Things are paid for, and runs kept, between two events: a screen's mistake must not end that halfway.</summary>
    [Fact]
    public void A_listener_that_fails_stops_neither_the_others_nor_the_sender()
    {
        var events = new EventCenter();
        var heard = new List<string>();
        new Listener("first ", heard, static _ => throw new InvalidOperationException("a mistake")).RegisterEvents(events);
        new Listener("next ", heard).RegisterEvents(events);
        events.Dispatch(LocalMessageType.CC_PROP_REFRESH, 1);
        Assert.Equal(["first 1", "next 1"], heard);
        // The exception does not reach the sender, so the log is the only place where it shows.
        Assert.Contains(EngineLog.Lines, static l => l.Text.Contains("a mistake"));
    }

    [Fact]
    public void A_module_of_another_class_is_a_mistake_and_a_missing_one_is_none()
    {
        var modules = new DataModuleRegistry();
        modules.Add(new Listener("PropsDataModule", []));
        Assert.NotNull(modules.Get<Listener>("PropsDataModule"));
        Assert.Null(modules.Get<Listener>("LoginDataModule"));
        // A missing module gives null, but one that is there under the wrong type throws, so the
        // mistake is not taken for absence.
        Assert.Throws<InvalidCastException>(() => modules.Get<IOther>("PropsDataModule"));
    }

    interface IOther : IDataModule;
}
