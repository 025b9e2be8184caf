namespace Fivelane.Game;

/// <summary>The game's page in the store, where players rate it.</summary>
public static class StorePage
{
    /// <summary>Without the program's id; empty while no store has the game.</summary>
    public static string Address { get; set; } = "";

    public static bool Exists => Address.Length > 0;

    public static void Open() => Browser.Open(Address + App.PackageId);
}
