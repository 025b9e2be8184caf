using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>
/// A drawing that sprites show by name. Borders tell how far from each side it must not be stretched;
/// 0 everywhere means that it is stretched as a whole.
/// </summary>
sealed class SpritePicture(SKPicture drawing, Vector4 borders, float[] corners, string gloss, bool isTinted)
{
    public SKPicture Drawing { get; } = drawing;
    public float Width => Drawing.CullRect.Width;
    public float Height => Drawing.CullRect.Height;

    /// <summary>Left, top, right, bottom, in units of the drawing.</summary>
    public Vector4 Borders { get; } = borders;

    /// <summary>Heights and the scale that borders have from there on.</summary>
    public float[] Corners { get; } = corners;

    /// <summary>Name of a drawing that is laid over this one and not tinted, or empty.</summary>
    public string Gloss { get; } = gloss;

    /// <summary>White, to be painted in a colour.</summary>
    public bool IsTinted { get; } = isTinted;

    public float BorderScaleAt(float height)
    {
        float scale = 1;
        for (int i = 0; i + 1 < Corners.Length && Corners[i] <= height; i += 2) scale = Corners[i + 1];
        return scale;
    }
}
