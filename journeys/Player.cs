using System.Diagnostics;
using System.Globalization;
using System.Threading;
using SkiaSharp;

namespace Fivelane.Journeys;

/// <summary>Somebody who sits in front of the window: looks, waits, chooses, plays, and takes pictures on the way.</summary>
sealed partial class Player
{
    const double Frame = 1 / 60d;

    /// <summary>Seconds after which a player believes that nothing will come any more.</summary>
    const double Patience = 20;

    /// <summary>Minutes by the clock on the wall. Whoever still sits there then runs in a circle.</summary>
    public const int LongestSitting = 10;

    const int MostScrolls = 40;

    /// <summary>Milliseconds for each frame in which somebody else is asked.</summary>
    const int OthersTake = 5;

    /// <summary>Smaller pictures take longer than all that is in them.</summary>
    static readonly SKPngEncoderOptions png = new(SKPngEncoderFilterFlags.AllFilters, 1);

    /// <summary>Trails and particles grow by being seen.</summary>
    const int Exposure = 4;

    readonly Window window;
    readonly string pictures;
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly IHand hand;

    /// <summary>What nobody looks at isn't drawn, unless the time that it takes matters.</summary>
    readonly IGraphicsDevice glance;
    int taken;
    bool isLost;

    public Player(Window window, bool hasMouse, string pictures, int sitting)
    {
        (this.window, this.pictures) = (window, Path.Combine(pictures, $"{sitting}"));
        Directory.CreateDirectory(this.pictures);
        hand = hasMouse ? new MouseHand(Step) : new KeyHand(Step, new Random(sitting));
        Graphics.Device = glance = Time.Source is ManualTime ? new NullDevice { Window = window.Device } : window.Device;
    }

    /// <summary>The last picture, to tell where the player was.</summary>
    public string LastPicture { get; private set; } = "the start";

    /// <summary>Seconds spent on waiting for the game.</summary>
    public double Waited { get; private set; }

    /// <summary>Waits until a screen lies in front, or is there if it only shows something.</summary>
    public void See(string screen) => WaitFor(() => Views.IsInFront(screen) || Views.Get(screen) is ISignScreen && Views.IsOpen(screen), screen);

    /// <summary>Waits until a thing is in sight, and chooses it.</summary>
    /// <param name="button">its name, or what is written on it</param>
    public void Choose(string button)
    {
        SceneObject? found = null;
        WaitFor(() => (found = Eyes.Find(button)) is not null, $"\"{button}\"");
        Wait(0.4); // to read it, while it comes to rest
        hand.Choose(Eyes.Find(button) ?? found!);
    }

    /// <summary>The same for a thing that a list may still hide.</summary>
    public void ChooseInList(string button)
    {
        for (int i = 0; i < MostScrolls && Eyes.Find(button) is null; i++)
        {
            hand.ScrollDown();
            Wait(0.4); // to read what has come
        }
        Choose(button);
    }

    /// <summary>Chooses a thing the moment it is there, without looking twice.</summary>
    public void Snatch(string button)
    {
        if (Eyes.Find(button) is { } found) hand.Choose(found);
        else Step();
    }

    /// <summary>Presses a thing, and keeps it pressed until something holds, or nothing more comes of it.</summary>
    public void KeepPressing(SceneObject thing, double patience, Func<bool> until)
    {
        hand.Press(Eyes.PlaceOf(thing));
        for (double start = Time.Real; Time.Real - start < patience && !until(); Step()) { }
        hand.Release(Input.PointerPosition);
        Step();
    }

    /// <summary>Sits a video through to its end.</summary>
    public void WatchVideo()
    {
        See(ViewNames.VideoViewModule);
        WaitFor(() => !Views.IsOpen(ViewNames.VideoViewModule), "the video's end");
    }

    /// <summary>Does something else for a while, with the game left open.</summary>
    public static void Rest(TimeSpan time) => ((ManualTime)Time.Source).Advance(time.TotalSeconds);

    /// <summary>How long the player stays away after this sitting.</summary>
    public TimeSpan Absence { get; set; }

    /// <summary>Writes something, on the keyboard also with the mouse at hand.</summary>
    public void Type(string text)
    {
        foreach (char c in text) Desk.Tap(c, Step);
    }

    /// <summary>Leaves what is in front.</summary>
    public void GoBack() => hand.GoBack();

    public void Pause() => hand.Pause();

    public void Wait(double seconds)
    {
        for (double end = Time.Real + seconds; Time.Real < end;) Step();
    }

    /// <summary>Takes a picture of all that is there to be seen, also beside the screen.</summary>
    public void Look(string name)
    {
        Graphics.Device = window.Device;
        for (int i = 0; i < Exposure; i++) Step();
        var picture = Graphics.Device.Capture(Screen.World);
        Graphics.Device = glance;
        var format = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(format, picture.Pixels);
        using var data = image.PeekPixels()!.Encode(png)!; // it was made of pixels
        LastPicture = Path.Combine(pictures, $"{++taken:00}-{name}.png");
        File.WriteAllBytes(LastPicture, data.ToArray());
    }

    /// <summary>Says what the game should have done by now.</summary>
    public void Check(bool holds, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(holds))] string what = "")
    {
        if (!holds) throw new LostException($"It does not hold that {what}");
    }

    static ViewManager Views => Singleton<ViewManager>.Instance;

    public void WaitFor(Func<bool> comes, string what)
    {
        double start = Time.Real, crowded = Crowded;
        for (; !comes(); Step())
            if (Time.Real > start + Patience) throw new LostException($"{what} did not come");
        Waited += Time.Real - start - (Crowded - crowded);
    }

    /// <summary>Seconds in which the game could have gone on, had the machine not been busy with other programs.</summary>
    static double Crowded => Time.Source is ManualTime ? 0
        : long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[1], CultureInfo.InvariantCulture) * 1e-9;

    void Step()
    {
        if (!isLost && watch.Elapsed.TotalMinutes > LongestSitting)
        {
            isLost = true; // once is enough: there is a last picture to take
            throw new LostException($"The sitting does not end within {LongestSitting} minutes");
        }
        if (Time.Source is not ManualTime)
        {
            window.Step();
            return;
        }
        if (WebPump.Running > 0) Thread.Sleep(OthersTake); // who answers has a clock of his own
        window.Step(Frame);
    }
}
