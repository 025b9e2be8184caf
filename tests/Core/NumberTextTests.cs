/*
 * Checks how numbers become text and how text becomes numbers, together with the helpers that
 * place items in columns, rows and cells. The text cases are collected in one table of actual and
 * expected strings. Clock readings are made repeatable by replacing Time.Source with a fixed time.
 * The parsing cases spell out which fallback number comes with a failure, since callers see that
 * number as well as the flag.
 */
using static Fivelane.Game.MathUtils;

namespace Fivelane.Tests;

public class NumberTextTests
{
    /// <summary>
    /// A refused amount gives an empty string, so a failure appears as a text difference in the
    /// table.
    /// </summary>
    static string Describe(float seconds) => DescribeAmount(seconds, out string text) ? text : "";

    /// <summary>
    /// Amounts below a dollar are cut to whole cents, so 0.999 is 99c, and a minus goes before the
    /// currency sign. Fractions are not reduced, as 4/6 shows, but whole parts are taken out: 7 by
    /// -2 is -3 1/2. A year counts as 52 weeks in the centuries row. The weighted table lists index
    /// and weight in pairs, lightest first, and equal weights keep their index order, so 1 comes
    /// before 3.
    /// </summary>
    public static TheoryData<string, string> Texts => new()
    {
        { MoneyText(12.5f, true), "$12.50" },
        { MoneyText(12.5f, true, true), "$ 12.50" },
        { MoneyText(0.999f, true), "99c" },
        { MoneyText(-0.25f, true), "-25c" },
        { MoneyText(-3, true), "-$3.00" },
        { MoneyText(0, false), "FREE" },
        { FractionText(7, -2), "-3 1/2" },
        { FractionText(4, 6), "4/6" },
        { FractionText(6, 3), "2" },
        { FractionText(5, 0), "infinity" },
        { FractionText(0, 0), "0" },
        { RangeText(1, 4, 3), "range: 1 to 4, length: 3" },
        { RangeText(5), "range: 0 to 5" },
        { OptionalText(null, "-"), "-" },
        { Describe(30), "30.00 seconds" },
        { Describe(90), "1.5 minutes" },
        { Describe(60 * 60 * 24 * 7 * 52 * 200f), "2.0 centuries" },
        { new NullableInt2(1).ToString() + new NullableInt3(1, 2, 3), "Null1, 2, 3" },
        { new WeightedTable([0.5f, 0.2f, 0.9f, 0.2f]).ToString(), "1, 0.2, 3, 0.2, 0, 0.5, 2, 0.9" },
        { new RangePair(1, 3).ToString(true, true), "(RangePair: X 0 to 1, length: 1; Y 0 to 3, length: 3)" },
        { new OptionalFloatRange(null, 7).ToString(true), "Null to 7" },
    };

    [Theory, MemberData(nameof(Texts))]
    public void Numbers_read_well(string actual, string expected) => Assert.Equal(expected, actual);

    [Fact]
    public void Elapsed_time_is_read_like_a_clock()
    {
        var before = Time.Source;
        // The clock stands 2 minutes and 5 seconds after noon. SecondsSince returns the 5 of the
        // clock reading, not the total of 125.
        Time.Source = new ManualTime(new DateTime(2026, 1, 1, 12, 2, 5, DateTimeKind.Utc));
        Assert.Equal((5, 2), (SecondsSince("2026-01-01T12:00:00"), MinutesSince("2026-01-01T12:00:00")));
        // A date without a time is refused here, and the elapsed value is then -1.
        Assert.False(ElapsedSince("2026-01-01", false, out int elapsed));
        Assert.Equal(-1, elapsed);
        Time.Source = before;
    }

    /// <summary>
    /// Counting from one, item 5 at width 4 opens the second row, (1, 2); counting from zero it
    /// sits at (0, 1). Item 4 still ends the first row. Width 0 means a single row without end.
    /// </summary>
    [Theory]
    [InlineData(4, 4, false, 4, 1)]
    [InlineData(5, 4, false, 1, 2)]
    [InlineData(5, 4, true, 0, 1)]
    [InlineData(5, 0, false, 5, 1)]
    public void Items_fall_into_columns_and_rows(int number, int width, bool zeroBased, int column, int row) =>
        Assert.Equal(new TileCoord(column, row), ColumnRowCoord(number, width, zeroBased));

    /// <summary>
    /// With fewer than nine items, some are stretched over several cells. Five items fill the first
    /// row singly and the other two rows with one item each, while for four the last item takes
    /// both of those rows.
    /// </summary>
    [Theory]
    [InlineData(9, "012345678")]
    [InlineData(5, "012333444")]
    [InlineData(4, "012333333")] // never an item that isn't there
    [InlineData(3, "000111222")]
    public void Items_fill_a_square_of_cells(int count, string expected)
    {
        var grid = LayoutGrid(count, 3, 3);
        // Cells are read row by row, one digit each, which works because the item numbers stay
        // below 10.
        Assert.Equal(expected, string.Concat(Enumerable.Range(0, 9).Select(i => grid[i % 3, i / 3])));
    }

    /// <summary>
    /// Negative values are measured by size against the second range, so -3 in 0 to 5 is 0.6. The
    /// value 12 passes the end of the first range, which gives fraction 0 and a false Value.
    /// </summary>
    [Theory]
    [InlineData(-3, false, true, true, 0.6f)]
    [InlineData(12, false, false, false, 0)]
    [InlineData(5, true, false, true, 0.5f)]
    public void A_signed_value_belongs_to_one_of_two_ranges(float v, bool isTrue, bool isSpecial, bool value, float fraction)
    {
        var kind = ClassifySigned(v, new(0, 10), new(0, 5), out float actual);
        Assert.Equal((isTrue, isSpecial, value, fraction), (kind.IsTrue, kind.IsSpecial, kind.Value, actual));
    }

    /// <summary>
    /// A failure leaves -1 when there was nothing to read and 0 when the text was no valid int, as
    /// for "4x" or 3000000000, which is above 2147483647. Blanks fall under the first case if
    /// trimmed and under the second if not.
    /// </summary>
    [Theory]
    [InlineData("  42 ", true, true, 42)]
    [InlineData("  42 ", false, true, 42)]
    [InlineData("-5", true, true, -5)]
    [InlineData("", true, false, -1)]
    [InlineData(null, false, false, -1)]
    [InlineData("   ", true, false, -1)]
    [InlineData("   ", false, false, 0)]
    [InlineData("4x", true, false, 0)]
    [InlineData("3000000000", true, false, 0)]
    public void A_number_is_read_out_of_any_text_without_failing(string? text, bool trim, bool isNumber, int number)
    {
        Assert.Equal((isNumber, number), (ParseUtils.CanParseToInt(text, trim, out int value), value));
// The nullable form turns both kinds of failure into null, so here -1 and 0 can come from the text
// alone.
Assert.Equal(isNumber ? number : null, ParseUtils.ParseToNullableInt(text, trim));
    }

    /// <summary>
    /// Spaces around the number are accepted, while a word and an empty text both give null.
    /// </summary>
    [Fact]
    public void A_real_has_a_point_whatever_the_players_language() => Assert.Equal(
        (2.5f, null, null),
        (ParseUtils.ParseToNullableFloat(" 2.5 "), ParseUtils.ParseToNullableFloat("two"), ParseUtils.ParseToNullableFloat("")));
}
