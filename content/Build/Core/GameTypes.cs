using System.Reflection;

namespace Fivelane.Content;

/// <summary>All types of the game, from every floor.</summary>
static class GameTypes
{
    public static Type[] All { get; } = [.. Floors(typeof(GameProgram).Assembly).Distinct().SelectMany(a => a.GetTypes())];

    /// <summary>Each floor refers to those below it.</summary>
    static IEnumerable<Assembly> Floors(Assembly top) =>
        top.GetReferencedAssemblies().Where(r => r.Name!.StartsWith("Fivelane.")).Select(Assembly.Load).SelectMany(Floors).Prepend(top);
}
