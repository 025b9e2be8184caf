using System.Threading;
using System.Reflection;
using System.Runtime.Loader;

namespace Fivelane.Engine;

/// <summary>Finds component types by their plain name in the engine and in every loaded assembly that builds on it.</summary>
static class ComponentTypes
{
    // Templates are read on several threads at once; whoever asks while an assembly is being searched has to wait for it.
    static readonly Lock searching = new();
    static readonly Dictionary<string, Type> byName = [];
    static readonly HashSet<Assembly> searched = [];

    public static Type? Find(string name)
    {
        lock (searching)
        {
            if (!byName.ContainsKey(name)) SearchNewAssemblies();
            return byName.GetValueOrDefault(name);
        }
    }

    static void SearchNewAssemblies()
    {
        // A test may have loaded the engine twice; only neighbours in the same load context share its types.
        var engine = typeof(ComponentTypes).Assembly;
        foreach (var assembly in AssemblyLoadContext.GetLoadContext(engine)!.Assemblies)
            if ((assembly == engine || assembly.GetReferencedAssemblies().Any(r => r.Name == engine.GetName().Name)) && searched.Add(assembly))
                foreach (var type in assembly.GetTypes())
                    if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type != typeof(Transform)) byName.TryAdd(type.Name, type);
    }
}
