/*
 * Checks what counts as visible, how high things are drawn near a followed ball, and that
 * thousands of parked objects cost no memory per frame. The constructor puts one box on the test
 * path; the tests then hide it, swap its mesh or add parked copies beside it. Dispose removes both
 * trees, as the scene is shared with other tests.
 */
namespace Fivelane.Tests;

public class SightTests : IDisposable
{
    readonly SceneObject path = TestPath.Build();
    readonly SceneObject holder = new("holder");
    readonly Renderer seen;

    public SightTests()
    {
        var box = new MeshBuilder();
        box.Lathe(4, Vector2.Zero, (0.5f, 0, new Marks(1)), (0.5f, 1, new Marks(1)));
        var o = new SceneObject("box", holder);
        o.Transform.LocalPosition = new Vector3(2.5f, 6, 0);
        seen = o.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (box.ToMesh("box"), new Material("Ground")));
    }

    public void Dispose()
    {
        SceneObject.Destroy(path);
        SceneObject.Destroy(holder);
    }

    public static TheoryData<string, Action<Renderer>> WaysToHide => new()
    {
        { "moved aside by its parent", r => r.Transform.Parent!.LocalPosition -= new Vector3(100000, 0, 0) },
        { "parked", r => r.Transform.Position = new Vector3(-1000, -1000, 0) },
        { "behind the camera", r => r.Transform.Position = new Vector3(2.5f, -12, 0) },
        { "inactive", r => r.Object.SetActive(false) },
        { "switched off", r => r.IsDrawn = false },
        { "below the screens' root", r => r.Transform.SetParent(UiRoot.Instance!.Transform) },
    };

    [Theory]
    [MemberData(nameof(WaysToHide))]
    public void Cameras_see_what_stands_before_them_and_nothing_that_is_hidden(string way, Action<Renderer> hide)
    {
        // The last way of hiding needs a UI root. One is made only if there is none, and only that
        // one is destroyed at the end.
        var ui = UiRoot.Instance.Exists() ? null : new SceneObject("UI Root").AddComponent<UiRoot>();
        FrameLoop.Step(0.01);
        Assert.True(seen.IsVisible);
        hide(seen);
        FrameLoop.Step(0.01);
        FrameLoop.Step(0.01);
        Assert.False(seen.IsVisible, way);
        if (ui is not null) SceneObject.Destroy(ui.Object);
    }

    /// <summary>Keeps how high what is drawn reaches.</summary>
    sealed class Gauge : NullDevice
    {
        public float Top;

        public override void DrawMeshes(in Eye eye, ReadOnlySpan<DrawRun> runs, ReadOnlySpan<Instance> instances)
        {
            // Height is negative z, so the mesh's end with the least z is its top. The instance's
            // Z row carries that point into the world, and the sign is turned to give a height.
            foreach (var run in runs)
                if (run.Mesh is { Name: "column" } mesh)
                    Top = -Vector4.Dot(instances[run.First].Z, new Vector4(mesh.Centre - new Vector3(0, 0, mesh.Extent.Z), 1));
        }
    }

    /// <summary>
    /// The thing is 3 high in row 6. With the ball in row 5 it keeps its height; from row 8 it is
    /// cut to the ball's height, 0.5 or 2, and to 0.5 when the ball is down at -4.
    /// </summary>
    [Theory]
    [InlineData(5, -0.5f, 3)]
    [InlineData(8, -0.5f, 0.5f)]
    [InlineData(8, -2, 2)]
    [InlineData(8, 4, 0.5f)] // it falls, and what stood behind it stays above the path
    public void What_the_followed_ball_has_passed_rises_no_higher_than_the_ball(float row, float z, float top) =>
        Assert.Equal(top, TopOf(low: 0, high: 3, row, z), 0.01f);

    /// <summary>
    /// This piece begins at 1, above the ground. Once the ball is low enough, its top stays 0.6
    /// beneath: 2.2 - 0.6 = 1.6 and 0.5 - 0.6 = -0.1.
    /// </summary>
    [Theory]
    [InlineData(8, -2.5f, 2)] // it rolls up there
    [InlineData(8, -2.2f, 1.6f)]
    [InlineData(8, -0.5f, -0.1f)] // below the ground floor
    public void A_floor_that_the_followed_ball_drops_from_sinks_along_below_it(float row, float z, float top) =>
        Assert.Equal(top, TopOf(low: 1, high: 2, row, z), 0.01f);

    /// <summary>How high something in row 6 is drawn while a ball is followed.</summary>
    float TopOf(float low, float high, float row, float z)
    {
        var column = new MeshBuilder();
        column.Quad(new(-0.4f, 0, low), new(0.4f, 0, low), new(0.4f, 0, high), new(-0.4f, 0, high), new Marks(1));
        seen.Mesh = column.ToMesh("column");
        // Device and followed place are static, so both are swapped for one frame and then put
        // back.
        var (device, gauge) = (Graphics.Device, new Gauge());
        (Graphics.Device, SceneSettings.Followed) = (gauge, new Vector3(2.5f, row, z));
        Graphics.DrawFrame();
        (Graphics.Device, SceneSettings.Followed) = (device, null);
        return gauge.Top;
    }

    // In a fresh start, where nothing that other tests left behind has work to do.
    [Fact]
    public void A_frame_with_thousands_of_parked_objects_allocates_nothing() => Device.Once(static _ =>
    {
        using var scene = new SightTests();
        scene.MeasureParked();
    });

    void MeasureParked()
    {
        for (int i = 0; i < 3000; i++)
        {
            var o = new SceneObject("parked", holder);
            o.Transform.LocalPosition = new Vector3(-1000, -1000, 0);
            o.AddComponent<Renderer>(r => (r.Mesh, r.SharedMaterial) = (seen.Mesh, seen.SharedMaterial));
        }
        long before = 0;
        for (int i = 0; i < 30; i++)
        {
            // Twenty frames warm up, and the ten after them are measured.
            if (i == 20) before = GC.GetAllocatedBytesForCurrentThread();
            // Child 0 is the box, so the copies start at 1. Each frame brings one of them onto the
            // path, which keeps the set of visible things changing.
            holder.Transform.GetChild(i + 1).LocalPosition = new Vector3(i % 5, 5, 0);
            FrameLoop.Step(0.01);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
