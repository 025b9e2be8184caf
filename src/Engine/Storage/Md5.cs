using System.Buffers.Binary;

namespace Fivelane.Engine;

/// <summary>
/// The digest of RFC 1321, as a checksum and for names. On Linux the system's own comes with a library that takes 6 MB, and a twentieth of a second
/// of every start.
/// </summary>
static class Md5
{
    public const int Size = 16;

    const int Block = 64, Steps = 64, LengthSize = sizeof(long);

    static readonly uint[] sines = [.. Enumerable.Range(1, Steps).Select(static step => (uint)(Math.Abs(Math.Sin(step)) * (1L << 32)))];

    /// <summary>How far the four steps that take turns in a round shift, round by round.</summary>
    static ReadOnlySpan<byte> Shifts => [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];

    public static void Hash(ReadOnlySpan<byte> data, Span<byte> hash)
    {
        Span<uint> state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
        int whole = data.Length / Block * Block;
        Mix(state, data[..whole]);

        // Behind the data come a single bit, and in the end of a block how many bits there were.
        Span<byte> rest = stackalloc byte[2 * Block];
        rest.Clear();
        data[whole..].CopyTo(rest);
        int left = data.Length - whole;
        rest[left] = 0x80;
        if (left < Block - LengthSize) rest = rest[..Block];
        BinaryPrimitives.WriteInt64LittleEndian(rest[^LengthSize..], data.Length * 8L);
        Mix(state, rest);

        for (int i = 0; i < state.Length; i++) BinaryPrimitives.WriteUInt32LittleEndian(hash[(i * sizeof(uint))..], state[i]);
    }

    static void Mix(Span<uint> state, ReadOnlySpan<byte> blocks)
    {
        for (; blocks.Length > 0; blocks = blocks[Block..])
        {
            uint a = state[0], b = state[1], c = state[2], d = state[3];
            for (int i = 0; i < Steps; i++)
            {
                int round = i / 16;
                var (bits, word) = round switch
                {
                    0 => (b & c | ~b & d, i),
                    1 => (b & d | c & ~d, 5 * i + 1),
                    2 => (b ^ c ^ d, 3 * i + 5),
                    _ => (c ^ (b | ~d), 7 * i),
                };
                uint sum = a + bits + sines[i] + BinaryPrimitives.ReadUInt32LittleEndian(blocks[(word % 16 * sizeof(uint))..]);
                (a, b, c, d) = (d, b + BitOperations.RotateLeft(sum, Shifts[round * 4 + i % 4]), b, c);
            }
            state[0] += a;
            state[1] += b;
            state[2] += c;
            state[3] += d;
        }
    }
}
