namespace Fivelane.Tests;

public class ScreenDrawingTests : PictureTest
{
    static readonly Texture white = new(1, 1, [255, 255, 255, 255]);

    static void AddTile(SceneObject parent, float x, Color colour) => new SceneObject("tile", parent).AddComponent<TextureWidget>(w =>
    {
        (w.Texture, w.Color, w.Width, w.Height) = (white, colour, 100, 100);
        w.Transform.LocalPosition = new Vector3(x, 0, 0);
    });

    static void AddModel(SceneObject parent, float x, Color colour, int queue, float size = 60)
    {
        var material = new Material("Picture") { RenderQueue = queue, MainTexture = white };
        material.SetColor("_Color", colour);
        var model = new SceneObject("model", parent).AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (Mesh.Square, material));
        model.Transform.LocalPosition = new Vector3(x, 0, 0);
        model.Transform.LocalScale = new Vector3(size);
    }

    [Fact]
    public void Models_lie_behind_or_before_their_own_panel_s_widgets_and_above_lower_panels() => Draw(device =>
    {
        var root = UiRoot.Create();
        try
        {
            Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);
            SceneObject low = new("low", root.Object), high = new("high", root.Object);
            low.AddComponent<Panel>();
            high.AddComponent<Panel>().Depth = 1;
            AddTile(high, -200, green);
            AddModel(high, -200, red, queue: 2000); // hidden by its panel's tile
            AddTile(high, 0, green);
            AddModel(high, 0, red, queue: 3001);
            AddTile(low, 200, blue);
            AddModel(high, 200, red, queue: 2000);
            Graphics.DrawFrame();
            var picture = device.Capture();
            Assert.Equal([green, red, red], [At(picture, 120, 480), At(picture, 270, 480), At(picture, 420, 480)]);

            // A camera in the tree sees the models below it in perspective, wherever the screen lies in depth.
            var eye = new SceneObject("eye", high);
            eye.AddComponent<Camera>(c => c.Near = 0.01f);
            eye.Transform.LocalPosition = new Vector3(0, 0, 100);
            AddModel(eye, 0, blue, queue: 2000);
            eye.Child("model")!.Transform.LocalPosition = new Vector3(0, 0, 200);
            Graphics.DrawFrame();
            Assert.Equal(blue, At(device.Capture(), 270, 480));
        }
        finally
        {
            SceneObject.Destroy(root.Object);
            FrameLoop.Step(0.01);
        }
    });

    /// <summary>The second text brings a letter that the texture on the graphics card does not have yet.</summary>
    [Fact]
    public void A_text_stands_with_the_middle_of_its_capitals_on_its_object() => Draw(device =>
    {
        var root = UiRoot.Create();
        try
        {
            var label = new SceneObject("label", root.Object).AddComponent<Label>(l => (l.Text, l.FontSize) = ("H", 400));
            var one = Ink();
            Assert.Equal(480, (one.Top + one.Bottom) / 2);
            Assert.InRange((one.Left + one.Right) / 2, 268, 272);
            label.Text = "HE";
            var two = Ink();
            Assert.Equal((one.Top, one.Bottom), (two.Top, two.Bottom));
            Assert.InRange((two.Right - two.Left) / (float)(one.Right - one.Left), 1.6f, 2.2f);
        }
        finally
        {
            SceneObject.Destroy(root.Object);
            FrameLoop.Step(0.01);
        }

        (int Left, int Right, int Top, int Bottom) Ink()
        {
            Graphics.DrawFrame();
            var picture = device.Capture();
            int left = picture.Width, right = 0, top = picture.Height, bottom = 0;
            for (int y = 0; y < picture.Height; y++)
                for (int x = 0; x < picture.Width; x++)
                    if (At(picture, x, y).R > 0.5f)
                        (left, right, top, bottom) = (Math.Min(left, x), Math.Max(right, x + 1), Math.Min(top, y), Math.Max(bottom, y + 1));
            return (left, right, top, bottom);
        }
    });
}
