/*
 * Sets positions and angles, and sets or multiplies scales, on any choice of axes. The public
 * overloads turn their arguments into three nullable numbers, where null means that the axis keeps
 * its value, and pass them to Place, Turn, Stretch or Size. Each of these resolves the object,
 * does nothing when it is missing, reads the current vector, lets Replace fill the gaps and writes
 * the whole vector back. Stretch works out new sizes from the current ones and leaves the writing
 * to Size. Positions and angles can be in world or parent terms, scales are local only.
 */
namespace Fivelane.Game;

// Axes that an operation does not name keep their values. A 3-vector for two axes gives its y and z when a value is set, and
// its x and y when a scale is changed; callers rely on both.
public static partial class TransformUtils
{
    public static void Set(ObjectRef o, float all, bool local = false) => Place(o, all, all, all, local);
    public static void Set(ObjectRef o, Vector3 to, bool local = false) => Place(o, to.X, to.Y, to.Z, local);
    public static void Set(ObjectRef o, float x, float y, float z, bool local = false) => Place(o, x, y, z, local);
    public static void SetX(ObjectRef o, float x, bool local = false) => Place(o, x, null, null, local);
    public static void SetY(ObjectRef o, float y, bool local = false) => Place(o, null, y, null, local);
    public static void SetZ(ObjectRef o, float z, bool local = false) => Place(o, null, null, z, local);
    public static void SetXY(ObjectRef o, float x, float y, bool local = false) => Place(o, x, y, null, local);
    public static void SetXZ(ObjectRef o, float x, float z, bool local = false) => Place(o, x, null, z, local);
    public static void SetYZ(ObjectRef o, float y, float z, bool local = false) => Place(o, null, y, z, local);
    /// <summary>
    /// A 3-vector (7, 8, 9) sets x to 8 and y to 9 here, and the 7 goes unused. SetXZ likewise puts
    /// 8 into x and 9 into z; only in SetYZ do the names agree. Changing the indices would move
    /// objects for callers that pass 3-vectors.
    /// </summary>
    public static void SetXY(ObjectRef o, AxisPair to, bool local = false) { var (x, y) = to.Take(1, 2); SetXY(o, x, y, local); }
    public static void SetXZ(ObjectRef o, AxisPair to, bool local = false) { var (x, z) = to.Take(1, 2); SetXZ(o, x, z, local); }
    public static void SetYZ(ObjectRef o, AxisPair to, bool local = false) { var (y, z) = to.Take(1, 2); SetYZ(o, y, z, local); }

    public static void SetAngle(ObjectRef o, float all, bool local = false) => Turn(o, all, all, all, local);
    public static void SetAngle(ObjectRef o, Vector3 to, bool local = false) => Turn(o, to.X, to.Y, to.Z, local);
    public static void SetAngle(ObjectRef o, float x, float y, float z, bool local = false) => Turn(o, x, y, z, local);
    public static void SetAngleX(ObjectRef o, float x, bool local = false) => Turn(o, x, null, null, local);
    public static void SetAngleY(ObjectRef o, float y, bool local = false) => Turn(o, null, y, null, local);
    public static void SetAngleZ(ObjectRef o, float z, bool local = false) => Turn(o, null, null, z, local);
    public static void SetAngleXY(ObjectRef o, float x, float y, bool local = false) => Turn(o, x, y, null, local);
    public static void SetAngleXZ(ObjectRef o, float x, float z, bool local = false) => Turn(o, x, null, z, local);
    public static void SetAngleYZ(ObjectRef o, float y, float z, bool local = false) => Turn(o, null, y, z, local);
    /// <summary>
    /// Same choice of components as for positions: (10, 20, 30) gives a pitch of 20 and a heading
    /// of 30.
    /// </summary>
    public static void SetAngleXY(ObjectRef o, AxisPair to, bool local = false) { var (x, y) = to.Take(1, 2); SetAngleXY(o, x, y, local); }
    public static void SetAngleXZ(ObjectRef o, AxisPair to, bool local = false) { var (x, z) = to.Take(1, 2); SetAngleXZ(o, x, z, local); }
    public static void SetAngleYZ(ObjectRef o, AxisPair to, bool local = false) { var (y, z) = to.Take(1, 2); SetAngleYZ(o, y, z, local); }

