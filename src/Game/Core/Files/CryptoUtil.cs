using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Game;

/// <summary>
/// The one cipher and the one digest of everything that is stored or received: DES in Base64 text, and Base64 of MD5. The key
/// is no secret; this keeps curious hands off saved values and level files, and protects nothing.
/// </summary>
public static class CryptoUtil
{
    /// <summary>All enciphered data is made with these two; changing them makes it unreadable.</summary>
    public const string SecureKey = "40917352", SecureIV = "86203519";

    const string Failed = "DES加密出错";

    /// <summary>The enciphered text. With an unusable key it is the text itself; without a text or key, a fixed error text.</summary>
    public static string StringEncryptByDES(string? text, string? key, string? iv)
    {
        if (text is not null && key is not null && iv is not null)
            try { return Convert.ToBase64String(Des.Encrypt(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(iv))); }
            catch (CryptographicException) { }
        Log.Message("String Encrypt By DES is error!!!! : " + text);
        return key is null || iv is null ? Failed : text ?? Failed;
    }

    /// <summary>The plain text; the given text itself when it can't be deciphered. Throws when it is not even Base64.</summary>
    public static string StringDecryptByDES(string text, string key, string iv)
    {
        try { return Decipher(text, key, iv); }
        catch (CryptographicException)
        {
            Log.Message("String Decrypt By DES is error!!!! : " + text);
            return text;
        }
    }

    /// <summary>For those who must not take a damaged text for the value.</summary>
    public static bool TryDecipher(string text, out string plain)
    {
        try
        {
            plain = Decipher(text, SecureKey, SecureIV);
            return true;
        }
        catch (Exception e) when (e is CryptographicException or FormatException)
        {
            plain = "";
            return false;
        }
    }

    /// <summary>Base64 of the MD5 digest of a file; empty when there is none. A file that can't be read throws.</summary>
    public static string PathEncryptToStringByMD5(string path, int bufferSize)
    {
        if (!File.Exists(path)) return "";
        try
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(bufferSize, 1);
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize);
            return Convert.ToBase64String(MD5.HashData(file));
        }
        catch (Exception e)
        {
            throw new IOException($"{nameof(PathEncryptToStringByMD5)} ------>\n{e.Message}", e);
        }
    }

    static string Decipher(string text, string key, string iv) =>
        Encoding.UTF8.GetString(Des.Decrypt(Convert.FromBase64String(text), Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(iv)));
}
