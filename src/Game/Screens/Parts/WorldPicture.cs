namespace Fivelane.Game;

/// <summary>Cuts a world's picture to the size that its texture widget has in the layout, and keeps the middle of it.</summary>
public sealed class WorldPicture : Component
{
    const string OtherPicture = "Base/Texture/default_world";

    Vector2? frame;

    /// <summary>The part of the screen that the picture fills, at first as the layout has it.</summary>
    public Vector2 Frame
    {
        get => frame ??= GetComponent<TextureWidget>() is { } widget ? new Vector2(widget.Width, widget.Height) : default;
        set
        {
            frame = value;
            Show(GetComponent<TextureWidget>()!.Texture);
        }
    }

    public void Show(int level) => Show(ThumbnailMaterials.GetWorldTexture(level, OtherPicture) ?? ResourceLoader.Load<Texture>(OtherPicture));

    public void Show(Texture? picture)
    {
        var widget = GetComponent<TextureWidget>()!;
        var size = Frame;
        widget.Texture = picture;
        if (picture is null) return;
        float scale = MathF.Max(size.X / picture.Width, size.Y / picture.Height);
        (widget.Width, widget.Height) = ((int)MathF.Round(picture.Width * scale), (int)MathF.Round(picture.Height * scale));
        Vector2 cut = (Vector2.One - size / new Vector2(widget.Width, widget.Height)) / 2;
        widget.DrawRegion = new Vector4(cut, 1 - cut.X, 1 - cut.Y);
    }
}
