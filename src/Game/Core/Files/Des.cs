using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Fivelane.Game;

/// <summary>
/// The Data Encryption Standard (FIPS 46-3) with chained blocks and PKCS#7 padding. Systems begin to ship their crypto library
/// without this old cipher; written out here, saved games stay readable everywhere.
/// </summary>
static class Des
{
    const int Block = 8, Rounds = 16;

    // Places are counted from 1, the highest bit first, as in the standard.
    static ReadOnlySpan<byte> First =>
    [
        58, 50, 42, 34, 26, 18, 10, 2, 60, 52, 44, 36, 28, 20, 12, 4, 62, 54, 46, 38, 30, 22, 14, 6, 64, 56, 48, 40, 32, 24, 16, 8,
        57, 49, 41, 33, 25, 17, 9, 1, 59, 51, 43, 35, 27, 19, 11, 3, 61, 53, 45, 37, 29, 21, 13, 5, 63, 55, 47, 39, 31, 23, 15, 7,
    ];
    static ReadOnlySpan<byte> Last =>
    [
        40, 8, 48, 16, 56, 24, 64, 32, 39, 7, 47, 15, 55, 23, 63, 31, 38, 6, 46, 14, 54, 22, 62, 30, 37, 5, 45, 13, 53, 21, 61, 29,
        36, 4, 44, 12, 52, 20, 60, 28, 35, 3, 43, 11, 51, 19, 59, 27, 34, 2, 42, 10, 50, 18, 58, 26, 33, 1, 41, 9, 49, 17, 57, 25,
    ];
    static ReadOnlySpan<byte> AfterBoxes =>
        [16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10, 2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25];
    static ReadOnlySpan<byte> KeyHalves =>
    [
        57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
        63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
    ];
    static ReadOnlySpan<byte> RoundKey =>
    [
        14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
        41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
    ];

    /// <summary>Eight boxes of four rows of sixteen; each hexadecimal digit is one entry.</summary>
    static readonly string[] boxes =
    [
        "E4D12FB83A6C59070F74E2D1A6CB953841E8D62BFC973A50FC8249175B3EA06D",
        "F18E6B34972DC05A3D47F28EC01A69B50E7BA4D158C6932FD8A13F42B67C05E9",
        "A09E63F51DC7B428D709346A285ECBF1D6498F30B12C5AE71AD069874FE3B52C",
        "7DE3069A1285BC4FD8B56F03472C1AE9A690CB7DF13E52843F06A1D8945BC72E",
        "2C417AB6853FD0E9EB2C47D150FA3986421BAD78F9C5630EB8C71E2D6F09A453",
        "C1AF92680D34E75BAF427C9561DE0B389EF528C3704A1DB6432C95FABE17608D",
        "4B2EF08D3C975A61D0B7491AE35C2F8614BDC37EAF6805926BD814A7950FE23C",
        "D2846FB1A93E50C71FD8A374C56B0E927B419CE206ADF35821E74A8DFC90356B",
    ];

    /// <summary>What each box makes of six bits, already spread to where the round wants it.</summary>
    static readonly uint[] spread = SpreadBoxes();

    public static byte[] Encrypt(ReadOnlySpan<byte> plain, ReadOnlySpan<byte> key, ReadOnlySpan<byte> iv)
    {
        int padding = Block - plain.Length % Block;
        var data = new byte[plain.Length + padding];
        plain.CopyTo(data);
        data.AsSpan(plain.Length).Fill((byte)padding);

        ulong chain = ReadKey(iv);
        var keys = RoundKeys(key, decrypting: false);
        for (var rest = data.AsSpan(); rest.Length > 0; rest = rest[Block..])
        {
            chain = Run(chain ^ BinaryPrimitives.ReadUInt64BigEndian(rest), keys);
            BinaryPrimitives.WriteUInt64BigEndian(rest, chain);
        }
        return data;
    }

    /// <summary>Throws when length or padding show that this was not made with the key.</summary>
    public static byte[] Decrypt(ReadOnlySpan<byte> cipher, ReadOnlySpan<byte> key, ReadOnlySpan<byte> iv)
    {
        ulong chain = ReadKey(iv);
        var keys = RoundKeys(key, decrypting: true);
        if (cipher.Length == 0 || cipher.Length % Block != 0) throw new CryptographicException("The length is no multiple of a block");

        var data = new byte[cipher.Length];
        for (int i = 0; i < data.Length; i += Block)
        {
            ulong block = BinaryPrimitives.ReadUInt64BigEndian(cipher[i..]);
            BinaryPrimitives.WriteUInt64BigEndian(data.AsSpan(i), chain ^ Run(block, keys));
            chain = block;
        }
        int padding = data[^1];
        if (padding is 0 or > Block || data.AsSpan(data.Length - padding).ContainsAnyExcept((byte)padding))
            throw new CryptographicException("The padding is damaged");
        return data[..^padding];
    }

    static ulong ReadKey(ReadOnlySpan<byte> bytes) =>
        bytes.Length == Block ? BinaryPrimitives.ReadUInt64BigEndian(bytes) : throw new CryptographicException("Keys have eight bytes");

    static ulong Run(ulong block, ulong[] keys)
    {
        block = Permute(block, 64, First);
        uint left = (uint)(block >> 32), right = (uint)block;
        foreach (ulong key in keys)
        {
            uint mixed = 0;
            for (int box = 0; box < 8; box++)
            {
                // Each box sees four bits and one neighbour on either side.
                uint six = BitOperations.RotateLeft(right, 4 * box - 1) >> 26 ^ (uint)(key >> 42 - 6 * box) & 63;
                mixed |= spread[box << 6 | (int)six];
            }
            (left, right) = (right, left ^ mixed);
        }
        return Permute((ulong)right << 32 | left, 64, Last);
    }

    static ulong[] RoundKeys(ReadOnlySpan<byte> key, bool decrypting)
    {
        const uint half = (1 << 28) - 1;
        ulong both = Permute(ReadKey(key), 64, KeyHalves);
        uint c = (uint)(both >> 28), d = (uint)both & half;
        var keys = new ulong[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            int by = i is 0 or 1 or 8 or 15 ? 1 : 2;
            c = (c << by | c >> 28 - by) & half;
            d = (d << by | d >> 28 - by) & half;
            keys[decrypting ? Rounds - 1 - i : i] = Permute((ulong)c << 28 | d, 56, RoundKey);
        }
        return keys;
    }

    static uint[] SpreadBoxes()
    {
        var result = new uint[8 * 64];
        for (int i = 0; i < result.Length; i++)
        {
            int box = i >> 6, row = i >> 4 & 2 | i & 1, column = i >> 1 & 15;
            uint entry = Convert.ToUInt32(boxes[box][row * 16 + column].ToString(), 16);
            result[i] = (uint)Permute(entry << 28 - 4 * box, 32, AfterBoxes);
        }
        return result;
    }

    static ulong Permute(ulong value, int width, ReadOnlySpan<byte> places)
    {
        ulong result = 0;
        foreach (byte place in places) result = result << 1 | value >> width - place & 1;
        return result;
    }
}
