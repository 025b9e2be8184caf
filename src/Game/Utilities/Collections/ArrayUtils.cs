namespace Fivelane.Game;

public static class ArrayUtils
{
    public static string IntArrayToText(int[]? values) => values switch
    {
        null => "NULL",
        [] => "EMPTY",
        _ => ValueText.Join(values),
    };

    /// <summary>
    /// All whole numbers between the two, both included, rising; null when there are none. Mind the order: the last one comes first.
    /// </summary>
    public static int[]? IntRangeArray(int last, int first) => last < first ? null : [.. Enumerable.Range(first, last - first + 1)];
}
