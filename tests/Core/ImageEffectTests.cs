/*
 * Renders a plain grey picture through one image effect at a time and judges the effect by the
 * colour of the middle pixel. Through sets up the camera and the effect, runs a frame, captures
 * the picture and clears up, and the tests compare its result with the untouched grey or with a
 * range.
 */
namespace Fivelane.Tests;

public class ImageEffectTests : PictureTest
{
    /// <summary>The middle of a grey picture with an effect over it.</summary>
    static Color Through<T>(Action<T> configure) where T : ImageEffect, new()
    {
        Color seen = default;
        Draw(_ =>
        {
            // Nothing but the clear colour is set up to be drawn, so a difference from grey 0.5
            // comes from the effect.
            var eye = new SceneObject("eye");
            var camera = eye.AddComponent<Camera>(c => c.ClearColor = new Color(0.5f, 0.5f, 0.5f));
            camera.MakeMain();
            eye.AddComponent(configure);
            // The frame has to run after the effect is added and before the capture, or the
            // picture would lack it.
            FrameLoop.Step(0.01);
            var picture = Graphics.Capture();
            seen = At(picture, picture.Width / 2, picture.Height / 2);
            SceneObject.Destroy(eye);
            FrameLoop.Step(0);
        });
        return seen;
    }

    [Fact]
    public void A_monitor_shows_the_world_in_its_colour_or_leaves_it_alone()
    {
        var untouched = Through<GreenMonitor>(m => m.EffectIntensity = 0);
        // Grey 0.5 is 127.5 of 255, which comes out as 128.
        Assert.Equal(Color.Bytes(128, 128, 128), untouched);
        var green = Through<GreenMonitor>(_ => { });
        Assert.True(green.G > green.R + 0.2f && green.R == green.B, $"{green}");
        var red = Through<ColorMonitor>(m => m.m_color = new Color(1, 0, 0));
        Assert.True(red.R > red.G + 0.2f, $"{red}");
    }

    [Fact]
    public void Lines_and_masks_darken_the_picture()
    {
        // One opaque black pixel, repeated over the picture. At intensity 0.5 it halves the grey
        // to about 0.25, and at the default intensity it changes nothing.
        var dark = new Texture(1, 1, [0, 0, 0, 255]) { Repeats = true };
        Assert.True(Through<ImageOverlay>(o => (o.intensity, o.scanline_texture) = (0.5f, dark)).R is > 0.2f and < 0.3f);
        Assert.Equal(Color.Bytes(128, 128, 128), Through<ImageOverlay>(o => o.scanline_texture = dark));
        Assert.True(Through<ScanLines>(l => (l.LineColor, l.LineBlend) = (Color.Black, 0.5f)).R is > 0.2f and < 0.3f);
    }
}
