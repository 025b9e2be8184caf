/*
 * Lays thirty rows for world 1 and expects no complaints before or after rolling over them.
 */
namespace Fivelane.Tests.Level;

public class TileBoardTests
{
    [Fact]
    public void A_world_starts()
    {
        using var path = new TestPath(1, [.. Enumerable.Repeat("1,1,1,1,1", 29), "182,1,1,1,1"]);
        Assert.Empty(path.Complaints());
        path.Roll(30);
        Assert.Empty(path.Complaints());
    }
}
