namespace Fivelane.Engine;

/// <summary>
/// Reads a tree text into an inert template. A line whose second word is in quotes is a node, any other a component of the node
/// it is indented under:
/// <code>
/// Object "riser" tag "Enemy"
///   ClipPlayer Style=Loop
///   Object "part1 " at 0,0,-0.5 turn 270,0,0 scale 2,1,1 off
///     Renderer Mesh=:0 SharedMaterial=Materials/Enemy
///   Label "title" at 0,120 Text="Ready?" FontSize=42
/// </code>
/// A node's first word is "Object" or the type of its first component, whose values may follow on the same line. A value that
/// starts with # is the path of a node in the same text. Lines that start with // are notes.
/// </summary>
sealed class TemplateReader(string text, Func<string, Type, EngineObject?> load, List<Mesh> meshes, Action<int, string> report)
{
    const string Plain = "Object";

    readonly List<(Component Component, string Member, Value Value, int Line)> settings = [];
    readonly List<SceneObject?> above = [];
    int line;

    /// <summary>The template; null when there is not even a first node.</summary>
    public SceneObject? Read()
    {
        foreach (var range in text.AsSpan().Split('\n'))
        {
            line++;
            string content = text[range].TrimEnd('\r');
            int indent = content.Length - content.TrimStart(' ').Length;
            if (indent == content.Length || content.AsSpan(indent).StartsWith("//")) continue;
            Try(() => ReadLine(content, indent));
        }
        if (above is not [{ } root, ..]) return null;

        // References may lead to nodes further down.
        var scope = new TemplateScope(root, load, meshes);
        foreach (var (component, member, value, at) in settings)
        {
            line = at;
            Try(() => Set(component, member, value, scope));
        }
        return root;
    }

    void ReadLine(string content, int indent)
    {
        int depth = indent / 2;
        if (indent % 2 != 0 || depth > above.Count) throw new FormatException("Each level is indented by two blanks");
        if (depth == 0 && above.Count > 0) throw new FormatException("There can be only one root");
        above.RemoveRange(depth, above.Count - depth);
        if (depth > 0 && above[depth - 1] is null) return; // its node could not be read

        var reader = new ValueReader(content);
        string kind = reader.Name();
        var parent = depth == 0 ? null : above[depth - 1];
        if (!reader.AtQuote)
        {
            ReadSettings(ref reader, Add(parent ?? throw new FormatException("The first line must be a node"), kind));
            return;
        }

        above.Add(null);
        string name = reader.Quoted();
        var node = parent is null ? SceneObject.Template(name) : new SceneObject(name, parent);
        above[depth] = node;
        ReadNode(ref reader, node, kind);
    }

    void ReadNode(ref ValueReader reader, SceneObject node, string kind)
    {
        var component = kind == Plain ? null : Add(node, kind);
        while (!reader.AtEnd)
        {
            string word = reader.Name();
            if (reader.TakeEquals())
            {
                if (component is null) throw new FormatException($"\"{word}\" belongs to no component");
                settings.Add((component, word, reader.Value(), line));
                continue;
            }
            switch (word)
            {
                case "at": node.Transform.LocalPosition = PlainValues.Vector(Word(ref reader)); break;
                case "turn": node.Transform.LocalAngles = PlainValues.Vector(Word(ref reader)); break;
                case "rotation": node.Transform.LocalRotation = (Quaternion)PlainValues.Read(Word(ref reader), typeof(Quaternion)); break;
                case "scale":
                    string scale = Word(ref reader);
                    // Of two numbers none is the depth: what has none can't be touched.
                    node.Transform.LocalScale = scale.Count(',') switch
                    {
                        0 => new Vector3(PlainValues.Floats(scale, 1)[0]),
                        1 => PlainValues.Vector(scale) + Vector3.UnitZ,
                        _ => PlainValues.Vector(scale),
                    };
                    break;
                case "tag": node.Tag = Word(ref reader); break;
                case "off": node.SetActive(false); break;
                default: throw new FormatException($"\"{word}\" is not known here");
            }
        }
    }

    void ReadSettings(ref ValueReader reader, Component component)
    {
        while (!reader.AtEnd)
        {
            string name = reader.Name();
            if (!reader.TakeEquals()) throw new FormatException($"\"{name}\" has no value");
            settings.Add((component, name, reader.Value(), line));
        }
    }

    static string Word(ref ValueReader reader) =>
        reader.Value() is Value.Word word ? word.Text : throw new FormatException("A single word is expected");

    static Component Add(SceneObject node, string type) =>
        node.AddComponent(ComponentTypes.Find(type) ?? throw new FormatException($"There is no component \"{type}\""));

    static void Set(Component component, string name, Value value, TemplateScope scope)
    {
        if (name == nameof(Component.Enabled))
        {
            component.Enabled = (bool)FieldValues.Read(value, typeof(bool), scope)!;
            return;
        }
        var member = Members.Of(component.GetType()).Find(name) ?? throw new FormatException($"{component.GetType().Name} has no \"{name}\"");
        member.Set(component, FieldValues.Read(value, member.Type, scope));
    }

    void Try(Action read)
    {
        try { read(); }
        catch (Exception e) { report(line, e.Message); }
    }
}
