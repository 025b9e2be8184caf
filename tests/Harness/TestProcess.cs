using System.Runtime.CompilerServices;
using System.Runtime.Loader;

namespace Fivelane.Tests;

/// <summary>Keeps tests away from the player's own data and from the running clock; in force before the first test.</summary>
static class TestProcess
{
    [ModuleInitializer]
    internal static void Prepare()
    {
        Time.Source = new ManualTime();
        EngineLog.Written = WriteToTest;
        Browser.Opener = static _ => { };
        Assets.AddProvider(Singleton<GameSounds>.Instance); // models name their sounds
        // a fresh start brings its own folder
        if (AssemblyLoadContext.GetLoadContext(typeof(TestProcess).Assembly) != AssemblyLoadContext.Default) return;
        string folder = App.StorageRoot = Directory.CreateTempSubdirectory("fivelane-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }

    /// <summary>Lines show up with the test that they belong to, when it fails.</summary>
    internal static void WriteToTest(LogLine line) => TestContext.Current.TestOutputHelper?.WriteLine($"{line.Level}: {line.Text}");
}
