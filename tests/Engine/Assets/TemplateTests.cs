/*
 * Checks that a tree of scene objects survives being written as text and read again, and how
 * mistakes on either side are answered. TemplateFile.Write gives the text and a separate list of
 * meshes; Read needs both and hands each fault with its line to a callback instead of throwing.
 * The components declared here exist to give the format fields of many kinds: plain values,
 * curves, lists, nested objects and references into the same tree.
 */
namespace Fivelane.Tests;

public class TemplateTests
{
    public enum Kind { Plain, Fancy }

    /// <summary>
    /// The test sets only Left, so Rest has to come back with its initial (1, 2).
    /// </summary>
    public sealed class Insets
    {
        public float Left;
        public Vector2 Rest = new(1, 2);
    }

    public sealed class Sample : Component
    {
        public string Text = "default";
        public int Count = 3;
        public Kind Kind;
        public Color Tint = Color.White;
        public Curve Curve = Curve.Linear;
        public SceneObject? Node;
        public Sample? Friend;
        public List<SceneObject> Nodes = [];
        public float[] Numbers = [];
        public Insets Insets = new();
        /// <summary>
        /// Private, yet carried along because of the attribute; Width=2 in a text reaches it.
        /// </summary>
        [Copied] float width = 1;
        /// <summary>
        /// Public, yet left out because of the attribute: the 9 set below comes back as 0.
        /// </summary>
        [NotCopied] public int Passing;

        public float Width { get => width; set => width = value; }
    }

    /// <summary>
    /// Thirds have no finite decimal or binary form, so a mesh file that rounded its numbers would
    /// show up when the corners are compared.
    /// </summary>
    static readonly Mesh mesh = new("quad", [.. Enumerable.Range(0, 24).Select(i => i / 3f)], [0, 1, 0]);

    /// <summary>
    /// Faults are kept as "line: fault", so in texts of fewer than ten lines the first character is
    /// the line number.
    /// </summary>
    static SceneObject Read(string text, List<Mesh> meshes, List<string> faults) =>
        TemplateFile.Read(text, Assets.Load, meshes, (line, fault) => faults.Add($"{line}: {fault}"))!;

    [Fact]
    public void A_template_comes_back_as_it_was_written()
    {
        // Quotes inside a name, and the trailing space in the child's, would be lost if names were
        // not quoted and escaped.
        var root = SceneObject.Template("root \"1\"");
        var child = new SceneObject("part1 ", root) { Tag = "Enemy" };
        child.SetActive(false);
        child.Transform.LocalPosition = new Vector3(0.1f, -2.5f, 1e-7f);
        child.Transform.LocalAngles = new Vector3(270, 0, 0);
        child.Transform.LocalScale = new Vector3(-1, 1, 1);
        var leaning = new SceneObject("leaning", child);
        leaning.Transform.LocalAngles = new Vector3(0, 0, 354.3f);
        // A turn about a slanting axis with a negative W. The squares add up to 0.01 + 0.04 + 0.09
        // + 0.16 = 0.3, so normalising makes W -0.4 / sqrt(0.3), about -0.73, as is checked below.
        new SceneObject("odd", child).Transform.LocalRotation = Quaternion.Normalize(new Quaternion(0.1f, 0.2f, 0.3f, -0.4f));

        var a = root.AddComponent<Sample>();
        var b = leaning.AddComponent<Sample>();
        (a.Text, a.Count, a.Kind, a.Tint, a.Width, a.Passing) =
            ("two\nlines, \"quoted\" \\", -7, Kind.Fancy, Color.Bytes(255, 200, 78, 128), 0.3f, 9);
        (a.Curve, a.Node, a.Friend, a.Nodes, a.Numbers) = (new Curve(new CurveKey(0, 1), new(0.5f, 2, -1, 3)), child, b, [leaning, root], [0.1f, 2]);
        a.Insets = new Insets { Left = 4 };
        b.Enabled = false;
        root.AddComponent<Renderer>().Mesh = mesh;
        // The same mesh as on the root: after reading, both renderers must again hold one object,
        // not two equal ones.
        leaning.AddComponent<Renderer>().Mesh = mesh;
        // The track finds its node by name, trailing space included. It turns 90 degrees in half a
        // second, which makes 45 at 0.25.
        var clip = new Clip("open wide", 0.5f, new ClipTrack("part1 ", ClipChannel.AngleX, Curve.Straight(0, 0, 0.5f, 90)));
        root.AddComponent<ClipPlayer>().Add(clip);

        var (text, meshes) = TemplateFile.Write(root);
        var faults = new List<string>();
        var back = Read(text, [.. MeshFile.Read(MeshFile.Write(meshes), "")], faults);

        Assert.Empty(faults);
        // Writing the copy again must give the same text, which also covers what is not compared
        // one by one below.
        Assert.Equal(text, TemplateFile.Write(back).Text);
        Assert.False(back.IsLive);
        var c = back.Child("part1 ")!;
        Assert.Equal(("Enemy", false, new Vector3(0.1f, -2.5f, 1e-7f)), (c.Tag, c.ActiveSelf, c.Transform.LocalPosition));
        Assert.Equal(leaning.Transform.LocalRotation.W, c.Child("leaning")!.Transform.LocalRotation.W, 1e-6f);
        Assert.Equal(-0.4f / MathF.Sqrt(0.3f), c.Child("odd")!.Transform.LocalRotation.W, 1e-6f);

        var s = back.GetComponent<Sample>()!;
        Assert.Equal((a.Text, a.Count, a.Kind, a.Tint, a.Width, 0), (s.Text, s.Count, s.Kind, s.Tint, s.Width, s.Passing));
        Assert.Same(c, s.Node);
        Assert.Same(c.Child("leaning")!.GetComponent<Sample>(), s.Friend);
        Assert.Same(back, s.Nodes[1]);
        Assert.Equal([0.1f, 2], s.Numbers);
        Assert.Equal((4, new Vector2(1, 2)), (s.Insets.Left, s.Insets.Rest));
        Assert.Equal(a.Curve.At(0.3f), s.Curve.At(0.3f));
        Assert.False(s.Friend!.Enabled);
        Assert.Equal(mesh.Corners, back.GetComponent<Renderer>()!.Mesh!.Corners);
        Assert.Same(back.GetComponent<Renderer>()!.Mesh, s.Friend.GetComponent<Renderer>()!.Mesh);
        Assert.Equal(45, back.GetComponent<ClipPlayer>()!.Clips[0].Tracks[0].Curve.At(0.25f), 3);
    }

