namespace Fivelane.Tests;

public class TileDangerTests
{
    /// <summary>A row with plain ground before and behind it, five rows ahead of the ball.</summary>
    static TestPath Lay(int world, string row) =>
        new(world, [.. Enumerable.Repeat("1,1,1,1,1", 6), row.Replace(' ', ','), .. Enumerable.Repeat("1,1,1,1,1", 7), "182,1,1,1,1"]);

    /// <summary>For each cell: r kills a rolling ball, a one in the air, x both, . none.</summary>
    static string Deaths(TestPath path, int row) =>
        string.Concat(Enumerable.Range(0, 5).Select(c => (path.Kills(row, c), path.Kills(row, c, jumping: true)) switch
        {
            (true, true) => 'x',
            (true, false) => 'r',
            (false, true) => 'a',
            _ => '.',
        }));

    [Theory]
    [InlineData(1, "1 1 9 1 10", "..r..")] // a crusher and the one that stays up
    [InlineData(1, "1 105 1 1 1", "rr...")] // a hammer over the two lanes beside it
    [InlineData(1, "1 106 1 1 1", ".rrr.")]
    [InlineData(1, "106 1 21 1 1", "rrr..")] // what was dangerous stays as it was
    [InlineData(1, "1 101 1 1 102", "rr..r")]
    [InlineData(1, "1 45 1 47 1", ".a.a.")] // floaters, with and without ground
    [InlineData(1, "1 1 29 1 1", "..x..")] // too tall to jump over its middle
    [InlineData(7, "1 123 1 1 1", ".rrrr")] // a turret's beam
    [InlineData(7, "1 1 89 89 1", ".rr..")] // two switchers move one lane to the left
    [InlineData(7, "1 1 49 1 1", ".rrr.")]
    [InlineData(7, "1 1 51 1 1", ".xax.")] // the open gate is rolled through
    [InlineData(7, "1 1 53 1 1", ".rrr.")]
    [InlineData(4, "141 143 144 145 147", "rxa.a")] // pillars by height, and those with a gap
    [InlineData(4, "142 148 149 146 1", "rxx..")]
    [InlineData(9, "1 1 135 1 1", ".r.r.")] // a snake lies left and right of its cell
    [InlineData(25, "1 1 311 1 1", ".....")] // the middle of a bridge
    [InlineData(25, "329 1 1 1 330", "xr.rx")] // spinning tops that face outwards
    [InlineData(34, "1 1 412 1 1", ".xrr.")] // a parcel that opens to the left
    [InlineData(42, "1 1 491 1 1", "xxaxx")]
    [InlineData(46, "1 1 526 1 1", ".xax.")]
    [InlineData(23, "1 1 299 1 297", "..x..")]
    public void The_ball_dies_where_the_hazard_reaches(int world, string row, string deaths)
    {
        using var path = Lay(world, row);
        Assert.Equal(deaths, Deaths(path, 8));
        Assert.Equal(world == 7 && row.Contains("49") ? "..r.." : ".....", Deaths(path, 9)); // the tower sends ahead too
        Assert.Empty(path.Complaints());
    }

    [Fact]
    public void A_hazard_that_slides_kills_where_it_is()
    {
        using var path = Lay(1, "1 1 25 1 1");
        path[8, 2].AnimTransform!.Position = new Vector3(3.9f, 8, 0);
        Assert.False(path.Kills(8, 2));
        path[8, 2].AnimTransform!.Position = new Vector3(2.9f, 8, 0);
        Assert.True(path.Kills(8, 2));
    }

    [Fact]
    public void Each_floor_has_its_own_dangers()
    {
        using var path = Lay(52, "1 1 629 630 1");
        Tile upper = path[8, 2], lower = path[8, 3];
        Assert.False(path.Kills(8, 2)); // the cannon above lets the ball below pass
        Assert.True(upper.IsFallen);
        Assert.True(path.Kills(8, 3));
        path.Place(2.5f, 8, Ball.SecondHeight);
        Assert.True(upper.ShouldKillBall(false, Ball.Position, out _));
        Assert.False(lower.ShouldKillBall(false, Ball.Position, out _));
        path.Ball.state = BallState.SecondFloorFallDown;
        path.Place(2.5f, 8, -4);
        Assert.False(lower.ShouldKillBall(false, Ball.Position, out _));
        path.Place(2.5f, 8, -2);
        Assert.True(lower.ShouldKillBall(false, Ball.Position, out _));
    }

    [Fact]
    public void A_trigger_disarms_the_lasers_of_its_colour_ahead()
    {
        using var path = new TestPath(9,
            "1,1,1,1,1",
            "1,55,56,1,1",
            "1,1,1,1,1",
            "1,1,1,1,1",
            "56,1,58,1,1",
            "1,1,77,1,1",
            "1,1,1,1,1",
            "182,1,1,1,1");
        path[2, 2].HidenMatchTriggerLaser();
        Assert.Equal("r.r..", Deaths(path, 3)); // too far to the side; another colour
        Assert.Equal(".r...", Deaths(path, 6)); // four rows on only straight ahead
    }

    [Fact]
    public void Hidden_and_fallen_tiles_kill_nobody()
    {
        using var path = Lay(1, "1 21 21 1 1");
        path[8, 1].HideRoot(true);
        Assert.False(path.Kills(8, 1));
        Assert.True(path[8, 1].IsFallen);
        path[8, 2].SetAsFallen();
        Assert.False(path[8, 2].CanKillBall);
    }
}
