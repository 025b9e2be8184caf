using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Tests;

/// <summary>What a server heard: first line, headers by lower-case name, body.</summary>
public sealed record Heard(string Line, Dictionary<string, string> Headers, string Body);

/// <summary>What a server does instead of answering: nothing, a byte now and then, half of it, or more and more.</summary>
public enum BadManner { None, Silent, Trickling, BreakingOff, Endless }

/// <summary>A small web server on this machine. Paths answer what the test gave them; others 404.</summary>
public sealed class LocalServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ManualResetEventSlim gone = new();
    readonly ConcurrentDictionary<string, (int Status, byte[] Bytes)> answers = new();

    public LocalServer()
    {
        listener.Start();
        Task.Run(Serve);
    }

    /// <summary>With a slash at its end.</summary>
    public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";

    /// <summary>Requests so far, in order.</summary>
    public ConcurrentQueue<Heard> Requests { get; } = new();

    /// <summary>
    /// While it is closed, requests wait for their answers. Who asks for "open" opens it, since a started game can't reach it otherwise.
    /// </summary>
    public ManualResetEventSlim Gate { get; } = new(true);

    /// <summary>How it treats whoever asks.</summary>
    public BadManner Manner { get; set; }

    public void Answer(string path, byte[] bytes, int status = 200) => answers["/" + path] = (status, bytes);
    public void Answer(string path, string text, int status = 200) => Answer(path, Encoding.UTF8.GetBytes(text), status);

    public void Dispose()
    {
        gone.Set();
        Gate.Set();
        listener.Stop();
    }

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                _ = Task.Run(() => Talk(client));
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // the test is over
    }

    void Talk(TcpClient client)
    {
        using (client)
            try
            {
                var stream = client.GetStream();
                var heard = Read(stream);
                Requests.Enqueue(heard);
                if (heard.Line.Contains(" /open ")) Gate.Set();
                Gate.Wait();
                if (Manner != BadManner.None)
                {
                    Misbehave(stream);
                    return;
                }
                var (status, bytes) = answers.TryGetValue(heard.Line.Split(' ')[1], out var found) ? found : (404, []);
                stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status} Answer\r\nContent-Length: {bytes.Length}\r\nConnection: close\r\n\r\n"));
                stream.Write(bytes);
            }
            catch (IOException) { } // the client went away
    }

    void Misbehave(NetworkStream stream)
    {
        if (Manner == BadManner.Silent) gone.Wait();
        stream.Write(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 200 Answer\r\n{(Manner == BadManner.Endless ? "" : "Content-Length: 5000\r\n")}Connection: close\r\n\r\n{{"));
        var much = new byte[64 * 1024];
        Array.Fill(much, (byte)' ');
        while (Manner != BadManner.BreakingOff && !gone.Wait(Manner == BadManner.Endless ? 0 : 50))
            stream.Write(much, 0, Manner == BadManner.Endless ? much.Length : 1);
    }

    static Heard Read(NetworkStream stream)
    {
        string line = ReadLine(stream);
        var headers = new Dictionary<string, string>();
        while (ReadLine(stream) is { Length: > 0 } header)
        {
            int colon = header.IndexOf(':');
            headers[header[..colon].ToLowerInvariant()] = header[(colon + 1)..].Trim();
        }
        var body = new byte[headers.TryGetValue("content-length", out string? length) ? int.Parse(length) : 0];
        stream.ReadExactly(body);
        return new Heard(line, headers, Encoding.UTF8.GetString(body));
    }

    static string ReadLine(NetworkStream stream)
    {
        var line = new StringBuilder();
        for (int c; (c = stream.ReadByte()) is not ('\n' or -1);) line.Append((char)c);
        return line.ToString().TrimEnd('\r');
    }
}
