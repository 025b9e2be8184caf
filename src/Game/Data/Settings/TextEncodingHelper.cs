using System.Text;

namespace Fivelane.Game;

/// <summary>Reads values that are built in scrambled, so that they don't meet the eye.</summary>
public static class TextEncodingHelper
{
    /// <summary>Ends every scrambled text; what follows is filling.</summary>
    internal const char Terminator = '\uE000';

    public static string Unscramble(ReadOnlySpan<byte> key, ReadOnlySpan<byte> data)
    {
        var plain = new byte[data.Length];
        for (int i = 0; i < plain.Length; i++) plain[i] = (byte)(data[i] ^ key[i % key.Length]);
        string text = Encoding.UTF8.GetString(plain);
        int end = text.IndexOf(Terminator);
        return end < 0 ? text : text[..end];
    }
}
