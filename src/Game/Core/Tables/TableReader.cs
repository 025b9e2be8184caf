using System.Buffers.Binary;
using System.Text;

namespace Fivelane.Game;

/// <summary>
/// A row of a packed data table, with a number as key in its first column. The file holds nothing but values,
/// big-endian and back to back, so each row type reads its own columns in their order.
/// </summary>
public abstract class TableReader
{
    static readonly DateTime epoch = new(1970, 1, 1);

    short rowHeader;
    int position;
    byte[] data = [];

    public int id { get; protected set; }

    public abstract string TableName { get; }

    /// <summary>Reads the columns; false when the row can't be used.</summary>
    protected abstract bool ReadFields();

    /// <summary>Kept as it was read; nothing depends on it.</summary>
    public short RowHeader => rowHeader;

    /// <summary>Reads this row from a place in the table's file and returns the place behind it, or -1 for a row to leave out.</summary>
    public int ReadRow(byte[] data, int start)
    {
        this.data = data;
        position = start;
        rowHeader = ReadShort();
        bool usable = ReadFields();
        this.data = []; // the rows outlive the file
        return usable ? position : -1;
    }

    protected short ReadShort() => BinaryPrimitives.ReadInt16BigEndian(Take(2, "short"));
    protected bool ReadBool() => ReadShort() == 1;
    protected int ReadInt() => BinaryPrimitives.ReadInt32BigEndian(Take(4, "int"));
    protected long ReadLong() => BinaryPrimitives.ReadInt64BigEndian(Take(8, "long"));
    protected float ReadFloat() => BinaryPrimitives.ReadSingleBigEndian(Take(4, "float"));
    protected double ReadDouble() => BinaryPrimitives.ReadDoubleBigEndian(Take(8, "double"));

    /// <summary>Milliseconds since 1970.</summary>
    protected DateTime ReadDate() => epoch.AddTicks(ReadLong() * TimeSpan.TicksPerMillisecond);

    /// <summary>A length that counts its own two bytes, then UTF-8.</summary>
    protected string ReadString() => Encoding.UTF8.GetString(Take(BinaryPrimitives.ReadInt16BigEndian(Take(2, "text")) - sizeof(short)));

    /// <summary>For whoever proves a table: the kinds of values that rows ask for, which the file itself doesn't tell apart.</summary>
    [ThreadStatic] public static List<string>? Asked;

    ReadOnlySpan<byte> Take(int count, string? kind = null)
    {
        if (kind is not null) Asked?.Add(kind);
        if (count < 0 || position < 0 || position + count > data.Length)
            throw new InvalidDataException($"{TableName}: {count} bytes wanted at {position} of {data.Length}");
        var bytes = data.AsSpan(position, count);
        position += count;
        return bytes;
    }
}
