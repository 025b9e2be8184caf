using System.Globalization;

namespace Fivelane.Engine;

/// <summary>Numbers, vectors, colours and the like as single words; what is written reads back bit for bit.</summary>
static class PlainValues
{
    sealed record Kind(Func<string, object> Read, Func<object, string> Write);

    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    static readonly Dictionary<Type, Kind> kinds = new()
    {
        [typeof(string)] = new(t => t, v => ValueText.Write((string)v, mayBeWord: false)),
        [typeof(bool)] = new(t => bool.Parse(t), v => (bool)v ? "true" : "false"),
        [typeof(byte)] = Number<byte>(),
        [typeof(short)] = Number<short>(),
        [typeof(ushort)] = Number<ushort>(),
        [typeof(int)] = Number<int>(),
        [typeof(uint)] = Number<uint>(),
        [typeof(long)] = Number<long>(),
        [typeof(float)] = Number<float>(),
        [typeof(double)] = Number<double>(),
        [typeof(Vector2)] = new(t => Floats(t, 2) is var f ? new Vector2(f[0], f[1]) : default, v => v is Vector2 p ? Join(p.X, p.Y) : ""),
        [typeof(Vector3)] = new(t => Vector(t), v => Write((Vector3)v)),
        [typeof(Vector4)] = new(t => Floats(t, 4) is var f ? new Vector4(f[0], f[1], f[2], f[3]) : default, v => v is Vector4 p
            ? Join(p.X, p.Y, p.Z, p.W) : ""),
        [typeof(Quaternion)] = new(t => Floats(t, 4) is var f ? new Quaternion(f[0], f[1], f[2], f[3]) : default, v => v is Quaternion q
            ? Join(q.X, q.Y, q.Z, q.W) : ""),
        [typeof(Color)] = new(t => ReadColor(t), v => Write((Color)v)),
    };

    public static bool Knows(Type type) => type.IsEnum || kinds.ContainsKey(type);

    public static object Read(string text, Type type) => type.IsEnum ? Enum.Parse(type, text, ignoreCase: true) : kinds[type].Read(text);

    public static string Write(object value) => value is Enum ? value.ToString()!.Replace(" ", "") : kinds[value.GetType()].Write(value);

    /// <summary>Two numbers leave z at 0.</summary>
    public static Vector3 Vector(string text) => Floats(text, 2, 3) is var f ? new Vector3(f[0], f[1], f.Length > 2 ? f[2] : 0) : default;

    public static string Write(Vector3 v) => Join(v.X, v.Y, v.Z);

    public static float[] Floats(string text, int least, int most = 0)
    {
        string[] parts = text.Split(',');
        if (parts.Length < least || parts.Length > Math.Max(least, most))
            throw new FormatException($"\"{text}\" should be {least} numbers with commas between");
        return [.. parts.Select(p => float.Parse(p, invariant))];
    }

    public static string Join(params ReadOnlySpan<float> values)
    {
        var text = new System.Text.StringBuilder();
        foreach (float v in values) text.Append(text.Length > 0 ? "," : "").Append(v.ToString(invariant));
        return text.ToString();
    }

    // Six or eight hexadecimal digits, or three or four shares.
    static Color ReadColor(string text)
    {
        if (text.Contains(',')) return Floats(text, 3, 4) is var f ? new Color(f[0], f[1], f[2], f.Length > 3 ? f[3] : 1) : default;
        if (text.Length is not (6 or 8) || !text.All(char.IsAsciiHexDigit)) throw new FormatException($"\"{text}\" is no colour");
        return Color.Parse(text);
    }

    static string Write(Color c)
    {
        string hex = Byte(c.R) + Byte(c.G) + Byte(c.B) + (c.A == 1 ? "" : Byte(c.A));
        return hex.Length >= 6 && Color.Parse(hex) == c ? hex : Join(c.R, c.G, c.B, c.A);

        static string Byte(float share) => share is >= 0 and <= 1 ? ((int)MathF.Round(share * 255)).ToString("x2") : "";
    }

    static Kind Number<T>() where T : INumberBase<T> =>
        new(t => T.Parse(t, NumberStyles.Float, invariant), v => ((IFormattable)v).ToString(null, invariant));
}
