/*
 * Draws two textured quads straight through the device and reads single pixels back, to pin down
 * canvas coordinates, texture direction, clipping and blending.
 */
namespace Fivelane.Tests;

public class FlatDrawingTests : PictureTest
{
    static readonly Texture halves = new(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]);

    /// <summary>
    /// Corners go round from the lower left. Canvas y grows upwards while the texture's v grows
    /// downwards, which keeps the picture upright.
    /// </summary>
    static FlatCorner[] Quad(float left, float bottom, float right, float top, Color colour) =>
    [
        new(new(left, bottom), new(0, 1), colour), new(new(left, top), new(0, 0), colour),
        new(new(right, top), new(1, 0), colour), new(new(right, bottom), new(1, 1), colour),
    ];

    [Fact]
    public void A_quad_stands_upright_where_the_canvas_says_and_ends_at_the_clip_area() => Draw(device =>
    {
        device.Begin(Color.White);
        // The upper left quarter of the 720 x 1280 canvas, its lower half cut off.
        device.Clip(new FlatArea(-360, 320, 360, 640));
        device.DrawFlat(halves, Quad(-360, 0, 0, 640, Color.White));
        device.Clip(null);
        // Half see-through black on white.
        device.DrawFlat(halves, Quad(0, -640, 360, 0, new Color(0, 0, 0, 0.5f)));
        var picture = device.Capture();
        Assert.Equal(Color.Bytes(255, 0, 0), At(picture, 10, 10));
        Assert.Equal(Color.Bytes(0, 0, 255), At(picture, 260, 10));
        // At 540 x 960 a pixel is 4/3 units, so y 300 lies at 640 - 400 = 240: inside the quad,
        // but under the clip's 320.
        Assert.Equal(Color.White, At(picture, 10, 300));
        Assert.Equal(Color.White, At(picture, 300, 10));
        Assert.Equal(0.5f, At(picture, 400, 800).R, 2);
    });
}
