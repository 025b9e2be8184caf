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

    /// <summary>The level tools play the game too, so they must meet this one.</summary>
    protected override Assembly? Load(AssemblyName name) =>
        name.Name!.StartsWith("Fivelane") || name.Name == "levels" ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll"))
            : null;
}
