namespace Fivelane.Content;

/// <summary>
/// Pictures that lie on balls (see <see cref="BallSheet"/>). A skin gives the colour in every direction: x to the right, y away from the one who
/// looks at its face, z upwards. It is pure calculation, so that lines run on over the folds of the picture.
/// </summary>
static class Skin
{
    const int Size = 256, Grain = 2;

    public static byte[] Paint(Func<Vector3, Color> skin) => Paint(Size, (x, y) =>
    {
        var sum = Vector4.Zero;
        for (int part = 0; part < Grain * Grain; part++)
            sum += skin(BallSheet.DirectionAt(new Vector2(x + (part % Grain + 0.5f) / Grain, y + (part / Grain + 0.5f) / Grain) / Size)).ToVector4();
        return sum / (Grain * Grain);
    });

    /// <summary>A square picture by its pixels, counted from the upper left.</summary>
    public static byte[] Paint(int size, Func<int, int, Vector4> colorAt)
    {
        byte[] pixels = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            var color = Vector4.Clamp(colorAt(i % size, i / size), Vector4.Zero, Vector4.One) * 255;
            for (int part = 0; part < 4; part++) pixels[i * 4 + part] = (byte)(color[part] + 0.5f);
        }
        return Pictures.EncodePng(new Texture(size, size, pixels));
    }

    public static Color Ink(uint rgb) => Color.Bytes((int)(rgb >> 16 & 255), (int)(rgb >> 8 & 255), (int)(rgb & 255));

    /// <summary>Lays a colour over another where the distance to a shape's border is negative, with a soft edge.</summary>
    public static Color With(this Color below, uint ink, float distance, float strength = 1)
    {
        const float sharpness = 70;
        float cover = Math.Clamp(0.5f - distance * sharpness, 0, 1) * strength;
        return cover > 0 ? Color.Lerp(below, Ink(ink), cover) : below;
    }

    /// <summary>Distance to an ellipse around a place, or to a disc.</summary>
    public static float Oval(Vector2 at, float halfWidth, float? halfHeight = null)
    {
        float high = halfHeight ?? halfWidth;
        return (new Vector2(at.X / halfWidth, at.Y / high).Length() - 1) * MathF.Min(halfWidth, high);
    }

    public static float Box(Vector2 at, float halfWidth, float halfHeight) => MathF.Max(MathF.Abs(at.X) - halfWidth, MathF.Abs(at.Y) - halfHeight);

    /// <summary>Distance to a line with round ends.</summary>
    public static float Stroke(Vector2 at, Vector2 from, Vector2 to, float half)
    {
        var way = to - from;
        float share = Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(at, from + way * share) - half;
    }

    /// <summary>Keeps a shape to the side with the face, or to the one behind.</summary>
    public static float InFront(this float distance, Vector3 at, bool behind = false) => MathF.Max(distance, behind ? -at.Y : at.Y);
}
