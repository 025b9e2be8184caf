using System.Threading;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>
/// The program's window: a portrait picture with bars beside it when the player changes its size. It only calls
/// <see cref="FrameLoop.Step()"/> sixty times a second and passes on what the player does.
/// </summary>
public sealed class Window : IDisposable
{
    const int MillisecondsHidden = 100;

    readonly WindowPlace place = new();
    readonly WindowInput input;
    readonly FramePacer pacer = new();
    int verticalSync = 1;

    Window()
    {
        (Graphics.Device, input) = (Device = new RaylibDevice(), new WindowInput(place));
        (Clipboard.Present, ScreenSaver.Present) = (new WindowClipboard(), ScreenSaver.OfSystem());
    }

    /// <summary>What draws into this window.</summary>
    internal IGraphicsDevice Device { get; }

    /// <summary>Whether the player asks for the window, which then comes to the front.</summary>
    public Func<bool>? IsCalled { get; set; }

    /// <summary>Null, with a line in the log, where there is no display.</summary>
    /// <param name="icon">A picture file that stands for the program in lists of windows.</param>
    public static Window? Open(string title, bool hidden = false, string? icon = null)
    {
        if (!Display.IsPresent)
        {
            EngineLog.Error("There is no display to open a window on");
            return null;
        }
        SystemMemory.Keep();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // A minimised window would sleep in the library and hear nobody call
        var flags = ConfigFlags.Msaa4xHint | ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags(flags | ConfigFlags.HiddenWindow); // until it has its size, which depends on the monitor
        Raylib.InitWindow(Screen.Width, Screen.Height, title);
        if (!Raylib.IsWindowReady())
        {
            EngineLog.Error("The display gives no window with OpenGL 3.3");
            return null;
        }
        Raylib.SetExitKey(KeyboardKey.Null); // Escape is the game's "back"
        if (File.Exists(icon)) ShowIcon(icon);
        var window = new Window();
        if (!hidden) window.place.Show();
        Screen.FitInto(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return window;
    }

    static void ShowIcon(string file)
    {
        var picture = Raylib.LoadImage(file);
        Raylib.SetWindowIcon(picture);
        Raylib.UnloadImage(picture);
    }

    /// <summary>Runs frames until the player closes the window or the game quits.</summary>
    public void Run()
    {
        while (!App.IsQuitting) Step();
        App.RunQuit();
    }

    /// <summary>Runs one frame, and waits until the next is due.</summary>
    internal void Step()
    {
        ReadAll();
        if (IsCalled?.Invoke() == true) ComeToFront();
        if (Raylib.IsWindowMinimized()) // nobody sees a frame then, but what comes from outside wants its answer
        {
            MainThread.RunQueued();
            Prefs.WriteWhenDue();
            Thread.Sleep(MillisecondsHidden);
            return;
        }
        FrameLoop.Step();
        pacer.Wait(input.Read);
    }

    static void ComeToFront()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>Runs one frame of a given length, for whoever moves the time by hand.</summary>
    internal void Step(double seconds)
    {
        ReadAll();
        FrameLoop.Step(seconds);
    }

    public void Dispose()
    {
        Graphics.Device = new NullDevice();
        App.NeverSleep = false;
        (Clipboard.Present, ScreenSaver.Present) = (new OwnClipboard(), new NoScreenSaver());
        Raylib.CloseWindow();
    }

    void ReadAll()
    {
        input.Read();
        if (Raylib.WindowShouldClose()) App.Quit();
        place.Follow();
        Screen.FitInto(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        ApplyVerticalSync();
    }

    void ApplyVerticalSync()
    {
        if (verticalSync == Screen.VerticalSync) return;
        verticalSync = Screen.VerticalSync;
        if (verticalSync > 0) Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }
}
