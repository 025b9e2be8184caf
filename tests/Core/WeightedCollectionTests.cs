/*
 * Checks the weighted lists, the list of shared values and the fixed-size buffer by what they
 * draw, print, count and log. Each test builds its own collection and needs no device. The tests
 * that care about warnings hold a LoggedLines, whose Take hands out the lines gathered since the
 * previous Take, so the order of draws and Takes matters.
 */
namespace Fivelane.Tests;

public class WeightedCollectionTests
{
    [Fact]
    public void A_memory_of_one_makes_two_entries_alternate_whatever_they_weigh()
    {
        RandomUtils.SetSeed(35);
        // Weights of 3 to 1 would often give a twice in a row; strict alternation shows that the
        // memory outranks the weights.
        var list = new WeightedListRandom<string>(2, 1);
        list.Add("a", 3);
        list.Add("b", 1);
        string drawn = string.Concat(Enumerable.Range(0, 20).Select(_ => list.GetRandomNext()));
        // The expected run is shorter than the twenty draws and starts with a, so a drawing that
        // begins with b holds it too.
        Assert.Contains("abababababababababa", drawn);
    }

    [Fact]
    public void A_single_entry_comes_every_time_with_a_warning_from_the_second_on()
    {
        using var log = new LoggedLines();
        var list = new WeightedListRandom<string>(["a"]);
        Assert.Equal("a", list.GetRandomNext());
        Assert.Empty(log.Take());
        Assert.Equal("a", list.GetRandomNext());
        Assert.Single(log.Take());
        Log.Enabled = false;
        Assert.Equal("a", list.GetRandomNext());
        Assert.Empty(log.Take());
    }

    [Fact]
    public void Nothing_can_be_drawn_after_clearing()
    {
        using var log = new LoggedLines();
        var list = new WeightedListRandom<int>([7, 7, 8]);
        list.Clear();
        // The tuple is worked out from left to right: each of the three draws logs one line, and
        // the last one sets position before the next statement reads it.
        Assert.Equal((0, 0, -1, 0), (list.Count, list.GetRandomNext(), list.GetRandomIndex(), list.GetRandom(out int position)));
        Assert.Equal((-1, 3), (position, log.Take().Length));
    }

    [Fact]
    public void Positions_follow_their_entries()
    {
        using var log = new LoggedLines();
        // Equal values are gathered where the first one stood: b fills three positions, a and c
        // one each, which makes 5 positions for 3 entries.
        var list = new WeightedList<string>(["b", "a", "b", "c", "b"]);
        Assert.Equal(("b, b, b, a, c", "b, a, c", 5, 3), (list.ToString(), list.Describe(true), list.Count, list.EntryCount));
        list.Insert(1, "x");
        Assert.Equal("b, b, b, a, c, x", list.ToString());
        list.Remove("b");
        Assert.Equal("a, c, x", list.ToString());
        // Both weights are refused with -1, but only the negative one is logged; a weight of 0
        // passes in silence.
        Assert.Equal((-1, -1), (list.Add("y", 0), list.Add("y", -2)));
        Assert.Equal(
            ["WTLT: Input error: received invalid value of -2 for weights in Weighted List.Add() - please enter a value of 1 or more"], log.Take());

        Assert.Equal("x", list[5]); // the first entry, after a line of the position list
        list[5] = "z";
        Assert.Equal("a, c, x", list.ToString());
    }

    [Fact]
    public void Equal_values_share_one_entry_but_keep_their_places()
    {
        var list = new GeniusList<string>(["a", "b", "a", "c"]);
        Assert.Equal(("a, b, a, c", 3, 0), (list.ToString(), list.EntryCount, list.Add("a")));
        // Index 2 leads to the entry that positions 0, 2 and the newly added 4 share, so one write
        // changes three places.
        list[2] = "d";
        Assert.Equal("d, b, d, c, d", list.ToString());
    }

    [Fact]
    public void A_full_buffer_drops_its_oldest_value()
    {
        var buffer = new SmartBuffer<int>(3);
        // Add returns the index used. From the fourth value on it stays 2, because 1 and then 2
        // are dropped from the front.
        Assert.Equal([0, 1, 2, 2, 2], Enumerable.Range(1, 5).Select(buffer.Add));
        Assert.Equal("3, 4, 5", buffer.ToString());
        buffer.Insert(1, -9);
        Assert.Equal("4, -9, 5", buffer.ToString());
        // Minimum and Maximum go by value, Smallest and Largest by distance from zero: of 4, -9
        // and 5 the smallest is 4 and the largest -9.
        Assert.Equal((-9, 5, 4, -9, 0, 0), (buffer.Minimum, buffer.Maximum, buffer.Smallest, buffer.Largest, buffer.Sum, buffer.MeanInt));
        buffer.Clear();
        Assert.Equal((-1, 0, 0f), (buffer.Minimum, buffer.Sum, buffer.Mean));
    }
}
