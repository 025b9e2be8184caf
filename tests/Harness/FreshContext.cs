using System.Reflection;
using System.Runtime.Loader;

namespace Fivelane.Tests;

/// <summary>
/// Loads the project's own assemblies once more, so that every static value is as in a program just started. Packages with
/// native parts stay shared.
/// </summary>
sealed class FreshContext() : AssemblyLoadContext("fresh start", isCollectible: true)
{
    public Assembly Tests => LoadFromAssemblyPath(typeof(FreshContext).Assembly.Location);

    protected override Assembly? Load(AssemblyName name) =>
        name.Name!.StartsWith("Fivelane") ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;
}
