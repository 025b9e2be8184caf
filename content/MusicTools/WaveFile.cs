using System.Runtime.InteropServices;

namespace Fivelane.Music;

/// <summary>Writes 16-bit stereo wave files, to listen with any player.</summary>
static class WaveFile
{
    public static void Write(string path, short[] stereo)
    {
        using var file = new BinaryWriter(File.Create(path));
        int bytes = stereo.Length * 2;
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(AudioClip.Rate);
        file.Write(AudioClip.Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        file.Write(MemoryMarshal.AsBytes<short>(stereo));
    }
}
