/*
 * Clicks into the window titled pictures with xdotool and checks that presses already released
 * before the next poll are kept.
 */
using System.ComponentModel;
using System.Diagnostics;
using Raylib_cs;

namespace Fivelane.Tests;

public class ClickTests : PictureTest
{
    [Fact]
    public void A_tap_that_is_over_before_the_window_is_asked_is_heard() => Draw(_ =>
    {
        Tap("1");
        Tap("8");
        Raylib.PollInputEvents();
        // Each Take removes one entry, from left to right: the press, the release, then nothing.
        // Button 8 shows up only in TakeWayBack.
        Assert.Equal((true, false, null), (Clicks.Take()?.Down, Clicks.Take()?.Down, Clicks.Take()));
        Assert.True(Clicks.TakeWayBack());
        Assert.False(Clicks.TakeWayBack());
    });

    static void Tap(string button)
    {
        try
        {
            using var tool = Process.Start("xdotool", ["search", "--name", "^pictures$", "click", "--window", "%1", button]);
            tool.WaitForExit();
            Assert.Equal(0, tool.ExitCode);
        }
        catch (Win32Exception) { Assert.Skip("needs xdotool"); }
    }
}
