namespace Fivelane.Game;

/// <summary>Which screens lie above which: all of the later layer above all of the earlier.</summary>
public enum ViewLayer { VL_BOTTOM, VL_NORMAL }

/// <summary>Of the screens of one group only the one opened last stays open.</summary>
public enum MutexType { NONE_MUTEX, MUTEX_ONE }

/// <summary>All code of the game may say <see cref="Views"/> without naming this class: the projects see to it.</summary>
public static class PresentViews
{
    public static ViewManager Views => Singleton<ViewManager>.Instance;
}

/// <summary>
/// Opens and closes the screens by their ids; an id that no screen has is ignored. What opens later lies in front.
/// A closed screen's tree waits far outside the picture.
/// </summary>
public sealed class ViewManager : Registry<string, IViewModule>
{
    static readonly Vector3 hidden = new(100000, 0, 0), pushBack = new(0, 0, 100), far = new(0, 0, 3000);

    readonly Dictionary<string, SceneObject> roots = [];
    readonly Dictionary<string, ViewLayer> layers = [];
    readonly Dictionary<string, MutexType> groups = [];
    readonly Dictionary<string, bool> disabledWhenClosed = [];

    /// <summary>The open screens, from the one opened first to the front.</summary>
    readonly List<string> open = [];
    int[] depths = FirstDepths;
    SceneObject? uiRoot;

    static int[] FirstDepths => [1, 10000];

    /// <summary>The worlds of the map.</summary>
    public ViewPool? m_viewPool { get; private set; }

    /// <summary>What all trees hang on; null stands for the present root of the screens.</summary>
    public void SetUiRoot(SceneObject? root) => uiRoot = root;
    public SceneObject GetUiRoot() => uiRoot.OrNull() ?? UiRoot.Instance!.Object;
    public void SetViewPool(ViewPool pool) => m_viewPool = pool;

    public void Register(IViewModule view, ViewLayer layer = ViewLayer.VL_NORMAL, MutexType mutex = MutexType.NONE_MUTEX)
    {
        string id = view.GetName();
        Set(id, view);
        view.RegisterEvents(Singleton<EventCenter>.Instance);
        (layers[id], groups[id]) = (layer, mutex);
    }

    /// <summary>Registers a screen that is a component of the root.</summary>
    public void RegisterComponent<T>(bool disableWhenClosed, MutexType mutex) where T : Component, IViewModule, new()
    {
        var view = GetUiRoot().AddComponent<T>();
        if (disableWhenClosed) view.Enabled = false;
        disabledWhenClosed.Add(view.GetName(), disableWhenClosed);
        Register(view, ViewLayer.VL_NORMAL, mutex);
    }

    public void Open(string id)
    {
        if (Get(id) is not { } view) return;
        if (groups[id] != MutexType.NONE_MUTEX)
            foreach (string other in groups.Keys.Where(g => g != id && groups[g] == groups[id] && IsOpen(g)).ToArray()) Close(other);
        if (GetViewRoot(id) == null)
        {
            var tree = roots[id] = view.CreateView();
            tree.Transform.SetParent(GetUiRoot().Transform);
            tree.Transform.LocalScale = Vector3.One;
            tree.SetActive(true);
        }
        open.Remove(id);
        open.Add(id);
        ref int depth = ref depths[(int)layers[id]];
        depth += 1 + SetPanelDepths(view, depth + 1);
        if (disabledWhenClosed.ContainsKey(id)) ((Component)view).Enabled = true;
        BringToFront(id);
        UiInput.Renew(roots[id]);
        roots[id].GetComponent<PlayTween>()?.Play();
        ScreenSound.Play(roots[id], opens: true);
        view.OnShow();
    }

