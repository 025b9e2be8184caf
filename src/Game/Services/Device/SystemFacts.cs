using Microsoft.Win32;

namespace Fivelane.Game;

/// <summary>What each system says of itself in a way of its own.</summary>
static class SystemFacts
{
    const string LinuxModel = "/sys/class/dmi/id/product_name", WindowsModel = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS";

    /// <summary>Often empty, above all on computers that somebody put together himself.</summary>
    public static string Machine()
    {
        if (OperatingSystem.IsWindows()) return Registry.GetValue(WindowsModel, "SystemProductName", null) as string ?? "";
        if (OperatingSystem.IsMacOS()) return SystemCommand.Run("sysctl", ["-n", "hw.model"]).Trim();
        try { return File.Exists(LinuxModel) ? File.ReadAllText(LinuxModel).Trim() : ""; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return ""; }
    }
}
