namespace Fivelane.Server;

/// <summary>
/// Knows who asks. A device proves itself by a secret that stands in place of a password. Everybody sees the others' public ids in the rankings, so
/// an id counts only together with its device.
/// </summary>
sealed class Doorkeeper(ServerOptions options, Database data)
{
    const int LongestDevice = 128;

    readonly Limit newPlayers = Limits.PerAddress("new players", options.NewPlayersPerDay, TimeSpan.FromDays(1));

    /// <summary>The player, new or known, or why he is sent away.</summary>
    /// <param name="ids">whom he claims to be; empty ones claim nothing</param>
    public async Task<(Player?, ResultCode)> AdmitAsync(HttpContext http, string device, params string[] ids)
    {
        if (device.Length is 0 or > LongestDevice) return (null, ResultCode.Unreadable);
        if (await data.ReadAsync(d => Accounts.Find(d, device)) is not { } player)
        {
            if (await data.ReadAsync(d => Accounts.WhoLeft(d, device)) is not null) return (null, ResultCode.Elsewhere);
            using var permit = newPlayers.Admit(http);
            if (permit is null) return (null, ResultCode.TooMany);
            player = await data.WriteAsync(d => Accounts.Add(d, device));
        }
        return ids.All(id => id == "" || id == player.UserId) ? (player, ResultCode.Accepted) : (null, ResultCode.NotYours);
    }
}
