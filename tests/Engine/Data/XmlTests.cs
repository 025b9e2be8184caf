/*
 * Checks that a path is followed from the root through all matching branches, and that the text of
 * nested elements is joined in order with its spaces kept.
 */
namespace Fivelane.Tests;

public class XmlTests
{
    [Fact]
    public void Elements_are_found_by_path_in_order()
    {
        var root = Xml.Parse("<?xml version=\"1.0\"?><DATA><LINKS><A> one </A></LINKS><X/><LINKS><A>t<b>w</b>o</A></LINKS></DATA>");
        Assert.Equal([" one ", "two"], root.All("LINKS/A").Select(e => e.Text));
        Assert.Equal("DATA", root.Name);
        Assert.Null(root.First("LINKS/B"));
    }

    /// <summary>
    /// The second text is closed properly, so it is refused for its document type or the outside
    /// entity.
    /// </summary>
    [Theory]
    [InlineData("<a>")]
    [InlineData("<!DOCTYPE a [<!ENTITY b SYSTEM \"file:///etc/hostname\">]><a>&b;</a>")]
    public void Broken_or_risky_text_is_refused(string text) => Assert.Throws<FormatException>(() => Xml.Parse(text));
}
