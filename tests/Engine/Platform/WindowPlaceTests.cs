/*
 * Drives WindowPlace against SlowDesktop, a desktop that fulfils wishes about place and maximising
 * only some frames later. Let moves both on frame by frame, Open starts a WindowPlace and waits
 * until it has settled, and Reopened does the same on a reset desktop to show what was stored.
 * App.StorageRoot points to a temporary folder meanwhile, so what End stores in one run is found
 * by the next.
 */
namespace Fivelane.Tests;

public sealed class WindowPlaceTests : IDisposable
{
    static readonly Area large = new(0, 0, 1920, 1080), small = new(0, 0, 1280, 720);

    readonly TempFolder folder = new();
    readonly string before = App.StorageRoot;
    readonly SlowDesktop desktop = new(large);

    public WindowPlaceTests() => App.StorageRoot = folder.Path;

    public void Dispose()
    {
        App.StorageRoot = before;
        Prefs.Has("");
        folder.Dispose();
    }

    WindowPlace Open((int, int)? size = null)
    {
        var place = new WindowPlace(desktop, hasBars: true, isKept: true);
        place.Begin(isUpright: false, size);
        place.FillAsLeft();
        Let(place, 120);
        return place;
    }

    /// <summary>
    /// The desktop steps first, so Follow sees the wishes that came true in this frame. Sixty
    /// frames make a second.
    /// </summary>
    void Let(WindowPlace place, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            desktop.Step();
            place.Follow(desktop.Now / 60d);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    public void Filling_the_monitor_many_times_a_second_ends_in_one_state_or_the_other(int times)
    {
        var place = Open();
        var own = desktop.Place;
        for (int i = 0; i < times; i++)
        {
            place.FillMonitor();
            // 12 frames are a fifth of a second, so the next change comes long before the 120
            // frames that are allowed for settling.
            Let(place, 12);
        }
        Let(place, 120);
        // An even number of changes leads back to the own place with its frame, an odd one to the
        // full monitor without.
        Assert.Equal((times % 2 == 0 ? own : large, times % 2 == 0), (desktop.Place, desktop.HasFrame));
        if (times % 2 != 0) place.FillMonitor();
        Let(place, 120);
        Assert.Equal(own, desktop.Place);
        place.End();
        Assert.Equal(own, Reopened());
    }

    [Fact]
    public void A_full_window_is_held_there_as_soon_as_the_desktop_listens()
    {
        desktop.HasFocus = false;
        var place = Open();
        place.FillMonitor();
        Let(place, 60);
        Assert.False(desktop.IsHeld);
        desktop.HasFocus = true;
        // One Follow after the focus has come back must be enough.
        Let(place, 1);
        Assert.True(desktop.IsHeld);
        place.FillMonitor();
        Let(place, 60);
        Assert.False(desktop.IsHeld);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_monitor_that_becomes_smaller_takes_the_window_with_it(bool isFull)
    {
        var place = Open();
        if (isFull) place.FillMonitor();
        Let(place, 120);
        var atFirst = desktop.Place;
        desktop.Monitors = [small];
        Let(place, 120);
        Assert.True(isFull ? desktop.Place == small : small.Contains(desktop.Place) && desktop.Place.Height == 604, $"{desktop.Place}");
        // For half a second there is no monitor at all; the window must outlast that and still
        // return to the place it had before the monitor shrank.
        desktop.Monitors = [];
        Let(place, 30);
        desktop.Monitors = [large];
        Let(place, 120);
        Assert.Equal(atFirst, desktop.Place);
    }

    [Fact]
    public void The_player_finds_the_window_as_he_left_it()
    {
        desktop.Monitors = [large, new(1920, 0, 1920, 1080)];
        var place = Open();
        // Lies wholly on the second monitor, which starts at 1920.
        var chosen = new Area(2200, 90, 800, 700);
        desktop.Drag(chosen);
        // Drag works at once, and this one Follow is the only chance to notice the new place
        // before End.
        Let(place, 1);
        place.End(); // at once
        Assert.Equal(chosen, Reopened());

        place = Open();
        desktop.IsMaximized = true;
        Let(place, 120);
        place.End();
        Reopened();
        Assert.True(desktop.IsMaximized);
        // Leaving the maximised state brings back the place the desktop remembered on entering it,
        // so the reopened window must have been put at the chosen place before it was maximised.
        desktop.IsMaximized = false;
        desktop.Step(10);
        Assert.Equal(chosen, desktop.Place);

        desktop.Monitors = [small]; // the other one is at home
        Assert.True(small.Contains(Reopened()));
        // A size that is asked for goes before the stored one.
        Assert.Equal(1000, Reopened((1000, 600)).Width);
    }

    /// <summary>What the next start shows.</summary>
    Area Reopened((int, int)? size = null)
    {
        // Puts the window back to a default place with a frame, so whatever differs afterwards
        // comes from Open.
        desktop.Reset();
        Open(size);
        return desktop.Place;
    }

    /// <summary>Fulfils each wish some frames later, one after the other, as window managers do.</summary>
    sealed class SlowDesktop(Area monitor) : ISystemWindow
    {
        const int Delay = 5;

        readonly Queue<(int At, Action Wish)> wishes = [];
        bool isMaximized;
        Area place = monitor.Middle(540, 960), restored;

        public int Now { get; private set; }
        public List<Area> Monitors { get; set; } = [monitor];
        public bool HasFocus { get; set; } = true;
        public bool IsMinimized => false;
        /// <summary>
        /// Takes effect at once. Getting a frame also ends the hold, while losing it leaves IsHeld
        /// as it was.
        /// </summary>
        public bool HasFrame { get; set => IsHeld &= !(field = value); } = true;
        public bool IsHeld { get; private set; }
        public Area Place { get => place; set => Later(() => place = value); }

        public bool IsMaximized
        {
            get => isMaximized;
            set => Later(() =>
            {
                // Compared when the wish is fulfilled, not when it is made, since earlier wishes
                // may have changed the state by then.
                if (isMaximized == value) return;
                if (value) restored = place;
                place = value ? Monitors[0] with { Top = 30, Height = Monitors[0].Height - 30 } : restored;
                // The flag follows at least 5 frames after the size, so in between the window is
                // already large while IsMaximized is still false.
                Later(() => isMaximized = value); // the size comes first
            });
        }

        public void ListMonitors(List<Area> monitors)
        {
            monitors.Clear();
            monitors.AddRange(Monitors);
        }

        public void HoldFull() => IsHeld = true;

        public void Drag(Area to) => place = to;

        public void Reset() => (place, isMaximized, HasFrame) = (Monitors[0].Middle(540, 960), false, true);

        public void Step(int frames = 1)
        {
            // Every wish waits equally long, so the queue is in order of time and looking at its
            // head is enough. A wish made by a wish counts from the new Now and waits for a later
            // step.
            for (Now += frames; wishes.TryPeek(out var next) && next.At <= Now;) wishes.Dequeue().Wish();
        }

        void Later(Action wish) => wishes.Enqueue((Now + Delay, wish));
    }
}
