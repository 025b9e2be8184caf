namespace Fivelane.Game;

/// <summary>Asks once in a launch whether the player lives where he has to be asked before adverts use his data.</summary>
public static class EEAChecker
{
    const string Key = "is_request_in_eea_or_unknown\":";

    /// <summary>Nobody waits for it, but the question that follows should come while the player is still in the menu.</summary>
    static readonly WebLimits patience = new(Silence: 2, Whole: 3, MostBytes: 64 << 10);

    static bool? isApplicable;

    /// <summary>Without an address nobody is asked, as nothing leaves the device.</summary>
    public static string ServerURL { get; set; } = "";

    public static bool IsAsking { get; private set; }

    /// <summary>False until there is an answer, and without one.</summary>
    public static bool IsGDPRApplicable => isApplicable ?? false;

    /// <param name="answered">is not called without a server</param>
    public static void Check(Action<bool> answered)
    {
        if (isApplicable is not null || ServerURL.Length == 0) return;
        IsAsking = true;
        WWWLoader.Load(ServerURL, (_, reply) => End(Read(reply.Text)), _ =>
        {
            Log.Message($"{ServerURL} doesn't say whether the player has to be asked for consent");
            End(false);
        }, 0, patience);

        void End(bool applies)
        {
            (isApplicable, IsAsking) = (applies, false);
            answered(applies);
        }
    }

    /// <summary>Only a clear "no" counts as one.</summary>
    internal static bool Read(string reply)
    {
        int at = reply.IndexOf(Key, StringComparison.Ordinal);
        return at < 0 || !reply.AsSpan(at + Key.Length).TrimStart().StartsWith("false", StringComparison.Ordinal);
    }
}
