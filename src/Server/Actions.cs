using System.Text.Json;
using System.Threading.RateLimiting;

namespace Fivelane.Server;

/// <summary>What each action of the protocol does.</summary>
sealed class Actions
{
    /// <summary>Of each ranking: how many lead it, and how many rows follow from the player on.</summary>
    const int GlobalLeaders = 3, LevelLeaders = 5, Neighbours = 2;

    readonly PlayerStore players;
    readonly PartitionedRateLimiter<HttpContext> newPlayers;
    readonly Dictionary<int, Func<GameRequest, Player, Reply>> actions;

    public Actions(PlayerStore players, PartitionedRateLimiter<HttpContext> newPlayers)
    {
        (this.players, this.newPlayers) = (players, newPlayers);
        actions = new()
        {
            [100003] = KeepProgress,
            [100004] = Register,
            [100005] = KeepTotals,
            [100006] = RankAll,
            [100007] = Rename,
            [100008] = RankLevel,
        };
    }

    public async Task<Reply> Answer(HttpContext context)
    {
        if (await GameRequest.ReadAsync(context.Request) is not { } request) return Reply.Refuse(0, ResultCode.Unreadable);
        if (!actions.TryGetValue(request.Action, out var action)) return Reply.Refuse(request.Action, ResultCode.Unreadable);
        if (players.Find(request.Device) is not { } player)
        {
            using var permit = newPlayers.AttemptAcquire(context);
            if (!permit.IsAcquired) return Reply.Refuse(request.Action, ResultCode.TooMany);
            player = players.Add(request.Device);
        }
        // Everybody sees the others' ids, so an id counts only together with its device.
        bool isOwn = IsEmptyOr(request.UserId, player.UserId) && IsEmptyOr(request.Text("userid"), player.UserId) && IsEmptyOr(request.Text("deviceId"), request.Device);
        return isOwn ? action(request, player) : Reply.Refuse(request.Action, ResultCode.NotYours);
    }

    static bool IsEmptyOr(string id, string own) => id == "" || id == own;

    Reply Register(GameRequest request, Player player) => Reply.Accept(request.Action, new { userid = player.UserId, idType = "2" });

    /// <summary>Keeps the better of what is stored and what is sent, and gives it back to a game that has lost it.</summary>
    Reply KeepProgress(GameRequest request, Player player)
    {
        if (!request.Data.TryGetProperty("level_data", out var worlds) || worlds.ValueKind != JsonValueKind.Array || worlds.GetArrayLength() > Figures.Worlds)
            return Reply.Refuse(request.Action, ResultCode.Unreadable);
        var sent = new List<(int Level, Figures Figures)>();
        foreach (var world in worlds.EnumerateArray())
        {
            if (world.ValueKind != JsonValueKind.Object) return Reply.Refuse(request.Action, ResultCode.Unreadable);
            var (level, figures) = (GameRequest.Number(world, "id"), Figures.Of(world));
            if (!figures.ArePossible(level) || level == 0) return Reply.Refuse(request.Action, ResultCode.Implausible);
            if (figures.Score > 0) sent.Add((level, figures));
        }
        players.Keep(player, sent);
        if (request.Number("needresponse") != 1) return Reply.Accept(request.Action, new { needresponse = "0" });
        var kept = players.ProgressOf(player).Select(r => new { id = r.Level, score = r.Figures.Score, diamonds = r.Figures.Diamonds, crown = r.Figures.Crowns });
        return Reply.Accept(request.Action, new { needresponse = "1", level_data = kept });
    }

    Reply KeepTotals(GameRequest request, Player player) => Keep(request, player, PlayerStore.AllWorlds) ?? Reply.Accept(request.Action);

    Reply RankAll(GameRequest request, Player player)
    {
        if (request.UserId == "") return Reply.Accept(request.Action, new { rankcode = "-1" });
        return Keep(request, player, PlayerStore.AllWorlds)
            ?? Reply.Accept(request.Action, new { rankcode = "0", rankList = players.Rank(player, PlayerStore.AllWorlds, GlobalLeaders, Neighbours) });
    }

    Reply RankLevel(GameRequest request, Player player)
    {
        int level = request.Number("id");
        return (level == PlayerStore.AllWorlds ? Reply.Refuse(request.Action, ResultCode.Implausible) : Keep(request, player, level))
            ?? Reply.Accept(request.Action, new { rankList = players.Rank(player, level, LevelLeaders, Neighbours) });
    }

    /// <summary>The refusal, if the figures can't be.</summary>
    Reply? Keep(GameRequest request, Player player, int level)
    {
        var figures = Figures.Of(request.Data);
        if (!figures.ArePossible(level)) return Reply.Refuse(request.Action, ResultCode.Implausible);
        players.Keep(player, [(level, figures)]);
        if (player.Name == "" && PlayerName.Clean(request.Text("name")) is { Length: > 0 } name) players.Rename(player, name, player.Flag);
        return null;
    }

    Reply Rename(GameRequest request, Player player)
    {
        if (PlayerName.Clean(request.Text("name")) is not { Length: > 0 } name || PlayerName.CleanFlag(request.Text("pic")) is not { } flag)
            return Reply.Refuse(request.Action, ResultCode.Implausible);
        players.Rename(player, name, flag);
        return Reply.Accept(request.Action);
    }
}
