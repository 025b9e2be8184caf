/*
 * Maps a flat rectangle between local and world space corner by corner, so a turned one keeps its
 * shape until Bounds boxes it along the axes.
 */
namespace Fivelane.Engine;

/// <summary>The corners of a rectangle in space, from the lower left one clockwise.</summary>
public readonly record struct BoxCorners(Vector3 BottomLeft, Vector3 TopLeft, Vector3 TopRight, Vector3 BottomRight)
{
    /// <summary>
    /// Edges are taken unsorted, in the plane z = 0.
    /// </summary>
    public static BoxCorners Of(float left, float bottom, float right, float top) =>
        new(new(left, bottom, 0), new(left, top, 0), new(right, top, 0), new(right, bottom, 0));

    /// <summary>
    /// The middle of one diagonal suffices while the corners form a parallelogram.
    /// </summary>
    public Vector3 Centre => (BottomLeft + TopRight) / 2;

    public BoxCorners ToWorld(Transform from) =>
        new(from.PointToWorld(BottomLeft), from.PointToWorld(TopLeft), from.PointToWorld(TopRight), from.PointToWorld(BottomRight));

    public BoxCorners ToLocal(Transform of) =>
        new(of.PointToLocal(BottomLeft), of.PointToLocal(TopLeft), of.PointToLocal(TopRight), of.PointToLocal(BottomRight));

    /// <summary>
    /// After a turn any corner may be outermost: a 2 by 2 square turned 45 degrees spans about
    /// 2.83.
    /// </summary>
    public Bounds Bounds => new(
        Vector3.Min(Vector3.Min(BottomLeft, TopLeft), Vector3.Min(TopRight, BottomRight)),
        Vector3.Max(Vector3.Max(BottomLeft, TopLeft), Vector3.Max(TopRight, BottomRight)));
}
