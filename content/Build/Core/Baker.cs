using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;

namespace Fivelane.Content;

/// <summary>Runs the jobs whose sources changed since the last build and keeps the package free of leftovers.</summary>
/// <param name="package">Folder that the package is written to.</param>
/// <param name="memory">File that remembers which sources made which package files.</param>
public sealed class Baker(Sources sources, string package, string memory)
{
    readonly record struct Done(string Key, string[] Files);

    readonly ConcurrentDictionary<string, Done> done = new();
    readonly ConcurrentBag<string> faults = [];

    /// <summary>What went wrong, one line each; the package is whole only when there is none.</summary>
    public IReadOnlyCollection<string> Faults => faults;

    /// <summary>How many jobs had to be done.</summary>
    public int Baked { get; private set; }

    public void Run(IEnumerable<IBuildStep> steps)
    {
        var before = Remember();
        var due = new List<(Job Job, string Key)>();
        var names = new HashSet<string>();
        foreach (var step in steps)
            Try(step.GetType().Name, () =>
            {
                string code = Hash(step.Code.SelectMany(sources.Find));
                foreach (var job in step.Plan(sources))
                {
                    if (!names.Add(job.Name)) throw new InvalidOperationException($"Two jobs are called \"{job.Name}\"");
                    string key = Hash(job.Sources, code);
                    if (before.TryGetValue(job.Name, out var old) && old.Key == key && old.Files.All(f => File.Exists(PathOf(f))))
                        done[job.Name] = old;
                    else due.Add((job, key));
                }
            });

        Baked = due.Count;
        Parallel.ForEach(Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering), item => Bake(item.Job, item.Key));
        RemoveLeftovers();
        File.WriteAllLines(memory, done.OrderBy(d => d.Key, StringComparer.Ordinal)
            .Select(d => string.Join('\t', [d.Key, d.Value.Key, .. d.Value.Files])));
    }

    void Bake(Job job, string key) => Try(job.Name, () =>
    {
        var output = new Output();
        job.Bake(output);
        foreach (var fault in output.Faults) faults.Add(fault.ToString());
        foreach (var (path, bytes) in output.Files) WriteChanged(PathOf(path), bytes);
        foreach (var (file, bytes) in output.Previews) WriteChanged(PathOf("../previews/" + file), bytes);
        if (output.Faults.Count == 0) done[job.Name] = new Done(key, [.. output.Files.Keys]);
    });

    void Try(string what, Action action)
    {
        try { action(); }
        catch (ContentFault fault) { faults.Add(fault.ToString()); }
        catch (TypeInitializationException e) // one mistake in a table, met by every job that looks into it
        {
            var cause = e.GetBaseException();
            faults.Add($"content : error CONTENT: {cause.Message} {cause.StackTrace?.ReplaceLineEndings(" ")}");
        }
        catch (Exception e) { faults.Add($"content : error CONTENT: {what}: {e.ToString().ReplaceLineEndings(" ")}"); }
    }

    // A file that came out the same keeps its time, so that nobody copies it again.
    static void WriteChanged(string file, byte[] bytes)
    {
        if (File.Exists(file) && new FileInfo(file).Length == bytes.Length && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Builds may have linked the old file instead of copying it.
        File.Delete(file);
        File.WriteAllBytes(file, bytes);
    }

    void RemoveLeftovers()
    {
        if (!faults.IsEmpty || !Directory.Exists(package)) return;
        var owners = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (job, (_, files)) in done)
            foreach (string f in files)
                if (!owners.TryAdd(f, job)) faults.Add($"content : error CONTENT: \"{f}\" is made by both {owners[f]} and {job}");
        foreach (string file in Directory.EnumerateFiles(package, "*", SearchOption.AllDirectories).ToArray())
            if (!owners.ContainsKey(Path.GetRelativePath(package, file).Replace('\\', '/'))) File.Delete(file);
    }

    Dictionary<string, Done> Remember() =>
        !File.Exists(memory) ? []
            : File.ReadLines(memory).Select(l => l.Split('\t')).Where(p => p.Length > 1).ToDictionary(p => p[0], p => new Done(p[1], p[2..]));

    string PathOf(string packagePath) => Path.Combine(package, packagePath);

    static string Hash(IEnumerable<SourceFile> files, string start = "")
    {
        var all = new StringBuilder(start);
        foreach (var f in files) all.Append('\n').Append(f.Path).Append(' ').Append(f.Hash);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all.ToString())));
    }
}
