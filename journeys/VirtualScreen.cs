using System.Diagnostics;
using System.Globalization;

namespace Fivelane.Journeys;

/// <summary>A display that nobody sees, with a mouse and a keyboard of its own: the journeys must not take those of whoever works here.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly Process server;

    public VirtualScreen(int width, int height)
    {
        // Without -noreset the screen starts anew, under the hands of the next program, whenever the last one leaves it.
        server = Process.Start(new ProcessStartInfo("Xvfb", $"-displayfd 1 -screen 0 {width}x{height}x24 -nolisten tcp -noreset")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Name = $":{int.Parse(server.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture)}";
    }

    /// <summary>What programs call it by.</summary>
    public string Name { get; }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }
}
