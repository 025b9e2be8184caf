namespace Fivelane.Server;

/// <summary>Fills new rankings, so that the first player of a server has somebody to overtake.</summary>
static class Rivals
{
    const int Named = 12;

    public static void Settle(Session data)
    {
        if (data.Read($"SELECT 1 FROM players LIMIT 1", r => 1).Count > 0) return;
        int place = 0;
        foreach (string line in TextResource.Lines("rivals.txt"))
        {
            string[] parts = line.Split('\t');
            var (worlds, crowns, diamonds) = (int.Parse(parts[2]), int.Parse(parts[3]), int.Parse(parts[4]));
            // Behind the first dozen the field grows dense, up to some seventy thousand.
            int behind = Math.Max(0, ++place - Named), strangers = 2 * behind * behind;
            var rival = Accounts.Add(data, $"rival {place} {Guid.NewGuid()}"); // nobody can speak for him
            Accounts.Rename(data, rival, parts[0], parts[1]);
            foreach (var (level, figures) in ResultsOf(place, worlds, crowns, diamonds).Prepend((Standings.AllWorlds, new Figures(worlds, crowns, diamonds, 0))))
                Standings.Keep(data, rival, level, figures, strangers);
        }
    }

    /// <summary>All that he finished, and a piece of the world where he is stuck.</summary>
    static IEnumerable<(int, Figures)> ResultsOf(int place, int worlds, int crowns, int diamonds)
    {
        for (int world = 1; world <= worlds; world++)
            yield return (world, new Figures(100, Share(crowns, world), Share(diamonds, world), (place * 7 + world * 3) % 9 / (1 + place / 12)));
        if (worlds < Figures.Worlds) yield return (worlds + 1, new Figures(15 + place * 37 % 80, place % 2, place % 9, 0));

        int Share(int sum, int world) => sum * world / worlds - sum * (world - 1) / worlds; // adds up to the sum
    }
}
