namespace Fivelane.Engine;

/// <summary>
/// A rectangle on a screen that shows something. It is drawn with the panel above it; among the widgets of equal panels the
/// greater depth covers the smaller, and the later in the tree the earlier. Its place along z never matters.
/// </summary>
public abstract class Widget : Component
{
    [Copied] Color color = Color.White;
    [Copied] float alpha = 1;
    [Copied] int width = 100, height = 100, depth;
    [Copied] Pivot pivot = Pivot.Centre;
    [Copied] bool isWide;

    /// <summary>Multiplied with what is shown. A see-through colour is this widget's alone.</summary>
    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            UiPainter.Repaint();
        }
    }

    /// <summary>Fades this widget and everything below it.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value) return;
            alpha = value;
            UiPainter.Repaint();
        }
    }

    /// <summary>In whole canvas units.</summary>
    public int Width { get => width; set => Set(ref width, Math.Max(0, value)); }
    public int Height { get => height; set => Set(ref height, Math.Max(0, value)); }

    /// <summary>Which point of the rectangle lies on the object; a change moves the rectangle, never the object.</summary>
    public Pivot Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>Goes on beside the screen where the world does; everything else ends with the screen.</summary>
    public bool IsWide { get => isWide; set => Set(ref isWide, value); }

    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            UiTree.Invalidate();
        }
    }

    /// <summary>
    /// Queue of the widget's draw call, for things of the world that want to lie just before or behind it; none before it was drawn.
    /// </summary>
    public int? RenderQueue => WasDrawn ? Panel.WidgetQueue : null;

    public BoxCorners LocalCorners
    {
        get
        {
            var low = -pivot.Share() * new Vector2(width, height);
            return BoxCorners.Of(low.X, low.Y, low.X + width, low.Y + height);
        }
    }

    public BoxCorners WorldCorners => LocalCorners.ToWorld(Transform);

    /// <summary>The panel that draws the widget; none for one that lies directly below the root.</summary>
    internal Panel? Panel { get; set; }

    /// <summary>The widget above this one in the tree, which fades it too.</summary>
    internal Widget? Above { get; set; }

    /// <summary>Place in the tree, counted from the root downwards.</summary>
    internal int Order { get; set; }

    internal WidgetPicture Picture { get; } = new();
    internal bool WasDrawn { get; set; }
    internal virtual bool ShowsSomething => true;

    /// <summary>What <see cref="Ink.Second"/> looks like, before everything above fades it.</summary>
    internal virtual Color SecondColor => Color;

    /// <summary>Puts what the widget shows into the picture, at the picture's scale.</summary>
    internal abstract void Paint(WidgetPicture picture);

    /// <summary>Since when it has said the same, in real time.</summary>
    internal double SaysSince { get; private set; } = double.NegativeInfinity;
    double changed = double.NegativeInfinity;

    /// <summary>Another word, another sign. What changes again and again only counts something, and that is no news.</summary>
    internal void SayAnew()
    {
        const double OftenIs = 1.2;
        double now = Time.Real;
        if (now - changed > OftenIs) SaysSince = now;
        changed = now;
    }

    /// <summary>Changes a setting that says something.</summary>
    private protected void SetWords(ref string setting, string? value)
    {
        if (setting == (value ??= "")) return;
        SayAnew();
        Set(ref setting, value);
    }

    /// <summary>Changes a setting that what is shown depends on.</summary>
    protected void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        Picture.IsStale = true;
        UiPainter.Repaint();
    }

    protected internal override void OnEnable() => UiTree.Invalidate();
    protected internal override void OnDisable() => UiTree.Invalidate();
}
