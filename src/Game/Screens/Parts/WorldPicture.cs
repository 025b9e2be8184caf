namespace Fivelane.Game;

/// <summary>Cuts a world's picture to the size that its texture widget has in the layout, and keeps what lies around <see cref="Middle"/>.</summary>
public sealed class WorldPicture : Component
{
    const string OtherPicture = "Base/Texture/default_world";

    /// <summary>Which height of the picture lies in the middle of what shows, as a share from its foot on. It never leads beyond the picture.</summary>
    public float Middle = 0.5f;

    Vector2? frame;

    /// <summary>How far the widget lies above its place in the layout, so that this height comes there.</summary>
    float raised;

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
        // None where a frame that grows is a fraction of a unit higher than the picture.
        var cut = Vector2.Max(Vector2.Zero, Vector2.One - size / new Vector2(widget.Width, widget.Height)) / 2;
        float up = Math.Clamp(Middle - 0.5f, -cut.Y, cut.Y), rise = -up * widget.Height;
        Transform.LocalPosition += new Vector3(0, rise - raised, 0);
        raised = rise;
        widget.DrawRegion = new Vector4(cut.X, cut.Y + up, 1 - cut.X, 1 - cut.Y + up);
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).GetComponent<WorldPicture>()?.Show(picture); // see style "wide-picture"
    }
}
