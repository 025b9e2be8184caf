namespace Fivelane.Game;

/// <summary>A stopwatch with eleven numbered streams, of which one is current. Reading one that was never started gives -1 or null.</summary>
public static class Benchmarking
{
    const int HighestStream = 10;

    static readonly DateTime?[] starts = new DateTime?[HighestStream + 1];
    static int current;

    public static void SwitchToTimeStream(int n)
    {
        bool valid = MathUtils.IsValidIndex(n, starts.Length);
        if (!valid)
            Log.Message($"BNMK: ERROR: Attempt to switch to time stream number {n}, "
                + $"which is outside the valid range of 0 to {HighestStream}. Defaulting to 0");
        current = valid ? n : 0;
    }

    /// <summary>Back to the first stream; none forgets its start.</summary>
    public static void ResetTimeStream() => current = 0;

    /// <summary>Starts again and answers how long it had been running.</summary>
    public static float StartTiming()
    {
        float seconds = GetSecondsTimed();
        starts[current] = Time.UtcNow;
        return seconds;
    }

    public static float StartTiming(int n)
    {
        SwitchToTimeStream(n);
        return StartTiming();
    }

    public static float GetSecondsTimed() => (float)((Time.UtcNow - starts[current])?.TotalSeconds ?? -1);
    public static string? GetSecondsTimedString() => CanGetSecondsTimed(out float s) ? $"{s:0.00}" : null;

    /// <summary>Also tells how long one of so many things took.</summary>
    public static string? GetSecondsTimedString(float count) =>
        CanGetSecondsTimed(out float s) ? $"{count:0} in {s:0.000} = {s / count:0.0000}" : null;

    public static bool CanGetSecondsTimed(out float seconds)
    {
        seconds = GetSecondsTimed();
        return starts[current] is not null;
    }

    public static bool CanNotGetSecondsTimed(out float seconds) => !CanGetSecondsTimed(out seconds);
    public static bool CanGetSecondsTimedString(out string? text) => (text = GetSecondsTimedString()) is not null;
    public static bool CanGetSecondsTimedString(out string? text, float count) => (text = GetSecondsTimedString(count)) is not null;
    public static bool CanNotGetSecondsTimedString(out string? text) => !CanGetSecondsTimedString(out text);
    public static bool CanNotGetSecondsTimedString(out string? text, float count) => !CanGetSecondsTimedString(out text, count);

    public static void TryDebugSecondsTimed() => Write("", GetSecondsTimedString());
    public static void TryDebugSecondsTimed(float count) => Write("", GetSecondsTimedString(count));
    public static void TryDebugSecondsTimed(string label) => Write($"{label}: ", GetSecondsTimedString());
    public static void TryDebugSecondsTimed(string label, float count) => Write($"{label}: ", GetSecondsTimedString(count));
    public static void TryDebugSecondsTimed(float count, string label) => TryDebugSecondsTimed(label, count);

    static void Write(string label, string? text)
    {
        if (text is not null) Log.Message($"BNMK: {label}{text}");
    }
}
