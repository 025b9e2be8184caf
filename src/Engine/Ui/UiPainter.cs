using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>
/// Draws the screens above the world. The corners of everything visible are put together only when something has changed;
/// otherwise those of the last frame are sent again.
/// </summary>
static class UiPainter
{
    /// <summary>Corners on one texture; or, without one, the things of a panel that lie behind or before its widgets.</summary>
    readonly record struct Run(
        Texture? Texture = null, int Start = 0, int End = 0, FlatArea? Clip = null, bool Fades = false,
        ScreenThings? Things = null, bool BeforeWidgets = false);

    static readonly List<Run> runs = [];
    static readonly FlatCorner[] atOnce = new FlatCorner[256];
    static FlatCorner[] corners = new FlatCorner[4096];
    static int used;
    static (PixelArea Screen, PixelArea World) composedFor;
    static bool stale = true;

    /// <summary>Something on a screen has changed.</summary>
    public static void Repaint() => stale = true;

    public static void Draw(IGraphicsDevice device)
    {
        if (!UiCamera.IsOn) return;
        UiAtlas.TidyUp();
        var now = (Screen.Area, Screen.World);
        bool changed = UiTree.Refresh() | FindMoved() | stale | now != composedFor | HasLostTexture();
        if (changed)
        {
            (composedFor, stale) = (now, false);
            Compose();
        }
        FlatArea? clip = null;
        foreach (var run in runs)
        {
            if (run.Clip != clip) device.Clip(clip = run.Clip);
            if (run.Things is null)
            {
                UiAtlas.Note(run.Texture!);
                device.DrawFlat(run.Texture!, corners.AsSpan(run.Start, run.End - run.Start), run.Fades);
            }
            else run.Things.Draw(device, run.BeforeWidgets);
        }
        if (clip is not null) device.Clip(null);
    }

    static bool HasLostTexture()
    {
        foreach (var run in runs)
            if (run.Texture is { IsDestroyed: true }) return true;
        return false;
    }

    /// <summary>Draws a picture at once, its origin at the upper left corner of the screen and a pixel for each of its units.</summary>
    public static void Send(WidgetPicture picture, Color color)
    {
        float unit = UiRoot.ActiveHeight / Screen.Height;
        var origin = new Vector2(-UiRoot.ActiveWidth, UiRoot.ActiveHeight) / 2;
        var all = picture.Corners;
        int start = 0;
        foreach (var run in picture.Runs)
        {
            while (start < run.End)
            {
                int count = Math.Min(run.End - start, atOnce.Length);
                for (int i = 0; i < count; i++) atOnce[i] = new FlatCorner(origin + all[start + i].Position * unit, all[start + i].Place, color);
                Graphics.Device.DrawFlat(run.Texture, atOnce.AsSpan(0, count));
                start += count;
            }
        }
    }

    /// <summary>What has come to rest counts as moved once more: then it is drawn on whole pixels and at its exact size.</summary>
    static bool FindMoved()
    {
        bool any = false;
        foreach (var w in CollectionsMarshal.AsSpan(UiTree.Widgets))
        {
            var (picture, transform) = (w.Picture, w.Transform);
            if (picture.Stamp != transform.Stamp)
            {
                picture.IsMoving = picture.Stamp >= 0;
                _ = transform.World; // only a world matrix that was read tells of the next change
                picture.Stamp = transform.Stamp;
                any = true;
            }
            else if (picture.IsMoving)
            {
                picture.IsMoving = false;
                any = true;
            }
        }
        return any;
    }

    static void Compose()
    {
        runs.Clear();
        used = 0;
        Panel? panel = null;
        FlatArea? clip = null;
        int behind = 0, before = 0;
        foreach (var w in CollectionsMarshal.AsSpan(UiTree.Widgets))
        {
            if (!ReferenceEquals(w.Panel, panel))
            {
                clip = (panel = w.Panel)?.VisibleArea;
                AddThings(ref behind, ref before, UiTree.DepthOf(panel));
            }
            if (w.ShowsSomething) Place(w, clip);
        }
        AddThings(ref behind, ref before, int.MaxValue);
    }

    /// <summary>Before the widgets of panels of a depth come all things of lower panels, and those behind these widgets.</summary>
    static void AddThings(ref int behind, ref int before, int depth)
    {
        var things = UiTree.Things;
        while (true)
        {
            // Two walks over the same list: the later one never overtakes.
            int next = before < behind ? UiTree.DepthOf(things[before].Panel) : int.MaxValue;
            if (next < depth && (behind == things.Count || next < UiTree.DepthOf(things[behind].Panel)))
                runs.Add(new Run(Things: things[before++], BeforeWidgets: true));
            else if (behind < things.Count && UiTree.DepthOf(things[behind].Panel) <= depth)
                runs.Add(new Run(Things: things[behind++]));
            else return;
        }
    }

