namespace Fivelane.Game;

/// <summary>A data table as the game asks for it: its rows in file order, or one by its id.</summary>
public class DataTable<TRow> where TRow : TableRow<TRow>, new()
{
    sealed class Index : TableLoader<TRow, int>
    {
        protected override ITableRow CreateRow() => new TRow();
        protected override int GetKey(TRow row) => row.id;
    }

    readonly Index index = new();

    /// <summary>All rows in file order; the table's own list, for reading only.</summary>
    public List<TRow> GetAll() => index.GetAll();

    /// <summary>The row with the id, or null; the last one where several have it.</summary>
    public TRow? GetById(int id) => index.GetByKey(id);
}
