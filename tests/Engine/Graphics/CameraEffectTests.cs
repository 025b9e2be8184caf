/*
 * Checks image effects on a camera: the first test compares captured pictures with and without
 * them, the second needs no drawing. Tint feeds a shader with a colour, while Through passes the
 * picture on unchanged, so that faults of the chain itself show. The drawing test runs inside the
 * base's Draw, on the thread that owns the window.
 */
namespace Fivelane.Tests;

public class CameraEffectTests : PictureTest
{
    sealed class Tint : ShaderEffect
    {
        public Color Main;

        protected internal override void Apply(Picture source, Picture destination)
        {
            Material.SetColor("_MainColor", Main);
            Material.SetFloat("_EffectIntensity", 1);
            Material.SetFloat("_GreenIntensity", 1);
            Draw(source, destination, Material);
        }
    }

    sealed class Through : ImageEffect
    {
        protected internal override void Apply(Picture source, Picture destination) => Copy(source, destination);
    }

    /// <summary>Effects get the picture upright, one after the other, and only while they are on.</summary>
    [Fact]
    public void Effects_change_the_cameras_picture_in_their_order() => Draw(device =>
    {
        var path = TestPath.Build();
        var eye = Camera.Main!.Object;
        Texture Take()
        {
            Graphics.DrawFrame();
            return device.Capture();
        }
        var plain = Take();
        eye.AddComponent<Through>();
        eye.AddComponent<Through>();
        var copied = Take();
        // Compared byte by byte, so two copies in a row may neither shift nor dim anything.
        Assert.Equal(plain.Pixels, copied.Pixels);

        var green = eye.AddComponent<Tint>(t => (t.Shader, t.Main) = ("Monitor", new Color(0, 1, 0)));
        var tinted = Take();
        Assert.True(At(tinted, 180, 440) is { R: < 0.02f, G: > 0.1f, B: < 0.02f }, $"the pale lanes have become green: {At(tinted, 180, 440)}");
        Assert.True(At(tinted, 30, 440) is { R: > 0.3f, B: < 0.3f }, $"the red one still burns: {At(tinted, 30, 440)}");
        // The tint is the third pass. A picture turned over in every pass would look right after
        // two but stand on its head here.
        Assert.True(At(tinted, 270, 900).G > At(tinted, 270, 600).G, "and the ball is still in the lower half");
        green.Enabled = false;
        Assert.Equal(plain.Pixels, Take().Pixels);
        SceneObject.Destroy(path);
    });

    [Fact]
    public void An_effect_whose_shader_is_missing_switches_itself_off()
    {
        var effect = new SceneObject("eye").AddComponent<Tint>(t => t.Shader = "No such thing");
        FrameLoop.Step(0.01);
        Assert.False(effect.Enabled);
        SceneObject.Destroy(effect.Object);
    }
}
