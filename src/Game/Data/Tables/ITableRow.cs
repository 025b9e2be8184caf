namespace Fivelane.Game;

/// <summary>What the loader needs of a row type: the name of its table and empty rows to fill.</summary>
public interface ITableRow
{
    TableReader NewRow();
    string TableName { get; }
}
