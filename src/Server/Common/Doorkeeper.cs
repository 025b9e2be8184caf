using System.Threading.RateLimiting;

namespace Fivelane.Server;

/// <summary>
/// Knows who asks. A device proves itself by a secret that stands in place of a password. Everybody sees the others' public ids in the rankings, so an
/// id counts only together with its device.
/// </summary>
sealed class Doorkeeper(ServerOptions options, Database data)
{
    readonly PartitionedRateLimiter<HttpContext> newPlayers = Limits.PerAddress(options.NewPlayersPerDay, TimeSpan.FromDays(1));

    /// <summary>The player, or why he is sent away.</summary>
    public async Task<(Player?, ResultCode)> AdmitAsync(HttpContext http, GameRequest request)
    {
        if (await data.ReadAsync(d => Accounts.Find(d, request.Device)) is not { } player)
        {
            using var permit = newPlayers.AttemptAcquire(http);
            if (!permit.IsAcquired) return (null, ResultCode.TooMany);
            player = await data.WriteAsync(d => Accounts.Add(d, request.Device));
        }
        bool isOwn = IsEmptyOr(request.UserId, player.UserId) && IsEmptyOr(request.Text("userid"), player.UserId) && IsEmptyOr(request.Text("deviceId"), request.Device);
        return isOwn ? (player, ResultCode.Accepted) : (null, ResultCode.NotYours);
    }

    public async Task<Player?> KnowAsync(string device, string userId) =>
        device.Length > 0 && await data.ReadAsync(d => Accounts.Find(d, device)) is { } player && IsEmptyOr(userId, player.UserId) ? player : null;

    static bool IsEmptyOr(string id, string own) => id == "" || id == own;
}
