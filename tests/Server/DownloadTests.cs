/*
 * Checks how GameServer hands out files and how it bears clients that read or write slowly. Each
 * test gets its own server and folder from InitializeAsync, with one large file to download and a
 * secret beside the served folder. The slow cases hold many connections open, then show that an
 * ordinary player is still answered through RemotePlayer, and that places are freed or connections
 * closed in the end. Waiting has a deadline throughout, so a server that hangs fails the test
 * instead of blocking it.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Tests;

/// <summary>Worlds to download, and slow visitors who must not keep anybody else waiting.</summary>
public sealed class DownloadTests : IAsyncLifetime
{
    /// <summary>
    /// 4,194,304 bytes. The slow downloads rely on this being more than the buffers between server
    /// and client hold: a smaller file could be sent off whole though nobody reads it, and its
    /// place would be free again.
    /// </summary>
    const int Size = 4 << 20;

    readonly TempFolder folder = new();
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false }) { Timeout = TimeSpan.FromSeconds(20) };
    GameServer server = null!;

    public async ValueTask InitializeAsync()
    {
        folder.Write("files/1_80_0/world.ab", new string('w', Size));
        folder.Write("secret.txt", "a secret");
        server = await GameServer.StartAsync(new ServerOptions
        {
            Address = "http://127.0.0.1:0",
            DataFile = Path.Combine(folder.Path, "players.db"),
            Files = Path.Combine(folder.Path, "files"),
            DownloadsPerAddress = 10,
        });
    }

    /// <summary>
    /// The server goes first, since its data file and the served files lie in the folder that is
    /// deleted last.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        folder.Dispose();
    }

    string World => server.Address + "/qx/1_80_0/world.ab";

    [Fact]
    public async Task Files_are_offered_from_their_folder_alone()
    {
        Assert.Equal(Size, (await http.GetByteArrayAsync(World)).Length);
        // In turn: an escaped slash, escaped dots, a backslash, an absolute path whose first slash
        // is escaped, and the folder itself. Uri must leave them alone, or it would resolve the
        // dots before the server sees them.
        foreach (string path in new[] { "..%2Fsecret.txt", "%2e%2e/secret.txt", "..%5Csecret.txt", "%2F" + folder.Path[1..] + "/secret.txt", "" })
            Assert.Equal(HttpStatusCode.NotFound,
                (await http.GetAsync(new Uri(server.Address + "/qx/" + path,
                new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true }))).StatusCode);
        Assert.NotEqual(HttpStatusCode.OK, (await http.PutAsync(World, new StringContent("another"))).StatusCode);
    }

    [Fact]
    public async Task Slow_downloads_fill_the_share_of_their_address_and_keep_nobody_else_waiting()
    {
        // ResponseHeadersRead returns once the headers are there and leaves the body unread, so
        // all ten stay under way. Ten is the DownloadsPerAddress set above; the next one gets 429.
        var slow = await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => http.GetAsync(World, HttpCompletionOption.ResponseHeadersRead)));
        Assert.All(slow, s => Assert.Equal(HttpStatusCode.OK, s.StatusCode));
        Assert.Equal(HttpStatusCode.TooManyRequests, (await http.GetAsync(World)).StatusCode);
        Assert.Equal(["1 Ann"], await (await new RemotePlayer(server.Address, "phone").Register()).Rank(1, name: "Ann"));

        using var elsewhere = new HttpClient(new SocketsHttpHandler { UseProxy = false, ConnectCallback = ConnectFromElsewhere });
        // there, this machine has one address alone
        if (!OperatingSystem.IsMacOS()) Assert.Equal(Size, (await elsewhere.GetByteArrayAsync(World)).Length);
        foreach (var one in slow) one.Dispose();
        // The server notices closed connections only after a while, so 429 is still a proper
        // answer for the first tries.
        await Until(async () => (await http.GetAsync(World)).StatusCode == HttpStatusCode.OK);
    }

    [Fact]
    public async Task Requests_that_never_end_are_cut_off_and_keep_nobody_waiting()
    {
        var address = new Uri(server.Address);
        var slow = new List<TcpClient>();
        for (int i = 0; i < 80; i++)
        {
            var client = new TcpClient(address.Host, address.Port);
            // Announces 9000 bytes and sends the five of "data=", so the server is left waiting
            // for the rest.
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
                $"POST /qx/b/p HTTP/1.1\r\nHost: x\r\npv: 100004\r\naid: slow{i}\r\n"
                + "Content-Type: application/x-www-form-urlencoded\r\nContent-Length: 9000\r\n\r\ndata="));
            slow.Add(client);
        }
        var watch = Stopwatch.StartNew();
        Assert.Equal(["1 Ann"], await (await new RemotePlayer(server.Address, "phone").Register()).Rank(1, name: "Ann"));
        Assert.True(watch.Elapsed.TotalSeconds < 5);

        // Thirty bytes every 100 ms would need about 30 seconds for the missing 8995. The wait
        // below ends after 15, so a connection that closes in time was cut off by the server and
        // not completed.
        using var drops = new Timer(_ => slow.ForEach(Send), null, 0, 100);
        var ends = slow.Select(async client =>
        {
            // Reading ends when the server closes the connection; a reset raises IOException and
            // counts as an end just the same.
            try { await client.GetStream().CopyToAsync(Stream.Null); }
            catch (IOException) { }
        });
        await Task.WhenAll(ends).WaitAsync(TimeSpan.FromSeconds(15));

        static void Send(TcpClient client)
        {
            // Connections close while the timer still runs. An exception that left its callback
            // would end the whole test process.
            try { client.GetStream().Write(new byte[30]); }
            catch (Exception e) when (e is IOException or InvalidOperationException) { }
        }
    }

    static async ValueTask<Stream> ConnectFromElsewhere(SocketsHttpConnectionContext context, CancellationToken cancelled)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
        await socket.ConnectAsync(context.DnsEndPoint, cancelled);
        return new NetworkStream(socket, ownsSocket: true);
    }

    /// <summary>
    /// Asks again every 50 ms. The ten seconds are checked only after a failed try, so a single
    /// slow one may exceed them.
    /// </summary>
    static async Task Until(Func<Task<bool>> isTrue)
    {
        var watch = Stopwatch.StartNew();
        while (!await isTrue())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 10);
            await Task.Delay(50);
        }
    }
}
