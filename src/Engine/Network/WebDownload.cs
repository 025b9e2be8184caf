using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Fivelane.Engine;

/// <summary>
/// Streams what lies at an address into a file, however large it is. Its callbacks come between two frames, and none after an abort.
/// </summary>
public sealed class WebDownload
{
    const double SecondsBetweenReports = 0.05;

    /// <summary>Those that have not ended yet.</summary>
    public static int Running { get; private set; }

    readonly CancellationTokenSource cancel = new();
    readonly Action<long, long> progress;
    readonly Action<Exception?> finished;

    /// <param name="progress">hears the bytes that came and all that will come, -1 where the server doesn't say</param>
    /// <param name="finished">hears what went wrong, or null</param>
    public WebDownload(string address, string file, WebLimits limits, Action<long, long> progress, Action<Exception?> finished)
    {
        (this.progress, this.finished) = (progress, finished);
        Running++;
        Task.Run(async () =>
        {
            Exception? fault = null;
            try { await Fetch(address, file, limits); }
            catch (Exception e) { fault = e; }
            MainThread.Post(() => Running--);
            Post(() => finished(fault));
        });
    }

    public void Abort() => cancel.Cancel();

    async Task Fetch(string address, string file, WebLimits limits)
    {
        if (!App.IsNetworkReachable) throw new IOException("The network can't be reached");
        using var message = new HttpRequestMessage(HttpMethod.Get, address);
        var reported = TimeSpan.Zero;
        await WebTransfer.Run(message, limits, answer =>
        {
            answer.EnsureSuccessStatusCode();
            return new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None);
        }, (received, total) =>
        {
            var now = TimeSpan.FromMilliseconds(Environment.TickCount64);
            if ((now - reported).TotalSeconds < SecondsBetweenReports && received != total) return;
            reported = now;
            Post(() => progress(received, total));
        }, cancel.Token);
    }

    void Post(Action report) => MainThread.Post(() =>
    {
        if (!cancel.IsCancellationRequested) report();
    });
}
