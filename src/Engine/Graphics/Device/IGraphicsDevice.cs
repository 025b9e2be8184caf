namespace Fivelane.Engine;

/// <summary>
/// What draws. The window brings one that uses the graphics card; tests and programs without a display have
/// <see cref="NullDevice"/>, which shows nothing and lets everything above it work as usual.
/// </summary>
public interface IGraphicsDevice
{
    /// <summary>Starts a picture of one colour.</summary>
    void Begin(Color clear);

    /// <summary>
    /// Draws flat quads, four corners each, in any order around. Later ones cover earlier ones. Nothing outside the clip
    /// area is touched.
    /// </summary>
    void DrawFlat(Texture texture, ReadOnlySpan<FlatCorner> quads, FlatArea? clip = null);

    /// <summary>What was drawn so far, without the bars beside it.</summary>
    Texture Capture();

    /// <summary>Shows the picture.</summary>
    void Present();
}
