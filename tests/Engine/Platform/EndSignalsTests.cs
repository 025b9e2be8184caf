/*
 * Starts a second process, sends it two signals and looks for the file it writes once it has
 * stored everything. Both sides run the same test method: where OtherProcess.Folder is set, it
 * goes into CloseSlowly and ends there with Environment.Exit. Empty files in the shared folder
 * tell the parent how far the child has come.
 */
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Threading;

namespace Fivelane.Tests;

public sealed class EndSignalsTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>A logout sends two signals at once; whoever asks again after a while has waited long enough.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1.3, false)]
    [SupportedOSPlatform("linux")]
    public void Several_signals_at_once_leave_the_game_time_to_store_all(double secondsBetween, bool stores)
    {
        if (OtherProcess.Folder is { } childsFolder) CloseSlowly(childsFolder);
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Signals are sent in the way of one system");
        using var child = OtherProcess.Start(folder.Path);
        WaitFor("runs");
        // Sent only after the child has called EndSignals.Heed; before that the signal would
        // simply kill it.
        Send("TERM");
        WaitFor("closes");
        Thread.Sleep(TimeSpan.FromSeconds(secondsBetween));
        Send("HUP");
        child.WaitForExit();
        Assert.Equal(stores, File.Exists(Path.Combine(folder.Path, "stored")));

        void Send(string signal) => Process.Start("kill", ["-" + signal, $"{child.Id}"]).WaitForExit();
        void WaitFor(string file) => Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(folder.Path, file)), 60_000), $"It never {file}");
    }

    static void CloseSlowly(string folder)
    {
        Time.Source = new SystemTime();
        EndSignals.Heed();
        Note("runs");
        while (!App.IsQuitting) Thread.Sleep(5);
        Note("closes");
        // Closing takes 2 seconds, so a second signal after 1.3 falls into it and ends the child
        // before it has stored.
        Thread.Sleep(2000);
        Note("stored");
        Environment.Exit(0);

        void Note(string file) => File.WriteAllText(Path.Combine(folder, file), "");
    }
}
