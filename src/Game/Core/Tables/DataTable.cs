using System.Buffers.Binary;

namespace Fivelane.Game;

/// <summary>
/// A data table: its rows in file order, or one by its id. The file is read whole when the table is made;
/// a missing one gives an empty table, a damaged one the rows before the damage.
/// </summary>
public class DataTable<TRow> where TRow : TableReader, new()
{
    const string Folder = "Base/ExcelData/";

    readonly List<TRow> rows = [];
    readonly Dictionary<int, TRow> byId = [];

    public DataTable()
    {
        try { ReadRows(); }
        catch (Exception e) { Log.Message(e.Message); }
        foreach (var row in rows) byId[row.id] = row;
    }

    /// <summary>All rows in file order; the table's own list, for reading only.</summary>
    public List<TRow> GetAll() => rows;

    /// <summary>The row with the id, or null; the last one where several have it.</summary>
    public TRow? GetById(int id) => byId.GetValueOrDefault(id);

    void ReadRows()
    {
        if (ResourceLoader.Load<DataAsset>(Folder + new TRow().TableName) is not { Bytes: { Length: > 0 } bytes }) return;
        int count = BinaryPrimitives.ReadInt32BigEndian(bytes), position = sizeof(int);
        for (int i = 0; i < count; i++)
        {
            var row = new TRow();
            position = row.ReadRow(bytes, position);
            if (position > 0) rows.Add(row);
        }
    }
}
