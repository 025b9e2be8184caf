/*
 * Fixes the formats and failure behaviour of stored text: DES encryption, MD5 file digests, the
 * plain and secured values of PrefsStore, and the switch in PrefsGate. Cipher texts are compared
 * literally, because a change in encoding, padding or mode would make values already stored
 * unreadable. Failures differ by method: some return a substitute and log a line, others throw.
 */
namespace Fivelane.Tests;

public class StoredTextTests
{
    const string Key = CryptoUtil.SecureKey, Iv = CryptoUtil.SecureIV;

    // Made with another program.
    [Theory]
    [InlineData("", "scs1QQEcNbE=")]
    [InlineData("15", "zCjSKsdrm7o=")]
    [InlineData("0,0,0", "LC1XIfqgVlg=")]
    [InlineData("12345678", "cTpXJmcmmiuyLL0MknVM9q==")]
    public void Texts_are_enciphered_as_everybody_expects(string plain, string cipher)
    {
        // Padding adds a block when the text fills its last one: "12345678" becomes 16 bytes, or
        // 24 Base64 characters, while "15" becomes 8 bytes, or 12 characters.
        Assert.Equal(cipher, CryptoUtil.StringEncryptByDES(plain, Key, Iv));
        Assert.Equal(plain, CryptoUtil.StringDecryptByDES(cipher, Key, Iv));
    }

    [Fact]
    public void Any_key_and_text_comes_back_and_a_wrong_key_gives_the_input_with_a_line()
    {
        using var log = new LoggedLines();
        const string text = "五条车道, five lanes, more than one block";
        // The key has 7 characters but 8 bytes in UTF-8, because ÿ takes two. DES needs exactly 8,
        // so an encoding with one byte per character would fail here.
        string cipher = CryptoUtil.StringEncryptByDES(text, "k3y~ÿ.#", "\0\u0001\u0002\u0003\u0004\u0005\u0006\u0007");
        Assert.Equal(text, CryptoUtil.StringDecryptByDES(cipher, "k3y~ÿ.#", "\0\u0001\u0002\u0003\u0004\u0005\u0006\u0007"));
        Assert.Empty(log.Take());
        // With a wrong key the caller gets its input back and no exception, so a failure can be
        // seen only in the log or by comparing.
        Assert.Equal(cipher, CryptoUtil.StringDecryptByDES(cipher, Key, Iv));
        Assert.Equal(["String Decrypt By DES is error!!!! : " + cipher], log.Take());
        // A key of 7 bytes is refused, and the text comes back unencrypted.
        Assert.Equal(text, CryptoUtil.StringEncryptByDES(text, "7 bytes", Iv));
        Assert.Equal("DES加密出错", CryptoUtil.StringEncryptByDES(null, Key, Iv));
        // Text that is not Base64 throws, unlike a wrong key. PrefsStore turns the same "abc" into
        // the default.
        Assert.Throws<FormatException>(() => CryptoUtil.StringDecryptByDES("abc", Key, Iv));
    }

    [Fact]
    public void A_digest_covers_the_whole_file_or_fails()
    {
        string path = Path.GetTempFileName();
        try
        {
            // The temporary file is created empty, so this is the MD5 digest of no bytes.
            Assert.Equal("1B2M2Y8AsgTpgAmY7PhCfg==", CryptoUtil.PathEncryptToStringByMD5(path, 16384));
            File.WriteAllText(path, new string('x', 100_000));
            // 7 does not divide 100,000, so the last read fills 5 bytes of the buffer. Digesting
            // the whole buffer there would give a different result.
            Assert.Equal(CryptoUtil.PathEncryptToStringByMD5(path, 7), CryptoUtil.PathEncryptToStringByMD5(path, 16384));
            var failure = Assert.Throws<IOException>(() => CryptoUtil.PathEncryptToStringByMD5(path, 0));
            Assert.StartsWith("PathEncryptToStringByMD5 ------>\n", failure.Message);
        }
        finally { File.Delete(path); }
        Assert.Equal("", CryptoUtil.PathEncryptToStringByMD5(path, 16384));
    }

    [Fact]
    public void A_member_and_its_name_are_the_same_key()
    {
        PrefsStore.SetValue(PrefsKey.KEY_UNLOCK_TIME_Level_.For(12), "7");
        Assert.Equal("7", PrefsStore.GetValue("KEY_UNLOCK_TIME_Level_12", "0"));
        PrefsStore.SetSecuredValue(PrefsKey.KEY_SHOW_DUN_AD, "1");
        Assert.Equal("1", PrefsStore.GetSecuredValue("KEY_SHOW_DUN_AD", "0"));
        // The plain getter sees the enciphered text, so a value has to be read the way it was
        // written.
        Assert.NotEqual("1", PrefsStore.GetValue(PrefsKey.KEY_SHOW_DUN_AD, "0"));
    }

    [Theory]
    [InlineData("abc")]
    [InlineData("AAAAAAAAAAA=")]
    [InlineData("")]
    public void A_damaged_value_reads_as_the_default_with_a_line(string stored)
    {
        using var log = new LoggedLines();
        PrefsStore.SetValue("damaged", stored);
        Assert.Equal("0,0,0", PrefsStore.GetSecuredValue("damaged", "0,0,0"));
        Assert.Single(log.Take());
        PrefsStore.SetSecuredValue("damaged", "5");
        // Writing null leaves the earlier value in place, hence the 5 below.
        PrefsStore.SetSecuredValue("damaged", null);
        Assert.Equal("5", PrefsStore.GetSecuredValue("damaged", "0"));
    }

    [Fact]
    public void A_closed_gate_reads_and_writes_nothing()
    {
        PrefsGate.SetInt("gate", 7);
        PrefsGate.Enabled = false;
        // The gate is shared by the whole program; leaving it closed would break tests that run
        // later.
        try
        {
            PrefsGate.SetInt("gate", 8);
            PrefsGate.DeleteKey("gate");
            // A closed gate answers with fixed values and ignores the caller's defaults: -1 rather
            // than 5, and an empty text rather than "x".
            Assert.Equal((false, -1, -1f, ""),
                (PrefsGate.HasKey("gate"), PrefsGate.GetInt("gate", 5), PrefsGate.GetFloat("gate"), PrefsGate.GetString("gate", "x")));
        }
        finally { PrefsGate.Enabled = true; }
        Assert.Equal((7, 5), (PrefsGate.GetInt("gate"), PrefsGate.GetInt("no gate", 5)));
    }
}
