using System.Buffers.Binary;
using System.Text;

namespace Fivelane.Content;

/// <summary>Writes rows the way <see cref="TableReader"/> reads them.</summary>
public sealed class TableWriter
{
    readonly MemoryStream bytes = new();
    int rows;

    public TableWriter() => Write(0); // the number of rows, known at the end

    public void BeginRow()
    {
        rows++;
        WriteShort(0);
    }

    public void Write(int value)
    {
        Span<byte> b = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(b, value);
        bytes.Write(b);
    }

    public void Write(float value) => Write(BitConverter.SingleToInt32Bits(value));

    public void Write(string value)
    {
        byte[] text = Encoding.UTF8.GetBytes(value);
        int length = text.Length + sizeof(short);
        if (length > short.MaxValue) throw new FormatException("The text is too long");
        WriteShort((short)length);
        bytes.Write(text);
    }

    public byte[] Finish()
    {
        bytes.Position = 0;
        Write(rows);
        return bytes.ToArray();
    }

    void WriteShort(short value)
    {
        Span<byte> b = stackalloc byte[sizeof(short)];
        BinaryPrimitives.WriteInt16BigEndian(b, value);
        bytes.Write(b);
    }
}
