using System.ComponentModel;

namespace Fivelane.Server;

/// <summary>
/// Where the server listens and keeps its data, and how much it takes from anybody. Features add their own options beside their code.
/// </summary>
public sealed partial record ServerOptions
{
    [Description("where it listens; http://0.0.0.0:5380 lets others in")]
    public string Address { get; init; } = "http://127.0.0.1:5380";

    [Description("the file that keeps all players")]
    public string DataFile { get; init; } = Path.Combine(Home, "players.db");

    [Description("requests from one network address, on average; forty times as many at once")]
    public int RequestsPerSecond { get; init; } = 50;

    [Description("new players from one network address")]
    public int NewPlayersPerDay { get; init; } = 200;

    [Description("open connections, everybody's together")]
    public int Connections { get; init; } = 10_000;

    [Description("open connections of one network address")]
    public int ConnectionsPerAddress { get; init; } = 1000;

    /// <summary>Where this system keeps the data of programs.</summary>
    static string Home => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "fivelane-server");
}
