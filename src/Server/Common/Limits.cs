using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Fivelane.Server;

/// <summary>So much and no more. Whoever runs the server is told of those who are sent away.</summary>
/// <param name="most">in words</param>
sealed class Limit(string most, PartitionedRateLimiter<HttpContext> limiter)
{
    /// <summary>Null for whoever is beyond it.</summary>
    public RateLimitLease? Admit(HttpContext http)
    {
        var place = limiter.AttemptAcquire(http);
        if (place.IsAcquired) return place;
        place.Dispose();
        http.RequestServices.GetRequiredService<Notices>().Say($"Refused, as there may be no more than {most}", $"{http.Connection.RemoteIpAddress}");
        return null;
    }
}

/// <summary>How much the server takes from anybody. Each feature sets limits of its own to its routes.</summary>
static class Limits
{
    /// <summary>A room full of newcomers starts at the same time, and each first start asks some forty times.</summary>
    public const int Burst = 40;

    /// <summary>So many requests of one network address in each span of time.</summary>
    /// <param name="what">names them for whoever runs the server</param>
    public static Limit PerAddress(string what, int count, TimeSpan each) => new(
        $"{count} {what} of one address {(each.TotalDays >= 1 ? "a day" : each.TotalHours >= 1 ? "an hour" : "a minute")}",
        ByHome<HttpContext>(AddressOf, () => new FixedWindowRateLimiter(new FixedWindowRateLimiterOptions { PermitLimit = count, Window = each })));

    /// <summary>On average; many times that at once.</summary>
    public static Limit PerAddressAndSecond(int count) => new($"{count} requests of one address a second, or {count * Burst} at once",
        ByHome<HttpContext>(AddressOf, () => new TokenBucketRateLimiter(new TokenBucketRateLimiterOptions
        {
            TokenLimit = count * Burst,
            TokensPerPeriod = count,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1)
        })));

    /// <summary>So many that are being answered, of one network address and of everybody together.</summary>
    public static Limit AtOnce(string what, int perAddress, int together) => new($"{perAddress} {what} of one address at once, {together} in all",
        PartitionedRateLimiter.CreateChained(
            ByHome<HttpContext>(AddressOf, () => Places(perAddress)),
            PartitionedRateLimiter.Create<HttpContext, int>(_ => RateLimitPartition.Get(0, _ => Places(together)))));

    /// <summary>Lets nobody in beyond the limit, from before a request is read until its answer is sent whole.</summary>
    public static T Within<T>(this T route, Limit limit) where T : IEndpointConventionBuilder
    {
        route.Add(endpoint =>
        {
            var answer = endpoint.RequestDelegate!;
            endpoint.RequestDelegate = http => AnswerWithin(limit, http, answer);
        });
        return route;
    }

    public static async Task AnswerWithin(Limit limit, HttpContext http, RequestDelegate answer)
    {
        using var place = limit.Admit(http);
        if (place is not null) await answer(http);
        else http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
    }

    /// <summary>Hangs up on whoever holds more connections than his share, so that nobody alone can take them all.</summary>
    public static Func<ConnectionDelegate, ConnectionDelegate> ConnectionsPerAddress(int count, Notices notices)
    {
        var limit = ByHome<ConnectionContext>(static connection => (connection.RemoteEndPoint as IPEndPoint)?.Address, () => Places(count));
        return serve => async connection =>
        {
            using var place = limit.AttemptAcquire(connection);
            if (place.IsAcquired)
            {
                await serve(connection);
                return;
            }
            connection.Abort();
            notices.Say($"Hung up, as there may be no more than {count} connections of one address", $"{connection.RemoteEndPoint}");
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
