namespace Fivelane.Tests;

public class WindowTests
{
    [Theory]
    [InlineData(1920, 1080, true, false, 1612, 907)]
    [InlineData(3440, 1440, true, false, 2889, 1209)]
    [InlineData(5120, 1440, true, false, 2902, 1209)] // wider than any world
    [InlineData(1280, 1024, true, false, 1075, 860)]
    [InlineData(1920, 1080, true, true, 510, 907)] // the processor draws
    [InlineData(3840, 2160, true, true, 1020, 1814)]
    [InlineData(1024, 768, true, false, 363, 645)] // little room
    [InlineData(1200, 1920, true, false, 907, 1612)]
    [InlineData(540, 960, false, false, 540, 960)] // a bare screen is all the game's
    [InlineData(2560, 1440, false, false, 2560, 1440)]
    public void The_first_window_is_as_large_as_it_looks_good(
        int monitorWidth, int monitorHeight, bool hasBars, bool isUpright, int width, int height)
    {
        var place = WindowFit.First(new Area(100, 0, monitorWidth, monitorHeight), hasBars, isUpright);
        Assert.Equal((width, height), (place.Width, place.Height));
        Assert.InRange(place.Left - (100 + (monitorWidth - width) / 2), -1, 1);
    }

    /// <summary>The world goes on beside the screen, by the same on both sides; what it doesn't reach stays black.</summary>
    [Theory]
    [InlineData(540, 960, 0, 540, 0, 540)]
    [InlineData(541, 960, 0, 541, 0, 541)] // no column is left over
    [InlineData(1024, 768, 296, 432, 0, 1024)]
    [InlineData(1920, 1080, 656, 608, 0, 1920)]
    [InlineData(2560, 1080, 976, 608, 0, 2560)]
    [InlineData(3840, 1080, 1616, 608, 624, 2592)]
    public void The_screen_stands_in_the_middle_of_the_world(int width, int height, int screenLeft, int screenWidth, int worldLeft, int worldWidth)
    {
        try
        {
            Screen.FitInto(width, height);
            Screen.FitInto(0, 0); // as Windows says while it is minimised
            Assert.Equal(new PixelArea(0, 0, width, height), Screen.Window);
            Assert.Equal(new PixelArea(screenLeft, 0, screenWidth, height), Screen.Area);
            Assert.Equal(new PixelArea(worldLeft, 0, worldWidth, height), Screen.World);
        }
        finally { Screen.SetSize(540, 960); }
    }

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
