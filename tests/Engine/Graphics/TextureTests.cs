/*
 * Checks when a texture's pixels are made, kept and dropped, and at which size files are decoded.
 * The pictures come from small arrays, a counting paint function or images encoded on the spot
 * with SkiaSharp.
 */
using SkiaSharp;

namespace Fivelane.Tests;

public class TextureTests
{
    [Fact]
    public void A_picture_is_painted_when_somebody_looks_and_forgotten_when_the_device_has_it()
    {
        int painted = 0;
        var picture = new Texture(1, 1, () => [(byte)++painted, 0, 0, 255]);
        Assert.Equal(0, painted);
        // Both looks give 1, so the function ran once and its result was kept. After DropPixels it
        // runs again and gives 2.
        Assert.Equal((1, 1), (picture.Pixels[0], picture.Pixels[0]));
        picture.DropPixels();
        Assert.Equal(2, picture.Pixels[0]);
        picture.Replace(1, 1, [9, 0, 0, 255]);
        picture.DropPixels(); // these can't be painted again
        Assert.Equal(9, picture.Pixels[0]);
    }

    [Fact]
    public void Files_tell_their_size_at_once_and_are_refused_when_they_are_no_pictures()
    {
        byte[] file = Pictures.EncodePng(new Texture(2, 1, [1, 2, 3, 255, 5, 6, 7, 0]));
        var picture = Texture.Decode(file)!;
        Assert.Equal((2, 1), (picture.Width, picture.Height));
        Assert.Equal([1, 2, 3, 255, 5, 6, 7, 0], picture.Pixels);
        Assert.Null(Texture.Decode("no picture"u8));
    }

    /// <summary>
    /// The file is 16 x 8. A size of 6 x 4 is within half of each side and is read as such; 9 is
    /// more than half of 16, so the whole is read. Nothing is enlarged, as 20 x 10 shows.
    /// </summary>
    [Theory]
    [InlineData(6, 4, 6, 4)]
    [InlineData(9, 4, 16, 8)] // half as high, but wider
    [InlineData(20, 10, 16, 8)]
    public void What_is_shown_small_is_read_small(int width, int height, int readWidth, int readHeight)
    {
        using var red = new SKBitmap(new SKImageInfo(16, 8));
        red.Erase(SKColors.Red);
        using var file = red.Encode(SKEncodedImageFormat.Webp, 100);
        var shown = Texture.Decode(file.AsSpan())!.For(width, height);
        Assert.Equal((readWidth, readHeight), (shown.Width, shown.Height));
        Assert.Equal(readWidth * readHeight * 4, shown.Pixels.Length);
        // This is the red of the last pixel, which shows that the picture was filled to its end.
        Assert.InRange(shown.Pixels[^4], 250, 255);
    }

    [Fact]
    public void What_grows_is_read_twice_at_most()
    {
        using var red = new SKBitmap(new SKImageInfo(64, 64));
        using var file = red.Encode(SKEncodedImageFormat.Webp, 100);
        var picture = Texture.Decode(file.AsSpan())!;
        // Sizes 8 to 47 are asked for in turn, and just two different textures may serve them.
        Assert.Equal(2, Enumerable.Range(8, 40).Select(size => picture.For(size, size)).Distinct().Count());
        Assert.Equal(8, picture.For(8, 8).Width); // back where it began
    }
}
