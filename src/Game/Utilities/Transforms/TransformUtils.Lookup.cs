using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Fivelane.Game;

/// <summary>
/// Finds, places, moves, aligns, shows and hides scene objects. Every operation takes its object in any form (see
/// <see cref="ObjectRef"/>) and does nothing when it is missing. "Local" means relative to the parent; the world is meant
/// otherwise. Only active objects are found: an inactive one hides everything below it.
/// </summary>
public static partial class TransformUtils
{
    /// <summary>Names without a number come after all that have a sensible one.</summary>
    const int UnnumberedKey = 1000;

    static readonly List<Transform> walked = [];
    static readonly List<OrderedTransform> ordered = [];

    /// <summary>
    /// The first object below the parent with this name, letter case ignored, at any depth. Without a parent: an object
    /// anywhere that bears the name as given, in lower case or in upper case.
    /// </summary>
    public static Transform? Find(string name, ObjectRef parent = default) => TryFind(out var found, name, parent) ? found : null;

    /// <inheritdoc cref="Find"/>
    public static bool TryFind([NotNullWhen(true)] out Transform? found, string name, ObjectRef parent = default)
    {
        if (parent.Transform is { } p)
        {
            if (p.ChildCount == 0) Log.Message("Woo");
            found = FirstBelow(p, name, StringComparison.OrdinalIgnoreCase);
        }
        else found = (Scene.Find(name) ?? Scene.Find(name.ToLowerInvariant()) ?? Scene.Find(name.ToUpperInvariant()))?.Transform;
        return found is not null;
    }

    /// <summary>The parent itself or the first object below it with exactly this name, at any depth.</summary>
    public static Transform? FindChild(ObjectRef parent, string name) =>
        parent.Transform is not { } p ? null : p.Name == name ? p : FirstBelow(p, name, StringComparison.Ordinal);

    /// <summary>
    /// The root and everything below it whose name starts with the prefix, letter case as given; null when there is nothing.
    /// Sorted: by the number after the prefix, names without one last.
    /// </summary>
    public static Transform[]? FindAll(string prefix, ObjectRef root, bool sorted)
    {
        if (root.Transform is null) Log.Message("TFUT: ERROR: Null transform passed to FindAll");
        return sorted ? SortedSearch(prefix, root) : UnsortedSearch(prefix, root);
    }

    public static Transform[]? UnsortedSearch(string prefix, ObjectRef root)
    {
        Walk(root);
        walked.RemoveAll(t => !StartsWith(t.Name, prefix));
        return TakeWalked();
    }

    public static Transform[]? UnsortedSearch(string prefix, Transform?[]? among)
    {
        walked.Clear();
        foreach (var t in among ?? [])
            if (t.Exists() && StartsWith(t.Name, prefix)) walked.Add(t);
        return TakeWalked();
    }

    /// <summary>Everything below the parent at any depth; null when there is nothing.</summary>
    public static Transform[]? GetChildren(ObjectRef parent)
    {
        Walk(parent);
        if (walked.Count > 0) walked.RemoveAt(0);
        return TakeWalked();
    }

    /// <summary>The first component of the type on each object below the parent that has one; null when nothing is below it.</summary>
    public static T[]? GetChildrenAs<T>(ObjectRef parent) where T : class
    {
        if (GetChildren(parent) is not { } children) return null;
        var found = new List<T>(children.Length);
        foreach (var c in children)
            if (c.GetComponent<T>() is { } component) found.Add(component);
        return [.. found];
    }

    /// <summary>Missing, or with nothing active below it.</summary>
    public static bool IsBarren(ObjectRef o) => GetChildren(o) is null;

    public static Transform? ToTransform(ObjectRef o) => o.Transform;

    /// <summary>The transform of each component, null for the missing ones.</summary>
    public static Transform?[]? ToTransforms(Component?[]? components) =>
        components is null ? null : Array.ConvertAll(components, static c => ((ObjectRef)c).Transform);

    /// <inheritdoc cref="ToTransforms(Component?[])"/>
    public static Transform?[]? ToTransforms(SceneObject?[]? objects) =>
        objects is null ? null : Array.ConvertAll(objects, static o => ((ObjectRef)o).Transform);

    /// <summary>
    /// The frames of a flip-book below a model: letter case does not matter here, the model itself is none of them, and a
    /// minus before the number is taken for a hyphen.
    /// </summary>
    public static Transform[]? FindFrames(string prefix, ObjectRef root)
    {
        const int unnumbered = 10000;
        Walk(root);
        for (int i = 1; i < walked.Count; i++)
            if (walked[i].Name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))
                ordered.Add(new(walked[i], TryReadNumber(walked[i].Name, prefix, out int n) ? n == int.MinValue ? int.MaxValue : Math.Abs(n)
                    : unnumbered + i));
        return TakeOrdered();
    }

    static Transform[]? SortedSearch(string prefix, ObjectRef root)
    {
        Walk(root);
        for (int i = 0; i < walked.Count; i++)
            if (StartsWith(walked[i].Name, prefix))
                ordered.Add(new(walked[i], TryReadNumber(walked[i].Name, prefix, out int n) ? n : UnnumberedKey + i));
        return TakeOrdered();
    }

    static bool StartsWith(string name, string prefix) => prefix != "" && name.StartsWith(prefix, StringComparison.Ordinal);

    static bool TryReadNumber(string name, string prefix, out int number) =>
        int.TryParse(name.AsSpan(prefix.Length), NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    static Transform? FirstBelow(Transform parent, string name, StringComparison comparison)
    {
        if (!parent.Object.Active) return null;
        for (int i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.GetChild(i);
            if (!child.Object.Active) continue;
            if (string.Equals(child.Name, name, comparison)) return child;
            if (FirstBelow(child, name, comparison) is { } found) return found;
        }
        return null;
    }

    /// <summary>Lists the active tree, the root first, each parent before its children.</summary>
    static void Walk(ObjectRef root)
    {
        walked.Clear();
        if (root.Transform is { } t) Add(t);

        static void Add(Transform t)
        {
            if (!t.Object.Active) return;
            walked.Add(t);
            for (int i = 0; i < t.ChildCount; i++) Add(t.GetChild(i));
        }
    }

    static Transform[]? TakeWalked()
    {
        Transform[]? result = walked.Count == 0 ? null : [.. walked];
        walked.Clear();
        return result;
    }

    static Transform[]? TakeOrdered()
    {
        // Few and nearly in order already; equal keys must keep theirs.
        for (int i = 1; i < ordered.Count; i++)
            for (int k = i; k > 0 && ordered[k - 1].Key > ordered[k].Key; k--)
                (ordered[k - 1], ordered[k]) = (ordered[k], ordered[k - 1]);
        walked.Clear();
        foreach (var o in ordered) walked.Add(o.Transform);
        ordered.Clear();
        return TakeWalked();
    }

    readonly record struct OrderedTransform(Transform Transform, int Key)
    {
        public override string ToString() => $"{Key}. {Transform.Name}";
    }
}
