namespace Fivelane.Engine;

/// <summary>Shows a texture of its own; nothing while it has none.</summary>
public sealed class TextureWidget : PictureWidget
{
    [Copied] Texture? texture;

    public Texture? Texture { get => texture.OrNull(); set => Set(ref texture, value); }

    internal override bool ShowsSomething => texture.Exists() && FillAmount > 0;

    internal override void Paint(WidgetPicture picture)
    {
        var (low, high, _, _) = Frame(picture.Scale);
        AddWhole(picture, texture!.For((int)(high.X - low.X), (int)(high.Y - low.Y)), Vector2.Zero, Vector2.One);
    }
}
