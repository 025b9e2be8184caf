namespace Fivelane.Server;

/// <summary>Keeps what players write to the makers, in the table "letters". Who wrote isn't asked, so nobody can be found out by it.</summary>
sealed class LettersFeature : IFeature
{
    const int LettersPerHour = 20, MostLetters = 1000, MostOfTheRest = 100;

    public void CreateTables(Session data) => data.Run($"""
        CREATE TABLE IF NOT EXISTS letters (id INTEGER PRIMARY KEY, arrived TEXT NOT NULL DEFAULT CURRENT_TIMESTAMP, content TEXT NOT NULL,
            version TEXT NOT NULL, system TEXT NOT NULL, language TEXT NOT NULL);
        """);

    public void Map(Site site) => site.Routes.MapPost("/qx/letter", async (HttpContext http) =>
    {
        if (await Incoming.FormAsync(http.Request) is not { } form) return Results.BadRequest();
        if (form["content"].ToString().Trim() is not { Length: > 0 and <= MostLetters } content) return Results.BadRequest();
        string version = Short(form["version"]), system = Short(form["sysversion"]), language = Short(form["syslang"]);
        await site.Data.WriteAsync(outlivesPowerCut: true, write: d =>
            d.Run($"INSERT INTO letters (content, version, system, language) VALUES ({content}, {version}, {system}, {language})"));
        return Results.Ok();
    }).Within(Limits.PerAddress("letters", LettersPerHour, TimeSpan.FromHours(1)));

    static string Short(string? text) => text is null ? "" : text[..Math.Min(text.Length, MostOfTheRest)];
}
