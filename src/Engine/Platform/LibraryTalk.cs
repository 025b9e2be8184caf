using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>What the library for window and sound device writes into its log. It answers no questions, but there it tells much.</summary>
static unsafe class LibraryTalk
{
    static Action<string>? listener;

    /// <summary>Does something with the library, and hears what it says meanwhile.</summary>
    public static void During(Action step, TraceLogLevel level, Action<string> hear)
    {
        listener = hear;
        Raylib.SetTraceLogCallback(&Pass);
        Raylib.SetTraceLogLevel(level);
        step();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Pass(int level, sbyte* format, sbyte* values) => listener!(Logging.GetLogMessage((nint)format, (nint)values));
}
