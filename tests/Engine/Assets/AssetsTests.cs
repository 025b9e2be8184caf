/*
 * Checks how assets are found by path and type, filled from JSON, loaded in the background and
 * reported when broken. The constructor writes a few files to a temporary folder and puts a
 * package over them into the global Assets.Package; Dispose puts the former one back. xUnit makes
 * a new instance for each test, so each has its own folder.
 */
namespace Fivelane.Tests;

public sealed class AssetsTests : IDisposable
{
    readonly TempFolder folder = new();
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still catches the package that
    /// the body replaces.
    /// </summary>
    readonly Package before = Assets.Package;

    public AssetsTests()
    {
        folder.Write("Base/Popup.txt", "text");
        // Shares its path with the text file above and differs only in the extension, so that the
        // requested type has to decide between them.
        folder.Write("Base/Popup.tree", "Object \"Popup\"\n  Renderer SharedMaterial=Materials/Glow");
        folder.Write("Materials/Glow.material", "shader Flat\nfloat _Gloss 0.5\ncolor _Color ffc84e");
        folder.Write("Base/Places.json", """{"Nodes":[{"At":{"x":1,"y":2}},{}],"Number":"7"}""");
        Assets.Package = new Package(folder.Path);
    }

    public sealed class Places : RecordAsset
    {
        public sealed class Node { public Vector3 At = new(2.5f, 0, 0); }

        public List<Node> Nodes = [];
        public string Number = "", Missing = "initial";
    }

    public void Dispose()
    {
        // Goes first, so that the global package does not point at a folder already given up.
        Assets.Package = before;
        folder.Dispose();
    }

    [Fact]
    public void A_path_answers_by_type_whatever_its_case_and_with_one_object()
    {
        var text = Assets.Load<DataAsset>("base/popup");
        Assert.Equal("text", text!.Text);
        Assert.Same(text, Assets.Load<DataAsset>("Base/Popup"));
        // The path exists, but not as a picture: a type that does not fit gives null, just like an
        // unknown path.
        Assert.Null(Assets.Load<Texture>("Base/Popup"));
        Assert.Null(Assets.Load<DataAsset>("Base/Nothing"));

        var copy = SceneObject.Instantiate(Assets.Load<SceneObject>("Base/Popup")!);
        var glow = Assets.Load<Material>("Materials/Glow")!;
        Assert.Same(glow, copy.GetComponent<Renderer>()!.SharedMaterial);
        Assert.Equal((0.5f, "Flat", "Glow"), (glow.GetFloat("_Gloss"), glow.Shader, glow.Name));
        SceneObject.Destroy(copy);
    }

    [Fact]
    public void Records_keep_their_initial_values_where_the_file_is_silent()
    {
        var places = Assets.Load<Places>("Base/Places")!;
        // The first node takes x and y from the file and gets 0 for z; the second is empty there
        // and keeps its own 2.5.
        Assert.Equal([new Vector3(1, 2, 0), new Vector3(2.5f, 0, 0)], places.Nodes.Select(n => n.At));
        Assert.Equal(("7", "initial", "Places"), (places.Number, places.Missing, places.Name));
    }

    [Fact]
    public void A_background_load_is_done_a_frame_later_with_the_object_that_others_get()
    {
        var request = Assets.LoadInBackground<DataAsset>("Base/Popup");
        var missing = Assets.LoadInBackground<Texture>("Base/Popup");
        // Even the request that will find nothing is done only after a frame has passed.
        Assert.False(request.IsDone);
        FrameLoop.Step(0.01);
        Assert.True(request.IsDone && missing.IsDone);
        Assert.Same(Assets.Load<DataAsset>("Base/Popup"), request.Asset);
        Assert.Null(missing.Asset);
    }

    [Fact]
    public void A_broken_file_costs_a_line_in_the_log()
    {
        folder.Write("Broken.png", "no picture");
        // Built after the file is written, so that it cannot have missed it.
        Assets.Package = new Package(folder.Path);
        EngineLog.Clear();
        var request = Assets.LoadInBackground<Texture>("Broken");
        Assert.Null(Assets.Load<Texture>("Broken"));
        FrameLoop.Step(0.01);
        Assert.True(request.IsDone && request.Asset is null);
        // The background load and the direct one each leave a line.
        Assert.Equal(2, EngineLog.Lines.Count(l => l.Text.Contains("Broken.png")));
    }
}
