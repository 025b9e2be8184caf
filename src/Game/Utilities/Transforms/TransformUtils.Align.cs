namespace Fivelane.Game;

public static partial class TransformUtils
{
    /// <summary>Gives the object the reference's place and turn in the world; as its child if told so.</summary>
    public static void Align(ObjectRef o, ObjectRef reference, bool keepParent = false)
    {
        if (o.Transform is not { } t || reference.Transform is not { } r) return;
        if (keepParent)
        {
            t.SetParent(r);
            Freeze(t);
        }
        else (t.Position, t.Rotation) = (r.Position, r.Rotation);
    }

    /// <summary>Takes over one world coordinate of the reference, plus an offset. The axis is given as a unit vector, 0 for all.</summary>
    public static void Align(ObjectRef o, ObjectRef reference, Vector3 alignOnly, float offset = 0)
    {
        if (o.Transform is not { } t || reference.Transform is not { } r) return;
        var axis = Vector3.Abs(alignOnly);
        if (Motion.Approximately(axis, Vector3.Zero)) Align(t, r);
        else if (Motion.Approximately(axis, Vector3.UnitX)) SetX(t, r.Position.X + offset);
        else if (Motion.Approximately(axis, Vector3.UnitY)) SetY(t, r.Position.Y + offset);
        else if (Motion.Approximately(axis, Vector3.UnitZ)) SetZ(t, r.Position.Z + offset);
        else Log.Message(ErrorStrings.ValueUnexpected(alignOnly, "alignOnly Vector"));
    }

    /// <summary>Moves the object to the point that the reference looks at, so far ahead of it.</summary>
    public static void PositionBefore(ObjectRef o, ObjectRef reference, float distance = 1)
    {
        if (o.Transform is { } t && reference.Transform is { } r) t.Position = GetPositionBefore(r, distance);
    }

    public static Vector3 GetPositionBefore(Transform reference, float distance) => GetPositionBefore(reference, reference, distance);

    public static Vector3 GetPositionBefore(Transform position, Transform angles, float distance) =>
        GetPositionBefore(position.Position, angles.WorldAngles, distance);

    /// <summary>The distance is a level one: a steep look reaches farther up or down, never less far ahead.</summary>
    public static Vector3 GetPositionBefore(Vector3 position, Vector3 angles, float distance) =>
        position + distance * new Vector3(MathUtils.SinDeg(angles.Y), -MathUtils.TanDeg(angles.X), MathUtils.CosDeg(angles.Y));

    /// <summary>Moves the object around a pivot in the plane of x and y, from +x towards +y; it does not turn itself.</summary>
    public static void RotateAroundXY(ObjectRef o, float pivotX, float pivotY, float degrees)
    {
        if (o.Transform is not { } t) return;
        var (sin, cos) = (MathUtils.SinDeg(degrees), MathUtils.CosDeg(degrees));
        float dx = t.Position.X - pivotX, dy = t.Position.Y - pivotY;
        SetXY(t, pivotX + dx * cos - dy * sin, pivotY + dx * sin + dy * cos);
    }

    public static void RotateAroundXY(ObjectRef o, ObjectRef pivot, float degrees)
    {
        if (pivot.Transform is { } p) RotateAroundXY(o, p.Position.X, p.Position.Y, degrees);
    }
}
