/*
 * Tests the Device harness that other tests run on: fresh statics for each start, stored data that
 * lasts between starts, failure on logged errors, and scripted touches.
 */
namespace Fivelane.Tests;

public class DeviceTests
{
    /// <summary>
    /// Tells the two sides apart: the test sets it to 5, yet each start must see 0 and leave the 5
    /// alone.
    /// </summary>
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
            // The 3 is followed by a second of frames and survives the crash; the 4 is set right
            // before it and is lost.
            Prefs.SetInt("crowns", 3);
            game.Run(1);
            Prefs.SetInt("crowns", 4);
        });
        device.Start(3, static (_, stored) => Assert.Equal(stored, Prefs.GetInt("crowns")));
    }

    [Fact]
    public void An_error_line_fails_the_test_unless_it_is_expected()
    {
        Device.Once(static game =>
        {
            // The announced words only need to occur in the error line.
            game.Expect("on purpose");
            EngineLog.Error("This is on purpose");
        });
        Assert.ThrowsAny<Exception>(static () => Device.Once(static _ => EngineLog.Error("broken")));
        Assert.ThrowsAny<Exception>(static () => Device.Once(static game =>
        {
            game.Open();
            _ = new SmartList<int>()[7];
        }));
        // A lambda that captures a local is refused, so values go in as an argument, like the 3
        // above.
        int here = 1;
        Assert.Throws<ArgumentException>(() => Device.Once(_ => here++));
    }

    [Fact]
    public void A_scripted_finger_hits_widgets_and_drags() => Device.Once(static game =>
    {
        var panel = new SceneObject("panel", UiRoot.Create().Object);
        panel.AddComponent<Panel>();
        var button = new SceneObject("button", panel);
        button.Transform.LocalPosition = new Vector3(200, -500, 0);
        button.AddComponent<Sprite>();
        button.AddComponent<BoxCollider>().Size = new Vector3(50, 50, 0);
        int clicks = 0;
        var way = Vector2.Zero;
        EventSlots.Get(button).Click = _ => clicks++;
        EventSlots.Get(button).Drag = (_, by) => way += by;

        game.Step();
        game.Tap(button);
        Assert.Equal(1, clicks);
        // The screen's centre is (270, 480) and a unit is 0.75 pixels, so the button at (200,
        // -500) lies at (420, 105). Dragging by -75 pixels is then -100 units, and does not count
        // as a click.
        var from = new Vector2(270 + 150, 480 - 375);
        game.Drag(from, from + new Vector2(-75, 0));
        Assert.Equal((1, -100), (clicks, MathF.Round(way.X)));
    });
}
