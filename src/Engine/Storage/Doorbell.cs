using System.Collections.Concurrent;
using System.ComponentModel;
using System.IO.Pipes;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Engine;

/// <summary>
/// A pipe through which one start of the game tells another what the player wants. Only he himself can speak through it.
/// Who runs first is not decided here: a pipe can be left over, or somebody else's.
/// </summary>
sealed class Doorbell : IDisposable
{
    const int ConnectMilliseconds = 500, AnswerMilliseconds = 3000;

    readonly ConcurrentQueue<string> wishes = [];
    readonly CancellationTokenSource end = new();

    /// <summary>Listens for whoever wants to use the same folder.</summary>
    public Doorbell(string folder) => Task.Run(() => Listen(folder));

    /// <summary>False when nobody answers.</summary>
    public static bool Ring(string folder, string wish)
    {
        var talk = Task.Run(() => Say(NameOf(folder), wish));
        return talk.Wait(AnswerMilliseconds) && talk.Result;
    }

    public string? Next() => wishes.TryDequeue(out string? wish) ? wish : null;

    public void Dispose() => end.Cancel();

    /// <summary>Linux keeps a pipe of a plain name where another user could take the name first. The folder named here belongs to one user.</summary>
    static string NameOf(string folder)
    {
        string plain = "fivelane-" + StorageLock.KeyOf(folder), own = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return OperatingSystem.IsLinux() ? Path.Combine(own, plain) : plain;
    }

    static bool Say(string name, string wish)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", name, PipeDirection.InOut, PipeOptions.CurrentUserOnly);
            pipe.Connect(ConnectMilliseconds);
            using var heard = new BinaryReader(pipe);
            using var said = new BinaryWriter(pipe);
            int first = heard.ReadInt32();
            // only the program that the player has just started may pass this right on
            if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(first);
            said.Write(wish);
            return heard.ReadBoolean();
        }
        catch (Exception e) when (e is TimeoutException or IOException or UnauthorizedAccessException or Win32Exception) { return false; }
    }

    async Task Listen(string folder)
    {
        string name = NameOf(folder); // here, not before the window opens: the system's cipher library takes a while to load
        NamedPipeServerStream? next = null;
        try
        {
            for (next = Open(name); ;)
            {
                await next.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
                var caller = next;
                next = Open(name); // before the old one closes: otherwise all who wait are thrown out
                _ = Task.Run(() => Hear(caller)); // one that hangs stops no other
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception e) when (e is Win32Exception or IOException or UnauthorizedAccessException) // the first is what a taken name throws on Linux
        {
            MainThread.Post(() => EngineLog.Warning($"A second start can't lead this game anywhere: {e.Message}"));
        }
        finally { next?.Dispose(); }
    }

    static NamedPipeServerStream Open(string name) => new(
        name, PipeDirection.InOut, NamedPipeServerStream.MaxAllowedServerInstances,
        PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);

    void Hear(NamedPipeServerStream caller)
    {
        try
        {
            using var said = new BinaryWriter(caller);
            using var heard = new BinaryReader(caller);
            said.Write(Environment.ProcessId);
            wishes.Enqueue(heard.ReadString());
            said.Write(true);
            if (OperatingSystem.IsWindows()) caller.WaitForPipeDrain();
        }
        catch (Exception e) when (e is IOException or FormatException) { } // it was killed while it spoke
    }

    [DllImport("user32")]
    static extern bool AllowSetForegroundWindow(int process);
}
