using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>
/// The system's sound device, which asks the mixer for samples whenever it needs some. One that falls silent, as when it was
/// unplugged, is opened anew in the background.
/// </summary>
sealed unsafe class AudioDevice
{
    const double Patience = 3; // seconds without a request until the device counts as lost, and until the next attempt
    static AudioMixer? mixer; // the device does not tell for whom it calls
    static volatile int requests;

    AudioStream stream;
    volatile bool isOpen;
    Task? reopening;
    bool isKnown; // as present, to the game
    int seen;
    double quiet;

    public AudioDevice(AudioMixer mixer)
    {
        AudioDevice.mixer = mixer;
        Open();
        isKnown = isOpen;
    }

    /// <summary>There is a device, or there was one that may come back.</summary>
    public bool WasOpen { get; private set; }

    public bool IsRunning => isOpen && reopening is null;

    /// <summary>Called once a frame; answers when the device changed, and whether there is one now.</summary>
    public bool? Watch(double passed)
    {
        if (reopening is { IsCompleted: true })
        {
            (reopening, quiet) = (null, 0);
            if (!isOpen && !isKnown) return null;
            return isKnown = isOpen;
        }
        if (reopening is not null || !WasOpen) return null;
        // A frame that took long says nothing about the device.
        quiet = requests != seen ? 0 : quiet + Math.Min(passed, 0.1);
        seen = requests;
        if (quiet > Patience) reopening = Task.Run(() => { Close(); Open(); });
        return null;
    }

    public void Close()
    {
        if (!isOpen) return;
        isOpen = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    void Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        stream = Raylib.LoadAudioStream(AudioClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        isOpen = WasOpen = true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        mixer!.Read(new Span<float>(buffer, (int)frames * 2));
        requests++;
    }
}
