namespace Fivelane.Game;

/// <summary>Fits parts of screens to the screen, whatever its shape. Whoever wants to follow a change of that calls again.</summary>
public static class UiAnchor
{
    public enum AnchorPoint { BottomLeft, Left, TopLeft, Top, TopRight, Right, BottomRight, Bottom, Center }

    public enum StretchMode { Horizontal, Vertical, Both, EqualRatioHorizontal, EqualRatioVertical }

    static Camera Camera => UiCamera.Main!.Camera;

    public static Vector3 GetAnchorWorldPos(AnchorPoint point)
    {
        if (!Enum.IsDefined(point)) return Vector3.Zero;
        int w = Screen.Width, h = Screen.Height;
        var (x, y) = point switch
        {
            AnchorPoint.BottomLeft => (0, 0),
            AnchorPoint.Left => (0, h / 2),
            AnchorPoint.TopLeft => (0, h),
            AnchorPoint.Top => (w / 2, h),
            AnchorPoint.TopRight => (w, h),
            AnchorPoint.Right => (w, h / 2),
            AnchorPoint.BottomRight => (w, 0),
            AnchorPoint.Bottom => (w / 2, 0),
            _ => (w / 2, h / 2),
        };
        return Camera.ScreenToWorld(new Vector3(x, y, 0));
    }

    public static Vector3 GetAnchorLocalPos(SceneObject? o, AnchorPoint point) =>
        o == null ? Vector3.Zero : o!.Transform.PointToLocal(GetAnchorWorldPos(point));

    /// <summary>The middle of a side, moved inwards.</summary>
    public static Vector3 GetLeftPos(int inset) => OnCross(AnchorPoint.Left, Vector3.UnitX, inset);
    public static Vector3 GetRightPos(int inset) => OnCross(AnchorPoint.Right, Vector3.UnitX, -inset);
    public static Vector3 GetTopPos(int inset) => OnCross(AnchorPoint.Top, Vector3.UnitY, -inset);
    public static Vector3 GetBottomPos(int inset) => OnCross(AnchorPoint.Bottom, Vector3.UnitY, inset);

    public static Vector3 GetCenterPos(Vector3 left, Vector3 right, Vector3 top, Vector3 bottom) =>
        new((left.X + right.X) / 2, (top.Y + bottom.Y) / 2, 0);

    /// <summary>Has a list fill the screen but for these margins.</summary>
    public static void FitToScreen(ScrollView? list, int left, int right, int top, int bottom)
    {
        if (list != null) Fit(list!, list!.GetComponent<Panel>()!, left, right, top, bottom);
    }

    public static void FitToScreen(Panel? panel, int left, int right, int top, int bottom)
    {
        if (panel != null && panel!.Clip == ClipMode.SoftClip) Fit(panel, panel, left, right, top, bottom);
    }

    public static void FitToScreen(PictureWidget? picture, int left, int right, int top, int bottom)
    {
        if (picture == null) return;
        var size = Place(picture!, left, right, top, bottom);
        (picture!.Width, picture.Height) = (Whole(size.X), Whole(size.Y));
    }

    /// <summary>Stretches a picture where it stands.</summary>
    public static void FitToScreen(PictureWidget? picture, StretchMode mode, int offset)
    {
        if (picture == null) return;
        var widget = picture;
        float width = widget.Width, height = widget.Height;
        int fullWidth = Span(AnchorPoint.Left, AnchorPoint.Right, static p => p.X) + offset,
            fullHeight = Span(AnchorPoint.Top, AnchorPoint.Bottom, static p => p.Y) + offset;
        if (mode is StretchMode.Horizontal or StretchMode.Both or StretchMode.EqualRatioHorizontal) widget.Width = fullWidth;
        if (mode is StretchMode.Vertical or StretchMode.Both or StretchMode.EqualRatioVertical) widget.Height = fullHeight;
        if (mode == StretchMode.EqualRatioHorizontal) widget.Height = Whole(height * (widget.Width / width));
        if (mode == StretchMode.EqualRatioVertical) widget.Width = Whole(width * (widget.Height / height));

        int Span(AnchorPoint a, AnchorPoint b, Func<Vector3, float> axis) =>
            Whole(MathF.Abs(axis(GetAnchorLocalPos(widget.Object, a))) + MathF.Abs(axis(GetAnchorLocalPos(widget.Object, b))));
    }

    static void Fit(Component target, Panel panel, int left, int right, int top, int bottom)
    {
        var size = Place(target, left, right, top, bottom);
        panel.BaseClipRegion = new ClipRegion(0, 0, size.X, size.Y);
        panel.ClipOffset = Vector2.Zero;
    }

    /// <summary>Moves something to the middle of what the margins leave, and tells how large that is in its own units.</summary>
    static Vector2 Place(Component target, int left, int right, int top, int bottom)
    {
        Vector3 l = GetLeftPos(left), r = GetRightPos(right), t = GetTopPos(top), b = GetBottomPos(bottom);
        var at = target.Transform;
        at.Position = GetCenterPos(l, r, t, b);
        return new Vector2(MathF.Abs(at.PointToLocal(l).X) + MathF.Abs(at.PointToLocal(r).X),
            MathF.Abs(at.PointToLocal(t).Y) + MathF.Abs(at.PointToLocal(b).Y));
    }

    static Vector3 OnCross(AnchorPoint side, Vector3 axis, int inset) =>
        Camera.Transform.PointToWorld(GetAnchorLocalPos(Camera.Object, side) * axis + axis * inset);

    static int Whole(float size) => (int)MathF.Round(size);
}
