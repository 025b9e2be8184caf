using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using Raylib_cs;

namespace Fivelane.Engine;

/// <summary>The system's sound device, which asks the mixer for samples whenever it needs some. There is one at a time.</summary>
sealed unsafe class AudioDevice : ISoundDevice
{
    /// <summary>Seconds of sound that a real device may ask for in advance.</summary>
    const double MostAhead = 0.5;

    /// <summary>What closing takes at most while the sound service still answers.</summary>
    const int UsualEnd = 100; // milliseconds

    static AudioMixer? mixer; // the device does not tell for whom it calls
    static volatile int requests;
    static ThreadAlarm? worker;
    static long since = Stopwatch.GetTimestamp();
    static int taken;

    readonly AudioStream stream;

    AudioDevice(AudioStream stream, double delay) => (this.stream, Delay) = (stream, delay);

    public double Delay { get; }
    public int Requests => requests;

    /// <summary>Null when the system has none.</summary>
    public static AudioDevice? Open(AudioMixer mixer)
    {
        QuietSystem();
        (AudioDevice.mixer, worker) = (mixer, null);
        double delay = DeviceTalk.Open();
        if (!Raylib.IsAudioDeviceReady()) return null;
        var stream = Raylib.LoadAudioStream(AudioClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return new AudioDevice(stream, delay);
    }

    /// <summary>Once the sound service is gone, the library's own thread waits for it, and the library for that thread.</summary>
    public void Close()
    {
        using var alarm = new Timer(static _ => worker?.Ring(), null, UsualEnd, UsualEnd);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        worker ??= ThreadAlarm.OfThisThread();
        mixer!.Read(new Span<float>(buffer, (int)frames * 2));
        requests++;
        KeepTime((int)frames);
    }

    /// <summary>
    /// A device that only pretends to play, as on machines without a sound card, takes all it gets at once.
    /// Without this it would keep a processor busy, and the music would be over in a moment.
    /// </summary>
    static void KeepTime(int frames)
    {
        taken += frames;
        double ahead = (double)taken / AudioClip.Rate - Stopwatch.GetElapsedTime(since).TotalSeconds;
        if (ahead > MostAhead) Thread.Sleep((int)(ahead * 1000));
        else if (taken < AudioClip.Rate) return;
        (since, taken) = (Stopwatch.GetTimestamp(), 0);
    }

    /// <summary>Linux's sound library would fill the console where there is no device, which is no error here.</summary>
    static void QuietSystem()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }
}
