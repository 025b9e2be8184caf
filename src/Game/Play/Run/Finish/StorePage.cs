namespace Fivelane.Game;

/// <summary>The game's page in the store, where players rate it.</summary>
public static class StorePage
{
    /// <summary>Without the program's id.</summary>
    public static string Address { get; set; } = "https://fivelane.invalid/store/";

    public static bool Exists => !new Uri(Address).Host.EndsWith(".invalid");

    public static void Open() => Browser.Open(Address + App.PackageId);
}
