/*
 * Sends a running GameServer some 2,300 malformed or odd requests, one after another, and checks
 * that none gets a code of 500 or more and that nothing reaches the console. Requests yields them
 * lazily from the tables above it: whole bodies replaced, then single values spoilt within an
 * otherwise good body, then odd paths. Send turns each into a GET or POST and returns only the
 * status code. The test gathers faults instead of stopping at the first, so one run shows up to
 * twenty of them. Console.Out is shared by the whole process and has to be put back afterwards.
 */
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Tests;

/// <summary>Anybody may send anything. Whatever it is, the server answers, and writes nothing about it: a log would soon fill the disk.</summary>
public sealed class BrokenRequestTests : IDisposable
{
    const string Form = "application/x-www-form-urlencoded";

    /// <summary>
    /// The action doesn't show in the path: Send puts it into the pv header, so one route stands
    /// here with several numbers.
    /// </summary>
    static readonly (string Route, int[] Actions)[] games =
    [
        ("/qx/b/p", [100003, 100004, 100005, 100006, 100007, 100008, -1]),
        ("/qx/b/move", [100020, 100021]),
        ("/qx/shop", [100101, 100102, 100103, 100104]),
    ];

    /// <summary>All that games send, by its names.</summary>
    static readonly Dictionary<string, string> wish = new()
    {
        ["deviceId"] = "\"phone\"", ["userid"] = "\"\"", ["id"] = "1", ["score"] = "1", ["crown"] = "0", ["diamonds"] = "0", ["multikill"] = "0",
        ["name"] = "\"Ann\"", ["pic"] = "\"DE\"", ["code"] = "\"a code that is long\"", ["needresponse"] = "1",
        ["level_data"] = "[{\"id\":1,\"score\":1,\"crown\":0,\"diamonds\":0}]",
        ["orderId"] = "\"0123456789abcdef0123456789abcdef\"", ["productId"] = "\"com.bramblecove.keys3\"", ["price"] = "\"$0.99\"",
    };

    /// <summary>In place of any value that a game sends. The first ones are halves of letters.</summary>
    static readonly string[] values =
    [
        "\"\\ud800\"", "\"x\\udc00\"", "[{\"id\":\"\\ud800\"}]", "\"\\u0000\"",
        "null", "{}", "[[]]", "1e999", "99999999999999999999", "-1", $"\"{new string('x', 9000)}\"",
    ];

    /// <summary>In place of all that a game sends.</summary>
    static readonly (string Type, string Body)[] forms =
    [
        (Form, "data={\"\\ud800\":1}"), (Form, "data={"), (Form, "data=" + new string('[', 5000)), (Form, "data=%ED%A0%80%00%FF%"),
        (Form, "="), (Form, ""), (Form, string.Join('&', Enumerable.Range(0, 1500))), (Form, "content=" + new string('x', 17_000)),
        (Form + "; charset=utf-7", "data={}"),
        ("multipart/form-data; boundary=x", "no part"), ("multipart/form-data", ""),
        ("application/json", "{}"), ("", "data={}"),
    ];

    /// <summary>
    /// These are appended to both folders as they stand, without escaping. Two of them name the
    /// file that the test writes, with a slash behind it, plain or escaped; a percent sign alone is
    /// an escape that breaks off.
    /// </summary>
    static readonly string[] paths = ["%00", "%ED%A0%80", "world.ab/", "world.ab%2F", "%", new string('a', 5000)];

    readonly TempFolder folder = new();

