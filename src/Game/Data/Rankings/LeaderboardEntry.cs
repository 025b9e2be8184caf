namespace Fivelane.Game;

/// <summary>A player's place in the ranking over all worlds.</summary>
/// <param name="GlobalNum">1 is the first</param>
/// <param name="Pic">code of the flag</param>
/// <param name="Score">worlds finished</param>
/// <param name="IsMe">the player of this device</param>
public record LeaderboardEntry(long GlobalNum, string Pic, string Name, int Crown, int Diamonds, int Score, string UserId, bool IsMe);

/// <summary>The same in one world, where the score is the percentage reached.</summary>
/// <param name="Multikill">the most runs in a row that finished the world</param>
public sealed record SingleLeaderboardEntry(
    long GlobalNum, string Pic, string Name, int Crown, int Diamonds, int Score, int Multikill, string UserId, bool IsMe)
    : LeaderboardEntry(GlobalNum, Pic, Name, Crown, Diamonds, Score, UserId, IsMe);

/// <summary>What the player has reached in all worlds together.</summary>
public readonly record struct PlayerTotals(int Worlds, int Diamonds, int Crowns)
{
    /// <summary>The server remembers more of the player than this device.</summary>
    public bool AreBehind(LeaderboardEntry entry) => entry.Score > Worlds || entry.Diamonds > Diamonds || entry.Crown > Crowns;

    /// <summary>No more than there is in the game; anything else is a mistake that nobody should see in a ranking.</summary>
    public bool ArePossible
    {
        get
        {
            var levels = Singleton<TableRegistry>.Instance.GetLevelTable().GetAll();
            return Worlds <= WorldNumbers.Last && Diamonds <= levels.Sum(static l => l.diamondCount)
                && Crowns <= levels.Sum(static l => l.crownCount);
        }
    }

    public static PlayerTotals Now
    {
        get
        {
            var worlds = Enumerable.Range(0, WorldNumbers.Last);
            return new(worlds.Count(static w => WorldProgressStore.GetBestProgress(w) > 99), worlds.Sum(WorldProgressStore.GetBestGems),
                worlds.Sum(WorldProgressStore.GetBestCrowns));
        }
    }
}
