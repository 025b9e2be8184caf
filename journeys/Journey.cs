namespace Fivelane.Journeys;

/// <summary>
/// A way through the game as a player goes it. Between two sittings the program is closed and started again, so that only what it has stored is left.
/// </summary>
sealed record Journey(string Name, params Action<Player>[] Sittings)
{
    /// <summary>There are other players to compare with.</summary>
    public bool HasServer { get; init; }

    /// <summary>Brings the other players, into the file that the server keeps them in.</summary>
    public Action<string>? Others { get; init; }

    /// <summary>What the server sells for money: nothing, or "trial".</summary>
    public string Shop { get; init; } = "";

    /// <summary>What the player's system speaks.</summary>
    public SystemLanguage? Language { get; init; }

    /// <summary>Pixels of the window that the game is seen in, which fills its monitor.</summary>
    public (int Width, int Height) Window { get; init; } = (540, 960);

    /// <summary>For what depends on the season; otherwise a journey begins today.</summary>
    public DateTime? Begins { get; init; }

    /// <summary>Each second lasts one, and everything is drawn, to see how long the player waits.</summary>
    public bool InRealTime { get; init; }

    /// <summary>The program may be killed in any moment of a sitting.</summary>
    public bool LosesPower { get; init; }
}

/// <summary>The game did not go the way that the journey describes.</summary>
sealed class LostException(string why) : Exception(why);
