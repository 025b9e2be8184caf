/*
 * Answers what games send to one address about players: Map finds the action's number in a table
 * and passes the request to its method. Figures are checked before they are stored, and the
 * ranking actions store what came with the request first, so the list they return already counts
 * it. Keep and KeepProgress read before they write, to spare a write that would change nothing.
 * Standings does the merging and ranking, Belongings the exchange of things.
 */
using System.Text.Json;

namespace Fivelane.Server;

/// <summary>
/// Registers players, keeps what they have reached, and ranks them. All that goes by one address, told apart by the number of the action.
/// </summary>
sealed class PlayersFeature : IFeature
{
    /// <summary>Of each ranking: how many lead it, and how many rows follow from the player on.</summary>
    const int GlobalLeaders = 3, LevelLeaders = 5, Neighbours = 2;

    public void CreateTables(Session data)
    {
        Standings.CreateTables(data);
        Belongings.CreateTables(data);
    }

    /// <summary>
    /// The order of the two ids matters: Standings.Join merges the results of the first into the
    /// second, figure by figure, and then deletes them from the first. If the first was out of the
    /// rankings, the second goes out too.
    /// </summary>
    public void Join(Session data, long from, long into)
    {
        Standings.Join(data, from, into);
        Belongings.Join(data, from, into);
    }

    public void Map(Site site)
    {
        var data = site.Data;
        var actions = new Dictionary<int, Func<GameRequest, Player, Task<Reply>>>
        {
            [100003] = (request, player) => KeepProgress(data, request, player),
            [100004] = (request, player) => Task.FromResult(Reply.Accept(request.Action, new { userid = player.UserId, idType = "2" })),
            [100005] = async (request, player) => await Keep(data, request, player, Standings.AllWorlds) ?? Reply.Accept(request.Action),
            [100006] = (request, player) => RankAll(data, request, player),
            [100007] = (request, player) => Rename(data, request, player),
            [100008] = (request, player) => RankLevel(data, request, player),
        };
        site.MapGame("/qx/b/p", (request, player) =>
            actions.TryGetValue(request.Action, out var answer) ? answer(request, player)
                : Task.FromResult(Reply.Refuse(request.Action, ResultCode.Unreadable)));
    }

    /// <summary>Keeps the better of what is stored and what is sent, and gives it back to a game that has lost it.</summary>
    static async Task<Reply> KeepProgress(Database data, GameRequest request, Player player)
    {
        if (!request.Data.TryGetProperty("level_data", out var worlds) || worlds.ValueKind != JsonValueKind.Array)
            return Reply.Refuse(request.Action, ResultCode.Unreadable);
        var sent = new List<(int Level, Figures Figures)>();
        foreach (var world in worlds.EnumerateArray())
        {
            if (world.ValueKind != JsonValueKind.Object) return Reply.Refuse(request.Action, ResultCode.Unreadable);
            var (level, figures) = (GameRequest.Number(world, "id"), Figures.Of(world));
            // Skipping comes before the check below, so a world unknown here doesn't cost the game
            // the rest of its progress.
            if (level > Figures.Worlds) continue; // a later version of the game has more
            // Level 0 holds the totals, which other actions store; among the worlds it gets the
            // whole request refused.
            if (!figures.ArePossible(level) || level == Standings.AllWorlds) return Reply.Refuse(request.Action, ResultCode.Implausible);
            if (figures.Score > 0) sent.Add((level, figures));
        }
        // Worlds skipped above or without a score don't count here, but a world sent twice counts
        // twice.
        if (sent.Count > Figures.Worlds) return Reply.Refuse(request.Action, ResultCode.Unreadable);
        Baggage? baggage = null; // games of before have none
        // Without belongings the baggage stays null and nothing is exchanged; if they are there
        // but can't be read, the request is refused. This stands before the first write, so a
        // refusal leaves nothing half stored.
        if (request.Data.TryGetProperty("belongings", out var belongings) && (baggage = Baggage.Read(belongings)) is null)
            return Reply.Refuse(request.Action, ResultCode.Implausible);
        bool isAsked = request.Number("needresponse") == 1;
        var lacking = baggage is null ? null : await data.WriteAsync(d => Belongings.Exchange(d, player, baggage), outlivesPowerCut: isAsked);

        var kept = await data.ReadAsync(d => Standings.OfWorlds(d, player));
        // A world goes on to the write if it has no stored row or the stored figures don't cover
        // it. Standings.Keep then takes the higher of each figure: 80 points with 1 crown stored
        // and 70 with 3 crowns sent become 80 with 3.
        var better = sent.FindAll(s => !kept.Exists(k => k.Level == s.Level && k.Figures.Cover(s.Figures)));
        if (better.Count > 0)
            kept = await data.WriteAsync(d =>
            {
                // Reading again within the same write gives the reply the merged rows, which may
                // be better than both the stored and the sent ones.
                foreach (var (level, figures) in better) Standings.Keep(d, player.Id, level, figures);
                return Standings.OfWorlds(d, player);
            });
        if (!isAsked) return Reply.Accept(request.Action, new { needresponse = "0" });
        return Reply.Accept(request.Action, new
        {
            needresponse = "1",
            level_data = kept.Select(r => new { id = r.Level, score = r.Figures.Score, diamonds = r.Figures.Diamonds, crown = r.Figures.Crowns }),
            belongings = lacking is null ? null : new
            {
                things = lacking.Things.Counts,
                orders = await data.ReadAsync(d => Orders.KeptOf(d, player)),
                doubled = lacking.Doubled,
            },
        });
    }

