using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Where all time comes from; tests put a source in its place that they move by hand.</summary>
public abstract class TimeSource
{
    /// <summary>Seconds since the program started.</summary>
    public abstract double Elapsed { get; }
    public abstract DateTime UtcNow { get; }
    public virtual DateTime Now => UtcNow.ToLocalTime();
}

/// <summary>The machine's own clocks. While it sleeps time passes, too.</summary>
public sealed class SystemTime : TimeSource
{
    /// <summary>Of the system's clocks the one that goes on; on Windows the stopwatch does so by itself.</summary>
    static readonly int? wakeful = OperatingSystem.IsLinux() ? 7 : OperatingSystem.IsMacOS() ? 6 : null;

    readonly double start = Read();

    public override double Elapsed => Read() - start;
    public override DateTime UtcNow => DateTime.UtcNow;

    static double Read() => wakeful is { } clock && clock_gettime(clock, out var time) == 0
        ? time.Seconds + time.Nanoseconds * 1e-9 : Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    readonly record struct Moment(nint Seconds, nint Nanoseconds);

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Moment time);
}

/// <summary>Stands still until it is moved.</summary>
public sealed class ManualTime : TimeSource
{
    DateTime utc;
    double elapsed;

    /// <summary>How far the player's clocks are ahead of universal time; the same on every machine.</summary>
    public TimeSpan Zone { get; set; }

    public ManualTime(DateTime? utcStart = null) => utc = utcStart ?? new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public override double Elapsed => elapsed;
    public override DateTime UtcNow => utc;
    public override DateTime Now => utc + Zone;

    public void Advance(double seconds)
    {
        elapsed += seconds;
        utc = utc.AddSeconds(seconds);
    }

    /// <summary>Moves the calendar alone, ahead or back.</summary>
    public void Jump(TimeSpan by) => utc += by;
}
