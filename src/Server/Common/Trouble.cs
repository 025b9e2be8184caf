using Microsoft.Data.Sqlite;

namespace Fivelane.Server;

/// <summary>What keeps the players' file from being read or written, such as a full disk. Games hear that they may ask later.</summary>
static class Trouble
{
    /// <summary>SQLite's numbers for what no question is to blame for: busy, read-only, unreadable, damaged, full, can't be opened, no database.</summary>
    static readonly int[] ofTheFile = [5, 8, 10, 11, 13, 14, 26];

    public static async Task Answer(HttpContext http, RequestDelegate answer)
    {
        try { await answer(http); }
        catch (SqliteException e) when (ofTheFile.Contains(e.SqliteErrorCode) && !http.Response.HasStarted)
        {
            http.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            http.RequestServices.GetRequiredService<Notices>().Say("The players' file can't be used", e.Message);
        }
    }
}