    static async Task<Reply> RankAll(Database data, GameRequest request, Player player)
    {
        if (request.UserId == "") return Reply.Accept(request.Action, new { rankcode = "-1" });
        // Keep gives null when all is well, and only then is the right side of ?? run, after the
        // figures are stored.
        return await Keep(data, request, player, Standings.AllWorlds)
            ?? Reply.Accept(request.Action, new { rankcode = "0",
                rankList = await data.ReadAsync(d => Standings.Rank(d, player, Standings.AllWorlds, GlobalLeaders, Neighbours)) });
    }

    static async Task<Reply> RankLevel(Database data, GameRequest request, Player player)
    {
        int level = request.Number("id");
        // The totals have their own action, so level 0 is refused here before anything is kept.
        return (level == Standings.AllWorlds ? Reply.Refuse(request.Action, ResultCode.Implausible) : await Keep(data, request, player, level))
            ?? Reply.Accept(request.Action, new { rankList = await data.ReadAsync(d => Standings.Rank(d, player, level, LevelLeaders, Neighbours)) });
    }

    /// <summary>The refusal, if the figures can't be.</summary>
    static async Task<Reply?> Keep(Database data, GameRequest request, Player player, int level)
    {
        var figures = Figures.Of(request.Data);
        if (!figures.ArePossible(level)) return Reply.Refuse(request.Action, ResultCode.Implausible);
        // A name sent along counts only while the player has none; later changes go through
        // Rename. An empty string means there is no name to set.
        string name = player.Name == "" ? PlayerName.Clean(request.Text("name")) : "";
        bool isReached = figures.Score > 0; // whoever only looks at a ranking has no place in it
        // Most ask without anything new; they needn't wait for those who write.
        if (name == "" && (!isReached || await data.ReadAsync(d => Standings.Of(d, player, level)?.Cover(figures) ?? false))) return null;
        // Another request may store a result between the check above and this write. Nothing is
        // lost by that, as Standings.Keep never lowers a figure.
        await data.WriteAsync(d =>
        {
            if (isReached) Standings.Keep(d, player.Id, level, figures);
            if (name != "") Accounts.Rename(d, player, name, player.Flag);
        });
        return null;
    }

    static async Task<Reply> Rename(Database data, GameRequest request, Player player)
    {
        if (PlayerName.CleanFlag(request.Text("pic")) is not { } flag) return Reply.Refuse(request.Action, ResultCode.Implausible);
        // A name that is null or empty after cleaning gets its own code, so a game can tell it
        // from a flag that was refused.
        if (PlayerName.Clean(request.Text("name")) is not { Length: > 0 } name) return Reply.Refuse(request.Action, ResultCode.NoName);
        await data.WriteAsync(d => Accounts.Rename(d, player, name, flag));
        return Reply.Accept(request.Action);
    }
}
