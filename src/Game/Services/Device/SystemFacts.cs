using System.ComponentModel;
using System.Diagnostics;
using Microsoft.Win32;

namespace Fivelane.Game;

/// <summary>What each system says of itself in a way of its own. The runtime can't tell, since its cultures are switched off.</summary>
static class SystemFacts
{
    const string LinuxModel = "/sys/class/dmi/id/product_name", WindowsModel = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS";

    /// <summary>Often empty, above all on computers that somebody put together himself.</summary>
    public static string Machine()
    {
        if (OperatingSystem.IsWindows()) return Registry.GetValue(WindowsModel, "SystemProductName", null) as string ?? "";
        if (OperatingSystem.IsMacOS()) return Ask("sysctl", "-n", "hw.model");
        try { return File.Exists(LinuxModel) ? File.ReadAllText(LinuxModel).Trim() : ""; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return ""; }
    }

    /// <summary>What a program prints; empty when it is missing or fails.</summary>
    static string Ask(string program, params string[] arguments)
    {
        try
        {
            var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
            using var asked = Process.Start(start)!;
            string text = asked.StandardOutput.ReadToEnd().Trim();
            asked.WaitForExit();
            return asked.ExitCode == 0 ? text : "";
        }
        catch (Win32Exception) { return ""; }
    }
}
