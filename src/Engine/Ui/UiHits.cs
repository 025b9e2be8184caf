namespace Fivelane.Engine;

/// <summary>Finds what a finger touches on the screens.</summary>
static class UiHits
{
    /// <summary>
    /// The object with the topmost collider at a pixel, or null; nobody sees what lies outside the picture or in
    /// something wholly faded. Colliders lie as their widgets do; one without a widget lies just under the lowest
    /// widget below it, so that the large collider of a panel loses to the panel's buttons.
    /// </summary>
    public static SceneObject? Topmost(Vector2 pixel)
    {
        if (!UiRoot.Instance.Exists() || !UiCamera.Main.Exists() || !Screen.ShowsWorldAt(pixel)) return null;
        UiTree.Refresh();
        var eye = UiCamera.Main.Camera;
        var ray = eye.ScreenRay(pixel);
        // Beside the screen lies only what reaches over to its other side, such as a veil; a page that waits there isn't seen.
        var across = Screen.Contains(pixel) ? ray : eye.ScreenRay(pixel with { X = Screen.Width - pixel.X });
        var point = UiRoot.ToCanvas(ray.Origin);
        BoxCollider? top = null;
        Rank highest = default;
        foreach (var box in UiTree.Colliders)
        {
            if (!box.IsRunning || box.Hit(ray) is null || box.Hit(across) is null) continue;
            var rank = RankOf(box);
            if (top is not null && rank.CompareTo(highest) <= 0) continue;
            if (rank.Panel?.VisibleArea is { } area && !area.Contains(point) || LiesInFaded(box)) continue;
            (top, highest) = (box, rank);
        }
        return top?.Object;
    }

    /// <summary>The list whose content lies under a pixel, where that touches nothing in it: between two rows, say.</summary>
    public static ScrollView? List(Vector2 pixel, SceneObject? touched)
    {
        if (!UiRoot.Instance.Exists() || !UiCamera.Main.Exists() || !Screen.ShowsWorldAt(pixel)) return null;
        UiTree.Refresh();
        var point = UiRoot.ToCanvas(UiCamera.Main.Camera.ScreenRay(pixel).Origin);
        var top = touched?.GetComponentAbove<Panel>();
        ScrollView? list = null;
        foreach (var panel in UiTree.Panels)
            if (IsAbove(panel, top) && panel.GetComponent<ScrollView>() is { IsRunning: true } view && panel.VisibleArea is { } area
                && area.Contains(point))
                (top, list) = (panel, view);
        return list;
    }

    static bool IsAbove(Panel panel, Panel? other) => other is null || (panel.Depth, panel.Order).CompareTo((other.Depth, other.Order)) > 0;

    readonly record struct Rank(Panel? Panel, int Depth, int Order, bool IsWidget) : IComparable<Rank>
    {
        public int CompareTo(Rank other)
        {
            int by = (Panel?.Depth ?? 0).CompareTo(other.Panel?.Depth ?? 0);
            if (by == 0) by = Depth.CompareTo(other.Depth);
            if (by == 0) by = Order.CompareTo(other.Order);
            return by != 0 ? by : IsWidget.CompareTo(other.IsWidget);
        }
    }

    static Rank RankOf(BoxCollider box)
    {
        if (box.GetComponent<Widget>() is { } own) return new Rank(own.Panel, own.Depth, own.Order, true);
        Widget? lowest = null;
        foreach (var w in UiTree.Widgets) // from the lowest up
            if (IsBelow(w.Transform, box.Transform)) { lowest = w; break; }
        return lowest is null ? new Rank(box.Object.GetComponentAbove<Panel>(), 0, 0, false)
            : new Rank(lowest.Panel, lowest.Depth, lowest.Order, false);
    }

    /// <summary>What is itself see-through may still be there to be touched: a ground, or a cover that is just coming.</summary>
    static bool LiesInFaded(BoxCollider box)
    {
        const float Unseen = 0.01f;
        for (var above = box.Transform.Parent?.Object.GetComponentAbove<Widget>(); above is not null; above = above.Above)
            if (above.Alpha < Unseen) return true;
        return false;
    }

    static bool IsBelow(Transform? t, Transform above)
    {
        for (; t is not null; t = t.Parent)
            if (ReferenceEquals(t, above)) return true;
        return false;
    }
}