    /// <summary>Multiplies the local scale.</summary>
    public static void Scale(ObjectRef o, float all, bool negate = false) => Stretch(o, all, all, all, negate);
    public static void Scale(ObjectRef o, Vector3 by, bool negate = false) => Stretch(o, by.X, by.Y, by.Z, negate);
    public static void Scale(ObjectRef o, float x, float y, float z, bool negate = false) => Stretch(o, x, y, z, negate);
    /// <summary>
    /// The null axes stay null through the multiplication in Stretch, so y and z keep their size.
    /// Passing 1 would do the same, except with negate, which would then flip them too.
    /// </summary>
    public static void ScaleX(ObjectRef o, float x, bool negate = false) => Stretch(o, x, null, null, negate);
    public static void ScaleY(ObjectRef o, float y, bool negate = false) => Stretch(o, null, y, null, negate);
    public static void ScaleZ(ObjectRef o, float z, bool negate = false) => Stretch(o, null, null, z, negate);
    public static void ScaleXY(ObjectRef o, float x, float y, bool negate = false) => Stretch(o, x, y, null, negate);
    public static void ScaleXZ(ObjectRef o, float x, float z, bool negate = false) => Stretch(o, x, null, z, negate);
    public static void ScaleYZ(ObjectRef o, float y, float z, bool negate = false) => Stretch(o, null, y, z, negate);
    public static void ScaleXY(ObjectRef o, AxisPair by, bool negate = false) { var (x, y) = by.Take(0, 1); ScaleXY(o, x, y, negate); }
    /// <summary>
    /// Scales take the first two components for whichever axes are named: a 3-vector (2, 3, 4)
    /// multiplies x by 2 and z by 3. This differs from both SetXZ and MoveXZ.
    /// </summary>
    public static void ScaleXZ(ObjectRef o, AxisPair by, bool negate = false) { var (x, z) = by.Take(0, 1); ScaleXZ(o, x, z, negate); }
    public static void ScaleYZ(ObjectRef o, AxisPair by, bool negate = false) { var (y, z) = by.Take(0, 1); ScaleYZ(o, y, z, negate); }

    /// <summary>Replaces the local scale.</summary>
    public static void SetScale(ObjectRef o, float all, bool negate = false) => Size(o, all, all, all, negate);
    public static void SetScale(ObjectRef o, Vector3 to, bool negate = false) => Size(o, to.X, to.Y, to.Z, negate);
    public static void SetScale(ObjectRef o, float x, float y, float z, bool negate = false) => Size(o, x, y, z, negate);
    public static void SetScaleX(ObjectRef o, float x, bool negate = false) => Size(o, x, null, null, negate);
    public static void SetScaleY(ObjectRef o, float y, bool negate = false) => Size(o, null, y, null, negate);
    public static void SetScaleZ(ObjectRef o, float z, bool negate = false) => Size(o, null, null, z, negate);
    public static void SetScaleXY(ObjectRef o, float x, float y, bool negate = false) => Size(o, x, y, null, negate);
    public static void SetScaleXZ(ObjectRef o, float x, float z, bool negate = false) => Size(o, x, null, z, negate);
    public static void SetScaleYZ(ObjectRef o, float y, float z, bool negate = false) => Size(o, null, y, z, negate);
    public static void SetScaleXY(ObjectRef o, AxisPair to, bool negate = false) { var (x, y) = to.Take(0, 1); SetScaleXY(o, x, y, negate); }
    /// <summary>
    /// Indices as in ScaleXZ, so z gets the second component of a 3-vector and not its third.
    /// </summary>
    public static void SetScaleXZ(ObjectRef o, AxisPair to, bool negate = false) { var (x, z) = to.Take(0, 1); SetScaleXZ(o, x, z, negate); }
    public static void SetScaleYZ(ObjectRef o, AxisPair to, bool negate = false) { var (y, z) = to.Take(0, 1); SetScaleYZ(o, y, z, negate); }

