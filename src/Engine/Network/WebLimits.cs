namespace Fivelane.Engine;

/// <summary>How long a server may take, and how much it may send. Every request has such limits, so that whoever asks hears an end.</summary>
/// <param name="Silence">seconds within which a kilobyte or the end has to come; fewer bytes are no sign of life</param>
/// <param name="Whole">seconds for everything</param>
/// <param name="MostBytes">that may come; one more is a failure</param>
public sealed record WebLimits(double Silence, double Whole, long MostBytes)
{
    /// <summary>For what somebody waits for: an answer, a list, a picture.</summary>
    public static readonly WebLimits Question = new(5, 15, 8 << 20);

    /// <summary>For files, which may take as long as they need while they keep coming.</summary>
    public static WebLimits File(double silence, long mostBytes) => new(silence, double.PositiveInfinity, mostBytes);
}
