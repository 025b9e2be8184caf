namespace Fivelane.Journeys;

/// <summary>What a player sees on the screens: only what is in the picture and nothing covers.</summary>
static class Eyes
{
    /// <summary>
    /// The thing of that name, or with that written on it, that a click would meet; null while there is none, or something lies over it.
    /// </summary>
    public static SceneObject? Find(string name)
    {
        UiTree.Refresh();
        foreach (var box in UiTree.Colliders)
            if ((box.Object.Name == name || Says(box.Object, name)) && box.IsRunning && IsInSight(box.Object)) return box.Object;
        return null;
    }

    /// <summary>Whether that is written on a thing, be it part of it or only lie over it, as the names on cards do.</summary>
    static bool Says(SceneObject thing, string text) => (thing.Transform.Parent?.Object ?? thing).GetComponentsBelow<Label>(includeInactive: false)
        .Any(l => l.Text == text && ReferenceEquals(UiHits.Topmost(PlaceOf(l.Object)), thing));

    /// <summary>The button that leads past what is in front, to the next run.</summary>
    public static SceneObject? FindPass()
    {
        UiTree.Refresh();
        return UiTree.Colliders
            .FirstOrDefault(static b => b.GetComponent<Button>() is { LeadsOn: true, IsRunning: true } && b.IsRunning && IsInSight(b.Object))?.Object;
    }

    /// <summary>All that answers clicks now, to tell what there was in place of what was looked for.</summary>
    public static IEnumerable<string> All =>
        UiTree.Colliders.Where(static b => b.Object.Name.Length > 0 && b.IsRunning && IsInSight(b.Object))
            .Select(static b => b.Object.Name).Distinct();

    /// <summary>The middle of a thing, in pixels from the lower left corner.</summary>
    public static Vector2 PlaceOf(SceneObject thing)
    {
        var middle = thing.GetComponent<Widget>()?.WorldCorners.Centre ?? thing.Transform.Position;
        return new Vector2(Screen.Width, Screen.Height) / 2 + UiRoot.ToCanvas(middle) * Screen.Height / UiRoot.ActiveHeight;
    }

    static bool IsInSight(SceneObject thing)
    {
        var at = PlaceOf(thing);
        return at.X > 0 && at.Y > 0 && at.X < Screen.Width && at.Y < Screen.Height && ReferenceEquals(UiHits.Topmost(at), thing);
    }
}
