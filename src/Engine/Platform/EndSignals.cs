using System.Runtime.InteropServices;
using System.Threading;

namespace Fivelane.Engine;

/// <summary>
/// Other ways to end a program than by its window: the player logs out, or presses Ctrl+C where he has started it. The game then closes as its
/// window would, and loses nothing. Who asks again later doesn't want to wait for that.
/// </summary>
static unsafe class EndSignals
{
    /// <summary>A logout may send several signals, one right behind the other.</summary>
    static readonly TimeSpan together = TimeSpan.FromSeconds(1);

    /// <summary>For the game to store all.</summary>
    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(5);

    /// <summary>They are heard as long as somebody holds on to them.</summary>
    static PosixSignalRegistration[] heard = [];

    /// <summary>The one that the game runs on.</summary>
    static int thread;

    static double? first;

    public static void Heed()
    {
        thread = Environment.CurrentManagedThreadId;
        heard =
        [
            PosixSignalRegistration.Create(PosixSignal.SIGINT, Close),
            PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close),
            PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close),
        ];
        if (OperatingSystem.IsLinux() && Display.IsPresent) XSetIOErrorHandler(&LoseDisplay);
    }

    static void Close(PosixSignalContext signal)
    {
        first ??= Time.Real;
        signal.Cancel = Time.Real - first < together.TotalSeconds;
        App.Quit();
    }

    /// <summary>At many a logout the display goes before anybody is told. Its library ends the program as soon as this returns.</summary>
    [UnmanagedCallersOnly]
    static int LoseDisplay(nint display)
    {
        App.Quit();
        if (Environment.CurrentManagedThreadId == thread) App.RunQuit();
        else Thread.Sleep(longestEnd); // a thread of the graphics driver came first; the game's own closes meanwhile
        return 0;
    }

    [DllImport("libX11.so.6")]
    static extern nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);
}
