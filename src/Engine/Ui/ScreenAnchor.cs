namespace Fivelane.Engine;

/// <summary>
/// Keeps its object at a side of the screen, whatever the screen's shape, or only the lower edge of its widget or panel.
/// Places are those of the screen tree that the object belongs to, so a tree that is parked elsewhere stays whole.
/// </summary>
public sealed class ScreenAnchor : Component
{
    [Copied] Pivot side = Pivot.Centre;
    [Copied] Vector2 pixelOffset;
    [Copied] float? bottomOffset;
    (int, int) screen;

    public Pivot Side { get => side; set { side = value; Apply(); } }

    /// <summary>From the side to the object, in canvas units.</summary>
    public Vector2 PixelOffset { get => pixelOffset; set { pixelOffset = value; Apply(); } }

    /// <summary>
    /// When set, the object stays, and its rectangle ends this far from the side: -370 at the top makes a header of 370 units.
    /// </summary>
    public float? BottomOffset { get => bottomOffset; set { bottomOffset = value; Apply(); } }

    protected internal override void OnEnable() => Apply();

    protected internal override void OnLateUpdate()
    {
        if (screen != (Screen.Width, Screen.Height)) Apply();
    }

    void Apply()
    {
        if (!IsRunning) return;
        screen = (Screen.Width, Screen.Height);
        var tree = Transform;
        while (tree.Parent is { } above && !ReferenceEquals(above, UiRoot.Instance?.Transform)) tree = above;
        var edge = (side.Share() - new Vector2(0.5f)) * new Vector2(UiRoot.ActiveWidth, UiRoot.ActiveHeight);
        if (bottomOffset is { } offset) EndAt(tree, edge.Y + offset);
        else if (!ReferenceEquals(tree, Transform))
            Transform.Position = tree.PointToWorld(new Vector3(edge + pixelOffset, tree.PointToLocal(Transform.Position).Z));
    }

    void EndAt(Transform tree, float bottom)
    {
        float low = Transform.PointToLocal(tree.PointToWorld(new Vector3(0, bottom, 0))).Y;
        if (GetComponent<Widget>() is { } widget)
        {
            float top = widget.LocalCorners.TopLeft.Y, height = MathF.Max(0, top - low);
            widget.Height = (int)MathF.Round(height);
            Transform.LocalPosition += new Vector3(0, (top - widget.LocalCorners.TopLeft.Y) * Transform.LocalScale.Y, 0);
        }
        else if (GetComponent<Panel>() is { } panel)
        {
            var region = panel.BaseClipRegion;
            float top = region.Y + region.Height / 2, height = MathF.Max(0, top - low);
            panel.BaseClipRegion = region with { Y = top - height / 2, Height = height };
        }
    }
}
