/*
 * Checks ranges and the index cycler at their edges: reversed bounds, counted ends, starts outside
 * the range and ranges that can't be cycled. The range tests mostly compare several results of one
 * object, while the cycler tests also depend on the order of calls, because a move changes
 * Current.
 */
namespace Fivelane.Tests;

public class RangeTests
{
    [Fact]
    public void A_reversed_range_keeps_its_direction()
    {
        var range = new FloatRange(10, 0);
        Assert.Equal((10, 0, 10, 5), (range.Minimum, range.Maximum, range.Length, range.Midpoint));
        Assert.Equal((10, 0, 0), (range.Lerp(0), range.Lerp(1), range.InverseLerp(10)));
        Assert.False(range.IsWithin(5));
        Assert.True(range.IsWithin(5, out bool below));
        Assert.False(below);
        // 5 lies above the maximum 0 and becomes 0, while -5 lies below the minimum 10 and becomes
        // 10.
        Assert.Equal((0, 10), (range.Clamp(5), range.Clamp(-5)));
        Assert.Equal("Range: 10 to 0, length: 10", range.ToString(true));
    }

    [Fact]
    public void A_whole_range_counts_its_ends_when_asked_and_follows_its_bounds()
    {
        var range = new IntRange(0, 4, true);
        Assert.Equal((4, 4, 0), (range.Previous(0), range.Wrap(-1), range.Next(4)));
        range.SetMaximumAsFloat(4.5f);
        range.AddToMaximum(3);
        // The 4.5 was stored as 4, so adding 3 gives 7, and counting both ends gives a length of
        // 8.
        Assert.Equal((7, 8, 7f), (range.Maximum, range.Length, range.MaximumAsFloat));
        Assert.Equal((5f, 0.75f), (new IntRange(2, 6).Lerp(0.25f, true), new IntRange(2, 6).InverseLerp(5)));
        Assert.Equal("Range: 2 to 5, length: 4", new IntRange(2, 5, true).ToString());
    }

    /// <summary>
    /// An outside start wraps by the number of indexes: in 2 to 4, start 9 is 7 past the minimum, 7
    /// % 3 is 1, so Current is 3.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 7, 2, true)]
    [InlineData(0, 4, -1, 4, true)]
    [InlineData(2, 4, 9, 3, true)]
    [InlineData(0, 0, 0, 0, false)]
    [InlineData(-1, 3, 0, 0, false)]
    public void A_cycler_starts_inside_and_may_stand_still(int minimum, int maximum, int start, int current, bool moves)
    {
        var cycler = new IndexCycler(minimum, maximum, start);
        Assert.Equal((current, moves), (cycler.Current, cycler.CanCycle));
        Assert.Equal(moves, cycler.MoveForward());
        if (!moves) Assert.Equal((-1, current), (cycler.Next(), cycler.Current));
        cycler.Reset();
        Assert.Equal(current, cycler.Current);
    }

    [Fact]
    public void Moving_back_before_each_read_plays_a_list_from_its_end()
    {
        var cycler = new IndexCycler(3);
        Assert.Equal([2, 1, 0, 2], Enumerable.Range(0, 4).Select(_ => cycler.Previous()));
        Assert.False(cycler.SetCurrent(7));
        Assert.Equal(1, cycler.Current);
    }
}
