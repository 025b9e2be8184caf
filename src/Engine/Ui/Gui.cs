namespace Fivelane.Engine;

/// <summary>How immediate labels or buttons look; sizes in pixels.</summary>
public sealed class GuiStyle
{
    public Color Color = Color.White;
    public float FontSize = 16;
    public FontWeight Weight = FontWeight.SemiBold;
}

/// <summary>A rectangle in pixels from the upper left corner.</summary>
public readonly record struct GuiArea(float Left, float Top, float Width, float Height)
{
    internal bool Contains(Vector2 p) => p.X >= Left && p.X < Left + Width && Screen.Height - p.Y >= Top && Screen.Height - p.Y < Top + Height;
}

/// <summary>Labels and buttons that exist only as long as they are drawn; to be called from a component's OnGui. For testers' aids.</summary>
public static class Gui
{
    static readonly TextLayout layout = new();
    static readonly WidgetPicture picture = new();
    static readonly Texture white = new(1, 1, [255, 255, 255, 255], "White");

    /// <summary>The shared looks; a change lasts for everything drawn later.</summary>
    public static GuiStyle LabelStyle { get; } = new();
    public static GuiStyle ButtonStyle { get; } = new();

    /// <summary>Text from the area's upper left corner, wrapped in its width.</summary>
    public static void Label(GuiArea area, string text, GuiStyle? style = null) => Write(area, text, style ?? LabelStyle, Pivot.TopLeft);

    /// <summary>True in the frame in which it was clicked.</summary>
    public static bool Button(GuiArea area, string text, GuiStyle? style = null)
    {
        Vector2 low = new(area.Left, -area.Top - area.Height), high = new(area.Left + area.Width, -area.Top);
        picture.Begin(1);
        picture.Add(white, low, high, Vector2.Zero, Vector2.One);
        bool isHeld = Input.TouchCount > 0 && area.Contains(UiInput.TouchStart) && area.Contains(Input.GetTouch(0).Position);
        UiPainter.Send(picture, new Color(0.09f, 0.1f, 0.26f, isHeld ? 0.9f : 0.7f));
        Write(area, text, style ?? ButtonStyle, Pivot.Centre);
        return isHeld && Input.GetTouch(0).Phase == TouchPhase.Ended;
    }

    static void Write(GuiArea area, string text, GuiStyle style, Pivot pivot)
    {
        layout.Arrange(text, style.FontSize, style.Weight, area.Width, area.Height);
        picture.Begin(1);
        layout.Paint(picture, new Vector2(area.Left, -area.Top - area.Height), new Vector2(area.Width, area.Height), pivot.Share(), 0, 0);
        UiPainter.Send(picture, style.Color);
    }
}