    static void Place(Widget w, FlatArea? clip)
    {
        var view = clip ?? UiRoot.AreaOf(w.IsWide);
        float alpha = w.Alpha;
        for (var a = w.Above; a is not null; a = a.Above) alpha *= a.Alpha;
        if (alpha * w.Color.A < 0.002f) return;

        var origin = UiRoot.ToCanvas(w.Transform.World.Translation);
        var (right, up) = AxesOf(w);
        float density = Density, scale = MathF.Max(right.Length(), up.Length()) * density;
        if (scale < 0.001f) return;

        var picture = w.Picture;
        // What grows or shrinks does so as a picture. A screen that opens starts a little smaller than it will be.
        bool isOpening = picture.Scale == 0 && scale < density && scale > density * 0.7f;
        if (picture.IsMoving |= isOpening) scale = picture.Scale > 0 ? picture.Scale : MathF.Max(scale, density);
        if (picture.MustPaint(scale))
        {
            if (!MayBeSeen(w, origin, right, up, view)) return;
            picture.Begin(scale);
            try { w.Paint(picture); }
            catch (Exception e) { Guard.Report(e, w); } // once: it counts as painted until it changes
        }
        if (picture.Corners.Count == 0) return;
        (right, up) = (right / scale, up / scale);
        if (!picture.IsMoving && MathF.Abs(right.Y) + MathF.Abs(up.X) < 1e-6f) origin = OnPixel(origin, density);
        if (!Overlaps(origin, right, up, picture.Low, picture.High, view)) return;

        w.WasDrawn = true;
        Color main = w.Color.WithAlpha(w.Color.A * alpha), second = w.SecondColor, own = Color.White.WithAlpha(main.A);
        second = second.WithAlpha(second.A * alpha);
        int first = used;
        Reserve(picture.Corners.Count);
        var from = CollectionsMarshal.AsSpan(picture.Corners);
        for (int i = 0; i < from.Length; i++)
        {
            var (p, place, ink) = from[i];
            corners[used++] = new FlatCorner(origin + p.X * right + p.Y * up, place, ink == Ink.Main ? main : ink == Ink.Second ? second : own);
        }
        bool fades = !w.IsWide && Screen.Breadth > 1; // an upright window ends with the screen
        int start = first;
        foreach (var run in picture.Runs)
        {
            Append(new Run(run.Texture, start, first + run.End, clip, fades));
            start = first + run.End;
        }
    }

    /// <summary>Pixels of a canvas unit.</summary>
    static float Density => Screen.Height / UiRoot.ActiveHeight;

    /// <summary>Pixels that a unit of a widget takes.</summary>
    public static float ScaleOf(Widget w)
    {
        var (right, up) = AxesOf(w);
        return MathF.Max(right.Length(), up.Length()) * Density;
    }

    /// <summary>Where a unit of the widget to the right, and one up, lead on the canvas.</summary>
    static (Vector2 Right, Vector2 Up) AxesOf(Widget w)
    {
        var world = w.Transform.World;
        return (new Vector2(world.M11, world.M12) / UiRoot.Unit, new Vector2(world.M21, world.M22) / UiRoot.Unit);
    }

    static void Append(Run run)
    {
        if (runs.Count > 0 && runs[^1] is { Things: null } last && ReferenceEquals(last.Texture, run.Texture) && last.Clip == run.Clip
            && last.Fades == run.Fades)
            runs[^1] = last with { End = run.End };
        else runs.Add(run);
    }

    static void Reserve(int more)
    {
        if (used + more > corners.Length) Array.Resize(ref corners, Math.Max(used + more, corners.Length * 2));
    }

    static Vector2 OnPixel(Vector2 canvas, float density)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        var pixel = canvas * density + middle;
        return (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - middle) / density;
    }

    /// <summary>A text may be larger than its box; so much the box is grown before the widget is left unpainted.</summary>
    static bool MayBeSeen(Widget w, Vector2 origin, Vector2 right, Vector2 up, FlatArea view)
    {
        const float Grown = 400;
        var box = w.LocalCorners;
        return Overlaps(origin, right, up, new Vector2(box.BottomLeft.X - Grown, box.BottomLeft.Y - Grown),
            new Vector2(box.TopRight.X + Grown, box.TopRight.Y + Grown), view);
    }

    static bool Overlaps(Vector2 origin, Vector2 right, Vector2 up, Vector2 low, Vector2 high, FlatArea view)
    {
        Vector2 middle = (low + high) / 2, half = (high - low) / 2;
        var centre = origin + middle.X * right + middle.Y * up;
        var reach = half.X * Vector2.Abs(right) + half.Y * Vector2.Abs(up);
        return centre.X + reach.X > view.Left && centre.X - reach.X < view.Right && centre.Y + reach.Y > view.Bottom && centre.Y - reach.Y < view.Top;
    }
}