    public abstract class Effect : Component;
    public sealed class Haze : Effect;
    public sealed class Rain : Effect;

    public sealed class Weather : Component
    {
        public List<Effect> Effects = [];
    }

    [Fact]
    public void Fields_tell_apart_what_sits_on_one_node()
    {
        var root = SceneObject.Template("root");
        var sky = new SceneObject("sky", root);
        // Both effects sit on the same node and the list knows them only as Effect, so the node
        // alone does not say which is meant; each entry must come back with its own type and in
        // its place.
        root.AddComponent<Weather>().Effects = [sky.AddComponent<Haze>(), sky.AddComponent<Rain>()];
        var faults = new List<string>();
        var back = Read(TemplateFile.Write(root).Text, [], faults);
        Assert.Empty(faults);
        Assert.Equal([typeof(Haze), typeof(Rain)], back.GetComponent<Weather>()!.Effects.Select(e => e.GetType()));
    }

    [Fact]
    public void Mistakes_name_their_lines_and_cost_only_themselves()
    {
        var faults = new List<string>();
        var root = Read("""
            // a note
            Object "root" at 1,2
              Sample Count=many Text="kept"
              Nonsense Width=3
              Object "unclosed
                Object "below it"
              Sample "short" turn 0,90,0 Width=2 Size=1
              Sample Friend=#nobody
            """, [], faults);
        Assert.Equal(["3", "4", "5", "7", "8"], faults.Select(f => f[..1]).Order());
        Assert.Equal(new Vector3(1, 2, 0), root.Transform.LocalPosition);
        Assert.Equal("kept", root.GetComponent<Sample>()!.Text);
        // The object below the broken line must not move up to the root.
        Assert.Equal(["short"], root.Transform.Children.Select(c => c.Name));
        // The unknown Size costs only itself; the Width beside it is kept.
        Assert.Equal(2, root.Child("short")!.GetComponent<Sample>()!.Width);
    }

    [Fact]
    public void A_reference_that_would_lead_to_a_namesake_is_refused()
    {
        var root = SceneObject.Template("root");
        _ = new SceneObject("twin", root);
        // References go by name, so one to the second twin would lead to the first when read. The
        // writer throws rather than write it.
        root.AddComponent<Sample>().Node = new SceneObject("twin", root);
        Assert.Contains("namesake", Assert.Throws<FormatException>(() => TemplateFile.Write(root)).Message);
    }
}
