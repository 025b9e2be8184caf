using System.Globalization;

namespace Fivelane.Game;

/// <summary>Keeps the reports of this launch in a file beside the player's data, a line each. They go nowhere else.</summary>
public static class ReportFile
{
    const string Name = "reports.txt";

    static StreamWriter? file;

    public static void Begin() => AnalyticsHelper.Sent += Write;

    static void Write(Report report)
    {
        try
        {
            file ??= new StreamWriter(Path.Combine(Directory.CreateDirectory(App.DataFolder).FullName, Name)) { AutoFlush = true };
            string text = report.Text.ReplaceLineEndings(" ");
            file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Time.Now:s}\t{report.Event}\t{report.Table}\t{text}"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The report \"{report.Table} {report.Text}\" was lost: {e.Message}");
        }
    }
}
