using System.Net;
using System.Net.Http;
using System.Threading;

namespace Fivelane.Engine;

/// <summary>The one client that talks to servers. Apart from everything else, so that a game that never talks to any doesn't load it.</summary>
static class WebClient
{
    /// <summary>Time and size are limited by each request, which knows what it asks for.</summary>
    public static readonly HttpClient Shared = new(new SocketsHttpHandler
    {
        Proxy = new DirectLoopback(HttpClient.DefaultProxy),
        ConnectTimeout = TimeSpan.FromSeconds(5),
        MaxResponseHeadersLength = 64,
    }) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>The system's proxy, but never for this very machine.</summary>
    sealed class DirectLoopback(IWebProxy proxy) : IWebProxy
    {
        public ICredentials? Credentials { get => proxy.Credentials; set => proxy.Credentials = value; }
        public Uri? GetProxy(Uri destination) => proxy.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || proxy.IsBypassed(host);
    }
}
