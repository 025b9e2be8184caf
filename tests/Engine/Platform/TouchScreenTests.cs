/*
 * Checks that TouchScreens.AreAloneIn says yes to a touch screen beside a keyboard, and no once a
 * touch pad or mouse is there or the screen is missing.
 */
namespace Fivelane.Tests;

public class TouchScreenTests
{
    /// <summary>
    /// Blocks as Linux lists its input devices. Each ends in a line break, so joining them with
    /// another leaves a blank line between.
    /// </summary>
    const string
        Keys = "N: Name=\"AT Translated Set 2 keyboard\"\nH: Handlers=sysrq kbd event3 leds \nB: PROP=0\nB: EV=120013\n",
        Screen = "N: Name=\"ELAN9008:00 04F3:2C82\"\nH: Handlers=event5 mouse1 \nB: PROP=2\nB: EV=1b\n",
        Pad = "N: Name=\"SynPS/2 Synaptics TouchPad\"\nH: Handlers=mouse0 event6 \nB: PROP=5\nB: EV=b\n",
        Mouse = "N: Name=\"Logitech USB Optical Mouse\"\nH: Handlers=mouse2 event9 \nB: PROP=0\nB: EV=17\n";

    [Theory]
    [InlineData(true, Keys, Screen)]
    [InlineData(false, Keys, Screen, Pad)]
    [InlineData(false, Screen, Mouse)]
    [InlineData(false, Keys, Mouse)]
    [InlineData(false, Keys)]
    public void A_machine_is_only_touched_where_nothing_else_moves_the_pointer(bool only, params string[] connected) =>
        Assert.Equal(only, TouchScreens.AreAloneIn(string.Join('\n', connected)));
}
