/*
 * Pins down the arithmetic of Directions: eight directions on a ring, numbered from Top at 0 to
 * TopLeft at 7, and Null, which is none of them. The tests cover mirrors, whole numbers beyond the
 * ring, the way from a direction to a step and back, and the answer to Null.
 */
namespace Fivelane.Tests;

public class DirectionsTests
{
    /// <summary>
    /// The horizontal mirror exchanges left and right and leaves Top alone; the vertical one
    /// exchanges top and bottom and leaves Right alone. Null stays Null in both.
    /// </summary>
    [Theory]
    [InlineData(Direction.Top, Direction.Top, Direction.Bottom)]
    [InlineData(Direction.TopRight, Direction.TopLeft, Direction.BottomRight)]
    [InlineData(Direction.Right, Direction.Left, Direction.Right)]
    [InlineData(Direction.BottomRight, Direction.BottomLeft, Direction.TopRight)]
    [InlineData(Direction.BottomLeft, Direction.BottomRight, Direction.TopLeft)]
    [InlineData(Direction.Null, Direction.Null, Direction.Null)]
    public void Mirrors_exchange_one_axis(Direction from, Direction horizontal, Direction vertical)
    {
        Assert.Equal(horizontal, Directions.GetFlippedHorizontal(from));
        Assert.Equal(vertical, Directions.GetFlippedVertical(from));
    }

    [Fact]
    public void Whole_numbers_run_round_the_ring()
    {
        // Negative numbers wrap too: -1 is 7, and -16 is two full rounds, thus 0. In the same way
        // 9 becomes 1 below.
        Assert.Equal(Direction.TopLeft, Directions.ToDirection(-1));
        Assert.Equal(Direction.Top, Directions.ToDirection(-16));
        Assert.Equal(new TileCoord(1, 1), Directions.ToOffset(9));
        Assert.Equal(Direction.TopLeft, Directions.GetCounterClockwise(Direction.Top, 9));
        // Null turned round gives Bottom, unlike in the mirrors, which hand Null back.
        Assert.Equal(Direction.Bottom, Directions.GetFlipped(Direction.Null));
    }

    [Fact]
    public void Every_step_leads_back_to_its_direction()
    {
        foreach (var direction in Directions.AllDirections)
        {
            var step = Directions.ToOffset(direction);
            // With whole numbers only the signs count: a corner stretched to (3, 2) is still that
            // corner.
            Assert.Equal(direction, Directions.ToDirection(3 * step.X, 2 * step.Y));
            // With real numbers left and right are exchanged.
            Assert.Equal(Directions.GetFlippedHorizontal(direction), Directions.ToDirection(step.X * 0.5f, step.Y * 0.5f));
            Assert.Equal(step.X != 0 && step.Y != 0, Directions.IsCorner(direction));
        }
    }

    [Fact]
    public void No_direction_moves_nothing_and_says_so()
    {
        Log.Enabled = true;
        EngineLog.Clear();
        int x = 3, y = 10;
        // The overload with ref moves the given place by one step. For Null it leaves the place
        // alone and writes one line to the log, which is why the log is switched on and emptied
        // first.
        Directions.ToOffset(Direction.Null, ref x, ref y);
        Assert.Equal((3, 10), (x, y));
        Assert.Contains("'Null'", Assert.Single(EngineLog.Lines).Text);
        Assert.Equal("Error", Directions.ToDescription((Direction)9));
        Log.Enabled = false;
    }
}
