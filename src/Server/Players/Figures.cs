using System.Text.Json;

namespace Fivelane.Server;

/// <summary>What somebody has reached in a world, or in all together, where the score counts finished worlds instead of percent.</summary>
readonly record struct Figures(int Score, int Crowns, int Diamonds, int Streak)
{
    public const int Worlds = 53;
    const int CrownsOfWorld = 3, MostDiamondsOfWorld = 100, LongestStreak = 1_000_000;

    public static Figures Of(JsonElement data) => new(GameRequest.Number(data, "score"), GameRequest.Number(data, "crown"), GameRequest.Number(data, "diamonds"),
        Math.Max(0, GameRequest.Number(data, "multikill")));

    /// <summary>No game can have reached more.</summary>
    public bool ArePossible(int level)
    {
        int worlds = level == Standings.AllWorlds ? Worlds : 1, most = level == Standings.AllWorlds ? Worlds : 100;
        return level is >= 0 and <= Worlds && Score >= 0 && Score <= most && Crowns >= 0 && Crowns <= CrownsOfWorld * worlds
            && Diamonds >= 0 && Diamonds <= MostDiamondsOfWorld * worlds && Streak <= LongestStreak;
    }
}
