/*
 * Passes a texture, its strength and its size to a shader that draws the source into the
 * destination, or only copies when the strength is about zero.
 */
namespace Fivelane.Game;

/// <summary>Lays a small picture, repeated, over the whole one.</summary>
public sealed class ImageOverlay : ShaderEffect
{
    public float intensity, size;
    public Texture? scanline_texture;

    public ImageOverlay() => Shader = "Ashgrove/ImageOverlay";

    protected override void Apply(Picture source, Picture destination)
    {
        // The destination needs the picture even without the effect, so this copies instead of
        // just returning.
        if (Motion.Approximately(intensity, 0))
        {
            Copy(source, destination);
            return;
        }
        Material.SetTexture("_MaskTex", scanline_texture);
        Material.SetFloat("_MaskBlend", intensity);
        Material.SetFloat("_MaskSize", size);
        Draw(source, destination, Material);
    }
}
