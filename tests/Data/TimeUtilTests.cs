/*
 * Checks how times are stored and compared, against a clock that stands at a fixed moment. The
 * constructor replaces the shared Time.Source and Dispose puts the earlier one back, so later
 * tests do not inherit the fixed time.
 */
namespace Fivelane.Tests;

public sealed class TimeUtilTests : IDisposable
{
    readonly TimeSource before = Time.Source;
    readonly DateTime now = new(2024, 3, 5, 14, 7, 9, DateTimeKind.Utc);

    public TimeUtilTests() => Time.Source = new ManualTime(now);

    public void Dispose() => Time.Source = before;

    [Fact]
    public void Stored_times_are_whole_seconds_in_one_form()
    {
        // The 750 milliseconds are cut off, not rounded up to 10 seconds.
        Assert.Equal("2024-03-05 14:07:09", TimeUtil.Format(now.AddMilliseconds(750)));
        Assert.Equal(now, TimeUtil.Parse("2024-03-05 14:07:09"));
        Assert.Throws<FormatException>(() => TimeUtil.Parse("2024-3-5 14:07:09"));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("2024-03-04 14:07:09", false)]
    [InlineData("2024-03-04 14:07:08", true)]
    [InlineData("2024-03-09 00:00:00", false)] // it begins anew
    [InlineData("2024-03-04 14:07:08Z", true)]
    [InlineData("0001-01-01 00:00:00", true)]
    [InlineData("yesterday", true)]
    public void A_day_has_passed_after_more_than_24_hours_or_when_no_time_can_be_read(string stored, bool passed)
    {
        Prefs.SetText("last gift", stored);
        // Exactly 24 hours is not yet a day passed, one second more is. A stored time in the
        // future gives false, and unreadable text gives true.
        Assert.Equal(passed, TimeUtil.IsDayPassedSince("last gift"));
    }

    [Fact]
    public void Windows_include_their_ends_and_days_ignore_the_hour()
    {
        Assert.True(TimeUtil.IsNowWithin(default, now, now.AddHours(1)));
        // The window ended one millisecond before now, which is enough to be outside.
        Assert.False(TimeUtil.IsNowWithin(now, now.AddHours(-1), now.AddMilliseconds(-1)));
        Assert.True(TimeUtil.IsSameDayOrLater(now.Date, now));
        Assert.False(TimeUtil.IsSameDayOrLater(now.Date.AddSeconds(-1), now.Date));
        Assert.True(TimeUtil.IsWithinHours(now, now.AddHours(23.99), 24));
        // Here exactly 24 hours is already outside, so IsWithinHours does not include its limit.
        Assert.False(TimeUtil.IsWithinHours(now, now.AddHours(24), 24));
    }
}
