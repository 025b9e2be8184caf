namespace Fivelane.Engine;

/// <summary>The clocks of a frame. Every value stays the same for the whole frame, except real time and the calendar.</summary>
public static class Time
{
    const int Samples = 10;
    static readonly float[] recent = new float[Samples];
    static int taken;

    public static TimeSource Source { get; set; } = new SystemTime();

    /// <summary>This frame's step in seconds: capped, times the time scale.</summary>
    public static float Delta { get; private set; }

    /// <summary>This frame's step without the time scale; still capped.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Mean of the last ten steps; never 0, since springs divide by it.</summary>
    public static float Smooth { get; private set; } = 1 / 60f;

    /// <summary>Game time since the start: the sum of all steps.</summary>
    public static double Game { get; private set; }

    /// <summary>Seconds since launch, whatever the game does.</summary>
    public static double Real => Source.Elapsed;

    public static DateTime Now => Source.Now;
    public static DateTime UtcNow => Source.UtcNow;

    /// <summary>Number of the present frame, from 1.</summary>
    public static int Frame { get; private set; }

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>No frame moves the game further than this, however long it took: a longer step would skip rows.</summary>
    public static float MaximumStep { get; set; } = 1 / 18f;

    /// <summary>Length of the fixed-rate steps.</summary>
    public const float FixedStep = 0.02f;

    internal static void Advance(double measured)
    {
        Frame++;
        UnscaledDelta = (float)Math.Clamp(measured, 0, MaximumStep);
        Delta = UnscaledDelta * MathF.Max(0, Scale);
        Game += Delta;

        recent[taken++ % Samples] = Delta;
        int n = Math.Min(taken, Samples);
        float sum = 0;
        for (int i = 0; i < n; i++) sum += recent[i];
        if (sum > 0) Smooth = sum / n;
    }
}
