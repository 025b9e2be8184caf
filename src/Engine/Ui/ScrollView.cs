namespace Fivelane.Engine;

public enum ScrollMovement { Horizontal, Vertical, Both }

/// <summary>
/// Lets a clipping panel's content be dragged. The object itself moves, and the panel's clip region moves back by as much, so that
/// the same part of the screen stays visible. The range is what the active widgets below take up along the way of scrolling.
/// </summary>
public sealed class ScrollView : Component, IAnimated
{
    /// <summary>Share of a drag that content beyond its range follows.</summary>
    const float Resistance = 0.35f;
    /// <summary>How fast momentum fades and content beyond its range comes back, per second.</summary>
    const float Friction = 3.5f, Return = 12;
    /// <summary>Canvas units a second at which content counts as still.</summary>
    const float Still = 12;

    public ScrollMovement Movement = ScrollMovement.Vertical;

    public Action? DragStarted;
    /// <summary>Called when the content has come to rest after a drag, and after it was sent to a child.</summary>
    public Action? StoppedMoving;

    Vector2 speed, moved;
    bool held, moving;

    public Panel Panel => GetComponent<Panel>() ?? AddMissing();

    /// <summary>Moves the content by a way in the world.</summary>
    public void MoveBy(Vector3 world)
    {
        var parent = Transform.Parent;
        var way = parent is null ? world : parent.PointToLocal(world + parent.Position);
        Move(new Vector2(way.X, way.Y));
    }

    /// <summary>Shows the beginning of the content at once.</summary>
    public void ResetPosition()
    {
        Stop();
        Move(Mask(Beyond(toStart: true)));
    }

    /// <summary>Moves the content in units of its parent and keeps the visible part where it is.</summary>
    internal void Move(Vector2 way)
    {
        if (way == Vector2.Zero) return;
        Transform.LocalPosition += new Vector3(way, 0);
        var scale = Transform.LocalScale;
        Panel.ClipOffset -= way / new Vector2(scale.X, scale.Y);
    }

    internal Vector2 Mask(Vector2 way) => Movement switch
    {
        ScrollMovement.Horizontal => way with { Y = 0 },
        ScrollMovement.Vertical => way with { X = 0 },
        _ => way,
    };

    /// <summary>The content can go where a drag leads.</summary>
    internal bool Follows(Vector2 way) =>
        Movement == ScrollMovement.Both || MathF.Abs(way.X) > MathF.Abs(way.Y) == (Movement == ScrollMovement.Horizontal);

    /// <summary>Gives the content a push that carries it about so far, or on to the next child where children come to rest in the middle.</summary>
    internal void Push(Vector2 way)
    {
        if (Centring is { } centring)
        {
            centring.StepAgainst(Mask(way));
            return;
        }
        StartMoving();
        speed += Mask(way) * Friction;
    }

    /// <summary>Brings a widget into the visible part, with a little room around it.</summary>
    public void Reveal(Widget widget)
    {
        const float Room = 40;
        if (Centring is { } centring && centring.CentreOnOneWith(widget.Transform)) return;
        var (box, view) = (widget.WorldCorners.ToLocal(Transform).Bounds, Panel.LocalCorners);
        float above = box.Max.Y - view.TopRight.Y + Room, below = view.BottomLeft.Y - box.Min.Y + Room;
        float right = box.Max.X - view.TopRight.X + Room, left = view.BottomLeft.X - box.Min.X + Room;
        Stop();
        Move(Mask(new Vector2(left > 0 ? left : right > 0 ? -right : 0, above > 0 ? -above : below > 0 ? below : 0)));
        Move(Mask(Beyond(toStart: false)));
    }

    /// <summary>A finger rests on the content.</summary>
    internal void Hold()
    {
        held = true;
        speed = moved = Vector2.Zero;
        if (GetComponent<SpringMove>() is { IsRunning: true } spring)
        {
            spring.Enabled = false;
            StartMoving();
        }
    }

    internal void StartDrag()
    {
        StartMoving();
        Guard.Run(DragStarted);
    }

    internal void DragBy(Vector2 way)
    {
        way = Mask(way);
        if (Vector2.Dot(Beyond(toStart: false), way) < -0.5f) way *= Resistance; // it goes further out
        moved += way;
        Move(way);
    }

    internal void LetGo()
    {
        held = false;
        if (moving && Centring is { } centring) centring.Recentre(speed / Friction);
    }

    /// <summary>A spring has brought the content to its place.</summary>
    internal void Arrive()
    {
        Stop();
        Guard.Run(StoppedMoving);
    }

    public void Advance()
    {
        float step = Time.UnscaledDelta;
        if (held)
        {
            if (step > 0) speed = Vector2.Lerp(speed, moved / step, 0.4f);
            moved = Vector2.Zero;
            return;
        }
        if (GetComponent<SpringMove>() is { IsRunning: true }) return;
        var back = Mask(Beyond(toStart: false));
        if (back != Vector2.Zero)
        {
            speed = Vector2.Zero;
            Move(back.Length() < 0.5f ? back : back * (1 - MathF.Exp(-Return * step)));
            return;
        }
        speed *= MathF.Exp(-Friction * step);
        if (speed.Length() < Still) Arrive();
        else Move(speed * step);
    }

    protected internal override void OnDisable() => Stop();

    CentreOnChild? Centring
    {
        get
        {
            var found = Object.GetComponentBelow<CentreOnChild>();
            return found is { IsRunning: true } ? found : null;
        }
    }

    Panel AddMissing()
    {
        EngineLog.Error($"The scroll view \"{Name}\" has no panel on its object to cut its content off");
        return Object.AddComponent<Panel>();
    }

    void StartMoving()
    {
        if (moving) return;
        moving = true;
        Animations.Add(this);
    }

    void Stop()
    {
        speed = Vector2.Zero;
        if (!moving) return;
        moving = false;
        Animations.Remove(this);
    }

    /// <summary>How the content has to move to lie in its range again; one smaller than the view lies at its beginning.</summary>
    Vector2 Beyond(bool toStart)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < Transform.ChildCount; i++) Measure(Transform.GetChild(i), ref low, ref high);
        if (low.X > high.X) return Vector2.Zero;
        var view = Panel.LocalCorners;
        float x = Correct(-high.X, -low.X, -view.TopRight.X, -view.BottomLeft.X, toStart);
        return Mask(new Vector2(-x, Correct(low.Y, high.Y, view.BottomLeft.Y, view.TopRight.Y, toStart)));
    }

    /// <summary>Along one axis whose beginning is its high end.</summary>
    static float Correct(float low, float high, float viewLow, float viewHigh, bool toStart)
    {
        if (toStart || high - low <= viewHigh - viewLow || high < viewHigh) return viewHigh - high;
        return low > viewLow ? viewLow - low : 0;
    }

    void Measure(Transform t, ref Vector2 low, ref Vector2 high)
    {
        if (!t.Object.Active) return;
        if (t.Object.GetComponent<Widget>() is { IsRunning: true } w)
        {
            var box = w.WorldCorners.ToLocal(Transform).Bounds;
            low = Vector2.Min(low, new Vector2(box.Min.X, box.Min.Y));
            high = Vector2.Max(high, new Vector2(box.Max.X, box.Max.Y));
        }
        for (int i = 0; i < t.ChildCount; i++) Measure(t.GetChild(i), ref low, ref high);
    }
}
