namespace Fivelane.Server;

/// <summary>Where the server listens and keeps its data, and how much it takes from anybody. Features add their own options beside their code.</summary>
public sealed partial record ServerOptions
{
    /// <summary>Port 0 takes a free one.</summary>
    public string Address { get; init; } = "http://127.0.0.1:5380";

    public string DataFile { get; init; } = "fivelane.db";

    /// <summary>Of one network address, on average; ten times as many at once.</summary>
    public int RequestsPerSecond { get; init; } = 50;

    /// <summary>New players from one network address.</summary>
    public int NewPlayersPerDay { get; init; } = 200;
}
