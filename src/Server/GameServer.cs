using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.FileProviders;

namespace Fivelane.Server;

/// <summary>
/// The game's server: one address that takes every request of the game, the archive of flags, and worlds to download. It is open to the network, so whoever
/// asks too much or too long is sent away before anything is read.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    const int LargestRequest = 16 * 1024;

    readonly WebApplication app;
    readonly PlayerStore players;

    GameServer(WebApplication app, PlayerStore players) => (this.app, this.players) = (app, players);

    public string Address => app.Urls.First();

    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.UseUrls(options.Address).ConfigureKestrel(k => Restrain(k.Limits));
        builder.Services.AddRateLimiter(limits =>
        {
            limits.RejectionStatusCode = StatusCodes.Status429TooManyRequests;
            limits.GlobalLimiter = PartitionedRateLimiter.CreateChained(PerAddress(options), Together(options));
        });

        var app = builder.Build();
        var players = new PlayerStore(options.DataFile);
        Rivals.Settle(players);
        var actions = new Actions(players, NewPlayers(options));
        app.UseRateLimiter();
        if (options.Files.Length > 0)
            app.UseStaticFiles(new StaticFileOptions { FileProvider = new PhysicalFileProvider(Path.GetFullPath(options.Files)), RequestPath = "/qx", ServeUnknownFileTypes = true });
        app.MapPost("/qx/b/p", (Delegate)actions.Answer); // as a plain request handler its answer would go nowhere
        app.MapGet("/guoqi.zip", () => Results.Bytes(FlagArchive.Bytes, "application/zip"));
        await app.StartAsync();
        return new GameServer(app, players);
    }

    public Task WaitForShutdownAsync() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        players.Dispose();
    }

    static void Restrain(KestrelServerLimits limits)
    {
        limits.MaxRequestBodySize = LargestRequest;
        limits.MaxRequestHeadersTotalSize = LargestRequest;
        limits.MaxConcurrentConnections = 5000;
        limits.RequestHeadersTimeout = TimeSpan.FromSeconds(5);
        limits.KeepAliveTimeout = TimeSpan.FromSeconds(30);
    }

    static PartitionedRateLimiter<HttpContext> PerAddress(ServerOptions options) => PartitionedRateLimiter.Create<HttpContext, string>(context =>
        RateLimitPartition.GetTokenBucketLimiter(HomeOf(context), _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = options.RequestsPerSecond * 10,
            TokensPerPeriod = options.RequestsPerSecond,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        }));

    static PartitionedRateLimiter<HttpContext> Together(ServerOptions options) => PartitionedRateLimiter.Create<HttpContext, int>(_ =>
        RateLimitPartition.GetConcurrencyLimiter(0, _ => new ConcurrencyLimiterOptions { PermitLimit = options.AtOnce, QueueLimit = options.Waiting }));

    static PartitionedRateLimiter<HttpContext> NewPlayers(ServerOptions options) => PartitionedRateLimiter.Create<HttpContext, string>(context =>
        RateLimitPartition.GetFixedWindowLimiter(HomeOf(context), _ => new FixedWindowRateLimiterOptions { PermitLimit = options.NewPlayersPerDay, Window = TimeSpan.FromDays(1) }));

    /// <summary>A household has one address of the old kind, or a whole network of the new one.</summary>
    static string HomeOf(HttpContext context)
    {
        byte[] address = (context.Connection.RemoteIpAddress ?? IPAddress.None).GetAddressBytes();
        return Convert.ToHexString(address.AsSpan(0, Math.Min(address.Length, 8)));
    }
}
