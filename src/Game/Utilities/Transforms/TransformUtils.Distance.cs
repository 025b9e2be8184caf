namespace Fivelane.Game;

// Differences of world coordinates, a minus b where they keep their sign.
public static partial class TransformUtils
{
    /// <summary>-1 when an object is missing.</summary>
    public static float DistanceX(ObjectRef a, ObjectRef b, bool absolute = true) => Distance(a, b, 0, absolute);
    /// <inheritdoc cref="DistanceX"/>
    public static float DistanceY(ObjectRef a, ObjectRef b, bool absolute = true) => Distance(a, b, 1, absolute);
    /// <inheritdoc cref="DistanceX"/>
    public static float DistanceZ(ObjectRef a, ObjectRef b, bool absolute = true) => Distance(a, b, 2, absolute);

    /// <summary>0 when an object is missing.</summary>
    public static float DistanceXY(ObjectRef a, ObjectRef b) => DistanceXandY(a, b).Length();
    /// <inheritdoc cref="DistanceXY"/>
    public static float DistanceXZ(ObjectRef a, ObjectRef b) => DistanceXandZ(a, b).Length();
    /// <inheritdoc cref="DistanceXY"/>
    public static float DistanceYZ(ObjectRef a, ObjectRef b) => DistanceYandZ(a, b).Length();

    /// <summary>Absolute differences on the named axes, 0 on the others and when an object is missing.</summary>
    public static Vector3 DistanceXandY(ObjectRef a, ObjectRef b) => DistanceXYandZ(a, b) with { Z = 0 };
    /// <inheritdoc cref="DistanceXandY"/>
    public static Vector3 DistanceXandZ(ObjectRef a, ObjectRef b) => DistanceXYandZ(a, b) with { Y = 0 };
    /// <inheritdoc cref="DistanceXandY"/>
    public static Vector3 DistanceYandZ(ObjectRef a, ObjectRef b) => DistanceXYandZ(a, b) with { X = 0 };
    /// <inheritdoc cref="DistanceXandY"/>
    public static Vector3 DistanceXYandZ(ObjectRef a, ObjectRef b) =>
        a.Transform is { } ta && b.Transform is { } tb ? Vector3.Abs(ta.Position - tb.Position) : Vector3.Zero;

    static float Distance(ObjectRef a, ObjectRef b, int axis, bool absolute) =>
        a.Transform is { } ta && b.Transform is { } tb ? MathUtils.Difference(ta.Position[axis], tb.Position[axis], absolute) : -1;
}
