using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Fivelane.Tests;

/// <summary>A line to a server on which answers get lost: the server has heard and done what was asked, and whoever asked hears nothing.</summary>
public sealed class BadLine : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri server;

    public BadLine(string server)
    {
        this.server = new Uri(server);
        listener.Start();
        Task.Run(Serve);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>Which answers get lost, by the request.</summary>
    public Func<string, bool> Loses { get; set; } = static _ => false;

    public void Dispose() => listener.Stop();

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var game = await listener.AcceptTcpClientAsync();
                _ = Task.Run(() => Carry(game));
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // the test is over
    }

    async Task Carry(TcpClient game)
    {
        using (game)
            try
            {
                string request = await Read(game.GetStream());
                using var line = new TcpClient(new IPEndPoint(Home(), 0));
                await line.ConnectAsync(server.Host, server.Port);
                await line.GetStream().WriteAsync(Encoding.Latin1.GetBytes(request.Insert(request.IndexOf("\r\n") + 2, "Connection: close\r\n")));
                using var answer = new MemoryStream();
                await line.GetStream().CopyToAsync(answer);
                if (!Loses(request)) await game.GetStream().WriteAsync(answer.ToArray());
            }
            catch (Exception e) when (e is IOException or SocketException) { } // somebody hung up
    }

    /// <summary>An address of its own for each request, as one household may ask only so often. A Mac has a single one.</summary>
    static IPAddress Home() => OperatingSystem.IsMacOS()
        ? IPAddress.Loopback : new([127, 1, (byte)Random.Shared.Next(1, 255), (byte)Random.Shared.Next(1, 255)]);

    /// <summary>All of it, head and body.</summary>
    static async Task<string> Read(NetworkStream stream)
    {
        const string Length = "\r\ncontent-length: ";
        var read = new StringBuilder();
        byte[] buffer = new byte[64 * 1024];
        for (int end = int.MaxValue; read.Length < end;)
        {
            int count = await stream.ReadAsync(buffer);
            if (count == 0) throw new IOException("The game hung up");
            read.Append(Encoding.Latin1.GetString(buffer, 0, count));
            string soFar = read.ToString();
            int head = soFar.IndexOf("\r\n\r\n");
            if (head < 0) continue;
            int at = soFar.IndexOf(Length, 0, head, StringComparison.OrdinalIgnoreCase);
            end = head + 4 + (at < 0 ? 0 : int.Parse(soFar.AsSpan(at + Length.Length, soFar.IndexOf("\r\n", at + 2) - at - Length.Length)));
        }
        return read.ToString();
    }
}
