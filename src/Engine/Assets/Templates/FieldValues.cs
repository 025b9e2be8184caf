using System.Collections;

namespace Fivelane.Engine;

/// <summary>Where the references of a template lead.</summary>
/// <param name="Load">Answers the paths of other assets.</param>
/// <param name="Meshes">Those that lie beside the template.</param>
sealed record TemplateScope(SceneObject Root, Func<string, Type, EngineObject?> Load, List<Mesh> Meshes);

/// <summary>Turns the values of a tree text into those of fields, and back.</summary>
static class FieldValues
{
    const string Nothing = "null";
    /// <summary>Starts the path of a node in the same template; the path alone is the root.</summary>
    const char Node = '#';
    /// <summary>Stands between a node's path and the type of one of its components.</summary>
    const char OneOf = ':';
    /// <summary>Starts the number of a mesh that lies beside the template.</summary>
    const char OwnMesh = ':';

    public static object? Read(Value value, Type type, TemplateScope scope)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        switch (value)
        {
            case Value.Word { Text: Nothing } when !type.IsValueType:
                return null;
            case Value.Word word when PlainValues.Knows(type):
                return PlainValues.Read(word.Text, type);
            case Value.Word word when type.IsAssignableTo(typeof(EngineObject)) || type.IsInterface:
                return Find(word.Text, type, scope);
            case Value.List list when type == typeof(Curve):
                return new Curve([.. list.Items.Select(ReadKey)]);
            case Value.List list when type == typeof(Clip):
                return ReadClip(list);
            case Value.List list when ItemType(type) is { } item:
                var items = Array.CreateInstance(item, list.Items.Length);
                for (int i = 0; i < items.Length; i++) items.SetValue(Read(list.Items[i], item, scope), i);
                return type.IsArray ? items : Activator.CreateInstance(type, items);
            case Value.Members members when !PlainValues.Knows(type) && !type.IsAssignableTo(typeof(EngineObject)):
                object made = Activator.CreateInstance(type)!;
                foreach (var (name, v) in members.Items)
                {
                    var member = Members.Of(type).Find(name) ?? throw new FormatException($"{type.Name} has no \"{name}\"");
                    member.Set(made, Read(v, member.Type, scope));
                }
                return made;
            default:
                throw new FormatException($"This is no value for a {type.Name}");
        }
    }

    public static string Write(object? value, TemplateScope scope)
    {
        switch (value)
        {
            case null:
                return Nothing;
            case EngineObject { IsDestroyed: true }:
                return Nothing;
            case EngineObject o:
                return PathOf(o, scope);
            case Curve curve:
                return $"[{string.Join(' ', curve.Keys.Select(Write))}]";
            case Clip clip:
                return Write(clip);
            case IList list:
                return $"[{string.Join(' ', list.Cast<object?>().Select(i => Write(i, scope)))}]";
        }
        var type = value.GetType();
        if (PlainValues.Knows(type)) return PlainValues.Write(value);
        return $"{{{string.Join(' ', Members.Of(type).Kept.Select(m => $"{m.Name}={Write(m.Get(value), scope)}"))}}}";
    }

    static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
            : null;

    static object? Find(string path, Type type, TemplateScope scope)
    {
        if (path.StartsWith(OwnMesh)) return scope.Meshes[int.Parse(path.AsSpan(1))];
        if (!path.StartsWith(Node)) return scope.Load(path, type) ?? throw new FormatException($"There is no {type.Name} \"{path}\"");
        int cut = path.LastIndexOf(OneOf);
        if (cut > 0 && ComponentTypes.Find(path[(cut + 1)..]) is { } named) (path, type) = (path[..cut], named);
        var node = (path.Length == 1 ? scope.Root : scope.Root.Child(path[1..])) ?? throw new FormatException($"There is no node \"{path}\"");
        return type == typeof(SceneObject) ? node
            : node.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw new FormatException($"\"{path}\" has no {type.Name}");
    }

    static string PathOf(EngineObject o, TemplateScope scope)
    {
        if (Assets.PathOf(o) is { } path) return ValueText.Write(path);
        if (o is Mesh mesh)
        {
            int at = scope.Meshes.IndexOf(mesh);
            if (at < 0)
            {
                at = scope.Meshes.Count;
                scope.Meshes.Add(mesh);
            }
            return $"{OwnMesh}{at}";
        }
        var node = o as SceneObject ?? (o as Component)?.Object
            ?? throw new FormatException($"{o} is neither part of the template nor an asset with a path");
        string way = "";
        for (var t = node.Transform; !ReferenceEquals(t, scope.Root.Transform); t = t.Parent)
            way = t.Parent is null ? throw new FormatException($"{o} lies outside the template") : way.Length == 0 ? t.Name : t.Name + "/" + way;
        // The path must lead back, past namesakes on the way.
        if (!ReferenceEquals(Find(Node + way, o.GetType(), scope), o))
            throw new FormatException($"\"{way}\" leads to a namesake of {o}; give them different names");
        // Where the field may hold several of the node's components, it says which one.
        return ValueText.Write(Node + way + (o is Component c && node.Components.Any(other => other != c && AreKin(other, c))
            ? OneOf + c.GetType().Name : ""));
    }

    static bool AreKin(Component a, Component b)
    {
        for (var t = b.GetType().BaseType!; t != typeof(Component); t = t.BaseType!)
            if (t.IsInstanceOfType(a)) return true;
        return false;
    }

    static CurveKey ReadKey(Value value)
    {
        var f = PlainValues.Floats(Text(value), 2, 4);
        return new CurveKey(f[0], f[1], f.Length > 2 ? f[2] : 0, f.Length > 3 ? f[3] : 0);
    }

    static string Write(CurveKey k) => k is { In: 0, Out: 0 } ? PlainValues.Join(k.Time, k.Value) : PlainValues.Join(k.Time, k.Value, k.In, k.Out);

    // Name and length, then for each track path, channel and keys.
    static Clip ReadClip(Value.List list)
    {
        var tracks = new ClipTrack[(list.Items.Length - 2) / 3];
        for (int i = 0; i < tracks.Length; i++)
        {
            var keys = list.Items[i * 3 + 4] as Value.List ?? throw new FormatException("A track's keys stand in brackets");
            tracks[i] = new ClipTrack(
                Text(list.Items[i * 3 + 2]),
                Enum.Parse<ClipChannel>(Text(list.Items[i * 3 + 3])),
                new Curve([.. keys.Items.Select(ReadKey)]));
        }
        return new Clip(Text(list.Items[0]), (float)PlainValues.Read(Text(list.Items[1]), typeof(float)), tracks);
    }

    static string Write(Clip clip)
    {
        var tracks = clip.Tracks.Select(t =>
            $" {ValueText.Write(t.Path, mayBeWord: false)} {t.Channel} [{string.Join(' ', t.Curve.Keys.Select(Write))}]");
        return $"[{ValueText.Write(clip.Name, mayBeWord: false)} {PlainValues.Join(clip.Length)}{string.Concat(tracks)}]";
    }

    static string Text(Value value) => value is Value.Word word ? word.Text : throw new FormatException("A single word is expected here");
}
