using System.Text.Json;

namespace Fivelane.Server;

/// <summary>What somebody has reached in a world, or in all together, where the score counts finished worlds instead of percent.</summary>
/// <param name="Streak">The most runs in a row that finished the world.</param>
readonly record struct Figures(int Score, int Crowns, int Diamonds, int Streak)
{
    /// <summary>As many as the game's table has, without its headings.</summary>
    public static readonly int Worlds = TextResource.Lines("Levels_levelTable.tsv").Count() - 1;

    /// <summary>What lies in a world. A run takes minutes, so nobody finishes the same world a thousand times without a fall.</summary>
    const int CrownsOfWorld = 3, DiamondsOfWorld = 20, LongestStreak = 999;

    public static Figures Of(JsonElement data) => new(
        GameRequest.Number(data, "score"),
        GameRequest.Number(data, "crown"),
        GameRequest.Number(data, "diamonds"),
        Math.Max(0, GameRequest.Number(data, "multikill")));

    /// <summary>No game can have reached more.</summary>
    public bool ArePossible(int level)
    {
        int worlds = level == Standings.AllWorlds ? Worlds : 1, most = level == Standings.AllWorlds ? Worlds : 100;
        return level >= 0 && level <= Worlds && Score >= 0 && Score <= most && Crowns >= 0 && Crowns <= CrownsOfWorld * worlds
            && Diamonds >= 0 && Diamonds <= DiamondsOfWorld * worlds && Streak <= (level != Standings.AllWorlds && Score == most ? LongestStreak : 0);
    }

    /// <summary>There is nothing better in the other.</summary>
    public bool Cover(Figures other) => Score >= other.Score && Crowns >= other.Crowns && Diamonds >= other.Diamonds && Streak >= other.Streak;
}
