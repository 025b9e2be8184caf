namespace Fivelane.Content;

/// <summary>
/// The parts of the texture sheets, as shares of a sheet: left, top, right, bottom. All sheets are divided alike, so that a mesh looks right
/// with any of them. A little is left off at the borders, where parts run into each other.
/// </summary>
static class Sheet
{
    const float In = 0.004f, Half = 0.5f, Gap = 0.01f;

    /// <summary>Tops of the path, of plates and panes. Half a sheet further down lies the same with an inlay.</summary>
    public static readonly Vector4 Top = new(In, In, Half - In, Half - In);

    /// <summary>What lies below an edge: its bright border above, the dark wall below.</summary>
    public static readonly Vector4 Wall = new(0.56f, 0.56f, 0.94f, 0.94f);

    /// <summary>Sides and lids of dangers.</summary>
    public static readonly Vector4 DangerSide = new(Gap, Gap, Half - Gap, Half - Gap), DangerTop = new(Gap, Half + Gap, Half - Gap, 1 - Gap);

    /// <summary>The city in the mist, on the sheet of crumbling tiles.</summary>
    public static readonly Vector4 SceneryTop = new(Half + Gap, Gap, 1 - Gap, Half - Gap), ScenerySide = new(Gap, Half + Gap, Half - Gap, 1 - Gap);
}
