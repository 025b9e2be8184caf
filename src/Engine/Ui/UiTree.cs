namespace Fivelane.Engine;

/// <summary>
/// The active widgets of all screens in the order in which they are drawn: by their panel's depth, their own depth, and their
/// place in the tree. Worked out again only when something was added, removed, moved elsewhere in the tree or given another depth.
/// </summary>
static class UiTree
{
    static readonly List<Widget> widgets = [];
    static readonly List<Panel> panels = [];
    static readonly List<BoxCollider> colliders = [];
    static readonly List<ScreenThings> things = [];
    static bool stale = true;
    static int order, seen;

    public static List<Widget> Widgets => widgets;

    /// <summary>In tree order: each after the ones above it.</summary>
    public static List<Panel> Panels => panels;

    public static List<BoxCollider> Colliders => colliders;

    /// <summary>In drawing order of their panels.</summary>
    public static List<ScreenThings> Things => things;

    public static void Invalidate() => stale = true;

    /// <summary>Brings the lists up to date; true when they may have changed.</summary>
    public static bool Refresh()
    {
        var root = UiRoot.Instance.OrNull();
        int stamp = root?.Transform.Root.OrderStamp ?? -1;
        if (!stale && stamp == seen) return false;
        (stale, seen, order) = (false, stamp, 0);
        widgets.Clear();
        panels.Clear();
        colliders.Clear();
        things.Clear();
        if (root is not null) Walk(root.Transform, null, null, null);
        widgets.Sort(Compare);
        things.Sort(static (a, b) => DepthOf(a.Panel) != DepthOf(b.Panel) ? DepthOf(a.Panel).CompareTo(DepthOf(b.Panel))
            : a.Order.CompareTo(b.Order));
        return true;
    }

    /// <summary>The drawing order of two widgets.</summary>
    public static int Compare(Widget a, Widget b) =>
        Compare(DepthOf(a.Panel), a.Depth, a.Order, DepthOf(b.Panel), b.Depth, b.Order);

    public static int DepthOf(Panel? panel) => panel?.Depth ?? 0;

    static int Compare(int panelA, int depthA, int orderA, int panelB, int depthB, int orderB) =>
        panelA != panelB ? panelA.CompareTo(panelB) : depthA != depthB ? depthA.CompareTo(depthB) : orderA.CompareTo(orderB);

    static void Walk(Transform t, Panel? panel, Widget? above, Camera? eye)
    {
        var o = t.Object;
        if (!o.Active) return;
        order++;
        Widget? own = null;
        var components = o.Components;
        for (int i = 1; i < components.Count; i++) // a panel counts for the widgets on its own object
            if (components[i] is Panel { IsRunning: true } p)
            {
                p.Above = panel;
                p.Order = order;
                panels.Add(panel = p);
            }
            else if (components[i] is Camera { IsRunning: true, Orthographic: false } camera) eye = camera;
        for (int i = 1; i < components.Count; i++)
            if (components[i] is Widget { IsDestroyed: false } w)
            {
                w.Panel = panel;
                w.Above = above;
                w.Order = order;
                own ??= w;
                if (w.IsRunning) widgets.Add(w);
            }
            else if (components[i] is BoxCollider box) colliders.Add(box);
            else if (components[i] is Drawable thing) Add(thing, panel, eye);
        above = own ?? above;
        for (int i = 0; i < t.ChildCount; i++) Walk(t.GetChild(i), panel, above, eye);
    }

    static void Add(Drawable thing, Panel? panel, Camera? eye)
    {
        foreach (var group in things)
            if (ReferenceEquals(group.Panel, panel) && ReferenceEquals(group.Eye, eye))
            {
                group.Members.Add(thing);
                return;
            }
        things.Add(new ScreenThings(panel, eye, order) { Members = { thing } });
    }
}
