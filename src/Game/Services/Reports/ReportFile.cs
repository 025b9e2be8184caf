using System.Globalization;

namespace Fivelane.Game;

/// <summary>Keeps the reports of this launch in a file beside the player's data. They go nowhere else.</summary>
public static class ReportFile
{
    const string Name = "reports.txt";

    static StreamWriter? file;

    public static void Begin() => Reports.Sent += Write;

    static void Write(string name, string about)
    {
        try
        {
            file ??= new StreamWriter(Path.Combine(Directory.CreateDirectory(App.DataFolder).FullName, Name)) { AutoFlush = true };
            file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Time.Now:s}\t{name}\t{about.ReplaceLineEndings(" ")}"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"The report \"{name}\" was lost: {e.Message}"); }
    }
}
