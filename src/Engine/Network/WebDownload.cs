using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Engine;

/// <summary>Streams what lies at an address into a file, however large it is. Its callbacks come between two frames, and none after an abort.</summary>
public sealed class WebDownload
{
    const int Piece = 16 * 1024;
    const double SecondsBetweenReports = 0.05;

    /// <summary>Those that have not ended yet.</summary>
    public static int Running { get; private set; }

    readonly CancellationTokenSource cancel = new();
    readonly Action<long, long> progress;
    readonly Action<Exception?> finished;

    /// <param name="idleSeconds">without a byte, after which the server counts as gone</param>
    /// <param name="most">bytes that may come; one more is a failure</param>
    /// <param name="progress">hears the bytes that came and all that will come, -1 where the server doesn't say</param>
    /// <param name="finished">hears what went wrong, or null</param>
    public WebDownload(string address, string file, double idleSeconds, long most, Action<long, long> progress, Action<Exception?> finished)
    {
        (this.progress, this.finished) = (progress, finished);
        Running++;
        Task.Run(async () =>
        {
            Exception? fault = null;
            try { await Fetch(address, file, TimeSpan.FromSeconds(idleSeconds), most); }
            catch (Exception e) { fault = e; }
            MainThread.Post(() => Running--);
            Post(() => finished(fault));
        });
    }

    public void Abort() => cancel.Cancel();

    async Task Fetch(string address, string file, TimeSpan idle, long most)
    {
        if (!App.IsNetworkReachable) throw new IOException("The network can't be reached");
        using var quiet = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        quiet.CancelAfter(idle);
        using var answer = await WebClient.Shared.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, quiet.Token);
        answer.EnsureSuccessStatusCode();
        long total = answer.Content.Headers.ContentLength ?? -1, received = 0;
        await using var from = await answer.Content.ReadAsStreamAsync(quiet.Token);
        await using var to = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None);
        var piece = new byte[Piece];
        var reported = TimeSpan.Zero;
        for (int count; (count = await from.ReadAsync(piece, quiet.Token)) > 0;)
        {
            quiet.CancelAfter(idle);
            received += count;
            if (received > most) throw new InvalidDataException($"{address} sends more than the {most} bytes that were announced");
            await to.WriteAsync(piece.AsMemory(0, count), cancel.Token);
            var now = TimeSpan.FromMilliseconds(Environment.TickCount64);
            if ((now - reported).TotalSeconds < SecondsBetweenReports && received != total) continue;
            reported = now;
            long soFar = received;
            Post(() => progress(soFar, total));
        }
        if (total >= 0 && received < total) throw new IOException($"{address} broke off after {received} of {total} bytes");
    }

    void Post(Action report) => MainThread.Post(() =>
    {
        if (!cancel.IsCancellationRequested) report();
    });
}
