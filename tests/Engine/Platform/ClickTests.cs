using System.ComponentModel;
using System.Diagnostics;
using Raylib_cs;

namespace Fivelane.Tests;

public class ClickTests : PictureTest
{
    [Fact]
    public void A_tap_that_is_over_before_the_window_is_asked_is_heard() => Draw(_ =>
    {
        Tap();
        Raylib.PollInputEvents();
        Assert.Equal((true, false, null), (Clicks.Take()?.Down, Clicks.Take()?.Down, Clicks.Take()));
    });

    static void Tap()
    {
        try
        {
            using var tool = Process.Start("xdotool", ["search", "--name", "^pictures$", "click", "--window", "%1", "1"]);
            tool.WaitForExit();
            Assert.Equal(0, tool.ExitCode);
        }
        catch (Win32Exception) { Assert.Skip("needs xdotool"); }
    }
}
