namespace Fivelane.Engine;

/// <summary>
/// Everything that can be drawn. Most of it is parked far away at any time, so a frame must pass over it cheaply: bounds are
/// kept side by side and worked out anew only after a move.
/// </summary>
static class RenderList
{
    struct Entry
    {
        public Drawable What;
        public Transform Where;
        public int Stamp;
        public bool IsOnScreen;
        public float Radius;
        public Vector3 Centre;
    }

    static Entry[] entries = new Entry[256];

    public static int Count { get; private set; }

    public static void Add(Drawable what)
    {
        if (what.Slot >= 0) return;
        if (UiRoot.Contains(what.Object)) UiTree.Invalidate(); // screens draw their own
        if (Count == entries.Length) Array.Resize(ref entries, Count * 2);
        what.Slot = Count;
        entries[Count++] = new Entry { What = what, Where = what.Transform, Stamp = -1 };
    }

    public static void Remove(Drawable what)
    {
        if (what.Slot < 0) return;
        ref var last = ref entries[--Count];
        entries[what.Slot] = last;
        last.What.Slot = what.Slot;
        last = default;
        what.Slot = -1;
    }

    public static void Refresh(Drawable what)
    {
        if (what.Slot >= 0) entries[what.Slot].Stamp = -1;
    }

    /// <summary>Puts all that the eye sees of the world into the queue.</summary>
    public static void Collect(in Eye eye, DrawQueue queue)
    {
        foreach (ref var e in entries.AsSpan(0, Count))
        {
            if (e.Stamp != e.Where.Stamp) Measure(ref e);
            if (!e.IsOnScreen && eye.Sees(e.Centre, e.Radius)) Take(e, eye, queue);
        }
    }

    static void Measure(ref Entry e)
    {
        e.What.GetBounds(out e.Centre, out e.Radius);
        _ = e.Where.World; // a transform tells of its next move only after it was read
        e.Stamp = e.Where.Stamp;
        e.IsOnScreen = UiRoot.Contains(e.What.Object);
    }

    static void Take(in Entry e, in Eye eye, DrawQueue queue)
    {
        if (!e.What.IsDrawn) return;
        e.What.VisibleInFrame = Time.Frame;
        e.What.AddTo(queue, eye, eye.Distance(e.Centre));
    }
}
