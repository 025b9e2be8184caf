namespace Fivelane.Game;

/// <summary>What a player did, for whoever wants to know.</summary>
/// <param name="Event">"try song" for nearly all; a transaction is known by its table</param>
public readonly record struct Report(string Event, string Table, string Text);

/// <summary>The one way by which reports leave the game. Nobody waits for them, and without a listener they are lost.</summary>
public static class AnalyticsHelper
{
    const string Plain = "LogEventOne", Usual = "try song", Transaction = "transaction";

    public static event Action<Report>? Sent;

    /// <summary>Reports what has no table, such as a counter that went up.</summary>
    public static void LogEventOne(string text) => Sent?.Invoke(new Report(Plain, "", text));

    /// <param name="table">one of <see cref="GameEventKeys"/></param>
    public static void LogEventTwice(string table, string text) => Sent?.Invoke(new Report(Usual, table, text));

    /// <summary>Reports what costs money or gems. No amount goes along.</summary>
    public static void LogTransaction(string table, string text) => Sent?.Invoke(new Report(Transaction, table, text));
}
