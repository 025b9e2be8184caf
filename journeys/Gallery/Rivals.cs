/*
 * Writes seven made-up players and their standings into a server's data file, so that the owner's
 * rankings are not empty. Join blocks until all is written.
 */
using Fivelane.Server;

namespace Fivelane.Journeys;

/// <summary>Other players, for the rankings.</summary>
static class Rivals
{
    static readonly (string Name, string Flag, int Worlds)[] all =
    [
        ("Ana Clara", "BR", 53),
        ("ゆうき", "JP", 52),
        ("Maximilian der Große", "DE", 41),
        ("ليلى", "EG", 37),
        ("Sam", "Default", 20),
        ("李小龙", "CN", 9),
        ("Zoë", "FR", 3),
    ];

    public static void Join(string dataFile)
    {
        using var data = GameServer.OpenAsync(new ServerOptions { DataFile = dataFile }).Result;
        data.WriteAsync(d =>
        {
            foreach (var (name, flag, worlds) in all)
            {
                var player = Accounts.Add(d, name);
                Accounts.Rename(d, player, name, flag);
                Standings.Keep(d, player.Id, Standings.AllWorlds, new Figures(worlds, worlds * 2, worlds * 15, 0));
                // The figures for world 1 are derived from the worlds finished: 41 gives 100 (122
                // capped), 1, 13 and 5.
                Standings.Keep(d, player.Id, 1, new Figures(Math.Min(100, 40 + worlds * 2), worlds % 4, worlds / 3, worlds / 8));
            }
        }).Wait();
    }
}
