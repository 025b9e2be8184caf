using System.ComponentModel;
using System.Diagnostics;
using System.Threading.Tasks;

namespace Fivelane.Game;

/// <summary>Small programs of the system.</summary>
static class SystemCommand
{
    const int LastWordsMilliseconds = 1000;

    static readonly TimeSpan usual = TimeSpan.FromSeconds(10);

    /// <summary>What the program said; empty when it is missing, fails or doesn't end.</summary>
    public static string Run(string program, IEnumerable<string> arguments, string input = "", TimeSpan? longest = null)
    {
        try
        {
            var start = new ProcessStartInfo(program, arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                CreateNoWindow = true
            };
            using var running = Process.Start(start)!;
            running.StandardInput.Write(input);
            running.StandardInput.Close();
            // some answer only there
            Task<string> said = running.StandardOutput.ReadToEndAsync(), complained = running.StandardError.ReadToEndAsync();
            if (!running.WaitForExit(longest ?? usual) || running.ExitCode != 0) return "";
            // a service that it started may hold them open
            return Task.WaitAll([said, complained], LastWordsMilliseconds) ? said.Result + complained.Result : "";
        }
        catch (Exception e) when (e is Win32Exception or IOException) { return ""; }
    }
}
