using System.Text.RegularExpressions;

namespace Fivelane.Content;

/// <summary>The trees of nodes that the game looks for in its models, as the list of parts writes them down.</summary>
public sealed partial class ModelParts
{
    public const string File = "content/models/parts.txt";
    const string ClipsKey = "clips", PropKey = "Prop", Flat = "#";

    readonly Dictionary<string, string> trees = [];
    readonly List<string> clips = [];

    public ModelParts(SourceFile source)
    {
        foreach (var (number, line) in Catalogue.Lines(source))
        {
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [var names, var tree]) throw source.Fault(number, "A line has kinds, a colon and their nodes");
            if (names == ClipsKey) clips.AddRange(tree.Split(' ').Select(Spaced));
            else
                foreach (string name in names.Split(' '))
                {
                    if (name != PropKey) Catalogue.Parse<GeoType>(source, number, name);
                    if (!trees.TryAdd(name, tree)) throw source.Fault(number, $"{name} has a line already");
                }
        }
    }

    public string TreeOf(GeoType kind, bool isGround) => trees.GetValueOrDefault(kind.ToString()) ?? (isGround ? Flat : trees[PropKey]);

    /// <summary>Grows the nodes of a kind below a model and calls back for each that wants a mesh.</summary>
    public void Grow(SceneObject model, GeoType kind, bool isGround, Action<SceneObject> addMesh)
    {
        SceneObject at = model, last = model;
        foreach (Match step in Steps().Matches(TreeOf(kind, isGround)))
        {
            string name = Spaced(step.Groups["name"].Value);
            if (step.Value == "}") at = at.Transform.Parent!.Object;
            else if (step.Value == "{") at = last;
            else
            {
                int count = step.Groups["count"].Success ? int.Parse(step.Groups["count"].Value) : 1;
                for (int i = 0; i < count; i++) Equip(last = name == "" ? at : new SceneObject(count > 1 ? name + i : name, at), step.Groups["marks"].Value, addMesh);
            }
        }
    }

    void Equip(SceneObject node, string marks, Action<SceneObject> addMesh)
    {
        foreach (char mark in marks)
            switch (mark)
            {
                case '*': node.AddComponent<ClipPlayer>().Clips = [.. clips.Select(c => new Clip(c, 1))]; break;
                case '~': node.AddComponent<AudioSource>(); break;
                case '!': node.AddComponent<ParticleSystem>(); break;
                case '^': node.AddComponent<ParticleEmitter>(); break;
                case '#': addMesh(node); break;
            }
    }

    static string Spaced(string name) => name.Replace("'_'", " ");

    [GeneratedRegex(@"[{}]|(?<name>[\w']*)(?<marks>[*~!^#]*)(?: x(?<count>\d+))?(?<=[\w*~!^#])")]
    private static partial Regex Steps();
}
