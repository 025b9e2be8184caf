using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Server;

/// <summary>Somebody with a device.</summary>
/// <param name="Id">for other tables; never leaves the server</param>
/// <param name="UserId">public, since rankings show it</param>
sealed record Player(long Id, string UserId, string Name, string Flag);

/// <summary>Everybody who ever asked, by his device.</summary>
static class Accounts
{
    public static void CreateTables(Session data) => data.Run($"""
        CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device BLOB NOT NULL UNIQUE, user_id TEXT NOT NULL UNIQUE, name TEXT NOT NULL DEFAULT '', flag TEXT NOT NULL DEFAULT 'Default')
        """);

    public static Player? Find(Session data, string device) =>
        data.Read($"SELECT id, user_id, name, flag FROM players WHERE device = {Hide(device)}", r => new Player(r.GetInt64(0), r.GetString(1), r.GetString(2), r.GetString(3))).FirstOrDefault();

    /// <summary>The one who is there already, if the device asked twice at once.</summary>
    public static Player Add(Session data, string device)
    {
        string userId = "u" + Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8));
        data.Run($"INSERT OR IGNORE INTO players (device, user_id) VALUES ({Hide(device)}, {userId})");
        return Find(data, device)!;
    }

    public static void Rename(Session data, Player player, string name, string flag) =>
        data.Run($"UPDATE players SET name = {name}, flag = {flag} WHERE id = {player.Id}");

    /// <summary>A device's id opens its account, so only its trace is kept.</summary>
    static byte[] Hide(string device) => SHA256.HashData(Encoding.UTF8.GetBytes(device));
}
