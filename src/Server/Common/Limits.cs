using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Fivelane.Server;

/// <summary>How much the server takes from anybody. Each feature sets limits of its own to its routes.</summary>
static class Limits
{
    /// <summary>So many requests of one network address in each span of time.</summary>
    public static PartitionedRateLimiter<HttpContext> PerAddress(int count, TimeSpan each) => ByHome<HttpContext>(AddressOf, () =>
        new FixedWindowRateLimiter(new FixedWindowRateLimiterOptions { PermitLimit = count, Window = each }));

    /// <summary>On average; ten times as many at once.</summary>
    public static PartitionedRateLimiter<HttpContext> PerAddressAndSecond(int count) =>
        ByHome<HttpContext>(AddressOf, () => new TokenBucketRateLimiter(new TokenBucketRateLimiterOptions
        {
            TokenLimit = count * 10,
            TokensPerPeriod = count,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1)
        }));

    /// <summary>So many that are being answered, of one network address and of everybody together.</summary>
    public static PartitionedRateLimiter<HttpContext> AtOnce(int perAddress, int together) =>
        PartitionedRateLimiter.CreateChained(
            ByHome<HttpContext>(AddressOf, () => Places(perAddress)),
            PartitionedRateLimiter.Create<HttpContext, int>(_ => RateLimitPartition.Get(0, _ => Places(together))));

    /// <summary>Lets nobody in beyond the limit, from before a request is read until its answer is sent whole.</summary>
    public static T Within<T>(this T route, PartitionedRateLimiter<HttpContext> limit) where T : IEndpointConventionBuilder
    {
        route.Add(endpoint =>
        {
            var answer = endpoint.RequestDelegate!;
            endpoint.RequestDelegate = http => AnswerWithin(limit, http, answer);
        });
        return route;
    }

    public static async Task AnswerWithin(PartitionedRateLimiter<HttpContext> limit, HttpContext http, RequestDelegate answer)
    {
        using var place = limit.AttemptAcquire(http);
        if (place.IsAcquired) await answer(http);
        else http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
    }

    /// <summary>Hangs up on whoever holds more connections than his share, so that nobody alone can take them all.</summary>
    public static Func<ConnectionDelegate, ConnectionDelegate> ConnectionsPerAddress(int count)
    {
        var limit = ByHome<ConnectionContext>(static connection => (connection.RemoteEndPoint as IPEndPoint)?.Address, () => Places(count));
        return serve => async connection =>
        {
            using var place = limit.AttemptAcquire(connection);
            if (place.IsAcquired) await serve(connection);
            else connection.Abort();
        };
    }

    static ConcurrencyLimiter Places(int count) => new(new ConcurrencyLimiterOptions { PermitLimit = count });

    static IPAddress? AddressOf(HttpContext http) => http.Connection.RemoteIpAddress;

    static PartitionedRateLimiter<T> ByHome<T>(Func<T, IPAddress?> addressOf, Func<RateLimiter> make) =>
        PartitionedRateLimiter.Create<T, string>(asker => RateLimitPartition.Get(HomeOf(addressOf(asker)), _ => make()));

    /// <summary>A household has one address of the old kind, or a whole network of the new one.</summary>
    static string HomeOf(IPAddress? address)
    {
        address ??= IPAddress.None;
        byte[] bytes = (address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).GetAddressBytes();
        return Convert.ToHexString(bytes.AsSpan(0, Math.Min(bytes.Length, 8)));
    }
}
