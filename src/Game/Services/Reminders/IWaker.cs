namespace Fivelane.Game;

/// <summary>The part of a system that starts programs at given times.</summary>
public interface IWaker
{
    /// <summary>Replaces all times by others; none removes every trace.</summary>
    /// <param name="times">universal</param>
    void Wake(IReadOnlyList<DateTime> times);
}
