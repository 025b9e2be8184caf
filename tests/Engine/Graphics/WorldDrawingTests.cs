namespace Fivelane.Tests.Engine;

public class WorldDrawingTests : PictureTest
{
    /// <summary>The run's view: mirrored lanes, a lost projection or a camera that sits elsewhere all show here.</summary>
    [Fact]
    public void The_run_camera_shows_lane_4_on_the_right_the_ball_at_42_percent_and_row_19_at_the_top() => Draw(device =>
    {
        var path = TestPath.Build();
        Graphics.DrawFrame();
        var picture = device.Capture();
        SceneObject.Destroy(path);

        Assert.True(At(picture, 30, 440) is { R: > 0.5f, B: < 0.4f }, "the left lane is red");
        Assert.True(At(picture, 510, 440) is { R: < 0.4f, B: > 0.5f }, "the right lane is blue");

        // The ball is the only red thing between the lanes.
        int low = -1, high = 0;
        for (int y = 0; y < picture.Height; y++)
            if (At(picture, picture.Width / 2, y) is var c && c.R > c.G + 0.2f)
            {
                if (low < 0) low = y;
                high = y;
            }
        Assert.Equal(0.42f, 1 - (low + high) / 2f / picture.Height, 0.01f);

        bool IsMark(int y) => At(picture, picture.Width / 2, y) is { R: > 0.8f, G: > 0.7f, B: < 0.5f };
        Assert.True(IsMark(1), "the mark touches the upper edge");
        Assert.False(IsMark(20), "and reaches no further down");
    });
}
