namespace Fivelane.Server;

/// <summary>
/// Says what a gift code is worth. The headers "aid" and "id" tell who asks, as in every request of a game; "try" names the attempt.
/// </summary>
sealed class GiftsFeature : IFeature
{
    const string Protocol = "200027";

    /// <summary>Nobody guesses codes by trying them all.</summary>
    const int TriesPerMinute = 20;

    public void CreateTables(Session data) => Gifts.CreateTables(data);

    public void Join(Session data, long from, long into) => data.Run($"UPDATE OR IGNORE gifts_taken SET player = {into} WHERE player = {from}");

    public void Map(Site site) => site.Routes.MapGet("/znserver/get/req", async (HttpContext http, string? protocol_ver, string? data) =>
    {
        if (protocol_ver != Protocol || Incoming.Object(data) is not { } question) return Reply(ResultCode.Unreadable, GiftAnswer.Unknown);
        if (await site.WhoAsync(http) is not { } player) return Reply(ResultCode.NotYours, GiftAnswer.Unknown);
        return Reply(ResultCode.Accepted, await site.Data.WriteAsync(
            d => Gifts.Take(d, player.Id, GameRequest.Text(question, "c"), http.Request.Headers["try"].ToString()),
            outlivesPowerCut: true));
    }).Within(Limits.PerAddress("gift codes", TriesPerMinute, TimeSpan.FromMinutes(1)));

    static object Reply(ResultCode code, GiftAnswer answer) => new
    {
        res_code = $"{(int)code}",
        protocol_ver = Protocol,
        data = new { state = answer.State, id = answer.Id, prop = (answer.Items ?? []).Select(static i => new { id = i.Id, count = i.Count }) },
    };
}
