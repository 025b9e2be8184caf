namespace Fivelane.Game;

/// <summary>The game's page in a store, where players rate it.</summary>
public static class StorePage
{
    /// <summary>
    /// Without the program's id. Empty as long as no store sells the game: then nobody is asked for a rating. The server may name one.
    /// </summary>
    public static string Address { get; set; } = "";

    public static bool Exists => Uri.TryCreate(Address, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps;

    public static void Open() => Browser.Open(Address + App.PackageId);
}
