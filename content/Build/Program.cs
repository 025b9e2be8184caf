using System.Diagnostics;
using System.Threading;
using Fivelane.Content;

// By hand, in the project's folder: "packs FOLDER WORLD ..." makes a game that downloads these worlds, and what its server offers.
if (args is ["packs", var packs, .. { Length: > 0 } worlds])
{
    new LevelPacks("artifacts/package", [.. worlds.Select(int.Parse)]).Write(packs);
    return 0;
}

// Called by the build: the project's folder, then folders from elsewhere as name=folder.
string root = Path.GetFullPath(args[0]);
var others = args.Skip(1).Select(a => a.Split('=', 2)).ToDictionary(p => p[0], p => p[1]);
string place = Path.Combine(root, "artifacts");
Directory.CreateDirectory(place);

// Builds of two configurations may run at the same time but share the package.
using var turn = WaitForTurn(Path.Combine(place, "package.lock"));
var watch = Stopwatch.StartNew();
var sources = new Sources(root, others);
if (Complain(WorldPieces.FindMissing(sources))) return 1;
string package = Path.Combine(place, "package");
var baker = new Baker(sources, package, Path.Combine(place, "package.state"));
baker.Run(typeof(IBuildStep).Assembly.GetTypes()
    .Where(t => t.IsAssignableTo(typeof(IBuildStep)) && !t.IsAbstract && !t.IsInterface)
    .Select(t => (IBuildStep)Activator.CreateInstance(t)!));

bool isWrong = Complain(baker.Faults.Count > 0 ? baker.Faults.Distinct().Order() : ModelProof.Find(sources, package));
if (baker.Baked > 0) Console.WriteLine($"Baked {baker.Baked} jobs in {watch.Elapsed.TotalSeconds:0.0} s");
return isWrong ? 1 : 0;

static bool Complain(IEnumerable<object> faults)
{
    bool isWrong = false;
    foreach (object fault in faults)
    {
        Console.Error.WriteLine(fault);
        isWrong = true;
    }
    return isWrong;
}

static FileStream WaitForTurn(string file)
{
    while (true)
    {
        try { return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) { Thread.Sleep(100); }
    }
}
