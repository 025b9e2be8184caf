/*
 * Checks that RecommendVideoEntry reads films in order and stops at the first faulty one, and that
 * a film has a colour only if its entry gives the parts.
 */
namespace Fivelane.Tests;

public class FilmListTests
{
    const string First = """{"id":5,"text":"A","url":"u","type":1}""", Blue = """{"id":5,"text":"B","url":"u","type":2,"color":{"r":0,"g":0,"b":255,"a":255}}""";

    /// <summary>
    /// An id in quotes or a missing url is a mistake. In the fourth list Blue stands behind one and
    /// is lost, so reading stops there and does not skip.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("{", 0)]
    [InlineData("[" + First + "," + Blue + "]", 2)]
    [InlineData("[" + First + """,{"id":"6","text":"C","url":"u","type":1},""" + Blue + "]", 1)] // what stands before a mistake counts
    [InlineData("[" + First + """,{"id":6,"text":"C","type":1}]""", 1)]
    public void A_list_is_read_up_to_its_first_mistake(string list, int films) =>
        Assert.Equal(films, RecommendVideoEntry.ReadList(list.StartsWith('[') ? $$"""{"recommendList":{{list}}}""" : list).Count);

    [Fact]
    public void Only_a_film_that_names_a_colour_has_one()
    {
        // The third film has a color object with nothing in it, which counts as no colour.
        var films = RecommendVideoEntry.ReadList(
            $$"""{"recommendList":[{{First}},{{Blue}},{{Blue.Replace("\"r\":0,\"g\":0,\"b\":255,\"a\":255", "")}}]}""");
        Assert.Equal([null, Color.Bytes(0, 0, 255), null], films.Select(static f => f.Color));
    }
}
