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

    readonly List<double> time = [], processor = [], thread = [];
    long bytes;
    int frames;

    /// <summary>Milliseconds a frame: on the clock, of all processors, and of the main thread alone.</summary>
    public double Time => Middle(time);
    public double Processor => Middle(processor);
    public double Thread => Middle(thread);

    public void Run(int count, bool counts)
    {
        double processorBefore = Milliseconds(ProcessClock), threadBefore = Milliseconds(ThreadClock);
        long start = Stopwatch.GetTimestamp(), bytesBefore = GC.GetTotalAllocatedBytes(precise: true);
        for (int i = 0; i < count; i++) show();
        double passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (!counts) return;
        bytes += GC.GetTotalAllocatedBytes(precise: true) - bytesBefore;
        frames += count;
        time.Add(passed / count);
        processor.Add((Milliseconds(ProcessClock) - processorBefore) / count);
        thread.Add((Milliseconds(ThreadClock) - threadBefore) / count);
    }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{name,-10}{Time,12:0.00}{Processor,10:0.00}{Thread,14:0.00}{bytes / (double)frames,8:0}");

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
