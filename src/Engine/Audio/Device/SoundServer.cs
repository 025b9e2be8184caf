using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>
/// The sound server of Linux's desktops. What the window library asks it to hold ready lasts for 20 ms: on a busy machine that runs out, and is heard
/// as holes in the music.
/// </summary>
static class SoundServer
{
    const string Wish = "PULSE_LATENCY_MSEC";
    const int Milliseconds = 60;

    /// <summary>How its device is named in what the library says.</summary>
    public const string Name = "PulseAudio";

    /// <summary>Seconds of sound that it holds ready.</summary>
    public static double Held => (int.TryParse(Environment.GetEnvironmentVariable(Wish), out int own) && own > 0 ? own : Milliseconds) / 1000d;

    /// <summary>Before a device opens. A player's own wish stays. What .NET sets doesn't reach the system's libraries.</summary>
    public static void HoldEnough()
    {
        if (OperatingSystem.IsLinux()) setenv(Wish, $"{Milliseconds}", overwrites: 0);
    }

    [DllImport("libc", CharSet = CharSet.Ansi, BestFitMapping = false)]
    static extern int setenv(string name, string value, int overwrites);
}
