using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Fivelane.Levels;
using Fivelane.Server;

namespace Fivelane.Journeys;

/// <summary>
/// One start of the program, to its end. Each has a process of its own, as a player's has; only the stored data lead from one to the next.
/// </summary>
static class Sitting
{
    public static readonly string[] Hands = ["mouse", "keys"];

    /// <summary>Keeps the hour from one sitting to the next.</summary>
    const string Clock = "clock";

    /// <summary>After so long the game no longer lets the player say himself that he is lost.</summary>
    static readonly TimeSpan hangs = TimeSpan.FromMinutes(Player.LongestSitting + 1);

    /// <summary>How a program ends that was killed.</summary>
    const int Killed = 128 + 9;

    /// <summary>
    /// Makes journeys by each hand; false when one was lost. Several go side by side, the longest first; those that measure how long a
    /// player waits go alone.
    /// </summary>
    public static bool TakeAll(IEnumerable<Journey> journeys, string folder)
    {
        var ways = (from journey in journeys from hand in Hands select (journey, hand)).ToLookup(static w => w.journey.InRealTime);
        int atOnce = Math.Max(1, Environment.ProcessorCount / 2);
        return Lost(ways[false].OrderByDescending(static w => w.journey.LosesPower), atOnce) + Lost(ways[true], 1) == 0;

        int Lost(IEnumerable<(Journey Journey, string Hand)> ways, int atOnce) =>
            Partitioner.Create(ways, EnumerablePartitionerOptions.NoBuffering).AsParallel().WithDegreeOfParallelism(atOnce)
                .Count(w => !TakeAll(w.Journey, w.Hand, Path.Combine(folder, $"{w.Journey.Name}-{w.Hand}")));
    }

    /// <summary>Makes a whole journey; false, after saying where it was lost, when the game went another way.</summary>
    public static bool TakeAll(Journey journey, string hand, string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
        Directory.CreateDirectory(folder);
        string players = Path.Combine(folder, "players.db");
        using var mortal = journey is { HasServer: true, LosesPower: true } ? new MortalServer(players) : null;
        var server = journey is { HasServer: true, LosesPower: false }
            ? GameServer.StartAsync(new ServerOptions { Address = "http://127.0.0.1:0", DataFile = players, Shop = journey.Shop }).Result : null;
        if (server is not null) journey.Others?.Invoke(players);
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < journey.Sittings.Length; i++)
        {
            using var screen = new VirtualScreen(journey.Window.Width, journey.Window.Height); // a player that was killed leaves keys and buttons held
            string address = server?.Address ?? mortal?.Address ?? "";
            var start = new ProcessStartInfo(Environment.ProcessPath!, ["sit", journey.Name, $"{i}", hand, folder, address]);
            start.Environment["DISPLAY"] = screen.Name;
            using var sitting = Process.Start(start)!;
            if (!sitting.WaitForExit(hangs)) sitting.Kill();
            sitting.WaitForExit();
            if (sitting.ExitCode == 0 || journey.LosesPower && sitting.ExitCode == Killed) continue;
            Console.WriteLine($"{journey.Name} by {hand}: lost in sitting {i + 1}");
            return false;
        }
        Console.WriteLine($"{journey.Name} by {hand}: arrived after {watch.Elapsed.TotalSeconds:0} s");
        return true;
    }

    public static int Take(Journey journey, int number, string hand, string folder, string server)
    {
        string hour = Path.Combine(folder, Clock);
        var begin = File.Exists(hour) ? new DateTime(long.Parse(File.ReadAllText(hour), CultureInfo.InvariantCulture), DateTimeKind.Utc)
            : journey.Begins ?? DateTime.UtcNow;
        Time.Source = journey.InRealTime ? new SystemTime() : new ManualTime(begin);
        App.StorageRoot = Path.GetFullPath(Path.Combine(folder, "data"));
        App.Language = journey.Language ?? App.Language;
        Desk.LetGo();
        using var window = Window.OpenForPlayer(App.ProductName, "", journey.Window);
        if (window is null) return 2;
        int errors = 0;
        EngineLog.Written = line =>
        {
            if (line.Level != LogLevel.Error) return;
            errors++;
            Console.WriteLine($"Error: {line.Text}");
        };
        GameProgram.Start(new GameOptions { Server = server });
        _ = TileRules.All.Count(); // found out with the game's own board, so before a run is on it
        var player = new Player(window, hand == "mouse", folder, number + 1);
        try
        {
            journey.Sittings[number](player);
        }
        catch (Exception lost) when (lost is LostException or InvalidOperationException)
        {
            string before = player.LastPicture;
            player.Look("lost");
            Console.WriteLine($"{journey.Name} by {hand}: {lost.Message}. That was behind {Path.GetFileName(before)}; "
                + $"{player.LastPicture} shows what was there: {string.Join(", ", Eyes.All)}");
            return 1;
        }
        App.RunQuit();
        File.WriteAllText(hour, (Time.UtcNow + player.Absence).Ticks.ToString(CultureInfo.InvariantCulture));
        return errors > 0 ? 1 : 0;
    }
}
