using System.Collections.Concurrent;
using System.Reflection;

namespace Fivelane.Engine;

/// <summary>
/// Knows which running components want which callback, in the order of their creation, and calls them.
/// Each callback has a list of its own, so that a frame walks only the components that override it.
/// </summary>
static class Lifecycle
{
    static readonly CallbackList fixedUpdates = new(nameof(Component.OnFixedUpdate), static c => c.OnFixedUpdate());
    static readonly CallbackList updates = new(nameof(Component.OnUpdate), static c => c.OnUpdate());
    static readonly CallbackList lateUpdates = new(nameof(Component.OnLateUpdate), static c => c.OnLateUpdate());
    static readonly CallbackList guis = new(nameof(Component.OnGui), static c => c.OnGui());
    static readonly CallbackList pauses = new(nameof(Component.OnAppPause), static c => c.OnAppPause(App.IsPaused));
    static readonly CallbackList focuses = new(nameof(Component.OnAppFocus), static c => c.OnAppFocus(App.HasFocus));
    static readonly CallbackList quits = new(nameof(Component.OnAppQuit), static c => c.OnAppQuit());
    static readonly CallbackList[] all = [fixedUpdates, updates, lateUpdates, guis, pauses, focuses, quits];
    // The content build makes templates on several threads at once.
    static readonly ConcurrentDictionary<Type, CallbackList[]> wanted = new();

    static List<Component> starting = [], startingNow = [];
    static int serial;

    public static int NextSerial() => ++serial;

    /// <summary>Finds out what a class wants before one of it comes to life, which may be in the middle of play.</summary>
    public static void Know(Type type) => WantedBy(type);

    public static void Enter(Component c)
    {
        foreach (var list in WantedBy(c.GetType())) list.Add(c);
        if (!c.Started) starting.Add(c);
    }

    public static void Leave(Component c)
    {
        foreach (var list in WantedBy(c.GetType())) list.Remove(c);
    }

    /// <summary>Starts what was waiting when this step began; what a start step adds waits for the next frame.</summary>
    public static void RunStarts()
    {
        if (starting.Count == 0) return;
        (starting, startingNow) = (startingNow, starting);
        foreach (var c in startingNow)
        {
            if (c.Started || !c.IsRunning) continue;
            c.Started = true;
            Guard.Run(c, static c => c.OnStart());
        }
        startingNow.Clear();
    }

    public static void RunFixedUpdates() => fixedUpdates.Run(startedOnly: true);
    public static void RunUpdates() => updates.Run(startedOnly: true);
    public static void RunLateUpdates() => lateUpdates.Run(startedOnly: true);
    public static void RunGui() => guis.Run(startedOnly: true);
    public static void RunPause() => pauses.Run(startedOnly: false);
    public static void RunFocus() => focuses.Run(startedOnly: false);
    public static void RunQuit() => quits.Run(startedOnly: false);

    static CallbackList[] WantedBy(Type type) => wanted.GetOrAdd(type, static t => [.. all.Where(l => Overrides(t, l.Callback))]);

    static bool Overrides(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);

    /// <summary>Components in creation order; they may come and go while the list is being run.</summary>
    sealed class CallbackList(string callback, Action<Component> call)
    {
        readonly List<Component> members = [];
        Component[] running = [];

        public string Callback { get; } = callback;

        public void Add(Component c)
        {
            int at = members.Count;
            while (at > 0 && members[at - 1].Serial > c.Serial) at--;
            members.Insert(at, c);
        }

        public void Remove(Component c) => members.Remove(c);

        public void Run(bool startedOnly)
        {
            int n = members.Count;
            if (running.Length < n) running = new Component[Math.Max(16, n * 2)];
            members.CopyTo(running);
            for (int i = 0; i < n; i++)
            {
                var c = running[i];
                if (c.IsRunning && (c.Started || !startedOnly)) Guard.Run(c, call);
            }
            Array.Clear(running, 0, n);
        }
    }
}
