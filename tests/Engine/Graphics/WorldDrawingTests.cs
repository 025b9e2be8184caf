/*
 * Checks the drawn world by its colours at chosen places: the run camera's view, a lower
 * resolution, boards, floor light and cast shadows. Each test builds the test path, hangs its own
 * things on it, draws and captures inside the base's Draw, and destroys the path at the end. World
 * places are turned into pixels with the main camera, so it must stand as it did when the picture
 * was taken.
 */
namespace Fivelane.Tests;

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
        // Walks down the middle column and keeps the first and last red pixel, whose mean is the
        // ball's centre. Rows count from the top, so the share is turned round: at height 960 a
        // centre in row 557 gives 1 - 0.58 = 0.42.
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

    [Fact]
    public void A_world_drawn_in_fewer_pixels_fills_the_same_picture_only_softer() => Draw(device =>
    {
        var path = TestPath.Build();
        Graphics.DrawFrame();
        var fine = device.Capture();
        Screen.SetResolution(Screen.Width / 2, Screen.Height / 2);
        Graphics.DrawFrame();
        Screen.SetResolution(0, 0);
        var soft = device.Capture();
        SceneObject.Destroy(path);
        int[] differences = [.. fine.Pixels.Zip(soft.Pixels, static (a, b) => Math.Abs(a - b))];
        // The lower bound shows that the smaller resolution took effect at all, the upper one that
        // nothing moved. Both are in byte steps out of 255.
        Assert.InRange(differences.Average(), 0.05, 5);
    });

    /// <summary>A board over the middle of the picture, white unless told otherwise.</summary>
    static Renderer Board(SceneObject path, float x, Material material)
    {
        // The face is 0.8 wide, so boards one lane apart do not touch.
        var face = new MeshBuilder();
        face.Quad(new(-0.4f, -0.4f, 0), new(0.4f, -0.4f, 0), new(0.4f, 0.4f, 0), new(-0.4f, 0.4f, 0), new Marks(1));
        var o = new SceneObject("board", path);
        o.Transform.LocalPosition = new Vector3(x, 6, -1);
        return o.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (face.ToMesh("board"), material));
    }

    static Color At(Texture picture, Transform where)
    {
        // WorldToScreen counts y from the bottom and a captured picture from the top, hence the
        // turn below.
        var pixel = Camera.Main!.WorldToScreen(where.Position);
        return At(picture, (int)pixel.X, picture.Height - 1 - (int)pixel.Y);
    }

    [Fact]
    public void Boards_show_their_outside_when_mirrored_and_their_own_colour_when_one_is_overridden() => Draw(device =>
    {
        var path = TestPath.Build();
        var paint = new Material("Unlit");
        // Fog would mix its own colour in, and the checks want nearly pure white and green.
        paint.SetFloat("_FogShare", 0);
        Renderer plain = Board(path, 1.5f, paint), mirrored = Board(path, 2.5f, paint), green = Board(path, 3.5f, paint);
        // A negative scale reverses the order of the corners on screen, which would make the front
        // pass for a back if drawing did not allow for it.
        mirrored.Transform.LocalScale = new Vector3(-1, 1, 1);
        green.SetColor("_Color", new Color(0, 1, 0));
        Assert.Equal(paint.GetColor("_Color"), green.GetColor("_Color")); // all still share the paint
        var hidden = Board(path, 2.5f, paint);
        hidden.Transform.LocalPosition = new Vector3(2.5f, 4.5f, -1.5f);
        hidden.Transform.LocalAngles = new Vector3(0, 180, 0);
        Graphics.DrawFrame();
        var picture = device.Capture();
        Assert.True(At(picture, plain.Transform) is { R: > 0.9f, G: > 0.9f, B: > 0.9f });
        Assert.True(At(picture, mirrored.Transform) is { R: > 0.9f, G: > 0.9f, B: > 0.9f });
        Assert.True(At(picture, green.Transform) is { R: < 0.1f, G: > 0.9f, B: < 0.1f });
        Assert.False(At(picture, hidden.Transform) is { R: > 0.95f, G: > 0.95f, B: > 0.95f }, "nobody sees the back of a face");
        SceneObject.Destroy(path);
    });

    [Fact]
    public void Floor_light_spills_over_an_edge_only_until_the_backdrop_comes() => Draw(device =>
    {
        var path = TestPath.Build();
        var ground = new MeshBuilder();
        ground.Quad(new(-90, -90, 0), new(90, -90, 0), new(90, 90, 0), new(-90, 90, 0), new Marks(1));
        var backdrop = new SceneObject("backdrop", path);
        backdrop.Transform.LocalPosition = new Vector3(2.5f, 20, 20);
        backdrop.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (ground.ToMesh("ground"), new Material("Backdrop")));
        Graphics.DrawFrame();
        var before = device.Capture();

        var light = new SceneObject("light", path);
        light.Transform.LocalPosition = new Vector3(5, 6, -0.05f); // half over the last lane, half beside it
        light.AddComponent<WorldSprite>(s =>
            (s.Material, s.Color, s.Paint, s.Size) = (new Material("Sprite"), new Color(1, 1, 0), 1, new Vector2(0.9f, 0.4f)));
        Graphics.DrawFrame();
        var after = device.Capture();
        // Both points lie 0.4 from the light's middle at x 5, within its width of 0.9: one over
        // the last lane, one past its edge.
        var onPath = new SceneObject("inside", path).Transform;
        onPath.Position = new Vector3(4.6f, 6, 0);
        var beside = new SceneObject("beside", path).Transform;
        beside.Position = new Vector3(5.4f, 6, 0);
        Assert.True(At(after, onPath) is { R: > 0.95f, G: > 0.95f, B: < 0.05f });
        // The backdrop must hide the spill without a trace, so the pixel is compared exactly.
        Assert.Equal(At(before, beside), At(after, beside));
        SceneObject.Destroy(path);
    });

    [Fact]
    public void Shadows_fall_away_from_the_lamp_and_grow_with_what_throws_them() => Draw(device =>
    {
        var path = TestPath.Build();
        Graphics.DrawFrame();
        var before = device.Capture();
        var paint = new Material("Sprite");
        paint.SetColor("_Color", Color.Black);
        var thing = new SceneObject("thing", path);
        var shadow = thing.AddComponent<CastShadow>(s => (s.Material, s.Strength, s.Width) = (paint, 1, 0.2f));

        // Returns how much green a point on the floor lost against the picture taken before the
        // thing existed; 0 means no shadow there.
        float Darkened(float height, bool isFloating, float x, float y)
        {
            thing.Transform.LocalPosition = new Vector3(1.5f, 6, -height);
            shadow.IsFloating = isFloating;
            Graphics.DrawFrame();
            var place = new SceneObject("place", path).Transform;
            place.Position = new Vector3(x, y, 0);
            return At(before, place).G - At(device.Capture(), place).G;
        }

        // The lamp stands to the left and ahead, so shadows fall to the right and back, 0.625 and 0.425 for each unit of height.
        Assert.True(Darkened(2, false, 1.5f + 0.6f, 6 - 0.4f) > 0.5f);
        // At 0.3 the shadow ends about 0.19 to the right, so a point 1 away stays clear, though
        // height 2 would cover it.
        Assert.Equal(0, Darkened(0.3f, false, 1.5f + 1, 6 - 0.7f), 2);
        Assert.Equal(0, Darkened(2, false, 1.5f - 0.6f, 6 + 0.4f), 2);
        // A floating thing's shadow is apart from its foot: at height 2 it lies 1.25 right and
        // 0.85 back, and the way there stays bright.
        Assert.True(Darkened(2, true, 1.5f + 1.25f, 6 - 0.85f) > 0.4f);
        Assert.Equal(0, Darkened(2, true, 1.5f + 0.3f, 6 - 0.2f), 2);
        // A thing below the floor throws no shadow.
        Assert.Equal(0, Darkened(-0.5f, false, 1.5f, 6), 2);
        SceneObject.Destroy(path);
    });
}
