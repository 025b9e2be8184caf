namespace Fivelane.Content;

/// <summary>
/// Makes one kind of package files from its sources. Every class with this interface takes part in the build by itself; it
/// needs a constructor without arguments.
/// </summary>
public interface IBuildStep
{
    /// <summary>Patterns of the source code that shapes the files: a change there makes all of the step's files anew.</summary>
    string[] Code { get; }

    /// <summary>Splits the work into jobs, which run side by side and only when one of their sources changed.</summary>
    IEnumerable<Job> Plan(Sources sources);
}

/// <summary>A piece of work that is done as a whole. The name is unique and stays the same from build to build.</summary>
public sealed record Job(string Name, IReadOnlyList<SourceFile> Sources, Action<Output> Bake)
{
    public Job(string name, SourceFile source, Action<Output> bake) : this(name, [source], bake) { }
}
