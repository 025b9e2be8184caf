using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Engine;

/// <summary>Carries all requests: worker threads talk, results come in between two frames.</summary>
public static class WebPump
{
    static readonly Dictionary<WebRequest, CancellationTokenSource> running = [];
    static readonly List<WebRequest> late = [];

    /// <summary>Lets tests fail chosen requests: the answer is the error text, or null to let it through.</summary>
    public static Func<WebRequest, string?>? Fault { get; set; }

    /// <summary>Requests without a result yet.</summary>
    public static int Running => running.Count + WebDownload.Running;

    internal static void Start(WebRequest request)
    {
        var cancel = new CancellationTokenSource();
        running[request] = cancel;
        if (Refusal(request) is { } reason) MainThread.Post(() => Finish(request, new WebAnswer(null, reason)));
        else Task.Run(async () =>
        {
            var answer = await Ask(request, cancel.Token);
            MainThread.Post(() => Finish(request, answer));
        });
    }

    /// <summary>Once a frame: fails what took too long.</summary>
    internal static void CheckTimeLimits()
    {
        if (running.Count == 0) return;
        foreach (var request in running.Keys)
            if (Time.Real >= request.Deadline) late.Add(request);
        foreach (var request in late)
        {
            if (running.Remove(request, out var cancel)) cancel.Cancel();
            request.Finish(new WebAnswer(null, "The time limit is over"));
        }
        late.Clear();
    }

    static void Finish(WebRequest request, WebAnswer answer)
    {
        if (running.Remove(request)) request.Finish(answer); // otherwise it took too long
    }

    static string? Refusal(WebRequest request) =>
        Fault?.Invoke(request) ?? (!App.IsNetworkReachable && WebFiles.PathOf(request.Address) is null ? "The network can't be reached" : null);

    static async Task<WebAnswer> Ask(WebRequest request, CancellationToken cancel)
    {
        try
        {
            if (WebFiles.PathOf(request.Address) is { } file) return new WebAnswer(await File.ReadAllBytesAsync(file, cancel), null);

            using var message = new HttpRequestMessage(request.Body is null ? HttpMethod.Get : HttpMethod.Post, request.Address);
            if (request.Body is not null) message.Content = new ByteArrayContent(request.Body);
            foreach (var (name, value) in request.Headers ?? new Dictionary<string, string>())
                if (value.AsSpan().ContainsAny('\r', '\n') || !message.Headers.TryAddWithoutValidation(name, value)
                    && message.Content?.Headers.TryAddWithoutValidation(name, value) != true)
                    return new WebAnswer(null, $"\"{name}\" can't be sent as a header");

            var bytes = new MemoryStream();
            var (status, reason) = await WebTransfer.Run(message, request.Limits, _ => bytes, null, cancel);
            return new WebAnswer(bytes.ToArray(), status >= 400 ? $"{status} {reason}" : null, IsMissing: status == 404);
        }
        // Addresses and headers that can't be sent throw in many ways; all of them are only failed requests.
        catch (Exception e) { return new WebAnswer(null, e.Message); }
    }
}
