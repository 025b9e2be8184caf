using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Fivelane.Tests;

/// <summary>The test that asks for it, once more, in a process of its own that can be killed. It knows itself there by a folder that it is given.</summary>
public static class OtherProcess
{
    const string Key = "FIVELANE_TEST_FOLDER";

    /// <summary>Null in the process that tests.</summary>
    public static string? Folder => Environment.GetEnvironmentVariable(Key);

    public static Process Start(string folder, [CallerMemberName] string test = "")
    {
        string program = Environment.ProcessPath!;
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, Environment = { [Key] = folder } };
        if (Path.GetFileNameWithoutExtension(program) == "dotnet") start.ArgumentList.Add(typeof(OtherProcess).Assembly.Location);
        start.ArgumentList.Add("--filter-method");
        start.ArgumentList.Add("*" + test);
        return Process.Start(start)!;
    }
}
