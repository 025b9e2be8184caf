using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Fivelane.Bench;

/// <summary>
/// Times one way to show a frame, in many short rounds of which the middle one counts. Time on the clock suffers from whatever
/// else the machine does; processor time much less.
/// </summary>
sealed class Measure(string name, Action show)
{
    const int ProcessClock = 2, ThreadClock = 3;

    // Milliseconds a frame for each round: on the clock, of all processors, and of the main thread alone.
    readonly List<double> time = [], processor = [], thread = [];
    double roundTime, roundProcessor, roundThread;
    long roundBytes, bytes;
    int roundFrames, frames;

    public void Run(int count, bool counts)
    {
        for (int i = 0; i < count; i++) ShowFrame();
        EndRound(counts);
    }

    /// <summary>Shows and times one frame of the present round.</summary>
    public void ShowFrame()
    {
        double processorBefore = Milliseconds(ProcessClock), threadBefore = Milliseconds(ThreadClock);
        long bytesBefore = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        show();
        roundTime += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        roundProcessor += Milliseconds(ProcessClock) - processorBefore;
        roundThread += Milliseconds(ThreadClock) - threadBefore;
        roundBytes += GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        roundFrames++;
    }

    public void EndRound(bool counts)
    {
        if (counts)
        {
            time.Add(roundTime / roundFrames);
            processor.Add(roundProcessor / roundFrames);
            thread.Add(roundThread / roundFrames);
            bytes += roundBytes;
            frames += roundFrames;
        }
        (roundTime, roundProcessor, roundThread, roundBytes, roundFrames) = (0, 0, 0, 0, 0);
    }

    /// <summary>Writes both down, and how many times longer the first one takes: the middle one of all rounds.</summary>
    public static void Compare(Measure one, Measure other)
    {
        WriteHead();
        Console.WriteLine(one);
        Console.WriteLine(other);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{"ratio",-10}{Ratio(one.time, other.time),12:0.00}{Ratio(one.processor, other.processor),10:0.00}"
                + $"{Ratio(one.thread, other.thread),14:0.00}   (goal 1.25 at most, 0 bytes)"));
    }

    public static void WriteHead() => Console.WriteLine($"{"",-10}{"ms a frame",12}{"CPU ms",10}{"main thread",14}{"bytes",8}");

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture,
            $"{name,-10}{Middle(time),12:0.00}{Middle(processor),10:0.00}{Middle(thread),14:0.00}{bytes / (double)frames,8:0}");

    /// <summary>By processor time.</summary>
    public static double Ratio(Measure one, Measure other) => Ratio(one.processor, other.processor);

    public static double TimeRatio(Measure one, Measure other) => Ratio(one.time, other.time);

    static double Ratio(List<double> one, List<double> other) => Middle([.. one.Zip(other, static (a, b) => a / b)]);

    static double Middle(List<double> values) => values.Order().ElementAt(values.Count / 2);

    static double Milliseconds(int clock)
    {
        if (!OperatingSystem.IsLinux()) return Environment.CpuUsage.TotalTime.TotalMilliseconds;
        clock_gettime(clock, out var t);
        return t.Seconds * 1e3 + t.Nanoseconds / 1e6;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct TimeSpec
    {
        public nint Seconds, Nanoseconds;
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out TimeSpec time);
}
