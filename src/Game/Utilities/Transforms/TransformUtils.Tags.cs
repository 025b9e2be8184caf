/*
 * Looks up active objects by tag, or by name and tag together. The lookups by both end in
 * TryFindChildWithTag, which gathers candidates from the scene or from below a parent and takes
 * the first that matches.
 */
using System.Diagnostics.CodeAnalysis;

namespace Fivelane.Game;

public static partial class TransformUtils
{
    /// <summary>All active objects with the tag; empty when there are none.</summary>
    public static Transform[] FindAllTagged(string tag) => [.. Scene.FindAllWithTag(tag).Select(static o => o.Transform)];

    public static Transform? FindWithTag(string name, string tag) => FindChildWithTag(name, tag, default);

    public static Transform? FindChildWithTag(string name, string tag, ObjectRef parent) =>
        TryFindChildWithTag(out var found, name, tag, parent, false) ? found : null;

    public static bool TryFindWithTag([NotNullWhen(true)] out Transform? found, string name, string tag, bool anyCase) =>
        TryFindChildWithTag(out found, name, tag, default, anyCase);

    /// <summary>The first object with both name and tag below the parent; without one, anywhere.</summary>
    public static bool TryFindChildWithTag([NotNullWhen(true)] out Transform? found, string name, string tag, ObjectRef parent, bool anyCase)
    {
        var comparison = anyCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        // A missing parent widens the search to the whole scene instead of failing. GetChildren
        // gives null when nothing is below the parent, hence the empty list; the parent itself is
        // no candidate.
        var candidates = parent.Transform is null ? FindAllTagged(tag) : GetChildren(parent) ?? [];
        found = candidates.FirstOrDefault(t => string.Equals(t.Object.Tag, tag, comparison) && string.Equals(t.Name, name, comparison));
        return found is not null;
    }
}
