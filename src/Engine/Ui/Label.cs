namespace Fivelane.Engine;

/// <summary>
/// Text on a screen. It wraps in its width and stays inside its height, by a narrower face and a smaller size if it must;
/// 0 sets no limit. The pivot also tells to which side the lines are aligned. Lines are centred on their capitals.
/// </summary>
public sealed class Label : Widget
{
    /// <summary>Size of a sign and its distance from the text, as shares of the text's size.</summary>
    const float SignSize = 1.25f, SignGap = 0.35f;

    [Copied] string text = "", key = "", icon = "";
    [Copied] float fontSize = 34, outline, shadow;
    [Copied] int mostLines;
    [Copied] FontWeight weight = FontWeight.Bold;
    [Copied] Color effectColor = Color.Black;

    readonly TextLayout layout = new();
    (string, string, float, FontWeight, int, int, int, bool) arranged;

    public Label() => (Width, Height) = (0, 0);

    public string Text { get => text; set => SetWords(ref text, value); }

    /// <summary>A key of the table of texts: the label shows its text and follows the language.</summary>
    public string Key
    {
        get => key;
        set
        {
            key = value;
            ReadKey();
        }
    }

    /// <summary>A drawing before the text that is centred together with it; signs take the label's colour.</summary>
    public string Icon { get => icon; set => SetWords(ref icon, value); }

    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }
    public FontWeight Weight { get => weight; set => Set(ref weight, value); }

    /// <summary>
    /// When set, text that needs more lines than this, or has a word wider than the label, ends with "…".
    /// For what players type, such as names; the game's own texts are written to fit.
    /// </summary>
    public int MostLines { get => mostLines; set => Set(ref mostLines, Math.Max(0, value)); }

    /// <summary>Cuts off the beginning instead, so that one sees what one types.</summary>
    internal bool ShowsEnd { get; set => Set(ref field, value); }

    /// <summary>Width of the line around the letters.</summary>
    public float Outline { get => outline; set => Set(ref outline, value); }

    /// <summary>How far the shadow of letters and outline lies below them.</summary>
    public float Shadow { get => shadow; set => Set(ref shadow, value); }

    /// <summary>Colour of outline and shadow.</summary>
    public Color EffectColor
    {
        get => effectColor;
        set
        {
            effectColor = value;
            UiPainter.Repaint();
        }
    }

    /// <summary>Width and height that the text takes; known without a window too.</summary>
    public Vector2 TextSize
    {
        get
        {
            Arrange();
            return new Vector2(layout.Width, layout.Height);
        }
    }

    internal override Color SecondColor => effectColor with { A = effectColor.A * Color.A };
    internal override bool ShowsSomething => text.Length + icon.Length > 0;

    SpritePicture? Sign => SpriteSheet.Find(icon);

    /// <summary>
    /// To which side lines are aligned. What begins at the left of its box begins at the right where the language does;
    /// figures stay with what stands beside them.
    /// </summary>
    Vector2 Side => Pivot.Share() is { X: 0 } left && Width > 0 && Localization.RunsLeft && !IsFigure ? left with { X = 1 } : Pivot.Share();

    bool IsFigure => text.Any(char.IsDigit) && !text.Any(char.IsLetter);

    /// <summary>Makes the letters of texts that the label will show later, which then costs nothing.</summary>
    public void Prepare(params ReadOnlySpan<string> texts)
    {
        string shown = text;
        foreach (string t in texts)
        {
            text = t;
            Picture.Begin(UiPainter.ScaleOf(this));
            Paint(Picture);
        }
        text = shown;
        Picture.IsStale = true;
    }

    internal void ReadKey()
    {
        if (key.Length > 0) Text = Localization.Get(key);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Localization.Add(this);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Localization.Remove(this);
    }

    internal override void Paint(WidgetPicture picture)
    {
        Arrange();
        picture.Ink = Ink.Second;
        if (shadow > 0) Paint(picture, outline, -shadow);
        if (outline > 0) Paint(picture, outline, 0);
        picture.Ink = Ink.Main;
        Paint(picture, 0, 0);
        if (Sign is { } sign) PaintSign(picture, sign);
    }

    void Paint(WidgetPicture picture, float grown, float lift)
    {
        var low = LocalCorners.BottomLeft;
        layout.Paint(picture, new Vector2(low.X, low.Y), new Vector2(Width, Height), Side, grown, lift);
    }

    void PaintSign(WidgetPicture picture, SpritePicture sign)
    {
        float scale = picture.Scale, size = layout.Size * SignSize;
        var low = LocalCorners.BottomLeft;
        var at = new Vector2(low.X + (Width - layout.Width) * Side.X,
            low.Y + (Height - layout.Height) * Side.Y + (layout.Height - size) / 2) * scale;
        int pixels = (int)MathF.Round(size * scale);
        if (UiAtlas.Sprite(sign, pixels, pixels) is not { } place) return;
        picture.Ink = sign.IsTinted ? Ink.Main : Ink.Own;
        at = new Vector2(MathF.Round(at.X), MathF.Round(at.Y));
        var (from, to) = WidgetPicture.Span(place);
        picture.Add(place.Texture, at, at + new Vector2(pixels), from, to);
    }

    void Arrange()
    {
        var wanted = (text, icon, fontSize, weight, Width, Height, mostLines, ShowsEnd);
        if (arranged == wanted) return;
        arranged = wanted;
        layout.Arrange(text, fontSize, weight, Width, Height, Sign is null ? 0 : SignSize + (text.Length > 0 ? SignGap : 0), mostLines, ShowsEnd);
    }
}
