using System.Buffers.Binary;

namespace Fivelane.Game;

/// <summary>
/// All rows of one data table in file order, and by key. The file is read whole when the table is made; a missing one gives an
/// empty table, a damaged one the rows before the damage.
/// </summary>
public abstract class TableLoader<TRow, TKey> where TRow : TableReader where TKey : notnull
{
    const string Folder = "Base/ExcelData/";

    readonly List<TRow> rows = [];
    readonly Dictionary<TKey, TRow> byKey = [];

    protected TableLoader()
    {
        LoadRows();
        foreach (var row in rows) byKey[GetKey(row)] = row; // of rows with the same key, the last one counts
    }

    protected abstract ITableRow CreateRow();
    protected abstract TKey GetKey(TRow row);

    /// <summary>The table's own list: for reading only.</summary>
    public List<TRow> GetAll() => rows;

    /// <summary>The row with the key, or null.</summary>
    public TRow? GetByKey(TKey key) => byKey.GetValueOrDefault(key);

    void LoadRows()
    {
        try
        {
            var template = CreateRow();
            if (ResourceLoader.Load<DataAsset>(Folder + template.TableName) is not { Bytes: { Length: > 0 } bytes }) return;
            int count = BinaryPrimitives.ReadInt32BigEndian(bytes), position = sizeof(int);
            for (int i = 0; i < count; i++)
            {
                var row = (TRow)template.NewRow();
                position = row.ReadRow(bytes, position);
                if (position > 0) rows.Add(row);
            }
        }
        catch (Exception e)
        {
            Log.Message(e.Message);
        }
    }
}
