using System.Runtime.InteropServices;
using System.Threading;

namespace Fivelane.Engine;

/// <summary>The program as a whole: what it is, where it keeps its data, and what the system tells it.</summary>
public static class App
{
    public static string ProductName { get; set; } = "Fivelane";
    public static string PackageId { get; set; } = "com.ashgrove.fivelane";
    public static string Version { get; set; } = "1.0.1";

    /// <summary>Folder of everything this start may write; preferences lie in it, downloaded data in <see cref="DataFolder"/>.</summary>
    public static string StorageRoot { get; set; } = // made by whoever writes first; where that can't be, the game goes on without
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "fivelane");

    /// <summary>Absolute, without a slash at its end. Downloads name paths below it, so nothing of value lies in it.</summary>
    public static string DataFolder => Path.Combine(StorageRoot, "data");

    public static SystemLanguage Language { get; set; } = SystemLanguages.Detect();
    public static int MemoryMegabytes { get; set; } = (int)Math.Min(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20, int.MaxValue);

    /// <summary>The screen stays bright though nobody touches anything.</summary>
    public static bool NeverSleep
    {
        get;
        set
        {
            if (field != value) ScreenSaver.Present.Hold(field = value);
        }
    }

    /// <summary>Free bytes where a path lies, or will lie once its folders are made.</summary>
    public static Func<string, long> FreeSpace { get; set; } = static path =>
    {
        string folder = Path.GetFullPath(path);
        while (!Path.Exists(folder) && Path.GetDirectoryName(folder) is { } above) folder = above;
        return new DriveInfo(folder).AvailableFreeSpace;
    };

    /// <summary>False only where a test plays "no network".</summary>
    public static bool IsNetworkReachable { get; set; } = true;

    public static bool IsPaused { get; private set; }
    public static bool HasFocus { get; private set; } = true;

    /// <summary>The window closes after this frame.</summary>
    public static bool IsQuitting { get; private set; }

    static bool isEndTold;

    public static void Quit() => IsQuitting = true;

    /// <summary>The window lost or regained the player's attention.</summary>
    public static void SetAttention(bool present)
    {
        if (present == HasFocus) return;
        if (present)
        {
            SetPaused(false);
            HasFocus = true;
            Lifecycle.RunFocus();
        }
        else
        {
            HasFocus = false;
            Lifecycle.RunFocus();
            SetPaused(true);
        }
    }

    /// <summary>The player was away, though the window had the focus all the time.</summary>
    internal static void ComeBack()
    {
        if (!HasFocus) return;
        SetAttention(false);
        SetAttention(true);
    }

    /// <summary>Tells everybody once that the program ends, and stores all. A system that leaves no time for more calls it before the window does.</summary>
    public static void RunQuit()
    {
        IsQuitting = true;
        if (!isEndTold)
        {
            isEndTold = true;
            Lifecycle.RunQuit();
        }
        Prefs.WriteNow();
    }

    /// <summary>
    /// For the last steps, once all is stored: they take leave of the sound service, the clipboard and others,
    /// of which one may hang. Then the program ends all the same.
    /// </summary>
    public static void EndWithin(TimeSpan longest) => new Thread(() =>
    {
        Thread.Sleep(longest);
        if (OperatingSystem.IsWindows()) Environment.Exit(0);
        _exit(0); // a plain exit tidies up in libraries that the last steps may just be closing, and crashes
    }) { IsBackground = true }.Start();

    [DllImport("libc")]
    static extern void _exit(int code);

    static void SetPaused(bool paused)
    {
        IsPaused = paused;
        Lifecycle.RunPause();
        if (paused) Prefs.WriteNow();
    }
}
