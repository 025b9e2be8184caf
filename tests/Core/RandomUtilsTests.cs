/*
 * Pins down the random helpers by reseeding RandomUtils before a run, so that exact draws or
 * stable counts can be compared. Two sequences taken after the same seed must match, and helpers
 * with nothing to choose from must leave the sequence where it was. Enum conversion and
 * RandNextIndex are checked through their results and the lines that LoggedLines collects, which
 * Take hands over and empties.
 */
namespace Fivelane.Tests;

public class RandomUtilsTests
{
    enum Gap { None, First, Third = 3 }

    [Fact]
    public void The_same_seed_gives_the_same_draws_whatever_ornaments_do()
    {
        static float[] Draw(bool disturbed)
        {
            RandomUtils.SetSeed(35);
            return [.. Enumerable.Range(0, 200).Select(i =>
            {
                // The extra draw comes from a separate source and must not shift the seeded
                // sequence; if both shared one state, the second run would differ.
                if (disturbed) RandomSource.Ornaments.NextUnit();
                return i % 2 == 0 ? RandomUtils.Int(0, 9) : RandomUtils.Float(3, 1);
            })];
        }
        Assert.Equal(Draw(false), Draw(true));
    }

    /// <summary>
    /// The counts fit a last number with 0.4 times the weight of the others: 100,000 / 1.4 is
    /// 71,429 and 100,000 / 2.4 is 41,667.
    /// </summary>
    [Theory]
    [InlineData(71_429, 28_571)]
    [InlineData(41_667, 41_667, 16_667)]
    public void The_largest_number_of_a_range_comes_up_less_often(params int[] expected)
    {
        RandomUtils.SetSeed(35);
        var times = new int[expected.Length];
        for (int i = 0; i < 100_000; i++) times[RandomUtils.Int(0, expected.Length - 1)]++;
        Assert.All(times.Zip(expected), t => Assert.InRange(t.First, t.Second - 700, t.Second + 700));
    }

    [Fact]
    public void A_range_of_one_number_gives_that_number()
    {
        for (int i = 0; i < 1000; i++) Assert.Equal((5, 0, 0), (RandomUtils.Int(5, 5), RandomUtils.Index(1), RandomUtils.Index(0)));
    }

    [Fact]
    public void Nothing_to_choose_from_costs_no_draw()
    {
        RandomUtils.SetSeed(1);
        float first = RandomUtils.Float();
        RandomUtils.SetSeed(1);
        Assert.Null(RandomUtils.Element<string>([]));
        RandomUtils.AlternatingSign();
        Assert.Equal(first, RandomUtils.Float());
    }

    [Fact]
    public void A_number_without_a_member_gives_the_zero_member_and_one_line()
    {
        using var log = new LoggedLines();
        Assert.Equal(Gap.Third, RandomUtils.EnumValue<Gap>(3, 3));
        Assert.Empty(log.Take());
        Assert.Equal(Gap.None, RandomUtils.EnumValue<Gap>(2, 2));
        Assert.Equal(["MTUT: ERROR: Unable to convert random integer 2 to a Gap enum - returning default Gap of None instead"], log.Take());
    }

    [Fact]
    public void A_committed_pick_does_not_come_again_at_once()
    {
        using var log = new LoggedLines();
        var next = new RandNextIndex(4);
        for (int i = 0, last = -1; i < 200; i++)
        {
            int pick = next.Next(true);
            Assert.InRange(pick, 0, 3);
            Assert.NotEqual(last, pick);
            last = pick;
        }
        next.Next(false);
        // Next(false) leaves the pick open, so one ConfirmChoice is accepted and the second finds
        // nothing to confirm.
        next.ConfirmChoice();
        Assert.Empty(log.Take());
        next.ConfirmChoice();
        Assert.Equal(["RNNT: Attempt to confirm choice when no choice has been confirmed"], log.Take());
        Assert.Equal((0, "Rand choice: [empty]"), (new RandNextIndex(1).Next(true), new RandNextIndex(0, 1, 0).ToString()));
    }
}
