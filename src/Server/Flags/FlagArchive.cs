using System.IO.Compression;

namespace Fivelane.Server;

/// <summary>The pictures of all flags in one archive, named by the codes of their countries; games fetch it once.</summary>
static class FlagArchive
{
    static readonly Lazy<byte[]> bytes = new(Pack);

    public static byte[] Bytes => bytes.Value;

    static byte[] Pack()
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
            foreach (string line in TextResource.Lines("flags.txt"))
            {
                string[] parts = line.Split(' ', 2);
                using var entry = archive.CreateEntry(parts[0] + ".png", CompressionLevel.NoCompression).Open();
                entry.Write(FlagArtist.Draw(parts[1]));
            }
        return packed.ToArray();
    }
}
