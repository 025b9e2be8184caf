namespace Fivelane.Engine;

/// <summary>Makes the quads that sprites and particles consist of. A sheet holds sixteen shapes, counted row by row.</summary>
static class SpriteShape
{
    /// <summary>A quad from its middle and halves of its two sides.</summary>
    /// <param name="paint">1 paints over what lies behind, 0 adds light.</param>
    public static Instance Make(Vector3 centre, Vector3 right, Vector3 up, int cell, Color color, float paint, float fogShare) => new(
        new Vector4(right.X, up.X, cell & 3, centre.X),
        new Vector4(right.Y, up.Y, cell >> 2, centre.Y),
        new Vector4(right.Z, up.Z, fogShare, centre.Z),
        new Vector4(color.R, color.G, color.B, paint) * color.A);

    /// <summary>Half of the side that lies across a direction and towards the eye, so that a streak is seen at its full width.</summary>
    public static Vector3 Across(Vector3 way, Vector3 centre, in Eye eye)
    {
        var side = Vector3.Cross(way, centre - eye.Position);
        float length = side.Length();
        return length > 1e-6f ? side / length : eye.Right;
    }
}
