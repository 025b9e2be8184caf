using System.Reflection;

namespace Fivelane.Tests;

/// <summary>
/// Follows the game's code from its start to the screens that it can open: what a screen does counts only once there is a way to it,
/// and what answers an event only once somebody sends that. Conditions are taken to hold.
/// </summary>
sealed class Doors
{
    const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    readonly Dictionary<string, IViewModule> views;
    readonly string[] walledUp;
    readonly bool countsClicks = true;
    readonly HashSet<MethodBase> reached = [];
    readonly Queue<MethodBase> next = [];
    readonly HashSet<Type> made = [];
    readonly HashSet<int> sent = [];

    /// <param name="views">all screens by their ids</param>
    /// <param name="walledUp">operations to leave out, as "Type.Operation"</param>
    public Doors(Dictionary<string, IViewModule> views, params string[] walledUp)
    {
        (this.views, this.walledUp) = (views, walledUp);
        // Components also come with templates and layouts, which name them.
        foreach (var type in new[]
            {
                typeof(GameProgram), typeof(ShopView), typeof(GameManager), typeof(WorldMoments), typeof(PrefsStore), typeof(ViewManager),
            }
            .SelectMany(static t => t.Assembly.GetTypes())
            .Where(static t => t.IsSubclassOf(typeof(Component))))
            Make(type);
        Reach(typeof(GameProgram).GetMethod(nameof(GameProgram.Start))!);
        FollowAll();
    }

    /// <summary>Follows only what some operations open by themselves, without a click on what comes.</summary>
    /// <param name="walledUp">as above, or screens by their ids</param>
    public Doors(Dictionary<string, IViewModule> views, MethodBase[] from, params string[] walledUp)
    {
        (this.views, this.walledUp, countsClicks) = (views, walledUp, false);
        foreach (var method in from) Reach(method);
        FollowAll();
    }

    public HashSet<string> Open { get; } = [];

    void FollowAll()
    {
        while (next.TryDequeue(out var method))
            foreach (var call in CodeWalk.CallsOf(method)) Follow(method, call);
    }

    void Follow(MethodBase from, CodeCall call)
    {
        var target = call.Target;
        if (IsWalledUp(target)) return;
        Reach(target);
        if (target.IsConstructor) Make(target.DeclaringType!);
        string[] screens = [.. call.Constants<string>().Where(views.ContainsKey)];
        bool isTab = target.IsConstructor && target.DeclaringType!.DeclaringType == typeof(HomeNavigation); // a button of the bar names its screen
        if (target.Name.StartsWith("Open") || isTab)
        {
            foreach (string screen in screens) Enter(screen);
            // A screen may open itself when it hears of something.
            if (screens.Length == 0 && target.DeclaringType == typeof(ViewManager))
                Enter(views.FirstOrDefault(v => v.Value.GetType() == from.DeclaringType).Key);
        }
        if (target.DeclaringType == typeof(OfferCalendar)) EnterOffers(from);
        if (target.DeclaringType == typeof(EventCenter) || target.DeclaringType == typeof(UiEvent))
            Hear(call.Arguments.FirstOrDefault()?.OfType<int>() ?? []);
    }

    void Enter(string? screen)
    {
        if (screen is null || walledUp.Contains(screen) || !Open.Add(screen)) return;
        for (var type = views[screen].GetType(); type is { IsGenericType: false } && type != typeof(object); type = type.BaseType)
            foreach (var method in type.GetMethods(All))
                if (countsClicks ? method.Name != nameof(IViewModule.HandleEvent)
                    : method.Name is nameof(IViewModule.OnShow) or nameof(IViewModule.OnHide))
                    Reach(method);
        foreach (int id in sent) Hear(id, screen);
    }

    /// <summary>The plan of offers names screens; whoever asks it names those that he has a place for.</summary>
    void EnterOffers(MethodBase asker)
    {
        var named = CodeWalk.StringsOf(asker);
        foreach (var offer in Singleton<TableRegistry>.Instance.GetOfferTable().GetAll())
            if (named.Contains(offer.Screen)) Enter(offer.Screen);
    }

    void Hear(IEnumerable<int> events)
    {
        foreach (int id in events)
            if (sent.Add(id))
                foreach (string screen in views.Keys) Hear(id, screen);
    }

    void Hear(int id, string screen)
    {
        var type = views[screen].GetType();
        if (EventsOf(views[screen]).Contains((LocalMessageType)id) && type.GetMethod(nameof(IViewModule.HandleEvent), All) is { } answer)
            Reach(answer);
    }

    static LocalMessageType[] EventsOf(IViewModule view) =>
        (LocalMessageType[]?)view.GetType().GetProperty("Events", BindingFlags.Instance | BindingFlags.NonPublic)?.GetValue(view) ?? [];

    void Make(Type type)
    {
        if (type.IsGenericType) type = type.GetGenericTypeDefinition();
        if (!IsOurs(type) || type.IsAssignableTo(typeof(IViewModule)) || !made.Add(type)) return;
        foreach (var method in type.GetMethods(All))
            if (method.IsVirtual) Reach(method);
        if (type.BaseType is { } parent) Make(parent);
    }

    void Reach(MethodBase method)
    {
        if (!IsOurs(method.DeclaringType!)) return;
        method = method.Module.ResolveMethod(method.MetadataToken)!;
        if (!reached.Add(method)) return;
        next.Enqueue(method);
        if (method.DeclaringType!.TypeInitializer is { } first) Reach(first);
    }

    bool IsWalledUp(MethodBase method) => walledUp.Contains($"{method.DeclaringType!.Name}.{method.Name}");

    static bool IsOurs(Type type) => !type.IsArray && type.Assembly.GetName().Name!.StartsWith("Fivelane");
}