    /// <summary>A copy of the vector with one or two coordinates replaced; a 3-vector gives those of the same name.</summary>
    public static Vector3 GetSetX(Vector3 v, float x) => v with { X = x };
    public static Vector3 GetSetY(Vector3 v, float y) => v with { Y = y };
    public static Vector3 GetSetZ(Vector3 v, float z) => v with { Z = z };
    public static Vector3 GetSetXY(Vector3 v, float x, float y) => v with { X = x, Y = y };
    public static Vector3 GetSetXZ(Vector3 v, float x, float z) => v with { X = x, Z = z };
    public static Vector3 GetSetYZ(Vector3 v, float y, float z) => v with { Y = y, Z = z };
    public static Vector3 GetSetXY(Vector3 v, AxisPair to) { var (x, y) = to.Take(0, 1); return GetSetXY(v, x, y); }
    /// <summary>
    /// Here the indices do follow the axis names, unlike in SetXZ and SetScaleXZ: from (7, 8, 9) x
    /// becomes 7 and z becomes 9.
    /// </summary>
    public static Vector3 GetSetXZ(Vector3 v, AxisPair to) { var (x, z) = to.Take(0, 2); return GetSetXZ(v, x, z); }
    public static Vector3 GetSetYZ(Vector3 v, AxisPair to) { var (y, z) = to.Take(1, 2); return GetSetYZ(v, y, z); }

    /// <summary>
    /// Moves something that was laid out for one shape of screen sideways to where it belongs on this one. Each call does it again.
    /// </summary>
    public static void SetRelativeToCorner(ObjectRef o, float designedAspect)
    {
        // Local x is multiplied by the screen's ratio over the designed one, so an object at local
        // x 0 stays put. With a ratio of 2 and a design for 1.6 the factor is 1.25: x 4 becomes 5,
        // and a second call makes it 6.25. Call it once for each layout.
        if (o.Transform is { } t) SetX(t, MathUtils.Ratio(Screen.Width, Screen.Height) / designedAspect * t.LocalPosition.X, local: true);
    }

    /// <summary>
    /// An axis left null keeps its coordinate in the chosen space. Under a rotated parent, setting
    /// world x alone can therefore change several local coordinates.
    /// </summary>
    static void Place(ObjectRef o, float? x, float? y, float? z, bool local)
    {
        if (o.Transform is not { } t) return;
        if (local) t.LocalPosition = Replace(t.LocalPosition, x, y, z);
        else t.Position = Replace(t.Position, x, y, z);
    }

    /// <summary>
    /// Setting a single angle still rewrites all three: the others are read from the transform and
    /// assigned back unchanged, in the same space. Angles are in degrees.
    /// </summary>
    static void Turn(ObjectRef o, float? x, float? y, float? z, bool local)
    {
        if (o.Transform is not { } t) return;
        if (local) t.LocalAngles = Replace(t.LocalAngles, x, y, z);
        else t.WorldAngles = Replace(t.WorldAngles, x, y, z);
    }

    /// <summary>
    /// A null factor times a number is null, so unnamed axes pass through untouched. A scale of (2,
    /// 3, 4) stretched by 2 on x and 0.5 on y becomes (4, 1.5, 4), or (-4, -1.5, 4) with negate.
    /// Repeated calls multiply up, and an axis that is 0 stays 0.
    /// </summary>
    static void Stretch(ObjectRef o, float? x, float? y, float? z, bool negate)
    {
        if (o.Transform is { } t) Size(o, x * t.LocalScale.X, y * t.LocalScale.Y, z * t.LocalScale.Z, negate);
    }

    /// <summary>
    /// Negate flips the numbers passed in, and minus null is still null, so kept axes also keep
    /// their sign. From SetScaleX, 3 with negate gives -3 whatever the scale was; from Stretch, the
    /// sign turns relative to the current one.
    /// </summary>
    static void Size(ObjectRef o, float? x, float? y, float? z, bool negate)
    {
        if (o.Transform is { } t) t.LocalScale = negate ? Replace(t.LocalScale, -x, -y, -z) : Replace(t.LocalScale, x, y, z);
    }

    /// <summary>
    /// Only null falls back to the old value; 0 is a real value and gets written.
    /// </summary>
    static Vector3 Replace(Vector3 v, float? x, float? y, float? z) => new(x ?? v.X, y ?? v.Y, z ?? v.Z);
}
