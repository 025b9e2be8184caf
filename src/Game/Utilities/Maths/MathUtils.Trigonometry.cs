namespace Fivelane.Game;

public static partial class MathUtils
{
    public static float Sin(float radians) => MathF.Sin(radians);
    public static float Cos(float radians) => MathF.Cos(radians);
    public static float Tan(float radians) => MathF.Tan(radians);
    public static float Asin(float v) => MathF.Asin(v);
    public static float Acos(float v) => MathF.Acos(v);
    public static float Atan(float v) => MathF.Atan(v);

    public static float DegToRad(float degrees) => degrees * Pi / 180;
    static float RadToDeg(float radians) => radians * 180 / Pi;

    public static float SinDeg(float degrees) => MathF.Sin(DegToRad(degrees));
    public static float CosDeg(float degrees) => MathF.Cos(DegToRad(degrees));
    public static float TanDeg(float degrees) => MathF.Tan(DegToRad(degrees));
    public static float AsinDeg(float v) => RadToDeg(MathF.Asin(v));
    public static float AcosDeg(float v) => RadToDeg(MathF.Acos(v));
    public static float AtanDeg(float v) => RadToDeg(MathF.Atan(v));

    /// <summary>How far away something one unit high fills the view angle.</summary>
    public static float ViewDistance(float degrees) => 0.5f / TanDeg(degrees * 0.5f);
    public static float ViewDistanceDifference(float a, float b) => ViewDistance(a) - ViewDistance(b);

    public static Vector2 FromAngle(float radians, float length) => FromAngle(radians, length, length);
    public static Vector2 FromAngle(float radians, Vector2 radius) => FromAngle(radians, radius.X, radius.Y);
    public static Vector2 FromAngle(float radians, float radiusX, float radiusY) => new(radiusX * MathF.Cos(radians), radiusY * MathF.Sin(radians));
}
