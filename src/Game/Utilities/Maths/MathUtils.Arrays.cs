namespace Fivelane.Game;

public static partial class MathUtils
{
    public static bool ArrayContains<T>(T[] array, T value) => Array.IndexOf(array, value) >= 0;
    public static bool ArrayLacks<T>(T[] array, T value) => !ArrayContains(array, value);

    /// <summary>A missing array has neither valid nor invalid indexes.</summary>
    public static bool IsValidIndex<T>(int index, T[]? array) => array is not null && IsValidIndex(index, array.Length);
    public static bool IsInvalidIndex<T>(int index, T[]? array) => array is not null && IsInvalidIndex(index, array.Length);

    public static int FirstIndex(EngineObject[] array) => array.GetLowerBound(0);
}
