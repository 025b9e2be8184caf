using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;

namespace Fivelane.Game;

/// <summary>
/// The prize wheel as a page in the player's browser, served by the game itself and to this machine alone. Its address holds a secret that is
/// good for one turn. The page only shows: it asks where to stop, and the game has drawn and given the prize by then.
/// </summary>
public sealed class WheelPage : IDisposable
{
    const string OfferBegins = "id=\"offer\">", OfferEnds = "</script>";
    const int LongestHead = 16 * 1024;
    const float ToastSeconds = 2;

    static readonly TimeSpan longest = TimeSpan.FromSeconds(10);
    static WheelPage? last;

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly string secret = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
    readonly byte[] page;

    /// <summary>Where this wheel stops; once that is drawn it stays, and a browser that missed the answer gets it again.</summary>
    int? place;

    public WheelPage()
    {
        listener.Start();
        page = Encoding.UTF8.GetBytes(WithOffer(ReadPage()));
        Task.Run(Serve);
    }

    public string Address => $"{Origin}/{secret}/";

    string Host => $"127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";
    string Origin => "http://" + Host;

    /// <summary>Shows the wheel, or says that it can be turned again tomorrow. An earlier page of it is worth nothing from now on.</summary>
    public static void Show()
    {
        if (PrizeWheel.TurnsLeft < 1)
        {
            UITools.ShowToast(LanguageManager.GetText(Texts.Tomorrow), ToastSeconds);
            return;
        }
        last?.Dispose();
        last = new WheelPage();
        Browser.Open(last.Address);
    }

    public void Dispose() => listener.Stop();

    static string ReadPage()
    {
        using var file = new StreamReader(typeof(WheelPage).Assembly.GetManifestResourceStream("wheel.html")!);
        return file.ReadToEnd();
    }

    /// <summary>The page as it stands in its file shows an example.</summary>
    static string WithOffer(string page)
    {
        var offer = new Offer { prizes = [.. PrizeWheel.Prizes.Select(static p => new Prize { thing = p.Picture, count = p.Count })] };
        int from = page.IndexOf(OfferBegins, StringComparison.Ordinal) + OfferBegins.Length;
        return page[..from] + JsonRecords.Write(offer) + page[page.IndexOf(OfferEnds, from, StringComparison.Ordinal)..];
    }

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var caller = await listener.AcceptTcpClientAsync().ConfigureAwait(false);
                _ = Task.Run(() => Answer(caller));
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException) { } // it is closed
    }

    async Task Answer(TcpClient caller)
    {
        using (caller)
            try
            {
                var stream = caller.GetStream();
                var head = await ReadHead(stream).WaitAsync(longest).ConfigureAwait(false);
                var (status, kind, body) = await Answer(head).ConfigureAwait(false);
                string lines = $"HTTP/1.1 {status}\r\nContent-Type: {kind}; charset=utf-8\r\nContent-Length: {body.Length}\r\n"
                    + "Cache-Control: no-store\r\nReferrer-Policy: same-origin\r\nX-Frame-Options: DENY\r\nConnection: close\r\n\r\n";
                await stream.WriteAsync(Encoding.ASCII.GetBytes(lines)).ConfigureAwait(false);
                await stream.WriteAsync(body).ConfigureAwait(false);
            }
            catch (Exception e) when (e is IOException or TimeoutException or InvalidDataException) { } // whoever asks so badly gets no answer
    }

    /// <summary>Other pages in the same browser can send requests here, too, but neither know the secret nor can hide where they come from.</summary>
    async Task<(string Status, string Kind, byte[] Body)> Answer(string[] head)
    {
        if (Value(head, "Host") != Host || (Value(head, "Origin") ?? Origin) != Origin) return ("403 Forbidden", "text/plain", []);
        if (head[0].StartsWith($"GET /{secret}/ ", StringComparison.Ordinal)) return ("200 OK", "text/html", page);
        if (!head[0].StartsWith($"POST /{secret}/turn ", StringComparison.Ordinal)) return ("404 Not Found", "text/plain", []);
        return await Turn().ConfigureAwait(false) is { } won ? ("200 OK", "application/json", Encoding.ASCII.GetBytes($"{{\"place\":{won}}}"))
            : ("409 Conflict", "text/plain", []);
    }

    /// <summary>
    /// The game draws between two of its frames. Should it take too long, the turn isn't lost: asked again, it tells the same place.
    /// </summary>
    Task<int?> Turn()
    {
        var answer = new TaskCompletionSource<int?>(TaskCreationOptions.RunContinuationsAsynchronously);
        MainThread.Post(() => answer.SetResult(place ??= PrizeWheel.Turn(Random.Shared.NextDouble())));
        return answer.Task.WaitAsync(longest);
    }

    static string? Value(string[] head, string name) =>
        Array.Find(head, line => line.StartsWith(name + ":", StringComparison.OrdinalIgnoreCase))?[(name.Length + 1)..].Trim();

    /// <summary>First line and headers. No request here has a body that matters.</summary>
    static async Task<string[]> ReadHead(NetworkStream stream)
    {
        byte[] bytes = new byte[LongestHead];
        for (int length = 0; length < bytes.Length;)
        {
            int more = await stream.ReadAsync(bytes.AsMemory(length)).ConfigureAwait(false);
            if (more == 0) break;
            length += more;
            string text = Encoding.ASCII.GetString(bytes, 0, length);
            if (text.IndexOf("\r\n\r\n", StringComparison.Ordinal) is > 0 and var end) return text[..end].Split("\r\n");
        }
        throw new InvalidDataException();
    }

    // The keys are those of the page.
    sealed class Offer
    {
        public int turns = 1;
        public List<Prize> prizes = [];
    }

    sealed class Prize
    {
        public string thing = "";
        public int count;
    }
}
