namespace Fivelane.Game;

/// <summary>Whether the player rated the game, and where that can be done.</summary>
public static class RateGame
{
    static readonly PersistantBool rated = new("RatedGame");

    public static bool HasRatedGame => rated.Get();
    public static bool HasNotRatedGame => !HasRatedGame;

    /// <summary>Address of the page; empty until it is known.</summary>
    public static string Url { get; private set; } = "";

    public static bool IsOffline => !App.IsNetworkReachable;

    public static void SetUrl(string address) => Url = address;
}
