/*
 * Writes small tables, bakes them with TablesStep and compares the packed bytes or the faults.
 * Every case goes through Bake, which lays down the language table first, because textId cells are
 * looked up in it.
 */
using Fivelane.Content;

namespace Fivelane.Tests;

public sealed class TablesStepTests : IDisposable
{
    /// <summary>
    /// Row 7 is the only text. It stops after the third column, so missing trailing translations
    /// must be accepted.
    /// </summary>
    static readonly string texts =
        "id:int\tkey:text\ten:text" + string.Concat(Languages.All.Skip(1).Select(static l => $"\t{l}:translation")) + "\n7\tname\tLevel {0}\n";

    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    IEnumerable<string> Bake(string table, string text)
    {
        folder.Write("content/tables/Language_languagetable.tsv", texts);
        string file = folder.Write($"content/tables/{table}.tsv", text);
        var baker = new Baker(
            new Sources(folder.Path, new Dictionary<string, string>()),
            Path.Combine(folder.Path, "package"), Path.Combine(folder.Path, "state"));
        baker.Run([new TablesStep()]);
        // The path of the temporary folder differs from run to run, so it is replaced before
        // comparing.
        return baker.Faults.Select(f => f.Replace(file, "table")).Order();
    }

    [Fact]
    public void A_table_is_packed_as_the_game_reads_it()
    {
        Assert.Empty(Bake("Error_errorTable", "id:int\tname:text\ta:textId\tb:textId\tc:textId\tlimit:int\n# a remark\n1000\tfull\t7\t-1\t7\t3\n"));
        // Numbers are packed high byte first: 1000 is 000003E8 and -1 is FFFFFFFF. The remark
        // leaves no bytes, and -1 passes as a textId although no such row exists.
        Assert.Equal(
            "00000001 0000 000003E8 0006 66756C6C 00000007 FFFFFFFF 00000007 00000003".Replace(" ", ""),
            Convert.ToHexString(File.ReadAllBytes(Path.Combine(folder.Path, "package/Base/ExcelData/Error_errorTable.bytes"))));
    }

    [Theory]
    [InlineData("1\tx\t7\t7\t8\t3", "(2): error CONTENT: c: Language_languagetable has no row 8")]
    [InlineData("1\tx\t7\t7\t7\tmany", "(2): error CONTENT: limit: \"many\" is no whole number")]
    [InlineData("1\tx\t7\t7\t7\t3\t4", "(2): error CONTENT: 7 cells, the table has 6 columns")]
    public void A_wrong_cell_is_told_with_its_line(string row, string expected) =>
        Assert.Equal(["table" + expected], Bake("Error_errorTable", $"id:int\tname:text\ta:textId\tb:textId\tc:textId\tlimit:int\n{row}\n"));

    [Fact]
    public void Columns_must_be_those_of_the_game() =>
        Assert.Contains("not those that the game reads", Assert.Single(Bake("Error_errorTable", "id:int\tname:text\n1\tx\n")));

    /// <summary>
    /// "Nivel" lands in the first translation column and lacks the {0} of its source text.
    /// </summary>
    [Fact]
    public void Translations_keep_the_places_for_numbers() =>
        Assert.Contains("{0} stands in only one of", Assert.Single(Bake("LanguageCn_languagetable", texts.Replace("Level {0}", "Level {0}\tNivel"))));
}
