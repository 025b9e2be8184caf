using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>When memory that was freed goes back to the system. Only Linux has to be told.</summary>
public static class SystemMemory
{
    /// <summary>
    /// Without this about a third of all starts lose a third of their speed for good: the C library hands the driver's buffers back to the
    /// system after every frame and fetches them again for the next.
    /// </summary>
    internal static void Keep()
    {
        hasWindow = true;
        Call(static () => mallopt(TrimThreshold, Kept));
    }

    /// <summary>Gives back what is free now, after something large is done; to be called by the thread that did it.</summary>
    public static void GiveBack() => Call(static () =>
    {
        // Each thread has a heap, whose end only goes back when the thread frees something.
        mallopt(TrimThreshold, 0);
        free(malloc(100_000));
        mallopt(TrimThreshold, Kept);
        return malloc_trim(0);
    });

    /// <summary>
    /// Gives the collector's free memory back, too. The game halts meanwhile: for moments in which one thing makes way for another.
    /// </summary>
    public static void GiveBackAll()
    {
        if (!hasWindow) return; // tests and tools start hundreds of games, and nobody waits for their memory
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GiveBack();
    }

    /// <summary>
    /// What is left over after <see cref="GiveBackAll"/>, bit by bit and in few milliseconds: the collector parts only slowly with what it might need
    /// again, and with nothing unless some time has passed since the last time. The graphics driver forgets how to read shaders until the next one.
    /// </summary>
    public static void GiveBackSome()
    {
        if (!hasWindow) return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: true, compacting: false);
        Call(static () =>
        {
            glReleaseShaderCompiler();
            return 0;
        });
        GiveBack();
    }

    const int TrimThreshold = -1, Kept = 256 << 20;

    static bool hasWindow;

    static void Call(Func<int> function)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { function(); }
        catch (EntryPointNotFoundException) { } // another library
        catch (DllNotFoundException) { }
    }

    [DllImport("libc")]
    static extern int mallopt(int option, int value);

    [DllImport("libc")]
    static extern int malloc_trim(nint left);

    [DllImport("libc")]
    static extern nint malloc(nint size);

    [DllImport("libc")]
    static extern void free(nint block);

    [DllImport("libGL.so.1")]
    static extern void glReleaseShaderCompiler();
}
