namespace Fivelane.Engine;

/// <summary>What a task yields to say when it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind { NextFrame, GameSeconds, RealSeconds, EndOfFrame, Condition }

    internal Kind For { get; private init; }
    internal double Duration { get; private init; }
    internal Func<bool>? Done { get; private init; }

    public static Wait NextFrame => default;

    /// <summary>The end of this frame, its picture drawn and still readable.</summary>
    public static Wait EndOfFrame => new() { For = Kind.EndOfFrame };

    /// <summary>Seconds of game time; stands still while the time scale is 0.</summary>
    public static Wait Seconds(double seconds) => new() { For = Kind.GameSeconds, Duration = seconds };

    public static Wait RealSeconds(double seconds) => new() { For = Kind.RealSeconds, Duration = seconds };

    /// <summary>Until a load, a request or anything else is done; asked once a frame.</summary>
    public static Wait Until(Func<bool> done) => new() { For = Kind.Condition, Done = done };
}
