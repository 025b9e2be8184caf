namespace Fivelane.Engine;

/// <summary>Shows a drawing by its name. One with borders keeps them at their size and stretches only what lies between.</summary>
public sealed class Sprite : PictureWidget
{
    [Copied] string spriteName = "";
    [Copied] float borderScale = 1;
    [Copied] bool isGlossy = true;

    public string SpriteName { get => spriteName; set => SetWords(ref spriteName, value); }

    /// <summary>How large borders are drawn, besides what the drawing itself says for tall and low tiles.</summary>
    public float BorderScale { get => borderScale; set => Set(ref borderScale, value); }

    /// <summary>Drawings that have a gloss show it; a pressed or sunken one does not.</summary>
    public bool IsGlossy { get => isGlossy; set => Set(ref isGlossy, value); }

    /// <summary>That of the gloss. Dark tints would look milky under all of it.</summary>
    internal override Color SecondColor
    {
        get
        {
            const float OnDark = 0.45f;
            bool isLight = 0.2126f * Color.R + 0.7152f * Color.G + 0.0722f * Color.B > 0.5f;
            return Color.White.WithAlpha(isLight ? Color.A : Color.A * OnDark);
        }
    }

    internal override bool ShowsSomething => spriteName.Length > 0 && FillAmount > 0;

    internal override void Paint(WidgetPicture picture)
    {
        if (SpriteSheet.Find(spriteName) is not { } sprite) return;
        if (sprite.Borders != Vector4.Zero)
        {
            float scale = borderScale * sprite.BorderScaleAt(Height);
            PaintWithBorders(picture, sprite, scale);
            if (!isGlossy || sprite.Gloss.Length == 0 || SpriteSheet.Find(sprite.Gloss) is not { } gloss) return;
            picture.Ink = Ink.Second;
            PaintWithBorders(picture, gloss, scale);
            return;
        }
        var (low, high, _, _) = Frame(picture.Scale);
        if (UiAtlas.Sprite(sprite, (int)(high.X - low.X), (int)(high.Y - low.Y)) is not { } place) return;
        var (from, to) = WidgetPicture.Span(place);
        AddWhole(picture, place.Texture, from, to);
    }

    void PaintWithBorders(WidgetPicture picture, SpritePicture sprite, float cornerScale)
    {
        var (low, high, cutLow, cutHigh) = Frame(picture.Scale);
        var (size, borders) = (high - low, sprite.Borders);
        // A side without borders stretches the drawing as a whole; borders that don't fit shrink together.
        float scale = picture.Scale * cornerScale;
        if (borders.X + borders.Z == 0) scale = MathF.Min(scale, size.X / sprite.Width);
        if (borders.Y + borders.W == 0) scale = size.Y / sprite.Height;
        scale = MathF.Min(scale, MathF.Min(size.X / MathF.Max(1, borders.X + borders.Z), size.Y / MathF.Max(1, borders.Y + borders.W)));
        if (UiAtlas.Sprite(sprite, (int)MathF.Ceiling(sprite.Width * scale), (int)MathF.Ceiling(sprite.Height * scale)) is not { } place) return;

        var (from, to) = WidgetPicture.Span(place);
        Span<float> x = [low.X, low.X + MathF.Round(borders.X * scale), high.X - MathF.Round(borders.Z * scale), high.X];
        Span<float> y = [high.Y, high.Y - MathF.Round(borders.Y * scale), low.Y + MathF.Round(borders.W * scale), low.Y];
        Span<float> u = [from.X, At(from.X, to.X, borders.X / sprite.Width), At(from.X, to.X, 1 - borders.Z / sprite.Width), to.X];
        Span<float> v = [from.Y, At(from.Y, to.Y, borders.Y / sprite.Height), At(from.Y, to.Y, 1 - borders.W / sprite.Height), to.Y];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                AddCut(picture, place.Texture,
                    new(x[column], y[row + 1]), new(x[column + 1], y[row]),
                    new(u[column], v[row]), new(u[column + 1], v[row + 1]),
                    cutLow, cutHigh);

        static float At(float a, float b, float share) => a + (b - a) * share;
    }
}
