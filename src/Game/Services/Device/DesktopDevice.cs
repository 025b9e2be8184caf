using System.ComponentModel;
using System.Diagnostics;

namespace Fivelane.Game;

/// <summary>Answers for a computer with a desktop: Linux, Windows or macOS.</summary>
/// <param name="insets">as the player has set them, since a desktop tells none</param>
public sealed class DesktopDevice(Insets insets = default) : IDevice
{
    static readonly Lazy<string> machine = new(SystemFacts.Machine);

    public string Machine => machine.Value;
    public string Card => Graphics.Card;
    public string UserId => DeviceKey.Value;
    public bool IsPlayedByFinger => Input.IsByFinger;
    public bool IsForTesters => !DebugSettings.ReleaseMode;
    public Insets Insets => insets;

    public bool IsInstalled(string program) => Find(program) is not null;

    public void OpenProgram(string program)
    {
        if (Find(program) is { } path) Start(new ProcessStartInfo(path));
    }

    /// <summary>The game has a wheel of its own, and it needs no more of the player than the game knows.</summary>
    public void OpenLottery(string address, string player) => WheelPage.Show();

    public void OpenPage(string address) => Browser.Open(address);

    public void ShowFile(string path)
    {
        // As one text: a list of arguments would put the quotes in the wrong place.
        if (OperatingSystem.IsWindows()) Start(new ProcessStartInfo("explorer.exe", $"/select,\"{path}\""));
        else if (OperatingSystem.IsMacOS()) Start(new ProcessStartInfo("open", ["-R", path]));
        else Browser.ShowFolder(Path.GetDirectoryName(path)!);
    }

    /// <summary>Where a program lies that can be started by its plain name.</summary>
    static string? Find(string program)
    {
        if (program.Length == 0 || program != Path.GetFileName(program)) return null;
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator, StringSplitOptions.RemoveEmptyEntries);
        return folders.Select(folder => Path.Combine(folder, OperatingSystem.IsWindows() ? program + ".exe" : program)).FirstOrDefault(File.Exists);
    }

    static void Start(ProcessStartInfo program)
    {
        try { Process.Start(program)?.Dispose(); }
        catch (Exception e) when (e is Win32Exception or FileNotFoundException) { Log.Warning($"{program.FileName} can't be started: {e.Message}"); }
    }
}
