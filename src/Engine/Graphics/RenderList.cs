namespace Fivelane.Engine;

/// <summary>All renderers of active objects, with their bounds remembered until they move.</summary>
static class RenderList
{
    static readonly List<Renderer> members = [];

    public static IReadOnlyList<Renderer> Members => members;
    public static void Add(Renderer r) => members.Add(r);
    public static void Remove(Renderer r) => members.Remove(r);
}
