namespace Fivelane.Game;

/// <summary>A row with a number as key, its first column.</summary>
public abstract class TableRow<TSelf> : TableReader where TSelf : TableRow<TSelf>, new()
{
    public int id { get; protected set; }

    public sealed override TableReader NewRow() => new TSelf();
}
