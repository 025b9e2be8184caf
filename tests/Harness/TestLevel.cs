namespace Fivelane.Tests;

/// <summary>Puts a level that a test has written in place of a world's own.</summary>
static class TestLevel
{
    const string Head = "[header]\nwidth=5\nheight=14\ntilewidth=64\ntileheight=64\norientation=orthogonal\n\n[tilesets]\ntileset=tiles.png,64,64,0,0\n\n[layer]\ntype=Level\ndata=\n";

    /// <summary>Plain ground, and the row that a segment begins with.</summary>
    public const string Ground = "1,1,1,1,1", Start = "182,1,1,1,1";

    /// <summary>Rows of tile codes, the far end on top. The world ends with thirteen plain rows.</summary>
    public static void Write(int world, params IEnumerable<string> rows)
    {
        string text = Head + string.Concat(rows.Select(r => r + ",\n"));
        MemoryAssets.Set($"Buckets/Level{world}", CryptoUtil.StringEncryptByDES(text, CryptoUtil.SecureKey, CryptoUtil.SecureIV));
        MemoryAssets.Set($"Buckets/End{world}", Head + string.Concat(Enumerable.Repeat(Ground + ",\n", 12)) + Start + ",\n");
    }

    /// <summary>One segment of plain ground with some rows changed, by their place from the near end.</summary>
    public static IEnumerable<string> Plain(int rows, params (int Row, string Tiles)[] changes) =>
        Enumerable.Range(0, rows).Reverse().Select(row => changes.FirstOrDefault(c => c.Row == row).Tiles ?? (row == 0 ? Start : Ground));
}
