using System.Net;
using System.Threading.RateLimiting;

namespace Fivelane.Server;

/// <summary>How much the server takes from anybody. Each feature sets limits of its own to its routes.</summary>
static class Limits
{
    /// <summary>So many requests of one network address in each span of time.</summary>
    public static PartitionedRateLimiter<HttpContext> PerAddress(int count, TimeSpan each) => Partition(() =>
        new FixedWindowRateLimiter(new FixedWindowRateLimiterOptions { PermitLimit = count, Window = each }));

    /// <summary>On average; ten times as many at once.</summary>
    public static PartitionedRateLimiter<HttpContext> PerAddressAndSecond(int count) => Partition(() =>
        new TokenBucketRateLimiter(new TokenBucketRateLimiterOptions { TokenLimit = count * 10, TokensPerPeriod = count, ReplenishmentPeriod = TimeSpan.FromSeconds(1) }));

    /// <summary>Lets nobody in beyond the limit, from before the request is read until its answer is sent whole.</summary>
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
        using var place = await limit.AcquireAsync(http, 1, http.RequestAborted);
        if (place.IsAcquired) await answer(http);
        else http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
    }

    static PartitionedRateLimiter<HttpContext> Partition(Func<RateLimiter> make) =>
        PartitionedRateLimiter.Create<HttpContext, string>(http => RateLimitPartition.Get(HomeOf(http.Connection.RemoteIpAddress), _ => make()));

    /// <summary>A household has one address of the old kind, or a whole network of the new one.</summary>
    static string HomeOf(IPAddress? address)
    {
        byte[] bytes = (address ?? IPAddress.None).GetAddressBytes();
        return Convert.ToHexString(bytes.AsSpan(0, Math.Min(bytes.Length, 8)));
    }
}
