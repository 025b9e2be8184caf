using System.Threading;

namespace Fivelane.Engine;

/// <summary>
/// Keeps a sound device open. It has a thread of its own, since the system's sound service may never answer.
/// A device that falls silent is opened anew, and one that isn't there yet is looked for.
/// </summary>
sealed class DeviceKeeper : IDisposable
{
    /// <summary>Looks at a device without a request until it counts as gone, and from one try to open it to the next.</summary>
    const int Patience = 8, Pause = 12;

    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(1);

    readonly Func<ISoundDevice?> open;
    readonly TimeSpan betweenLooks;
    readonly ManualResetEventSlim ending = new();
    readonly Thread thread;
    volatile ISoundDevice? playing;

    /// <param name="open">answers null where there is none</param>
    public DeviceKeeper(Func<ISoundDevice?> open, TimeSpan betweenLooks)
    {
        (this.open, this.betweenLooks) = (open, betweenLooks);
        thread = new Thread(Keep) { IsBackground = true, Name = "sound" };
        thread.Start();
    }

    /// <summary>The device, while it plays.</summary>
    public ISoundDevice? Playing => playing;

    /// <summary>Closes the device, unless that takes too long: then it ends with the program.</summary>
    public void Dispose()
    {
        ending.Set();
        thread.Join(longestEnd);
    }

    void Keep()
    {
        do
        {
            if (open() is not { } device) continue;
            playing = device;
            WaitWhilePlaying(device);
            playing = null;
            device.Close();
        }
        while (!ending.Wait(betweenLooks * Pause));
    }

    void WaitWhilePlaying(ISoundDevice device)
    {
        for (int quiet = 0, before = -1; quiet < Patience && !ending.Wait(betweenLooks); before = device.Requests)
            quiet = device.Requests == before ? quiet + 1 : 0;
    }
}
