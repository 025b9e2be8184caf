using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>
/// Other ways to end a program than by its window: the player logs out, or presses Ctrl+C where he has started it. The game then closes as its
/// window would, and loses nothing. Who asks twice doesn't want to wait for that.
/// </summary>
static class EndSignals
{
    /// <summary>They are heard as long as somebody holds on to them.</summary>
    static PosixSignalRegistration[] heard = [];

    public static void Heed() => heard =
    [
        PosixSignalRegistration.Create(PosixSignal.SIGINT, Close),
        PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close),
        PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close),
    ];

    static void Close(PosixSignalContext signal)
    {
        signal.Cancel = !App.IsQuitting;
        App.Quit();
    }
}
