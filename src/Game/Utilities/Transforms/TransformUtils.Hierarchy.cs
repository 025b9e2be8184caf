namespace Fivelane.Game;

public static partial class TransformUtils
{
    /// <summary>The two change places in the hierarchy; what is below the old parent moves on to the new one.</summary>
    public static void SwitchParents(ObjectRef oldParent, ObjectRef newParent, bool transferChildren = true)
    {
        if (!BothExist(oldParent, newParent, out var a, out var b) || ReferenceEquals(a.Parent, b.Parent)) return;
        var place = a.Parent;
        a.SetParent(b.Parent);
        if (transferChildren) TransferChildren(a, b);
        b.SetParent(place);
    }

    /// <summary>Everything active below the old parent, at any depth, becomes a direct child of the new one.</summary>
    public static void TransferChildren(ObjectRef oldParent, ObjectRef newParent)
    {
        if (!BothExist(oldParent, newParent, out var a, out var b) || ReferenceEquals(a, b)) return;
        foreach (var child in GetChildren(a) ?? [])
            if (!ReferenceEquals(child, b)) child.SetParent(b);
    }

    /// <summary>Copies a template into the scene.</summary>
    public static Transform? InstantiatePrefab(SceneObject? template) =>
        template.Exists() ? SceneObject.Instantiate(template).Transform : null;

    /// <summary>A copy beside the object, in its place and size; without a name it keeps the one that copies get.</summary>
    public static SceneObject? Duplicate(SceneObject? source, string? name = null)
    {
        if (!source.Exists()) return null;
        var copy = SceneObject.Instantiate(source, source.Transform.Parent);
        if (!string.IsNullOrEmpty(name)) copy.Name = name;
        return copy;
    }

    /// <inheritdoc cref="Duplicate(SceneObject?, string?)"/>
    public static Transform? Duplicate(Transform? source, string? name = null) =>
        Duplicate(source.Exists() ? source.Object : null, name)?.Transform;

    static bool BothExist(ObjectRef oldParent, ObjectRef newParent, out Transform a, out Transform b)
    {
        (a, b) = (oldParent.Transform!, newParent.Transform!);
        if (a is not null && b is not null) return true;
        Log.Message(ErrorStrings.ValueNull(a, nameof(oldParent), b, nameof(newParent)));
        return false;
    }
}
