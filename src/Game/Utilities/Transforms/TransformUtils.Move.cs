/*
 * Shifts scene objects by an offset, either by a plain distance or by a speed for the current
 * frame. The public overloads only build a vector with 0 on the axes they do not name. Move hands
 * it straight to Shift, while Speed first goes through Run, which turns units a second into a
 * distance for this frame. Shift alone resolves the object and writes its position, so a missing
 * object, the sign and the choice between world and parent coordinates are settled there.
 */
namespace Fivelane.Game;

// Of a 3-vector for two axes the components of the same name count here.
public static partial class TransformUtils
{
    public static void Move(ObjectRef o, float all, bool local = false, bool negate = false) => Shift(o, new(all), local, negate);
    public static void Move(ObjectRef o, Vector3 by, bool local = false, bool negate = false) => Shift(o, by, local, negate);
    public static void Move(ObjectRef o, float x, float y, float z, bool local = false, bool negate = false) => Shift(o, new(x, y, z), local, negate);
    public static void MoveX(ObjectRef o, float x, bool local = false, bool negate = false) => Shift(o, new(x, 0, 0), local, negate);
    public static void MoveY(ObjectRef o, float y, bool local = false, bool negate = false) => Shift(o, new(0, y, 0), local, negate);
    public static void MoveZ(ObjectRef o, float z, bool local = false, bool negate = false) => Shift(o, new(0, 0, z), local, negate);
    public static void MoveXY(ObjectRef o, float x, float y, bool local = false, bool negate = false) => Shift(o, new(x, y, 0), local, negate);
    public static void MoveXZ(ObjectRef o, float x, float z, bool local = false, bool negate = false) => Shift(o, new(x, 0, z), local, negate);
    public static void MoveYZ(ObjectRef o, float y, float z, bool local = false, bool negate = false) => Shift(o, new(0, y, z), local, negate);
    /// <summary>
    /// Take picks components 0 and 1, so a 3-vector (7, 8, 9) moves by 7 on x and 8 on y. MoveXZ
    /// picks 0 and 2, MoveYZ 1 and 2. The index pairs of the Set methods differ, so don't copy them
    /// here.
    /// </summary>
    public static void MoveXY(ObjectRef o, AxisPair by, bool local = false,
        bool negate = false) { var (x, y) = by.Take(0, 1); MoveXY(o, x, y, local, negate); }
    public static void MoveXZ(ObjectRef o, AxisPair by, bool local = false,
        bool negate = false) { var (x, z) = by.Take(0, 2); MoveXZ(o, x, z, local, negate); }
    public static void MoveYZ(ObjectRef o, AxisPair by, bool local = false,
        bool negate = false) { var (y, z) = by.Take(1, 2); MoveYZ(o, y, z, local, negate); }

    /// <summary>One frame of movement at a speed in units a second.</summary>
    public static void Speed(ObjectRef o, float all, bool local = false, bool negate = false) => Run(o, new(all), local, negate);
    public static void Speed(ObjectRef o, Vector3 speed, bool local = false, bool negate = false) => Run(o, speed, local, negate);
    public static void Speed(ObjectRef o, float x, float y, float z, bool local = false, bool negate = false) => Run(o, new(x, y, z), local, negate);
    public static void SpeedX(ObjectRef o, float x, bool local = false, bool negate = false) => Run(o, new(x, 0, 0), local, negate);
    public static void SpeedY(ObjectRef o, float y, bool local = false, bool negate = false) => Run(o, new(0, y, 0), local, negate);
    public static void SpeedZ(ObjectRef o, float z, bool local = false, bool negate = false) => Run(o, new(0, 0, z), local, negate);
    public static void SpeedXY(ObjectRef o, float x, float y, bool local = false, bool negate = false) => Run(o, new(x, y, 0), local, negate);
    public static void SpeedXZ(ObjectRef o, float x, float z, bool local = false, bool negate = false) => Run(o, new(x, 0, z), local, negate);
    public static void SpeedYZ(ObjectRef o, float y, float z, bool local = false, bool negate = false) => Run(o, new(0, y, z), local, negate);
    public static void SpeedXY(ObjectRef o, AxisPair speed, bool local = false,
        bool negate = false) { var (x, y) = speed.Take(0, 1); SpeedXY(o, x, y, local, negate); }
    public static void SpeedXZ(ObjectRef o, AxisPair speed, bool local = false,
        bool negate = false) { var (x, z) = speed.Take(0, 2); SpeedXZ(o, x, z, local, negate); }
    public static void SpeedYZ(ObjectRef o, AxisPair speed, bool local = false,
        bool negate = false) { var (y, z) = speed.Take(1, 2); SpeedYZ(o, y, z, local, negate); }

    /// <summary>
    /// Meant for one call in each frame, as a second call in the same frame adds the step again.
    /// With Time.Smooth at 0.02, a speed of 5 gives a step of 0.1.
    /// </summary>
    static void Run(ObjectRef o, Vector3 speed, bool local, bool negate) => Shift(o, speed * Time.Smooth, local, negate);

    static void Shift(ObjectRef o, Vector3 by, bool local, bool negate)
    {
        if (o.Transform is not { } t) return;
        // Turns the whole offset round before the space is chosen, so both branches below see the
        // same sign.
        if (negate) by = -by;
        // The offset runs along the parent's axes here; the object's own rotation does not steer
        // it.
        if (local) t.LocalPosition += by;
        else t.Position += by;
    }
}
