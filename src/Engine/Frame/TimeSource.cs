using System.Diagnostics;

namespace Fivelane.Engine;

/// <summary>Where all time comes from; tests put a source in its place that they move by hand.</summary>
public abstract class TimeSource
{
    /// <summary>Seconds since the program started.</summary>
    public abstract double Elapsed { get; }
    public abstract DateTime UtcNow { get; }
    public virtual DateTime Now => UtcNow.ToLocalTime();
}

public sealed class SystemTime : TimeSource
{
    readonly Stopwatch watch = Stopwatch.StartNew();
    public override double Elapsed => watch.Elapsed.TotalSeconds;
    public override DateTime UtcNow => DateTime.UtcNow;
}

/// <summary>Stands still until it is moved.</summary>
public sealed class ManualTime : TimeSource
{
    DateTime utc;
    double elapsed;

    public ManualTime(DateTime? utcStart = null) => utc = utcStart ?? new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public override double Elapsed => elapsed;
    public override DateTime UtcNow => utc;
    public override DateTime Now => utc; // the same on every machine

    public void Advance(double seconds)
    {
        elapsed += seconds;
        utc = utc.AddSeconds(seconds);
    }

    /// <summary>Moves the calendar alone, ahead or back.</summary>
    public void Jump(TimeSpan by) => utc += by;
}
