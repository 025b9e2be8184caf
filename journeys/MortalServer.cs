using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Threading;
using Fivelane.Server;

namespace Fivelane.Journeys;

/// <summary>A server with a trial shop, in a process of its own that is killed every few seconds and started again.</summary>
sealed class MortalServer : IDisposable
{
    const int ShortestLife = 2000, LongestLife = 12000;

    readonly string file;
    readonly Thread fate;
    volatile bool isOver;

    public MortalServer(string file)
    {
        this.file = file;
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://{probe.LocalEndpoint}";
        }
        fate = new Thread(LiveAndDie);
        fate.Start();
    }

    public string Address { get; }

    public void Dispose()
    {
        isOver = true;
        fate.Join();
    }

    /// <summary>What the process does.</summary>
    public static int Serve(string address, string file)
    {
        GameServer.StartAsync(new ServerOptions { Address = address, DataFile = file, Shop = "trial" }).Result.WaitForShutdownAsync().Wait();
        return 0;
    }

    void LiveAndDie()
    {
        int deaths = 0;
        for (var random = new Random(); !isOver; deaths++)
        {
            using var server = Process.Start(Environment.ProcessPath!, ["serve", Address, file]);
            long end = Environment.TickCount64 + random.Next(ShortestLife, LongestLife);
            while (Environment.TickCount64 < end && !isOver) Thread.Sleep(10);
            server.Kill();
            server.WaitForExit();
        }
        Console.WriteLine($"The server was killed {deaths} times");
    }
}
