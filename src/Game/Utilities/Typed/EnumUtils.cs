namespace Fivelane.Game;

/// <summary>Counts the members of an enumeration from 0 on, where what comes after a gap doesn't count, and steps from one to the next.</summary>
public static partial class EnumUtils<EnumType> where EnumType : struct, Enum
{
    public static int ToInt(EnumType value) => Convert.ToInt32(value);

    /// <summary>The last of the numbers that name members without a gap; -1 when 0 names none.</summary>
    public static int MaxEnumAsInt()
    {
        int next = 0;
        while (CanParseToEnum(next)) next++;
        return next - 1;
    }

    public static int TotalEnums() => MaxEnumAsInt() + 1;
    public static float MaxEnumAsFloat() => MaxEnumAsInt();
    public static float TotalEnumsAsFloat() => TotalEnums();
    public static EnumType MaxEnum() => ParseToEnum(MaxEnumAsInt());

    /// <summary>The member after a number, or the one for 0 behind the last.</summary>
    public static EnumType NextEnum(int value, out bool wrapped)
    {
        wrapped = !CanParseToEnum(value + 1);
        return FromInt(wrapped ? 0 : value + 1);
    }

    public static EnumType NextEnum(int value) => NextEnum(value, out _);
    public static EnumType NextEnum(EnumType value, out bool wrapped) => NextEnum(ToInt(value), out wrapped);
    public static EnumType NextEnum(EnumType value) => NextEnum(value, out _);
    public static void NextEnum(ref EnumType value, out bool wrapped) => value = NextEnum(value, out wrapped);
    public static void NextEnum(ref EnumType value) => value = NextEnum(value, out _);

    /// <summary>The member's name, or with blanks: "LevelSetIn" reads "Level Set In".</summary>
    public static string ToString(EnumType value, bool spaced)
    {
        string name = value.ToString();
        return spaced ? string.Concat(name.Select((c, i) => i > 0 && c == char.ToUpperInvariant(c) ? $" {c}" : c.ToString())) : name;
    }

    static EnumType FromInt(int value) => (EnumType)Enum.ToObject(typeof(EnumType), value);
}
