namespace Fivelane.Tests;

public class TextureTests
{
    [Fact]
    public void A_picture_is_painted_when_somebody_looks_and_forgotten_when_the_device_has_it()
    {
        int painted = 0;
        var picture = new Texture(1, 1, () => [(byte)++painted, 0, 0, 255]);
        Assert.Equal(0, painted);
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
}
