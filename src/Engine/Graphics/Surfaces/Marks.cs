namespace Fivelane.Engine;

/// <summary>What a corner tells the shader instead of a colour, so that one mesh serves all themes.</summary>
/// <param name="Sky">How open it is to the sky: 1 on top, less in nooks and towards the ground.</param>
/// <param name="Rim">1 paints it in the theme's rim colour.</param>
/// <param name="Glow">1 shines by itself.</param>
/// <param name="Sheen">1 mirrors the light.</param>
public readonly record struct Marks(float Sky, float Rim = 0, float Glow = 0, float Sheen = 0);

/// <summary>A corner with all that a mesh keeps of it.</summary>
/// <param name="OnCell">Its place on the cell of the texture sheet, from the upper left (0, 0) to the lower right.</param>
public readonly record struct MeshCorner(Vector3 Place, Marks Marks, Vector2 OnCell);
