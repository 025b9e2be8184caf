/*
 * Checks how the audio side copes with devices that come late, fall silent or hang, by handing it
 * fakes instead of hardware. The first two tests give a keeper an opening function and poll what
 * it plays; the third opens the shared output and steps a game until its clips hold sound. The
 * polling is bounded by a generous limit, so a failure ends the test instead of blocking it.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Threading;

namespace Fivelane.Tests;

public class SoundDeviceTests
{
    static readonly TimeSpan look = TimeSpan.FromMilliseconds(5), enough = TimeSpan.FromSeconds(20);

    [Fact]
    public void A_device_that_falls_silent_is_closed_and_opened_anew_once_there_is_one()
    {
        // Each opening takes one entry, and a null counts as a failed try, so the keeper has to
        // ask three times before it plays.
        var devices = new BlockingCollection<FakeDevice?> { null, null, new(), null, new() }; // the service starts late, and once more
        FakeDevice? opened = null;
        using var keeper = new DeviceKeeper(() => devices.TryTake(out var next) ? opened = next : null, look);
        Assert.True(SpinWait.SpinUntil(() => keeper.Playing is not null, enough));
        var first = opened!;
        Assert.False(first.Closed.Wait(look * 30));
        first.IsAlive = false;
        Assert.True(first.Closed.Wait(enough));
        Assert.True(SpinWait.SpinUntil(() => keeper.Playing is not null, enough));
        Assert.NotSame(first, keeper.Playing);
    }

    [Fact]
    public void A_device_that_never_closes_does_not_hold_up_the_end()
    {
        var device = new FakeDevice { Hangs = true };
        var keeper = new DeviceKeeper(() => device, look);
        Assert.True(SpinWait.SpinUntil(() => keeper.Playing is not null, enough));
        var clock = Stopwatch.StartNew();
        keeper.Dispose();
        // The lower bound shows that closing is given about a second, the upper one that the
        // keeper then gives up.
        Assert.InRange(clock.Elapsed.TotalSeconds, 0.9, 5);
        device.Release.Set();
    }

    [Fact]
    public void Sounds_wait_for_a_device_that_comes_late_and_those_of_runs_for_a_run() => Device.Once(static game =>
    {
        var sounds = new GameSounds();
        var leap = (AudioClip)sounds.Load(GameSounds.Path + "Jump", typeof(AudioClip))!;
        var click = sounds.OfScreen(UiSounds.Button)!;
        game.Run(0.1);
        Assert.Null(click.Sound);
        AudioOutput.Open(static () => new FakeDevice(), look);
        try
        {
            Assert.True(IsHeard(click));
            Assert.Null(leap.Sound);
            sounds.PrepareRun();
            Assert.True(IsHeard(leap));
        }
        finally { AudioOutput.Close(); }

        bool IsHeard(AudioClip clip) => SpinWait.SpinUntil(() => { game.Step(); return clip.Sound is not null; }, enough);
    });

    sealed class FakeDevice : ISoundDevice
    {
        int requests;

        public bool IsAlive { get; set; } = true;
        public bool Hangs { get; init; }
        public ManualResetEventSlim Closed { get; } = new();
        public ManualResetEventSlim Release { get; } = new();

        public double Delay => 0;
        /// <summary>
        /// Reading counts up while the device lives, so a dead one shows as a number that stands
        /// still.
        /// </summary>
        public int Requests => IsAlive ? ++requests : requests;

        public void Close()
        {
            if (Hangs) Release.Wait();
            Closed.Set();
        }
    }
}
