namespace Fivelane.Engine;

/// <summary>
/// What draws. The window brings one that uses the graphics card; tests and programs without a display have
/// <see cref="NullDevice"/>, which shows nothing and lets everything above it work as usual.
/// </summary>
interface IGraphicsDevice
{
    /// <summary>The graphics card; empty where none draws.</summary>
    string Card => "";

    /// <summary>Starts a picture of one colour.</summary>
    void Begin(Color clear);

    /// <summary>The world is drawn, maybe smaller than it will be seen. From now on all pixels count.</summary>
    void EndWorld();

    /// <summary>Draws copies of meshes, run by run. Everything has its depth and hides what lies behind.</summary>
    void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances);

    /// <summary>What is drawn from now on stands before everything that is there.</summary>
    void ClearDepth();

    /// <summary>
    /// Draws flat quads, four corners each, in any order around. Later ones cover earlier ones.
    /// </summary>
    /// <param name="fades">They fade away beside the screen.</param>
    void DrawFlat(Texture texture, ReadOnlySpan<FlatCorner> quads, bool fades = false);

    /// <summary>Leaves everything outside an area untouched from now on; null ends that.</summary>
    void Clip(FlatArea? area);

    /// <summary>Gets ready for every kind of surface, which takes a moment.</summary>
    void PrepareSurfaces();

    /// <summary>Takes a texture or a mesh over now, so that its first use costs nothing.</summary>
    void Prepare(Texture texture);
    void Prepare(Mesh mesh);

    /// <summary>Paints over a part of a texture whose pixels only the device keeps.</summary>
    void Paint(Texture texture, int left, int top, int width, ReadOnlySpan<byte> pixels);

    /// <summary>Forgets a texture until it is used again.</summary>
    void Release(Texture texture);

    /// <summary>What was drawn so far, for an image effect to read.</summary>
    Picture Grab();

    /// <summary>The window itself, or a picture that the next effect can read.</summary>
    Picture Target(Picture source, bool isLast);

    /// <summary>Draws a picture into another, changed by a material's shader or as it is.</summary>
    void DrawPicture(Picture source, Picture destination, Material? through);

    /// <summary>What was drawn so far of the screen, or of another part of the window.</summary>
    Texture Capture(PixelArea? part = null);

    /// <summary>Shows the picture.</summary>
    void Present();
}
