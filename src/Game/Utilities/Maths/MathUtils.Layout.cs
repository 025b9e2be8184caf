namespace Fivelane.Game;

public static partial class MathUtils
{
    /// <summary>
    /// Column and row of an item in lines of equal width. Items count from 1, and so do columns and rows unless they are asked for from 0.
    /// </summary>
    public static TileCoord ColumnRowCoord(int number, int width, bool zeroBased = false)
    {
        int first = zeroBased ? 0 : 1, before = number - 1;
        return number < 1 || width < 1 ? new(before + first, first) : new(before % width + first, before / width + first);
    }

    public static void ColumnRow(int number, int width, out int column, out int row) => (column, row) = ColumnRowCoord(number, width);
    public static void ColumnRow(int number, int width, bool zeroBased, out int column, out int row) =>
        (column, row) = ColumnRowCoord(number, width, zeroBased);

    public static Vector2 ColumnRowVector(int number, int width)
    {
        var (column, row) = ColumnRowCoord(number, width);
        return new(column, row);
    }

    /// <summary>The Y of the first pair with the key as its X; -1 without one.</summary>
    public static bool TryLookupPair(TileCoord[] pairs, int key, out int value)
    {
        int found = Array.FindIndex(pairs, p => p.X == key);
        value = found < 0 ? -1 : pairs[found].Y;
        return found >= 0;
    }

    public static bool TryLookupPair(TileCoord[] pairs, int key) => TryLookupPair(pairs, key, out _);

    public static T[] Reversed<T>(T[] array)
    {
        T[] result = [.. array];
        Array.Reverse(result);
        return result;
    }

    /// <summary>
    /// Which item shows in every cell [column, row]. Full rows come first; an item of the rows that are left over spreads
    /// over its whole row.
    /// </summary>
    public static int[,] LayoutGrid(int count, int columns, int rows)
    {
        var grid = new int[columns, rows];
        int fullRows = columns * rows <= count ? rows : count <= rows ? 0 : count / columns;
        int item = 0;
        for (int r = 0; r < rows; r++)
        {
            bool full = r < fullRows;
            for (int c = 0; c < columns; c++) grid[c, r] = Min(full ? item + c : item, count - 1);
            item += full ? columns : 1;
        }
        return grid;
    }
}
