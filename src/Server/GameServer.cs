using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Fivelane.Server;

/// <summary>
/// The game's server: one address for all that games ask. It is open to the network, so whoever asks too much or too long is sent away before anything
/// is read.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    // How to add a feature:
    // 1. A folder beside the others with a class that implements IFeature, and a line here.
    // 2. CreateTables makes its tables. Map adds its routes: Site.MapGame for requests in the game's own form, which arrive with the player who asks,
    //    Site.Routes for others (Site.WhoAsync tells who asks there). What it says and reads goes through Site.Data, one WriteAsync for what belongs together.
    // 3. Limits of its own are set to a route by ".Within(Limits.PerAddress(…))", options by a "partial record ServerOptions" in its own file.
    static readonly IFeature[] features =
    [
        new PlayersFeature(),
        new FlagsFeature(),
        new FilesFeature(),
    ];

    const int LargestRequest = 16 * 1024;

    readonly WebApplication app;
    readonly Database data;

    GameServer(WebApplication app, Database data) => (this.app, this.data) = (app, data);

    public string Address => app.Urls.First();

    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.UseUrls(options.Address).ConfigureKestrel(k => Restrain(k.Limits));
        var app = builder.Build();
        var perAddress = Limits.PerAddressAndSecond(options.RequestsPerSecond);
        app.Use((http, next) => Limits.AnswerWithin(perAddress, http, next));

        var data = new Database(options.DataFile);
        var site = new Site(options, data, app);
        await data.WriteAsync(d =>
        {
            Accounts.CreateTables(d);
            foreach (var feature in features) feature.CreateTables(d);
        });
        foreach (var feature in features) feature.Map(site);
        await app.StartAsync();
        return new GameServer(app, data);
    }

    public Task WaitForShutdownAsync() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        data.Dispose();
    }

    static void Restrain(KestrelServerLimits limits)
    {
        limits.MaxRequestBodySize = LargestRequest;
        limits.MaxRequestHeadersTotalSize = LargestRequest;
        limits.MaxConcurrentConnections = 5000;
        limits.RequestHeadersTimeout = TimeSpan.FromSeconds(5);
        limits.KeepAliveTimeout = TimeSpan.FromSeconds(30);
        // Who sends slower than that sends no request of a game, which is a few kilobytes at most.
        limits.MinRequestBodyDataRate = new MinDataRate(bytesPerSecond: 1000, gracePeriod: TimeSpan.FromSeconds(5));
    }
}
