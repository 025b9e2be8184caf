namespace Fivelane.Server;

/// <summary>Where the server listens and keeps its data, and how much it takes from anybody.</summary>
public sealed record ServerOptions
{
    /// <summary>Port 0 takes a free one.</summary>
    public string Address { get; init; } = "http://127.0.0.1:5380";

    public string DataFile { get; init; } = "fivelane.db";

    /// <summary>Folder of worlds to download, as the content build makes it; empty to offer none.</summary>
    public string Files { get; init; } = "";

    /// <summary>Of one network address, on average; ten times as many at once.</summary>
    public int RequestsPerSecond { get; init; } = 50;

    /// <summary>New players from one network address.</summary>
    public int NewPlayersPerDay { get; init; } = 200;

    /// <summary>Of everybody together; those beyond wait, and those beyond <see cref="Waiting"/> are sent away.</summary>
    public int AtOnce { get; init; } = 64;

    public int Waiting { get; init; } = 2000;
}
