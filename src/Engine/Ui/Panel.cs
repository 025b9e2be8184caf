namespace Fivelane.Engine;

public enum ClipMode { None, SoftClip }

/// <summary>A part of a panel in its own units: middle and size.</summary>
public readonly record struct ClipRegion(float X, float Y, float Width, float Height);

/// <summary>Draws the widgets below it together, above all panels of smaller depth, and may cut them off at a rectangle.</summary>
public class Panel : Component
{
    /// <summary>Render queue of all widgets; things of the world in a screen lie behind them below it and before them above it.</summary>
    public const int WidgetQueue = 3000;

    [Copied] int depth;
    [Copied] ClipMode clip;
    [Copied] ClipRegion baseClipRegion = new(0, 0, 300, 300);
    [Copied] Vector2 clipOffset;
    int? originalDepth;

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

    /// <summary>The depth that the panel had when this was read first; screens are stacked by it again and again.</summary>
    public int OriginalDepth => originalDepth ??= depth;

    public ClipMode Clip { get => clip; set => Set(ref clip, value); }

    /// <summary>What is seen of a clipping panel, before <see cref="ClipOffset"/> moves it.</summary>
    public ClipRegion BaseClipRegion { get => baseClipRegion; set => Set(ref baseClipRegion, value); }

    public Vector2 ClipOffset { get => clipOffset; set => Set(ref clipOffset, value); }

    /// <summary>Size of the area that the panel shows: its clip region, or the whole canvas.</summary>
    public Vector2 ViewSize => clip == ClipMode.None
        ? new Vector2(UiRoot.ActiveWidth, UiRoot.ActiveHeight)
        : new Vector2(baseClipRegion.Width, baseClipRegion.Height);

    /// <summary>Corners of that area.</summary>
    public BoxCorners LocalCorners
    {
        get
        {
            var middle = clip == ClipMode.None ? Vector2.Zero : new Vector2(baseClipRegion.X, baseClipRegion.Y) + clipOffset;
            var (low, high) = (middle - ViewSize / 2, middle + ViewSize / 2);
            return BoxCorners.Of(low.X, low.Y, high.X, high.Y);
        }
    }

    public BoxCorners WorldCorners => LocalCorners.ToWorld(Transform);

    /// <summary>Box in the world around all that the panel draws, or null when it draws nothing.</summary>
    public Bounds? DrawnBounds
    {
        get
        {
            UiTree.Refresh();
            Bounds? all = null;
            foreach (var w in UiTree.Widgets)
                if (ReferenceEquals(w.Panel, this) && w.ShowsSomething)
                    all = all is { } box ? box.Merge(w.WorldCorners.Bounds) : w.WorldCorners.Bounds;
            return all;
        }
    }

    /// <summary>What this panel's clip region and those of the panels above leave to be seen, on the canvas; null when none clips.</summary>
    internal FlatArea? VisibleArea
    {
        get
        {
            var outer = Above?.VisibleArea;
            if (clip == ClipMode.None) return outer;
            var box = WorldCorners.Bounds;
            var (low, high) = (UiRoot.ToCanvas(box.Min), UiRoot.ToCanvas(box.Max));
            // One as wide as the screen has no sides: what reaches beyond them fades, as all else does there.
            float beside = baseClipRegion.Width > 0.98f * UiRoot.ActiveWidth ? UiRoot.WholeWidth : 0;
            var own = new FlatArea(low.X - beside, low.Y, high.X + beside, high.Y);
            return outer is { } o ? own.Within(o) : own;
        }
    }

    /// <summary>The panel above this one in the tree.</summary>
    internal Panel? Above { get; set; }
    internal int Order { get; set; }

    protected internal override void OnEnable() => UiTree.Invalidate();
    protected internal override void OnDisable() => UiTree.Invalidate();

    /// <summary>Nothing to do here; panels of screens build on it.</summary>
    protected internal override void OnStart() { }

    static void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        UiPainter.Repaint();
    }
}
