/*
 * Loads a ranking server over HTTP and prints its throughput and delays. Run plays two parts:
 * given "serve" and two paths it hosts the server, otherwise it prepares the data and starts its
 * own program again in that first part. The parent then measures three phases in order: Rush at
 * full speed, Calm at a steady rate, and Calm again beside slow connections held open by Download
 * and Trickle. Both phases get their times in milliseconds from AskForRanking, and Tell sums them
 * up.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Fivelane.Server;

namespace Fivelane.Bench;

/// <summary>
/// How many rankings the server answers with many players in its tables, and how long one takes while others download slowly. All on this machine.
/// </summary>
static class ServerLoad
{
    const int World = 1, Seconds = 10, Clients = 32,
        Downloads = 200, DownloadBytesPerSecond = 50_000,
        Tricklers = 80, TrickleBytesPerSecond = 300,
        CalmRankingsPerSecond = 50;
    const string Serve = "serve";

    public static async Task<int> Run(string[] args)
    {
        if (args is [Serve, var dataFile, var files])
        {
            // Port 0 lets the system pick a free one, so the real address is known only once the
            // server has started.
            await using var server = await GameServer.StartAsync(
                new ServerOptions { Address = "http://127.0.0.1:0", DataFile = dataFile, Files = files, RequestsPerSecond = 1_000_000 });
            // The parent reads exactly this first line to learn where to connect, so nothing may
            // be printed before it.
            Console.WriteLine(server.Address);
            await server.WaitForShutdownAsync();
            return 0;
        }
        int players = args is [var count] ? int.Parse(count, CultureInfo.InvariantCulture) : 1_000_000;
        string folder = Path.GetFullPath("artifacts/bench");
        string table = await Fill(folder, players), worlds = Directory.CreateDirectory(Path.Combine(folder, "files")).FullName;
        // 20 << 20 is 20 MiB; at 50,000 bytes a second a download would need about seven minutes,
        // far longer than the measurement.
        await File.WriteAllBytesAsync(Path.Combine(worlds, "world.ab"), new byte[20 << 20]);

        // A process of its own, so that those who ask don't take its time.
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["server", Serve, table, worlds]) { RedirectStandardOutput = true };
        // It collects as the server's own program does.
        foreach (string setting in new[] { "DOTNET_gcServer", "DOTNET_gcConcurrent" }) start.Environment[setting] = "1";
        // The child waits for a shutdown that nobody requests, so the finally block has to kill
        // it, also after a failure.
        using var process = Process.Start(start)!;
        try
        {
            string address = (await process.StandardOutput.ReadLineAsync())!;
            Console.WriteLine($"{players} players, {Environment.ProcessorCount} cores");
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
            await Rush(http, address, players, seconds: 2); // until all is compiled
            var before = process.TotalProcessorTime;
            var rushed = await Rush(http, address, players, Seconds);
            // Drops what the Process object has cached, so that the second reading of processor
            // time is a current one.
            process.Refresh();
            Tell("as many as it can, for "
                + $"{(process.TotalProcessorTime - before).TotalMilliseconds / rushed.Count:0.00} ms of processor time each", rushed);
            Tell("nobody else there", await Calm(http, address, players));

            using var leaving = new CancellationTokenSource();
            // ToArray starts each visitor once; left lazy, the query would open new connections
            // every time it is enumerated.
            var slow = Enumerable.Range(0, Downloads).Select(_ => Download(address, leaving.Token))
                .Concat(Enumerable.Range(0, Tricklers).Select(i => Trickle(address, i, leaving.Token))).ToArray();
            // Time for the slow visitors to connect. They go on receiving during it, hence the
            // Seconds + 2 in the rate below.
            await Task.Delay(TimeSpan.FromSeconds(2));
            var beside = await Calm(http, address, players);
            // Counted before the cancellation, which ends them all.
            Console.WriteLine($"{slow.Count(static s => !s.IsCompleted)} of {slow.Length} slow visitors still there");
            await leaving.CancelAsync();
            // Trickle returns 0, so the sum holds downloaded bytes alone.
            long received = (await Task.WhenAll(slow)).Sum();
            Tell($"beside {Downloads} downloads, {received / (Seconds + 2) / 1e6:0.0} MB/s together, and {Tricklers} slow senders", beside);
        }
        finally { process.Kill(); }
        return 0;
    }

    /// <summary>Kept for the next time, as it takes a while.</summary>
    static async Task<string> Fill(string folder, int players)
    {
        // The number of players is part of the name, so each size has a table of its own.
        string file = Path.Combine(folder, $"players-{players}.db");
        if (File.Exists(file)) return file;
        Console.WriteLine("Players come ...");
        var random = new Random(1);
        // Filled under another name and renamed only after it is closed, so a fill that broke off
        // is never taken for a finished table.
        using (var data = await GameServer.OpenAsync(new ServerOptions { DataFile = file + ".part" }))
            for (int first = 0; first < players; first += 10_000)
                await data.WriteAsync(d =>
                {
                    // One write stores up to 10,000 players: 25,000 make batches of 10,000, 10,000
                    // and 5,000. Each is awaited before first moves on, as the lambda reads that
                    // variable.
                    for (int i = first; i < Math.Min(players, first + 10_000); i++)
                    {
                        var player = Accounts.Add(d, Device(i));
                        // The cube pushes most players towards few worlds: a draw of 0.5 gives an
                        // eighth of Figures.Worlds.
                        int worlds = (int)(Figures.Worlds * Math.Pow(random.NextDouble(), 3));
                        Standings.Keep(d, player.Id, Standings.AllWorlds,
                            new Figures(worlds, random.Next(worlds * 3 + 1), random.Next(worlds * 20 + 1), 0));
                        // About two in three have 100, the others 0 to 99; only those with 100 can
                        // get a last figure above 0.
                        int score = random.Next(3) == 0 ? random.Next(100) : 100;
                        Standings.Keep(d, player.Id, World, new Figures(score, random.Next(4), random.Next(21), score == 100 ? random.Next(5) : 0));
                    }
                });
        File.Move(file + ".part", file);
        return file;
    }

    /// <summary>
    /// Fill and AskForRanking both name players this way, so the requests meet stored accounts.
    /// </summary>
    static string Device(int player) => $"device {player}";

    /// <summary>Everybody asks again as soon as he has his answer.</summary>
    static async Task<List<double>> Rush(HttpClient http, string address, int players, int seconds)
    {
        var times = new ConcurrentBag<double>();
        var watch = Stopwatch.StartNew();
        await Task.WhenAll(Enumerable.Range(0, Clients).Select(async client =>
        {
            // Random is not thread-safe, so each client has its own, seeded with its number to
            // repeat the same draws.
            var random = new Random(client);
            while (watch.Elapsed.TotalSeconds < seconds) times.Add(await AskForRanking(http, address, random, players));
        }));
        return [.. times];
    }

    /// <summary>
    /// Sends by the clock without waiting for answers, so slow answers overlap instead of lowering
    /// the rate: 10 seconds at 50 make 500 requests.
    /// </summary>
    static async Task<List<double>> Calm(HttpClient http, string address, int players)
    {
        var random = new Random(7);
        var asked = new List<Task<double>>();
        using var clock = new PeriodicTimer(TimeSpan.FromSeconds(1.0 / CalmRankingsPerSecond));
        for (int i = 0; i < Seconds * CalmRankingsPerSecond && await clock.WaitForNextTickAsync(); i++)
            asked.Add(AskForRanking(http, address, random, players));
        return [.. await Task.WhenAll(asked)];
    }

    /// <summary>One in five has reached something new, which is stored first.</summary>
    static async Task<double> AskForRanking(HttpClient http, string address, Random random, int players)
    {
        // All draws happen before the first await, which lets Calm share one Random among
        // overlapping requests.
        bool isNew = random.Next(5) == 0;
        string figures = isNew
            ? $$"""{"id":{{World}},"score":100,"crown":{{random.Next(4)}},"diamonds":{{random.Next(21)}},"multikill":"{{random.Next(900)}}"}"""
            : $$"""{"id":{{World}},"score":0,"crown":0,"diamonds":0}""";
        using var request =
            new HttpRequestMessage(HttpMethod.Post, address + "/qx/b/p") { Content = new FormUrlEncodedContent([new("data", figures)]) };
        request.Headers.Add("pv", "100008");
        request.Headers.Add("aid", Device(random.Next(players)));
        long start = Stopwatch.GetTimestamp();
        using var answer = await http.SendAsync(request);
        string text = await answer.Content.ReadAsStringAsync();
        // One wrong answer stops the whole benchmark, so failures never count as fast rankings.
        if (!text.Contains("global_num", StringComparison.Ordinal)) throw new InvalidDataException($"No ranking but {(int)answer.StatusCode} {text}");
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <returns>bytes received</returns>
    static async Task<long> Download(string address, CancellationToken leaving)
    {
        // A small buffer keeps the system from taking in much more than the loop below has read.
        using var client = new TcpClient { ReceiveBufferSize = DownloadBytesPerSecond };
        long received = 0;
        try
        {
            await Open(client, address, "GET /qx/world.ab HTTP/1.1\r\nHost: x\r\n\r\n", leaving);
            byte[] buffer = new byte[DownloadBytesPerSecond / 10];
            // Starts at 1 only to enter the loop; a read of 0 means the server closed the
            // connection.
            for (int read = 1; read > 0; received += read)
            {
                await Task.Delay(100, leaving);
                read = await client.GetStream().ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false, leaving);
            }
        }
        catch (OperationCanceledException) { }
        // Also reached after cancellation, with the bytes counted so far, response headers
        // included.
        return received;
    }

    /// <summary>Begins a request and never ends it; when cut off, again.</summary>
    static async Task<long> Trickle(string address, int number, CancellationToken leaving)
    {
        while (!leaving.IsCancellationRequested)
            try
            {
                using var client = new TcpClient();
                await Open(
                    client, address,
                    $"POST /qx/b/p HTTP/1.1\r\nHost: x\r\npv: 100008\r\naid: slow {number}\r\n"
                    + "Content-Type: application/x-www-form-urlencoded\r\nContent-Length: 15000\r\n\r\ndata=",
                    leaving);
                while (true)
                {
                    await Task.Delay(100, leaving);
                    // 30 bytes every 100 ms would take about 50 seconds to fill the announced
                    // 15,000. A write to a closed connection throws IOException, and the outer
                    // loop connects anew.
                    await client.GetStream().WriteAsync(new byte[TrickleBytesPerSecond / 10], leaving);
                }
            }
            catch (IOException) { }
            catch (OperationCanceledException) { }
        return 0;
    }

    static async Task Open(TcpClient client, string address, string request, CancellationToken leaving)
    {
        var place = new Uri(address);
        await client.ConnectAsync(place.Host, place.Port, leaving);
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(request), leaving);
    }

    static void Tell(string when, List<double> times)
    {
        // Sorts the caller's list in place, and needs at least one time. Of 500 times, index 250
        // is the middle and 495 the 99 % mark.
        times.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{times.Count / (double)Seconds,6:0} rankings a second, half within {times[times.Count / 2]:0.0} ms, "
                + $"99 % within {times[times.Count * 99 / 100]:0.0} ms, the slowest {times[^1]:0.0} ms: {when}"));
    }
}
