using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Fivelane.Server;

/// <summary>
/// The game's server: one address for all that games ask. It is open to the network, so whoever asks too much or too long is sent away
/// before anything is read.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    // How to add a feature:
    // 1. Make a folder beside the others, with a class that implements IFeature, and add it to the list below.
    // 2. CreateTables makes its tables. Join hands over what it keeps of a player who becomes another one.
    // 3. Map adds its routes. Site.MapGame takes requests in the game's own form; they arrive with the player who asks.
    //    Site.Routes takes all others, and Site.WhoAsync tells who sends them.
    // 4. Whatever it reads or writes goes through Site.Data. What belongs together is one WriteAsync.
    // 5. A route gets limits of its own by ".Within(Limits.PerAddress(...))".
    //    Options for the command line stand in the feature's file, in a "partial record ServerOptions".
    //    What whoever runs the server does by hand is a row in Command.cs.
    // 6. The game asks by UserServerClient.Ask. The number of what it asks for stands there, and the route that it takes in PathOf.
    static readonly IFeature[] features =
    [
        new HomeFeature(),
        new PlayersFeature(),
        new FlagsFeature(),
        new FilesFeature(),
        new GiftsFeature(),
        new SettingsFeature(),
        new ShopFeature(),
        new MovesFeature(),
        new LettersFeature(),
    ];

    const int LargestRequest = 16 * 1024;

    /// <summary>For those whose answers are on their way when the server ends.</summary>
    static readonly TimeSpan farewell = TimeSpan.FromSeconds(2);

    readonly WebApplication app;
    readonly Database data;

    GameServer(WebApplication app, Database data) => (this.app, this.data) = (app, data);

    public string Address => app.Urls.First();

    /// <param name="log">hears what goes wrong for players; the error output if there is none</param>
    public static async Task<GameServer> StartAsync(ServerOptions options, TextWriter? log = null)
    {
        if (options.Address.StartsWith("https:", StringComparison.OrdinalIgnoreCase))
            throw new ArgumentException("The server itself speaks http alone. Let a proxy on this machine speak https for it, and start it with "
                + "ASPNETCORE_FORWARDEDHEADERS_ENABLED=true and an address such as http://127.0.0.1:5380, as the README says.");
        var builder = WebApplication.CreateSlimBuilder();
        // whoever starts it hears what went wrong
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = farewell)
            .AddSingleton(new Notices(TimeProvider.System, log ?? Console.Error));
        builder.WebHost.UseUrls(options.Address).ConfigureKestrel(kestrel => Restrain(kestrel, options));
        var app = builder.Build();
        var perAddress = Limits.PerAddressAndSecond(options.RequestsPerSecond);
        app.Use((http, next) => Limits.AnswerWithin(perAddress, http, next));
        app.Use(Trouble.Answer);

        var data = await OpenAsync(options);
        try
        {
            await data.WriteAsync(static d => d.IsServed = true);
            var site = new Site(options, data, app, features);
            foreach (var feature in features) feature.Map(site);
            await app.StartAsync();
        }
        catch
        {
            data.Dispose();
            throw;
        }
        return new GameServer(app, data);
    }

    /// <summary>The data with the tables of all features, also for a command that works beside a running server.</summary>
    internal static async Task<Database> OpenAsync(ServerOptions options)
    {
        var data = new Database(options.DataFile);
        await data.WriteAsync(d =>
        {
            Accounts.CreateTables(d);
            foreach (var feature in features) feature.CreateTables(d);
        });
        return data;
    }

    public Task WaitForShutdownAsync() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync(); // whoever is being answered still needs what goes next
        await app.DisposeAsync();
        data.Dispose();
    }

    static void Restrain(KestrelServerOptions kestrel, ServerOptions options)
    {
        var limits = kestrel.Limits;
        limits.MaxRequestBodySize = LargestRequest;
        limits.MaxRequestHeadersTotalSize = LargestRequest;
        limits.MaxConcurrentConnections = options.Connections;
        limits.RequestHeadersTimeout = TimeSpan.FromSeconds(5);
        limits.KeepAliveTimeout = TimeSpan.FromSeconds(30);
        // A request of a game is a few kilobytes at most. Who sends it slower, or takes an answer slower, only keeps a connection busy.
        limits.MinRequestBodyDataRate = new MinDataRate(bytesPerSecond: 1000, gracePeriod: TimeSpan.FromSeconds(5));
        limits.MinResponseDataRate = new MinDataRate(bytesPerSecond: 1000, gracePeriod: TimeSpan.FromSeconds(10));
        var services = kestrel.ApplicationServices;
        // All connections come from the proxy then, and the addresses that it names are known only to requests.
        if (services.GetRequiredService<IConfiguration>().GetValue<bool>("FORWARDEDHEADERS_ENABLED")) return;
        kestrel.ConfigureEndpointDefaults(listen =>
            listen.Use(Limits.ConnectionsPerAddress(options.ConnectionsPerAddress, services.GetRequiredService<Notices>())));
    }
}
