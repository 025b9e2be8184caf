/*
 * Puts a recorder in place of the static Browser.Opener, so no browser starts, and checks that
 * Browser.Open hands on http and https addresses and returns false for paths, bare hosts and other
 * schemes.
 */
namespace Fivelane.Tests;

public class BrowserTests
{
    [Theory]
    [InlineData("https://example.com/a?b=c&d", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("example.com", false)]
    [InlineData("javascript:alert(1)", false)]
    public void Only_whole_web_addresses_are_opened(string address, bool opens)
    {
        var before = Browser.Opener;
        Uri? opened = null;
        Browser.Opener = uri => opened = uri;
        Assert.Equal(opens, Browser.Open(address));
        Assert.Equal(opens, opened is not null);
        Browser.Opener = before;
    }
}
