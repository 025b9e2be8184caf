using System.Globalization;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>
/// What the system says about its sound device: how much sound the device holds ready, which is how late the player hears it.
/// </summary>
static class DeviceTalk
{
    const string Rate = "> Sample rate:", Held = "> Periods size:";

    static double rate, held;
    static bool isServed;

    /// <summary>Opens the device; answers the seconds until it plays what it was given, 0 where nobody tells.</summary>
    public static double Open()
    {
        (rate, held, isServed) = (0, 0, false);
        SoundServer.HoldEnough();
        LibraryTalk.During(Raylib.InitAudioDevice, TraceLogLevel.Info, Note);
        return isServed ? SoundServer.Held : rate > 0 ? held / rate : 0; // of a server the library names the most that it could hold
    }

    /// <summary>Reads the end of a line: the sound server's name, or a number.</summary>
    static void Note(string line)
    {
        isServed |= line.EndsWith(SoundServer.Name, StringComparison.Ordinal);
        if (!double.TryParse(line.AsSpan(line.LastIndexOf(' ') + 1), CultureInfo.InvariantCulture, out double number)) return;
        if (line.Contains(Rate)) rate = number;
        if (line.Contains(Held)) held = number;
    }
}
