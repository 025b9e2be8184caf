/*
 * Checks Device itself: each start must see fresh statics, the stored preferences and a clock that
 * goes on, and must pass errors and misuse on to the test. The static counter tells the test's own
 * context from a fresh one.
 */
namespace Fivelane.Tests;

public class DeviceTests
{
    static int counter;

    [Fact]
    public void Every_start_is_fresh_and_finds_what_was_stored()
    {
        using var device = new Device();
        counter = 5;
        string first = device.Start(static game =>
        {
            Assert.Equal(0, counter++);
            Prefs.SetInt("crowns", 2);
            game.Run(3601);
            return $"{game.Clock.UtcNow:HH:mm}";
        });
        Assert.Equal(("13:00", 5), (first, counter));

        device.Wait(TimeSpan.FromHours(1));
        device.StartAndCrash(static game =>
        {
            Assert.Equal((0, 2, 14), (counter, Prefs.GetInt("crowns"), game.Clock.UtcNow.Hour));
            Prefs.SetInt("crowns", 3);
            game.Run(1);
            // No frame follows and a crash skips the quit, so 4 is lost and the next start finds
            // 3.
            Prefs.SetInt("crowns", 4);
        });
        device.Start(3, static (_, stored) => Assert.Equal(stored, Prefs.GetInt("crowns")));
    }

    [Fact]
    public void An_error_line_fails_the_test_unless_it_is_expected()
    {
        Device.Once(static game =>
        {
            game.Expect("on purpose");
            EngineLog.Error("This is on purpose");
        });
        Assert.ThrowsAny<Exception>(static () => Device.Once(static _ => EngineLog.Error("broken")));
        // Captured by the lambda, it becomes a field of the closure, which Device refuses.
        int here = 1;
        Assert.Throws<ArgumentException>(() => Device.Once(_ => here++));
    }
}