    /// <summary>Whoever closes a screen that is closed already closes it once more; one whose tree is gone stays as it is.</summary>
    public void Close(string id)
    {
        if (Get(id) is not { } view || GetViewRoot(id) is not { } tree || tree == null) return;
        if (open.Remove(id)) ScreenSound.Play(tree, opens: false);
        tree.Transform.LocalPosition = hidden;
        view.OnHide();
        EventCenter.Send(LocalMessageType.CC_CLOSE_VIEW, id);
        if (disabledWhenClosed.TryGetValue(id, out bool disabled)) ((Component)view).Enabled = !disabled;
    }

    public void CloseAll()
    {
        foreach (string id in Keys.Where(IsOpen).ToArray()) Close(id);
        depths = FirstDepths;
    }

    public bool IsOpen(string id) => open.Contains(id);

    /// <summary>The screen is open and nothing that the player could answer was opened after it.</summary>
    public bool IsInFront(string id) => Front == id;

    /// <summary>The screen that a player's answer is for, if any is open.</summary>
    public string? Front
    {
        get
        {
            for (int i = open.Count - 1; i >= 0; i--)
                if (Get(open[i]) is not ISignScreen) return open[i];
            return null;
        }
    }

    /// <summary>The back key: the screen in front answers in its own way (see <see cref="IBackKeyScreen"/>), or else it closes.</summary>
    /// <returns>False when nothing lies over the run.</returns>
    public bool GoBack()
    {
        if (Front is not { } id || Get(id) is IRunPage) return false;
        if (Get(id) is IBackKeyScreen screen) screen.OnBackKey();
        else Close(id);
        return true;
    }

    /// <summary>Lets the run's own page answer the key, if it does so in a way of its own.</summary>
    public bool AskRunPage()
    {
        if (Front is not { } id || Get(id) is not IBackKeyScreen screen) return false;
        screen.OnBackKey();
        return true;
    }

    /// <summary>Puts an open screen back, so that it lies directly on another and below all that did so before.</summary>
    public void LayOn(string id, string below)
    {
        open.Remove(id);
        open.Insert(open.IndexOf(below) + 1, id);
    }

    /// <summary>The screen, or null when there is none of that type by the id.</summary>
    public T? GetView<T>(string id) where T : class => Get(id) as T;

    /// <summary>The screen's tree, which may be destroyed by now; null before it was opened.</summary>
    public SceneObject? GetViewRoot(string id) => roots.GetValueOrDefault(id);

    /// <summary>Lifts all panels of a screen by the same; answers the largest depth that one of them had by itself.</summary>
    public int SetPanelDepths(IViewModule view, int baseDepth)
    {
        int most = 0;
        foreach (var panel in GetViewRoot(view.GetName())?.GetComponentsBelow<Panel>(includeInactive: true) ?? [])
        {
            most = Math.Max(most, panel.OriginalDepth);
            panel.Depth = baseDepth + panel.OriginalDepth;
            if (panel is XTSPanel touchable) touchable.setViewModuleName(view.GetName());
        }
        return most;
    }

    /// <summary>Lets all screens hear the player, or none of them, as while a ball rolls. They are seen either way.</summary>
    public void SetUiActive(bool active) => UiInput.Enabled = active;

    void BringToFront(string id)
    {
        foreach (string other in open)
            if (GetViewRoot(other) is { } tree && tree != null)
                tree.Transform.LocalPosition = tree.Transform.LocalPosition.Z >= far.Z ? far : tree.Transform.LocalPosition + pushBack;
        roots[id].Transform.LocalPosition = Vector3.Zero;
    }
}

/// <summary>A screen with an answer of its own to the back key; it may be to ignore it.</summary>
public interface IBackKeyScreen
{
    void OnBackKey();
}

/// <summary>A screen that only shows something, such as a toast. It is never in front, and the back key goes past it.</summary>
public interface ISignScreen;

/// <summary>A run or its result, which other screens lie over. What the back key does there depends on how the run stands.</summary>
public interface IRunPage;

/// <summary>A screen that can cover the picture little by little.</summary>
public interface IFadingScreen
{
    void Fade(Action finished, float seconds, float from, float to);
}
