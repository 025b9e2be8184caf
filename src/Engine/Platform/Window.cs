using System.Threading;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>
/// The program's window. It only calls <see cref="FrameLoop.Step()"/> sixty times a second and passes on what the player does.
/// </summary>
public sealed class Window : IDisposable
{
    const int MillisecondsHidden = 100;
    const double SecondsToAnswer = 1;

    /// <summary>How the library begins to say that there is no OpenGL, not the version wanted, or none for a window.</summary>
    static readonly string[] missing = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    readonly WindowPlace place;
    readonly WindowInput input;
    readonly FramePacer pacer;
    int verticalSync = 1;

    Window(bool isKept)
    {
        place = new WindowPlace(new SystemWindow(), Display.HasBars, isKept);
        (Graphics.Device, input) = (Device = new RaylibDevice(), new WindowInput(place));
        pacer = new FramePacer(input.Read, Rests);
        (Clipboard.Present, ScreenSaver.Present) = (new WindowClipboard(), ScreenSaver.OfSystem());
        FitScreen();
    }

    /// <summary>What draws into this window.</summary>
    internal IGraphicsDevice Device { get; }

    /// <summary>Whether the player asks for the window, which then comes to the front.</summary>
    public Func<bool>? IsCalled { get; set; }

    /// <summary>Whether the picture stands still until the player does something.</summary>
    public Func<bool>? IsStill { get; set; }

    /// <summary>An upright window on any monitor, for tools and measurements. Null, with a line in the log, where there is no display.</summary>
    public static Window? Open(string title, bool hidden = false)
    {
        if (!Prepare(title)) return null;
        var window = new Window(isKept: false);
        if (!hidden) window.Show(isUpright: true);
        return window;
    }

    /// <summary>A window as large as it looks good, or as the player left it. Null, with a line in the log, where there is no display.</summary>
    /// <param name="icon">A picture file that stands for the program in lists of windows.</param>
    /// <param name="size">what the player asks for this time</param>
    public static Window? OpenForPlayer(string title, string icon, (int Width, int Height)? size)
    {
        if (!Prepare(title)) return null;
        if (File.Exists(icon)) ShowIcon(icon);
        var window = new Window(isKept: true);
        window.Show(isUpright: CardName.IsMissing(), size);
        return window;
    }

    static bool Prepare(string title)
    {
        if (!Display.IsPresent)
        {
            EngineLog.Error("There is no display to open a window on");
            return false;
        }
        SystemMemory.Keep();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // A minimised window would sleep in the library and hear nobody call
        var flags = ConfigFlags.Msaa4xHint | ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags(flags | ConfigFlags.HiddenWindow); // until it has its size, which depends on the monitor
        LibraryTalk.During(() => Raylib.InitWindow(Screen.Window.Width, Screen.Window.Height, title), TraceLogLevel.Warning, EndWithoutDriver);
        Raylib.SetExitKey(KeyboardKey.Null); // Escape is the game's "back"
        return true;
    }

    /// <summary>The library would go on without OpenGL, and crash.</summary>
    static void EndWithoutDriver(string line)
    {
        if (!missing.Any(line.Contains)) return;
        EngineLog.Error($"This machine's graphics driver doesn't offer OpenGL 3.3. A newer driver may help. ({line})");
        Environment.Exit(1);
    }

    void Show(bool isUpright, (int Width, int Height)? size = null)
    {
        Raylib.SetWindowMinSize(WindowPlace.Least.Width, WindowPlace.Least.Height);
        place.Begin(isUpright, size);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        place.FillAsLeft();
        FitScreen();
    }

    static void FitScreen() => Screen.FitInto(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    static void ShowIcon(string file)
    {
        var picture = Raylib.LoadImageFromMemory(".png", File.ReadAllBytes(file)); // on Windows the library finds no file whose path has an umlaut
        Raylib.SetWindowIcon(picture);
        Raylib.UnloadImage(picture);
    }

    /// <summary>Runs frames until the player closes the window or the game quits.</summary>
    public void Run()
    {
        EndSignals.Heed();
        WindowsMessages.Frame = static () =>
        {
            FitScreen();
            FrameLoop.Step();
        };
        while (!App.IsQuitting) Step();
        place.End();
        App.RunQuit();
    }

    /// <summary>Runs one frame, and waits until the next is due.</summary>
    internal void Step()
    {
        ReadAll();
        if (IsCalled?.Invoke() == true) ComeToFront();
        AudioOutput.IsMuted = Raylib.IsWindowMinimized();
        if (Raylib.IsWindowMinimized()) // nobody sees a frame then, but what comes from outside wants its answer
        {
            MainThread.RunQueued();
            Prefs.WriteWhenDue();
            Thread.Sleep(MillisecondsHidden);
            return;
        }
        FrameLoop.Step();
        pacer.Wait();
    }

    /// <summary>Another window has the player's attention, or what he did last has been answered long ago.</summary>
    bool Rests() => !App.HasFocus || Time.Real - Input.LastUse > SecondsToAnswer && IsStill?.Invoke() == true;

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
        place.Follow(Time.Real);
        FitScreen();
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
