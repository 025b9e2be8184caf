/*
 * Checks how times are written out, and that a countdown goes by time that really passes and not
 * by the date. Jump shifts the calendar alone, while Advance lets time pass.
 */
namespace Fivelane.Tests;

public class ClockTests
{
    [Theory]
    [InlineData(0, "0")]
    [InlineData(9.94f, "9.9")]
    [InlineData(59.4f, "59")]
    [InlineData(61, "1:01")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "61")] // one is added to whole minutes
    [InlineData(36000, "11.0")]
    public void Times_read_in_the_unit_that_suits_them(float seconds, string text) => Assert.Equal(text, TimeManager.ToCountdownString(seconds));

    [Fact]
    public void No_change_of_the_calendar_moves_a_countdown_and_its_end_is_told_once() => Device.Once(static game =>
    {
        int told = 0;
        var clock = new SceneObject("clock").AddComponent<ClockUtils>();
        clock.Initialize(200, () => told++); // longer than the dial
        Assert.Equal(200, clock.SecondsLeft);
        game.Clock.Jump(TimeSpan.FromHours(-5));
        clock.UpdateClock();
        Assert.Equal((200, 0), (clock.SecondsLeft, told));
        // Back five hours and on six leaves the calendar an hour ahead, far more than the 200
        // seconds left, and yet nothing may run out.
        game.Clock.Jump(TimeSpan.FromHours(6));
        clock.UpdateClock();
        Assert.Equal((200, 0), (clock.SecondsLeft, told));
        game.Clock.Advance(201);
        // Further updates after the end must not call back again.
        for (int i = 0; i < 3; i++) clock.UpdateClock();
        Assert.Equal((0, 1), (clock.SecondsLeft, told));
    });
}
