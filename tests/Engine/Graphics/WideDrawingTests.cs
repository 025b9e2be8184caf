/*
 * Checks that a window wider than the upright screen shows more of the world at its sides, while
 * what is on the screen stays put. The bodies run on the window's thread, where the Draw that
 * takes a width fits the screen, draws a frame and captures the window. Size and scene are shared
 * with other tests, so both are put back in finally blocks.
 */
namespace Fivelane.Tests;

/// <summary>A wide picture in the lower part of the test window, and an upright one of the same height.</summary>
public class WideDrawingTests : PictureTest
{
    const int Height = 304, Upright = 172, Wide = 540;

    static Texture Draw(int width, IGraphicsDevice device)
    {
        Screen.FitInto(width, Height);
        Graphics.DrawFrame();
        return device.Capture(Screen.Window);
    }

    [Fact]
    public void The_world_goes_on_beside_the_screen_and_stays_as_it_is_on_it() => Draw(device =>
    {
        var path = TestPath.Build();
        try
        {
            var below = TestPath.Ball with { Y = TestPath.Ball.Y - 1.5f, Z = 0 };
            var upright = Draw(Upright, device);
            var place = Camera.Main!.WorldToScreen(below);
            Assert.Equal(Upright / 2f, place.X, 0.01f);

            var wide = Draw(Wide, device);
            Assert.True(Vector3.Distance(place, Camera.Main.WorldToScreen(below)) < 0.01f, "a touch or a sign there is still over the ball");
            // The screen begins here within the wide window, so pixel x of the upright picture is
            // found at left + x.
            int left = Screen.Area.Left;
            foreach (int x in (int[])[5, 40, 85, 130, 165])
                foreach (int y in (int[])[5, 100, 200, 299])
                    Assert.True(Near(At(upright, x, y), At(wide, left + x, y)), $"{x}, {y}: {At(upright, x, y)} and {At(wide, left + x, y)}");
            // The search ends 5 pixels before the screen, so the lane it finds was drawn beside
            // it.
            Assert.Contains(Enumerable.Range(0, left - 5), x => At(wide, x, 280) is { R: > 0.5f, B: < 0.4f }); // the left lane
        }
        finally
        {
            SceneObject.Destroy(path);
            Screen.SetSize(540, 960);
        }

        static bool Near(Color a, Color b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) < 0.02f;
    });

    /// <summary>A page waits a page's width and a little more to the side.</summary>
    [Fact]
    public void A_veil_covers_the_whole_window_and_a_page_that_waits_beside_the_screen_is_not_seen() => Draw(device =>
    {
        var root = UiRoot.Create();
        try
        {
            Color red = new(1, 0, 0), green = new(0, 1, 0);
            var page = Add(root, 1000, 720, red);
            // 304 pixels stand for 1280 units, about 4.2 each, so this pixel lies 230 * 4.2, some
            // 968, right of the middle. The page spans 640 to 1360 and would show there if it were
            // not kept to the screen.
            Assert.Equal(Color.Black, At(Draw(Wide, device), Wide - 40, 150));
            page.Transform.LocalPosition = Vector3.Zero;
            Assert.Equal(red, At(Draw(Wide, device), Wide / 2, 150));
            // The window is about 2274 units wide, so 3100 covers it once IsWide lets the widget
            // leave the screen.
            Add(root, 0, 3100, green).IsWide = true;
            var picture = Draw(Wide, device);
            Assert.All([1, Wide / 2, Wide - 2], x => Assert.Equal(green, At(picture, x, 150)));
        }
        finally
        {
            SceneObject.Destroy(root.Object);
            Screen.SetSize(540, 960);
            FrameLoop.Step(0.01);
        }
    });

    /// <summary>Its sides are those of the screen, and there things fade.</summary>
    [Fact]
    public void What_reaches_out_of_a_list_is_not_cut_off_beside_the_screen() => Draw(device =>
    {
        var root = UiRoot.Create();
        try
        {
            var list = new SceneObject("list", root.Object).AddComponent<Panel>(p =>
                (p.Clip, p.BaseClipRegion) = (ClipMode.SoftClip, new ClipRegion(0, 0, 720, 640)));
            Add(list, 0, 1000, new(1, 0, 0));
            var picture = Draw(Wide, device);
            // The red reaches 500 to each side, the clip only 360. Ten pixels out is about 400,
            // where it must still show; near the upper edge, some 600 up, the clip's 320 cuts it
            // as usual.
            Assert.True(At(picture, Screen.Area.Left - 10, Height / 2).R > 0.8f);
            Assert.Equal(Color.Black, At(picture, Screen.Area.Left - 10, 10));
        }
        finally
        {
            SceneObject.Destroy(root.Object);
            Screen.SetSize(540, 960);
            FrameLoop.Step(0.01);
        }
    });

    static TextureWidget Add(Component parent, float x, int width, Color colour) =>
        new SceneObject("page", parent.Object).AddComponent<TextureWidget>(w =>
        {
            (w.Texture, w.Color, w.Width, w.Height) = (new Texture(1, 1, [255, 255, 255, 255]), colour, width, 1280);
            w.Transform.LocalPosition = new Vector3(x, 0, 0);
        });
}
