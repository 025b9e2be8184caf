using System.ComponentModel;
using System.Diagnostics;

namespace Fivelane.Engine;

/// <summary>Shows web pages outside the game.</summary>
public static class Browser
{
    /// <summary>What opens a page; tests put something in its place.</summary>
    public static Action<Uri> Opener { get; set; } = OpenWithSystem;

    /// <summary>Opens a whole http or https address. Anything else might start a program, and is refused.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            EngineLog.Warning($"\"{address}\" is no web address");
            return false;
        }
        try
        {
            Opener(uri);
            return true;
        }
        catch (Exception e) when (e is Win32Exception or FileNotFoundException)
        {
            EngineLog.Warning($"Nothing here opens \"{address}\": {e.Message}");
            return false;
        }
    }

    /// <summary>Shows a folder of this machine, if it is one.</summary>
    public static void ShowFolder(string folder)
    {
        if (!Directory.Exists(folder)) return;
        try { Opener(new Uri(Path.GetFullPath(folder) + Path.DirectorySeparatorChar)); }
        catch (Exception e) when (e is Win32Exception or FileNotFoundException)
        {
            EngineLog.Warning($"Nothing here shows \"{folder}\": {e.Message}");
        }
    }

    static void OpenWithSystem(Uri uri)
    {
        // Windows looks up the browser itself; elsewhere a program does, which gets the address as one argument.
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [uri.IsFile ? uri.LocalPath : uri.AbsoluteUri]);
        Process.Start(start)?.Dispose();
    }
}
