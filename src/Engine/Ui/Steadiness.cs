namespace Fivelane.Engine;

/// <summary>
/// Keeps a click from meeting what nobody can have seen yet. Only what has stood in its place for a moment, said the same all that time, and lay
/// under nothing else, answers: the second half of a double click is over by then. What moves with its list, or is away for a blink, stays steady.
/// </summary>
static class Steadiness
{
    /// <summary>Seconds after which one who saw a thing appear can have meant it.</summary>
    internal const double Moment = 0.35;

    /// <summary>Seconds for which the arrows beside a strip of pages are away while it moves.</summary>
    const double Blink = 0.5;

    const double Never = double.MaxValue;

    /// <summary>Canvas units to the side. Only a screen that closes goes so far, and takes its lists along.</summary>
    const float FarAside = 20000;

    /// <summary>Where a collider stands, and since when.</summary>
    internal sealed class Stand(BoxCollider box)
    {
        public readonly ScrollView? List = box.Object.GetComponentAbove<ScrollView>();
        public readonly Panel? Panel = box.Object.GetComponentAbove<Panel>();
        public FlatArea Area;
        public Vector2 Place;
        public double Since = Never, Seen;
        public int Look = int.MinValue, Stamp;

        public bool IsThere => Look == looks;
        public int Depth => UiTree.DepthOf(Panel);
    }

    /// <summary>What was taken away from above other things.</summary>
    readonly record struct Gone(Stand Stand, FlatArea Area, int Depth, double At);

    static readonly List<Stand> standing = [];
    static readonly List<Gone> gone = [];
    static int looks;

    /// <summary>Looks where everything stands; once a frame, before the touches of that frame.</summary>
    public static void Look()
    {
        UiTree.Refresh();
        double now = Time.Real;
        looks++;
        foreach (var box in UiTree.Colliders)
            if (box.IsRunning) See(box.Stand ??= new Stand(box), box, now);
        for (int i = standing.Count - 1; i >= 0; i--)
        {
            if (standing[i].IsThere) continue;
            Leave(standing[i], now);
            standing.RemoveAt(i);
        }
        while (gone.Count > 0 && now - gone[0].At > Moment) gone.RemoveAt(0);
    }

    /// <summary>A screen shows something else now, though all of it may stand where it stood.</summary>
    public static void Renew(SceneObject screen)
    {
        foreach (var box in screen.GetComponentsBelow<BoxCollider>(includeInactive: true))
            if (box.Stand is { } stand) stand.Since = Never;
    }

    /// <summary>A click there, in canvas units, means this thing.</summary>
    public static bool IsSteady(SceneObject o, Vector2 at)
    {
        if (o.GetComponent<BoxCollider>()?.Stand is not { } stand || Time.Real - stand.Since < Moment) return false;
        foreach (var other in gone)
            if (other.Depth >= stand.Depth && other.Area.Contains(at) && !(other.Stand.IsThere && other.Stand.Area.Contains(at))) return false;
        return o.GetComponent<Button>() is null && o.GetComponent<Toggle>() is null || SaysTheSame(o.Transform);
    }

    static bool SaysTheSame(Transform t)
    {
        if (UiFocus.IsFrame(t.Object)) return true;
        if (t.Object.GetComponent<Widget>() is { } face && Time.Real - face.SaysSince < Moment) return false;
        for (int i = 0; i < t.ChildCount; i++)
            if (!SaysTheSame(t.GetChild(i))) return false;
        return true;
    }

    static void See(Stand stand, BoxCollider box, double now)
    {
        bool wasThere = stand.Look == looks - 1;
        if (!wasThere) standing.Add(stand);
        if (stand.Since == Never || !wasThere || stand.Stamp != box.Transform.Stamp) Measure(stand, box, wasThere, now);
        (stand.Seen, stand.Look) = (now, looks);
    }

    static void Measure(Stand stand, BoxCollider box, bool wasThere, double now)
    {
        var reach = box.Size / 2;
        Vector2 a = UiRoot.ToCanvas(box.Transform.PointToWorld(box.Centre - reach)),
            b = UiRoot.ToCanvas(box.Transform.PointToWorld(box.Centre + reach));
        var (low, high) = (Vector2.Min(a, b), Vector2.Max(a, b));
        var place = (low + high) / 2 - (stand.List.Exists() ? UiRoot.ToCanvas(stand.List.Transform.Position) : Vector2.Zero);
        var way = Vector2.Abs(place - stand.Place) - (high - low) / 2;
        bool hasMoved = way.X > 0 || way.Y > 0; // by more than half itself
        if (wasThere && (hasMoved || MathF.Abs(low.X - stand.Area.Left) > FarAside)) Leave(stand, now);
        if (stand.Since == Never || hasMoved || !wasThere && now - stand.Seen > Blink) (stand.Place, stand.Since) = (place, now);
        (stand.Area, stand.Stamp) = (new FlatArea(low.X, low.Y, high.X, high.Y), box.Transform.Stamp);
    }

    static void Leave(Stand stand, double now) => gone.Add(new Gone(stand, stand.Area, stand.Depth, now));
}
