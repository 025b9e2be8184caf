/*
 * Checks the order of Enter and Exit when EventHandlerRegistry switches states, and what becomes
 * of a state that is replaced while current. State logs + on entering and - on leaving.
 */
namespace Fivelane.Tests;

public class EventHandlerRegistryTests
{
    sealed class State(string name, List<string> log) : EventHandlerBase
    {
        public override string GetName() => name;
        public override void Enter() => log.Add("+" + name);
        public override void Exit() => log.Add("-" + name);
    }

    [Fact]
    public void The_new_state_begins_before_the_old_one_ends()
    {
        var log = new List<string>();
        var states = new EventHandlerRegistry();
        State menu = new(StateNames.MenuState, log), game = new(StateNames.GameState, log);
        states.Register(menu);
        states.Register(game);
        // Registering alone makes no state current.
        Assert.False(states.IsCurrent(StateNames.MenuState));
        // The unknown "nobody" changes nothing, and switching to the current state enters and
        // leaves it again.
        foreach (string name in (string[])[StateNames.MenuState, "nobody", StateNames.GameState, StateNames.GameState]) states.SwitchTo(name);
        Assert.Equal(["+MenuState", "+GameState", "-MenuState", "+GameState", "-GameState"], log);
        Assert.Equal((true, false), (states.IsCurrent(StateNames.GameState), states.IsCurrent(StateNames.MenuState)));

        // Another object by the same name is not current; the old one still hears when its time is over.
        log.Clear();
        states.Register(new State(StateNames.GameState, log));
        Assert.Equal((false, true), (states.IsCurrent(StateNames.GameState), states.IsCurrent(game)));
        // This takes out the replacement by its name; the old object remains current and gets its
        // Exit at the next switch.
        states.Remove(StateNames.GameState);
        states.SwitchTo(StateNames.MenuState);
        Assert.Equal(["+MenuState", "-GameState"], log);
        Assert.Same(menu, states.Get<State>(StateNames.MenuState));
        // Asking for a registered state as another class gives null and does not throw.
        Assert.Null(states.Get<OtherState>(StateNames.MenuState));
    }

    abstract class OtherState : EventHandlerBase;
}
