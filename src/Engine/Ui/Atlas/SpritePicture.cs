using SkiaSharp;

namespace Fivelane.Engine;

/// <summary>
/// A drawing that sprites show by name. Borders tell how far from each side it must not be stretched; 0 everywhere means that it
/// is stretched as a whole.
/// </summary>
sealed class SpritePicture(SKPicture drawing, Vector4 borders)
{
    public SKPicture Drawing { get; } = drawing;
    public float Width => Drawing.CullRect.Width;
    public float Height => Drawing.CullRect.Height;

    /// <summary>Left, top, right, bottom, in units of the drawing.</summary>
    public Vector4 Borders { get; } = borders;
}
