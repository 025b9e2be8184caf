namespace Fivelane.Engine;

/// <summary>Angles in degrees about the three axes, applied about z, then x, then y.</summary>
public static class Angles
{
    const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 a) => Quaternion.CreateFromYawPitchRoll(a.Y * Degree, a.X * Degree, a.Z * Degree);

    public static Quaternion ToRotation(float x, float y, float z) => ToRotation(new Vector3(x, y, z));

    /// <summary>A turn as angles, each from 0 to 360.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        // Elements of the rotation matrix Ry * Rx * Rz for column vectors.
        float m23 = 2 * (q.Y * q.Z - q.W * q.X);
        float x = MathF.Asin(Math.Clamp(-m23, -1, 1)), y, z;
        if (MathF.Abs(m23) < 0.999999f)
        {
            y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        else // straight up or down: only the sum of the other two is known
        {
            y = MathF.Atan2(-2 * (q.X * q.Z - q.W * q.Y), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        return new Vector3(Turn(x), Turn(y), Turn(z));

        static float Turn(float radians)
        {
            float d = radians / Degree;
            return d < -1e-4f ? d + 360 : MathF.Max(d, 0);
        }
    }

    /// <summary>The turn that points +z along a direction; no turn for no direction.</summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(direction);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f) // looking along "up": keep x level
        {
            x = Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ * -MathF.Sign(z.Y) : Vector3.UnitY, z);
        }
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
