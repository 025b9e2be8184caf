namespace Fivelane.Game;

/// <summary>Counts the members of an enumeration from 0 on; what comes after a gap doesn't count.</summary>
public static class EnumUtils<EnumType> where EnumType : struct, Enum
{
    public static int ToInt(EnumType value) => Convert.ToInt32(value);

    /// <summary>The last of the numbers that name members without a gap; -1 when 0 names none.</summary>
    public static int MaxEnumAsInt()
    {
        int next = 0;
        while (Enum.IsDefined((EnumType)Enum.ToObject(typeof(EnumType), next))) next++;
        return next - 1;
    }

    public static int TotalEnums() => MaxEnumAsInt() + 1;
}
