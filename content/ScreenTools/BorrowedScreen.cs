using System.Diagnostics;

namespace Fivelane.Screens;

/// <summary>Lets pictures be taken on a machine without a display: the program starts itself once more, on a screen that nobody sees.</summary>
static class BorrowedScreen
{
    const string Server = "Xvfb";

    /// <summary>How the second start ended; null when this machine has no such screen either.</summary>
    public static int? Run(string[] arguments)
    {
        if (Environment.GetEnvironmentVariable("PATH")?.Split(':').Any(p => File.Exists(Path.Combine(p, Server))) != true) return null;
        using var screen = Process.Start(new ProcessStartInfo(Server, ["-displayfd", "1", "-screen", "0", "540x960x24", "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        try
        {
            string display = ":" + screen.StandardOutput.ReadLine();
            using var program = Process.Start(
                new ProcessStartInfo("dotnet", [typeof(BorrowedScreen).Assembly.Location, .. arguments])
                {
                    Environment = { ["DISPLAY"] = display }
                })!;
            program.WaitForExit();
            return program.ExitCode;
        }
        finally
        {
            screen.Kill();
            screen.WaitForExit();
        }
    }
}
