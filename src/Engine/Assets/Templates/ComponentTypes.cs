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

    /// <summary>How the names of all assemblies begin that are built with this one.</summary>
    static readonly string family = typeof(ComponentTypes).Assembly.GetName().Name!.Split('.')[0] + ".";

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
        var context = AssemblyLoadContext.GetLoadContext(engine)!;
        foreach (var assembly in context.Assemblies.ToArray()) Search(assembly);

        void Search(Assembly assembly)
        {
            var references = assembly.GetReferencedAssemblies();
            if (assembly != engine && references.All(r => r.Name != engine.GetName().Name) || !searched.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
                if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type != typeof(Transform)) byName.TryAdd(type.Name, type);
            // What was built along with it may still wait to be loaded.
            foreach (var reference in references.Where(r => r.Name!.StartsWith(family))) Search(context.LoadFromAssemblyName(reference));
        }
    }
}
