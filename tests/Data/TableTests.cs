/*
 * Feeds hand-written bytes to LevelTable and checks which rows come out. Load places them in
 * MemoryAssets under the path the table reads from, then constructs the table. Damage ends the
 * reading but keeps the rows before it, and a line in EngineLog reports it.
 */
namespace Fivelane.Tests;

public sealed class TableTests : IDisposable
{
    /// <summary>
    /// Inside this class the name hides System.IO.Path.
    /// </summary>
    const string Path = "Base/ExcelData/Levels_levelTable";

    // Row count, then header, id, "one", and the six numbers of the row.
    const string OneRow = "00000001 0000 00000001 0005 6F6E65 00000001 00000001 00000014 00000003 00000000 00000000";

    /// <summary>
    /// xUnit makes a new instance for each test case, so each one begins with an empty log. Logging
    /// must be on for the damage line to be recorded; Dispose turns it off again and removes the
    /// assets.
    /// </summary>
    public TableTests()
    {
        Log.Enabled = true;
        EngineLog.Clear();
    }

    public void Dispose()
    {
        Log.Enabled = false;
        MemoryAssets.Clear();
    }

    static LevelTable Load(string hex)
    {
        // The spaces are for the reader of the constants; FromHexString does not accept them.
        MemoryAssets.Set(Path, Convert.FromHexString(hex.Replace(" ", "")));
        return new LevelTable();
    }

    [Fact]
    public void A_row_is_read_column_by_column()
    {
        var row = Assert.Single(Load(OneRow).GetAll());
        Assert.Equal((1, "one", 1, 1, 20, 3, 0, 0),
            (row.id, row.label, row.packaged, row.homeTab, row.diamondCount, row.crownCount, row.pickupKind, row.continuityPass));
        Assert.Empty(EngineLog.Lines);
    }

    [Fact]
    public void A_damaged_file_keeps_the_rows_before_the_damage()
    {
        // This changes the row count from 1 to 2 while the bytes still hold one row, so reading
        // breaks off where the second should begin.
        var table = Load(OneRow.Replace("00000001 0000 0", "00000002 0000 0"));
        Assert.Single(table.GetAll());
        Assert.Equal(20, table.GetById(1)!.diamondCount);
        Assert.Single(EngineLog.Lines);
    }

    [Theory]
    [InlineData("00000000")]
    [InlineData("00000001 0000 00000001 0001")] // a text shorter than its own length
    [InlineData("0000")]
    public void A_file_without_a_readable_row_gives_an_empty_table(string hex)
    {
        // The last case has two bytes, too few for the four-byte row count.
        var table = Load(hex);
        Assert.Empty(table.GetAll());
        Assert.Null(table.GetById(1));
    }

    [Fact]
    public void Of_rows_with_one_id_all_are_listed_and_the_last_is_found()
    {
        // Cutting off 9 characters removes the row count and its space, leaving a bare row that
        // can be repeated. The copy keeps id 1 but has the label "two".
        string row = OneRow[9..];
        var table = Load("00000002" + row + row.Replace("6F6E65", "74776F"));
        Assert.Equal(["one", "two"], table.GetAll().Select(r => r.label));
        Assert.Equal("two", table.GetById(1)!.label);
    }

    [Fact]
    public void The_registry_reads_a_table_once()
    {
        MemoryAssets.Set(Path, Convert.FromHexString(OneRow.Replace(" ", "")));
        var registry = new TableRegistry();
        Assert.Same(registry.GetLevelTable(), registry.GetLevelTable());
        Assert.Equal(1, MemoryAssets.Loads[Path]);
    }
}
