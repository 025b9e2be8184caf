namespace Fivelane.Game;

// These work with level headings within 90 degrees of straight ahead: something behind the viewer gets the heading of its
// mirror image in front.
public static partial class TransformUtils
{
    /// <summary>
    /// Turns the viewer towards the target. With a blend below 1 it looks only part of the way there from where its parent
    /// looks; a viewer without a parent gets one for this.
    /// </summary>
    public static void LookAt(ObjectRef viewer, ObjectRef target, float blend = 1)
    {
        if (viewer.Transform is not { } v || target.Transform is not { } t) return;
        if (!(blend < 1))
        {
            LookFromTo(v, Vector3.Zero, t, 1);
            return;
        }
        if (v.Parent is null)
        {
            var parent = new SceneObject(v.Name + "'s Parent");
            Align(parent, v);
            v.SetParent(parent.Transform);
        }
        LookFromTo(v, GetPositionBefore(v.Parent!, 1), t, blend);
    }

    /// <summary>Turns the viewer towards a point on the way from the start (blend 0) to the end (blend 1).</summary>
    public static void LookFromTo(ObjectRef viewer, PointRef start, PointRef end, float blend)
    {
        if (viewer.Transform is { } v && start.Point is { } from && end.Point is { } to)
            v.WorldAngles = AnglesTowards(v.Position, AimPoint(from, to, blend), v.WorldAngles.Y);
    }

    /// <summary>Pitch and heading from a place towards a point between start and end.</summary>
    public static Vector3 GetLookAt(Vector3 viewer, Vector3 start, Vector3 end, float blend) =>
        AnglesTowards(viewer, AimPoint(start, end, blend), 0);

    /// <summary>Pitch and heading from one object to another; a blend below 1 starts from where the viewer looks now.</summary>
    public static Vector3 GetLookAt(Transform viewer, Transform target, float blend = 1) =>
        AnglesTowards(viewer.Position, AimPoint(GetPositionBefore(viewer, 1), target.Position, blend), viewer.WorldAngles.Y);

    /// <summary>How far the viewer's pitch and heading are from facing the target, not wrapped; 0 when one is missing.</summary>
    public static Vector2 GetLookAtXY(ObjectRef viewer, ObjectRef target)
    {
        if (viewer.Transform is not { } v || target.Transform is not { } t) return Vector2.Zero;
        var (now, wanted) = (v.WorldAngles, GetLookAt(v, t));
        return new Vector2(now.X - wanted.X, now.Y - wanted.Y);
    }

    /// <summary>Length of that offset; -1 when an object is missing.</summary>
    public static float GetLookAtDegrees(ObjectRef viewer, ObjectRef target) =>
        viewer.Transform is null || target.Transform is null ? -1 : GetLookAtXY(viewer, target).Length();

    /// <summary>Heading of the direction (-a, -b) in degrees from +z towards +x, from -90 up to 270.</summary>
    public static float GetLookAtAngle(float a, float b)
    {
        if (Motion.Approximately(b, 0)) return a > 0 ? -90 : 90;
        float heading = MathUtils.AtanDeg(a / b);
        return b > 0 ? heading + 180 : heading;
    }

    static Vector3 AimPoint(Vector3 start, Vector3 end, float blend) =>
        !(blend < 1) ? end : blend <= 0 ? start : start + (end - start) * blend;

    static Vector3 AnglesTowards(Vector3 from, Vector3 aim, float headingIfVertical)
    {
        var way = aim - from;
        float level = MathUtils.Hypot(way.X, way.Z);
        if (level == 0) return new Vector3(-90 * MathF.Sign(way.Y), headingIfVertical, 0);
        // Rounding can leave the level distance a hair shorter than its own x.
        return new Vector3(-MathUtils.AtanDeg(way.Y / level), MathUtils.AsinDeg(Math.Clamp(way.X / level, -1, 1)), 0);
    }
}
