using System.Security.Cryptography;
using System.Text;

namespace Fivelane.Server;

/// <summary>
/// Lets a player go on playing on another machine. A code that his game has deposited here brings him there, and nowhere else; should the answer get
/// lost, that machine may ask again. The one that he leaves is told so whenever it asks, and may call him back.
/// </summary>
sealed class MovesFeature : IFeature
{
    const int ShowCode = 100020, ComeHere = 100021, ShortestCode = 16, TriesPerMinute = 10;

    public void CreateTables(Session data)
    {
        data.Run($"CREATE TABLE IF NOT EXISTS move_codes (player INTEGER PRIMARY KEY REFERENCES players, code BLOB NOT NULL UNIQUE)");
        data.AddColumn("move_codes", "used_by", "BLOB");
        data.AddColumn("move_codes", "came_by", "BLOB");
    }

    public void Join(Session data, long from, long into)
    {
        Accounts.Join(data, from, into);
        data.Run($"DELETE FROM move_codes WHERE player = {from}");
    }

    public void Map(Site site) => site.Routes.MapPost("/qx/b/move", async (HttpContext http) =>
    {
        if (await GameRequest.ReadAsync(http.Request) is not { Device.Length: > 0 } request) return Reply.Refuse(0, ResultCode.Unreadable);
        return request.Action switch
        {
            ShowCode => await Deposit(site, http, request),
            ComeHere => await Move(site, http, request),
            _ => Reply.Refuse(request.Action, ResultCode.Unreadable),
        };
    }).Within(Limits.PerAddress("moves", TriesPerMinute, TimeSpan.FromMinutes(1)));

    static async Task<Reply> Deposit(Site site, HttpContext http, GameRequest request)
    {
        if (await site.WhoAsync(http) is not { } player) return Reply.Refuse(request.Action, ResultCode.Elsewhere);
        string code = request.Text("code");
        if (code.Length < ShortestCode) return Reply.Refuse(request.Action, ResultCode.Implausible);
        // Whoever wants to type a code again, as its answer got lost, is shown his own first: the typed one stays good for him.
        await site.Data.WriteAsync(d => d.Run($"""
            INSERT OR REPLACE INTO move_codes (player, code, came_by)
            VALUES ({player.Id}, {Hide(code)}, (SELECT iif(used_by IS NULL, came_by, code) FROM move_codes WHERE player = {player.Id}))
            """));
        return Reply.Accept(request.Action);
    }

    static async Task<Reply> Move(Site site, HttpContext http, GameRequest request)
    {
        string code = request.Text("code");
        // The device alone says who asks: if an answer got lost, the game doesn't know yet who it has become.
        var (here, left) = await site.Data.ReadAsync(d => (Accounts.Find(d, request.Device), Accounts.WhoLeft(d, request.Device)));
        if (left is null) here ??= await site.WhoAsync(http); // a new machine is registered first, within the limits for those
        if (left is null && here is null) return Reply.Refuse(request.Action, ResultCode.NotYours);
        var player = await site.Data.WriteAsync(d =>
        {
            long? who = code == ""
                ? left ?? here?.Id // he may have been called back already
                : d.Read($"""
                    SELECT player FROM move_codes
                    WHERE code = {Hide(code)} AND coalesce(used_by, {Hide(request.Device)}) = {Hide(request.Device)}
                        OR came_by = {Hide(code)} AND player = {here?.Id}
                    """, static r => r.GetInt64(0)) is [var found] ? found : null;
            if (who is not { } id) return null;
            if (here?.Id != id) // whoever types his own code by mistake hasn't used it up
            {
                if (here is not null)
                    foreach (var feature in site.Features) feature.Join(d, here.Id, id);
                Accounts.Move(d, id, request.Device);
                d.Run($"UPDATE move_codes SET used_by = {Hide(request.Device)} WHERE player = {id}");
            }
            if (code == "") d.Run($"DELETE FROM move_codes WHERE player = {id}");
            return Accounts.Find(d, id);
        }, outlivesPowerCut: true);
        return player is null ? Reply.Refuse(request.Action, ResultCode.Implausible)
            : Reply.Accept(request.Action, new { userid = player.UserId, idType = "2", name = player.Name, pic = player.Flag });
    }

    /// <summary>A code opens an account, and so does a device's id: only their traces are kept.</summary>
    static byte[] Hide(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