    /// <summary>Each request comes from another address of this machine, or the limits for one would answer it.</summary>
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false, PooledConnectionLifetime = TimeSpan.Zero, ConnectCallback = ConnectFromAnywhere });

    public void Dispose()
    {
        http.Dispose();
        folder.Dispose();
    }

    [Fact]
    public async Task No_request_makes_the_server_fail()
    {
        folder.Write("files/world.ab", "a world");
        folder.Write("settings/config.txt", "");
        // The writer must be in place before the server starts, so that output from its start
        // counts too. The server is disposed when the try block is left, before the console comes
        // back, so what it writes while stopping is caught as well.
        var (log, console) = (new StringWriter(), Console.Out);
        Console.SetOut(log);
        var faults = new List<string>();
        int answered = 0;
        try
        {
            await using var server = await GameServer.StartAsync(new ServerOptions
            {
                Address = "http://127.0.0.1:0",
                DataFile = Path.Combine(folder.Path, "players.db"),
                Files = Path.Combine(folder.Path, "files"),
                Shop = "trial",
            });
            foreach (var (path, type, body, action) in Requests())
            {
                int code = await Send(server.Address, path, type, body, action);
                // Bodies may have thousands of letters; the message keeps at most 500, and
                // Math.Min keeps the range valid for shorter ones.
                if (code >= 500) faults.Add($"{code}: {action} {path} {type} {body[..Math.Min(body.Length, 500)]}");
                if (code == 200) answered++;
            }
        }
        finally { Console.SetOut(console); }
        Assert.True(faults.Count == 0 && log.ToString().Length == 0, string.Join('\n', [.. faults.Take(20), log]));
        // Guards against an empty success: if nearly all were turned away early, by a limit or a
        // wrong route, there would be no faults either. Of the 2361 requests, more than 1000 must
        // get as far as a 200.
        Assert.True(answered > 1000);
    }

    static IEnumerable<(string Path, string? Type, string Body, int Action)> Requests()
    {
        foreach (var (route, actions) in games)
            foreach (int action in actions)
            {
                // For each action there are 13 whole bodies and 15 names times 11 values, 178
                // requests; with 13 actions that makes 2314. Only one value is wrong at a time, so
                // the others can't be what gets the request refused before that value is read.
                foreach (var (type, body) in forms) yield return (route, type, body, action);
                foreach (string key in wish.Keys)
                    foreach (string value in values)
                        yield return (
                            route, Form, "data=" + Uri.EscapeDataString(Write(wish.Select(w => (w.Key, w.Key == key ? value : w.Value)))), action);
            }
        foreach (string value in values)
        {
            // A null type makes Send use GET, and the body is then ignored. The action 0 still
            // goes out as a header.
            yield return ("/znserver/get/req?protocol_ver=200027&data=" + Uri.EscapeDataString(Write([("c", value)])), null, "", 0);
            yield return ("/qx/letter", Form, $"content={Uri.EscapeDataString(value)}&version=%ED%A0%80", 0);
        }
        foreach (var (type, body) in forms) yield return ("/qx/letter", type, body, 0);
        foreach (string folder in (string[])["/qx/", "/Qel/Drift/"])
            foreach (string path in paths) yield return (folder + path, null, "", 0);

        // Joined by hand because the values are pieces of raw JSON, such as 1e999 or half a letter
        // as an escape, which must arrive unchanged. Nothing is escaped here; callers do that for
        // the form or the address.
        static string Write(IEnumerable<(string Name, string Value)> things) =>
            "{" + string.Join(',', things.Select(static t => $"\"{t.Name}\":{t.Value}")) + "}";
    }

    /// <returns>the answer's code</returns>
    async Task<int> Send(string address, string path, string? type, string body, int action)
    {
        // Without this option Uri would tidy the path before sending, and the server would see
        // something other than what the table says.
        using var request = new HttpRequestMessage(type is null ? HttpMethod.Get : HttpMethod.Post,
            new Uri(address + path, new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true }));
        if (type is not null)
        {
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
            // Added unchecked, since an empty type would not pass the parser of the typed header.
            request.Content.Headers.TryAddWithoutValidation("Content-Type", type);
        }
        request.Headers.TryAddWithoutValidation("pv", $"{action}");
        request.Headers.TryAddWithoutValidation("aid", "phone");
        using var answer = await http.SendAsync(request);
        return (int)answer.StatusCode;
    }

    /// <summary>
    /// Runs for each request, as the handler's connection lifetime of zero keeps connections from
    /// being used again. The sender becomes 127.0.x.y with x from 0 to 255 and y from 1 to 254, and
    /// port 0 lets the system choose one. On macOS the socket stays unbound, so all requests share
    /// an address there.
    /// </summary>
    static async ValueTask<Stream> ConnectFromAnywhere(SocketsHttpConnectionContext context, System.Threading.CancellationToken cancelled)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        if (!OperatingSystem.IsMacOS())
            socket.Bind(new IPEndPoint(new IPAddress([127, 0, (byte)Random.Shared.Next(256), (byte)Random.Shared.Next(1, 255)]), 0));
        await socket.ConnectAsync(context.DnsEndPoint, cancelled);
        // The stream owns the socket, so closing the connection frees both.
        return new NetworkStream(socket, ownsSocket: true);
    }
}
