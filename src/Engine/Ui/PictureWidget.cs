namespace Fivelane.Engine;

/// <summary>The way in which a picture is uncovered as its fill amount grows.</summary>
public enum FillDirection { Right, Up, Clockwise }

/// <summary>A widget that shows a picture, whole or in part.</summary>
public abstract class PictureWidget : Widget
{
    [Copied] float fillAmount = 1;
    [Copied] FillDirection fillDirection;
    [Copied] Vector4 drawRegion = new(0, 0, 1, 1);

    /// <summary>How much of the picture is shown, 0 to 1.</summary>
    public float FillAmount { get => fillAmount; set => Set(ref fillAmount, Math.Clamp(value, 0, 1)); }

    public FillDirection FillDirection { get => fillDirection; set => Set(ref fillDirection, value); }

    /// <summary>The part that is drawn, as shares: left, bottom, right, top. The rest is cut off, nothing is stretched.</summary>
    public Vector4 DrawRegion { get => drawRegion; set => Set(ref drawRegion, value); }

    /// <summary>The widget's rectangle in whole pixels, and what region and fill leave of it.</summary>
    private protected (Vector2 Low, Vector2 High, Vector2 CutLow, Vector2 CutHigh) Frame(float scale)
    {
        var box = LocalCorners;
        Vector2 low = Round(box.BottomLeft), high = Round(box.TopRight), size = high - low;
        float right = drawRegion.Z, top = drawRegion.W;
        if (fillDirection == FillDirection.Right) right = MathF.Min(right, fillAmount);
        if (fillDirection == FillDirection.Up) top = MathF.Min(top, fillAmount);
        return (low, high, low + new Vector2(drawRegion.X, drawRegion.Y) * size, low + new Vector2(right, top) * size);

        Vector2 Round(Vector3 p) => new(MathF.Round(p.X * scale), MathF.Round(p.Y * scale));
    }

    /// <summary>Adds a part of the picture, less what lies outside the cut.</summary>
    private protected static void AddCut(
        WidgetPicture picture, Texture texture, Vector2 low, Vector2 high, Vector2 from, Vector2 to, Vector2 cutLow, Vector2 cutHigh)
    {
        Vector2 l = Vector2.Max(low, cutLow), h = Vector2.Min(high, cutHigh);
        if (l.X >= h.X || l.Y >= h.Y) return;
        var step = (to - from) / (high - low);
        picture.Add(texture, l, h, new(from.X + (l.X - low.X) * step.X, from.Y + (high.Y - h.Y) * step.Y),
            new(to.X - (high.X - h.X) * step.X, to.Y - (l.Y - low.Y) * step.Y));
    }

    /// <summary>Adds the whole picture, opened like the face of a clock where it fills that way.</summary>
    private protected void AddWhole(WidgetPicture picture, Texture texture, Vector2 from, Vector2 to)
    {
        var (low, high, cutLow, cutHigh) = Frame(picture.Scale);
        if (fillDirection != FillDirection.Clockwise || fillAmount >= 1)
        {
            AddCut(picture, texture, low, high, from, to, cutLow, cutHigh);
            return;
        }
        // A piece for every eighth of a turn: between two neighbours of these the rim is straight.
        for (int eighth = 0; eighth < 8 && fillAmount > eighth / 8f; eighth++)
            picture.Add(texture, At(0.5f, 0.5f), OnRim(eighth / 8f), OnRim(MathF.Min(fillAmount, (eighth + 1) / 8f)), At(0.5f, 0.5f));

        WidgetPicture.Corner At(float x, float y) =>
            new(low + new Vector2(x, y) * (high - low), new(from.X + x * (to.X - from.X), to.Y + y * (from.Y - to.Y)));

        WidgetPicture.Corner OnRim(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            float reach = 0.5f / MathF.Max(MathF.Abs(x), MathF.Abs(y));
            return At(0.5f + x * reach, 0.5f + y * reach);
        }
    }
}
