using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace Fivelane.Engine;

/// <summary>Finds component types by their plain name in the engine and in every loaded assembly that builds on it.</summary>
static class ComponentTypes
{
    static readonly ConcurrentDictionary<string, Type> byName = new();
    static readonly ConcurrentDictionary<Assembly, bool> searched = new();

    public static Type? Find(string name)
    {
        if (byName.TryGetValue(name, out var found)) return found;
        // A test may have loaded the engine twice; only neighbours in the same load context share its types.
        var engine = typeof(ComponentTypes).Assembly;
        foreach (var assembly in AssemblyLoadContext.GetLoadContext(engine)!.Assemblies)
            if ((assembly == engine || assembly.GetReferencedAssemblies().Any(r => r.Name == engine.GetName().Name)) && searched.TryAdd(assembly, true))
                foreach (var type in assembly.GetTypes())
                    if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type != typeof(Transform)) byName.TryAdd(type.Name, type);
        return byName.GetValueOrDefault(name);
    }
}
