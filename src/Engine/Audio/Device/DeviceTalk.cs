using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>
/// What the system says about its sound device. The library that opens it answers no questions, but tells its log how much sound the device
/// holds ready, which is how late the player hears it.
/// </summary>
static unsafe class DeviceTalk
{
    const string Rate = "> Sample rate:", Held = "> Periods size:";

    static double rate, held;

    /// <summary>Opens the device; answers the seconds until it plays what it was given, 0 where nobody tells.</summary>
    public static double Open()
    {
        (rate, held) = (0, 0);
        Raylib.SetTraceLogCallback(&Listen);
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetTraceLogCallback(null);
        return rate > 0 ? held / rate : 0;
    }

    /// <summary>The number that a line ends with.</summary>
    static void Note(string line)
    {
        if (!double.TryParse(line.AsSpan(line.LastIndexOf(' ') + 1), CultureInfo.InvariantCulture, out double number)) return;
        if (line.Contains(Rate)) rate = number;
        if (line.Contains(Held)) held = number;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Listen(int level, sbyte* format, sbyte* values) => Note(Logging.GetLogMessage((nint)format, (nint)values));
}
