using System.Globalization;
using Fivelane.Levels;

namespace Fivelane.Content;

/// <summary>Turns cells into values by their column's type, and checks what they refer to.</summary>
/// <param name="others">Files that the table's cells refer to.</param>
sealed class CellReader(IReadOnlyList<SourceFile> others)
{
    const string Texts = "Language_languagetable", Items = "Prop_prop";
    const int EnglishColumn = 2;

    readonly Dictionary<string, HashSet<string>> ids = [];

    /// <summary>The table that a type's cells name rows of, or null.</summary>
    public static string? TableOf(string type) =>
        type switch { "textId" or "worldName" => Texts, "itemId" => Items, "giftId" => "Prop_gift", _ => null };

    /// <summary>Writes one cell; an unreadable one throws a <see cref="FormatException"/>.</summary>
    public void Write(string type, TableLine row, int column, TableWriter writer)
    {
        string cell = row.Cells[column];
        switch (type)
        {
            case "int": writer.Write(Number(cell)); break;
            case "float": writer.Write(float.Parse(cell, CultureInfo.InvariantCulture)); break;
            case "text": writer.Write(Unescape(cell)); break;
            case "translation": writer.Write(Unescape(Translation(cell, row.Cells[EnglishColumn]))); break;
            case "color": writer.Write(Color(cell)); break;
            case "world": writer.Write(Number(cell) is >= 1 and <= WorldNumbers.Last and var world
                ? world : throw new FormatException($"There is no world {cell}")); break;
            case "worldName": Write("textId", row with { Cells = [$"{WorldNumbers.NamesFollow + Number(row.World)}"] }, 0, writer); break;
            case "gems": writer.Write(CountGems(row.World)); break;
            default:
                if (TableOf(type) is not { } table) throw new FormatException($"\"{type}\" is no type");
                if (cell != "-1" && !IdsOf(table).Contains(cell)) throw new FormatException($"{table} has no row {cell}");
                writer.Write(Number(cell));
                break;
        }
    }

    static int Number(string cell) => int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)
        ? value : throw new FormatException($"\"{cell}\" is no whole number");

    static string Unescape(string cell) => cell.Replace("\\n", "\n");

    /// <summary>The English text stands in for a missing one. Places for numbers must be the same, or the game fails to fill them.</summary>
    static string Translation(string cell, string english)
    {
        if (cell.Length == 0) return english;
        for (int i = 0; i < 3; i++)
            if (cell.Contains($"{{{i}}}") != english.Contains($"{{{i}}}"))
                throw new FormatException($"{{{i}}} stands in only one of \"{english}\" and \"{cell}\"");
        return cell;
    }

    static string Color(string cell) => cell.Length == 8 && uint.TryParse(cell, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out _)
        ? cell : throw new FormatException($"\"{cell}\" is no colour: it takes eight hexadecimal digits, RRGGBBAA");

    HashSet<string> IdsOf(string table)
    {
        if (ids.TryGetValue(table, out var known)) return known;
        var source = others.Single(f => f.Name == table);
        return ids[table] = [.. new SourceTable(source).Rows.Select(r => r.Cells[0])];
    }

    /// <summary>The gems of a world's level; 0 while it has none.</summary>
    int CountGems(string world)
    {
        var source = others.FirstOrDefault(f => f.Name == "Level" + world);
        return source is null ? 0 : TileRules.Places(LevelReader.Read(source.Text, []), rule => rule.Gem).Count();
    }
}
