namespace Fivelane.Engine;

/// <summary>Text that stands in the world.</summary>
public sealed class Text3D : Component
{
    public string Text = "";
    public Color Color = Color.White;
    /// <summary>Height of a line in units of the object.</summary>
    public float CharacterSize = 1;
}
