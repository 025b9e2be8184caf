using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Engine;

/// <summary>Talks to a server within its limits, on a worker thread.</summary>
static class WebTransfer
{
    const int Piece = 16 * 1024, SignOfLife = 1024;

    /// <summary>Sends a message and writes the answer's body as it comes.</summary>
    /// <param name="open">where to, once the server has answered</param>
    /// <param name="progress">hears the bytes that came and all that will come, -1 where the server doesn't say</param>
    public static async Task<(int Status, string? Reason)> Run(
        HttpRequestMessage message, WebLimits limits,
        Func<HttpResponseMessage, Stream> open, Action<long, long>? progress, CancellationToken cancel)
    {
        var silence = TimeSpan.FromSeconds(limits.Silence);
        using var quiet = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        quiet.CancelAfter(silence);
        try
        {
            using var answer = await WebClient.Shared.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, quiet.Token);
            long total = answer.Content.Headers.ContentLength ?? -1, received = 0, heard = 0;
            if (total > limits.MostBytes) throw TooMuch();
            await using var from = await answer.Content.ReadAsStreamAsync(quiet.Token);
            await using var to = open(answer);
            var piece = new byte[Piece];
            for (int count; (count = await from.ReadAsync(piece, quiet.Token)) > 0;)
            {
                if ((received += count) > limits.MostBytes) throw TooMuch();
                if (received - heard >= SignOfLife)
                {
                    heard = received;
                    quiet.CancelAfter(silence);
                }
                await to.WriteAsync(piece.AsMemory(0, count), cancel);
                progress?.Invoke(received, total);
            }
            if (total >= 0 && received < total) throw new IOException($"{message.RequestUri} broke off after {received} of {total} bytes");
            return ((int)answer.StatusCode, answer.ReasonPhrase);
        }
        catch (OperationCanceledException) when (!cancel.IsCancellationRequested)
        {
            throw new TimeoutException($"{message.RequestUri} has fallen silent");
        }

        InvalidDataException TooMuch() => new($"{message.RequestUri} sends more than the {limits.MostBytes} bytes that it may");
    }
}
