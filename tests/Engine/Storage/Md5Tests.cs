using System.Security.Cryptography;

namespace Fivelane.Tests;

public class Md5Tests
{
    [Theory]
    [InlineData(0)]
    [InlineData(55)]
    [InlineData(56)]
    [InlineData(64)]
    [InlineData(1000)]
    public void Answers_what_the_system_does(int length)
    {
        byte[] data = [.. Enumerable.Range(0, length).Select(static i => (byte)(i * i))], hash = new byte[Md5.Size];
        Md5.Hash(data, hash);
        Assert.Equal(MD5.HashData(data), hash);
    }
}
