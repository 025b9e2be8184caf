using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Fivelane.Server;

/// <summary>Somebody with a device.</summary>
/// <param name="Id">for other tables; never leaves the server</param>
/// <param name="UserId">public, since rankings show it</param>
sealed record Player(long Id, string UserId, string Name, string Flag);

/// <summary>Everybody who ever asked, by his device.</summary>
static class Accounts
{
    const int IdBytes = 8;

    public static void CreateTables(Session data) => data.Run($"""
        CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device BLOB NOT NULL UNIQUE, user_id TEXT NOT NULL UNIQUE,
            name TEXT NOT NULL DEFAULT '', flag TEXT NOT NULL DEFAULT 'Default');
        CREATE TABLE IF NOT EXISTS left_devices (device BLOB PRIMARY KEY, player INTEGER REFERENCES players) WITHOUT ROWID;
        """);

    public static Player? Find(Session data, string device) =>
        data.Read($"SELECT id, user_id, name, flag FROM players WHERE device = {Hide(device)}", ReadPlayer).FirstOrDefault();

    /// <summary>The one who is there already, if the device asked twice at once.</summary>
    public static Player Add(Session data, string device)
    {
        string userId = "u" + Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdBytes));
        data.Run($"INSERT OR IGNORE INTO players (device, user_id) VALUES ({Hide(device)}, {userId})");
        return Find(data, device)!;
    }

    /// <summary>Whether a text could be somebody's public id.</summary>
    public static bool IsUserId(string text) => text.Length == 1 + 2 * IdBytes && text[0] is 'u' or 'U' && text.Skip(1).All(char.IsAsciiHexDigit);

    public static void Rename(Session data, Player player, string name, string flag) =>
        data.Run($"UPDATE players SET name = {name}, flag = {flag} WHERE id = {player.Id}");

    /// <summary>The player who used to play on a device and plays on another one now.</summary>
    public static long? WhoLeft(Session data, string device) =>
        data.Read($"SELECT player FROM left_devices WHERE device = {Hide(device)}", static r => r.GetInt64(0)) is [var player] ? player : null;

    /// <summary>The player uses this device from now on, and no other. Whoever was known by it before can't come back.</summary>
    public static void Move(Session data, long player, string device)
    {
        data.Run($"UPDATE players SET device = randomblob(32) WHERE device = {Hide(device)} AND id <> {player}");
        data.Run($"INSERT OR REPLACE INTO left_devices SELECT device, id FROM players WHERE id = {player}");
        data.Run($"DELETE FROM left_devices WHERE device = {Hide(device)}");
        data.Run($"UPDATE players SET device = {Hide(device)} WHERE id = {player}");
    }

    /// <summary>Whoever used to be the first player is the second now.</summary>
    public static void Join(Session data, long from, long into) => data.Run($"UPDATE left_devices SET player = {into} WHERE player = {from}");

    public static Player? Find(Session data, long id) =>
        data.Read($"SELECT id, user_id, name, flag FROM players WHERE id = {id}", ReadPlayer).FirstOrDefault();

    /// <summary>
    /// Those who have a public id, or are called so in the rankings. There a player without a name bears the end of his id, such as "Player 3f2".
    /// </summary>
    public static List<Player> Named(Session data, string name) =>
        data.Read($"""
            SELECT id, user_id, name, flag FROM players
            WHERE user_id = {name} OR name = {name} COLLATE NOCASE OR name = '' AND {name} LIKE '% ' || substr(user_id, -3)
            """, ReadPlayer);

    /// <summary>Some of those whose names have a text in them.</summary>
    public static List<Player> Like(Session data, string text, int most) =>
        data.Read($"SELECT id, user_id, name, flag FROM players WHERE instr(lower(name), lower({text})) > 0 LIMIT {most}", ReadPlayer);

    static Player ReadPlayer(SqliteDataReader r) => new(r.GetInt64(0), r.GetString(1), r.GetString(2), r.GetString(3));

    /// <summary>A device's id opens its account, so only its trace is kept.</summary>
    static byte[] Hide(string device) => SHA256.HashData(Encoding.UTF8.GetBytes(device));
}
