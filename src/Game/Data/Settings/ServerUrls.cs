namespace Fivelane.Game;

/// <summary>Where the game's data lie on the network.</summary>
public static class ServerUrls
{
    /// <summary>The data that this version of the game can use; a server's may differ in the last number.</summary>
    public const string GameVersion = "1.80.0";

    /// <summary>The server's data, used unless the remote settings name others; empty without a server.</summary>
    public static string Publisher { get; set; } = "";

    /// <summary>Takes gift codes; empty without a server.</summary>
    public static string Redeem { get; set; } = "";

    /// <summary>Where the data lie below a server's address.</summary>
    public const string DataPath = "qx/";

    /// <summary>The remote settings; empty for a game without a server.</summary>
    public static string SettingsFile { get; set; } = "";

    /// <summary>What the publisher shows on the home page; empty for a game without a server.</summary>
    public static string HomePage { get; set; } = "";

    /// <summary>Films about worlds; empty for a game without a server.</summary>
    public static string Films { get; set; } = "";

    public static string VersionData { get; set; } = "";

    /// <summary>The data come from the address that the remote settings name.</summary>
    public static bool UseNewUri { get; set; }

    /// <summary>Every download's address begins with it.</summary>
    public static string BaseUrl { get; set; } = Publisher;

    /// <summary>Free space that a download needs before it starts.</summary>
    public static int MinFreeSpaceMB { get; set; } = 50;
}
