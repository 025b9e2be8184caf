namespace Fivelane.Tests;

public class WindowTests
{
    [Theory]
    [InlineData(1920, 1080, true, 0, 0, 522, 928)]
    [InlineData(1366, 768, true, 0, 0, 371, 660)]
    [InlineData(3840, 2160, true, 0, 0, 1045, 1857)] // what an enlarged display needs
    [InlineData(1000, 2000, true, 0, 0, 968, 1720)]
    [InlineData(540, 960, false, 0, 0, 540, 960)] // a bare screen is all the game's
    [InlineData(1920, 1080, true, 900, 800, 900, 800)] // as the player left it
    [InlineData(1366, 768, true, 900, 800, 371, 660)] // there was a larger monitor then
    public void The_window_is_as_high_as_the_monitor_allows(int monitorWidth, int monitorHeight, bool hasBars, int oldWidth, int oldHeight, int width,
        int height) =>
        Assert.Equal((width, height), WindowPlace.SizeFor(monitorWidth, monitorHeight, hasBars, oldWidth, oldHeight));

    [Fact]
    public void Places_in_a_wide_window_count_from_the_pictures_lower_left_corner()
    {
        try
        {
            Screen.FitInto(1920, 1080);
            Assert.Equal(new Vector2(0, 1080), Screen.FromWindow(new Vector2(656, 0)));
            Screen.FitInto(900, 2000); // bars above and below
            Assert.Equal(new Vector2(450, 0), Screen.FromWindow(new Vector2(450, 1800)));
        }
        finally { Screen.SetSize(540, 960); }
    }
}
